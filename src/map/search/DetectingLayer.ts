/** The screen of the automatic search and of trips that find their own way. */
import { TipsLayer } from '../../app/popups/TipsLayer';
import { toast } from '../../app/popups/toast';
import { BaseLayer } from '../../app/screens/BaseLayer';
import { isScreenOpen } from '../../app/screens/openScreens';
import { playChoice, playClose } from '../../app/sound/playChoice';
import { Common } from '../../app/util/Common';
import type { DisplayNode } from '../../engine/display/DisplayNode';
import { number } from '../../engine/expr';
import { timer } from '../../engine/time/frames';
import { returnToStart } from '../../net/transport/endLogin';
import { services } from '../../services';
import { Functions } from '../../state/Functions';
import { formulaIds } from '../../state/formulaIds';
import { GameDataManager } from '../../state/GameDataManager';
import { STAMINA_PRICE_ROW } from '../../state/ids';
import { ObjectManager } from '../../state/ObjectManager';
import { UI_Main_DetectingUI } from './UI_Main_DetectingUI';

const OVER_MAP = 200;
/** State of the reply if the server has used the line-up of an earlier request. */
const ASKED_BEFORE = 3;

const text = (index: number, defaultText: string) => Functions.getMultilingualString(63, index, defaultText);

/** Price of one point of stamina, in gold. */
export const staminaPrice = (): number => number(GameDataManager.$gameConfig[STAMINA_PRICE_ROW]?.value);

export class DetectingLayer extends BaseLayer {
  private readonly _node = this.addChild(new UI_Main_DetectingUI());
  private _cancelPFCallback: (() => void) | null = null;

  constructor(
    private readonly begin: () => boolean,
    private readonly cancel: () => void,
  ) {
    super();
    this.zOrder = OVER_MAP;
    this.visible = false;
    const node = this._node;
    node.showOnly(null);
    node.Button_confirm.onClick(this, this.clickBegin);
    node.Button_close.onClick(this, this.closeDialog);
    node.Button_cancel.onClick(this, this.clickCannel);
    node.Button_quitGame.onClick(this, this.clickQuitGame);
    node.Button_cancel1.onClick(this, () => this.clickCannel1(true));
  }

  isVisible(): boolean {
    return this.visible;
  }

  setData(power: number, maxPower: number): void {
    const node = this._node;
    node.Text_number.text = `${power}/${maxPower}`;
    node.ProgressBar_1.value = maxPower ? power / maxPower : 0;
    node.Text_money.text = String((maxPower - power) * staminaPrice());
    node.Text_01.text = text(1, '自动寻敌每场战斗胜利-') + Functions.getFormula(formulaIds.staminaCost, 0);
    node.Text_02.text = text(2, '去城中“客栈”休息，或回庄园找管家都可花费一定铜钱回满体力');
    node.image_auto_panel.visible = true;
    this.visible = true;
  }

  showAutoBattle(): void {
    this.showStrip(this._node.Panel_autoBattle_BG);
  }
  showFindWayLayer(): void {
    this.showStrip(this._node.Panel_findWay);
  }

  private showStrip(strip: DisplayNode): void {
    this._node.showOnly(strip);
    this.visible = true;
    timer.frameLoop(1, this, this.hideUnderPages);
  }
  /** Hides the strip while a page is open, because its buttons would cover those of the page. */
  private hideUnderPages(): void {
    this._node.visible = !isScreenOpen();
  }

  clickBegin(): void {
    playChoice();
    if (this.begin()) this.showAutoBattle();
  }

  /** Closes the dialog. If the hero is walking automatically, the strip stays, because its button stops him. */
  private closeDialog(): void {
    if (!this._node.isWalking) return this.closeLayer();
    playClose();
    this._node.image_auto_panel.visible = false;
  }

  closeLayer(): void {
    if (!this.visible) return;
    playClose();
    timer.clear(this, this.hideUnderPages);
    this._node.visible = true;
    this._node.showOnly(null);
    this.visible = false;
  }

  clickCannel(): void {
    this.cancel();
    this.closeLayer();
  }

  // -------------------------------------------------------------- trips

  setclosePFCallback(cancel: () => void): void {
    this._cancelPFCallback = cancel;
  }

  /** Ends the trip. If the player has tapped the button, the hero also stops walking. */
  clickCannel1(isClick = false): void {
    if (this.visible && this._node.Panel_findWay.visible) {
      this._cancelPFCallback?.();
      this.closeLayer();
    }
    if (!isClick) return;
    const { x, y } = ObjectManager.$gamePlayer;
    GameDataManager.gameTemp.setDestination(x, y);
  }

  // -------------------------------------------------------------- search while the player is offline

  clickQuitGame(): void {
    this._node.showOnly(null);
    TipsLayer.getInstance().showConfirmDialog(
      text(3, '你将开始离线挂机，点击确定后将退出游戏，离线挂机将消耗体力，持续获得铜钱和经验'),
      () => this.QuitGame(),
      () => this.cancelQuitGame(),
    );
  }

  QuitGame(): void {
    const formation = services.FormationsData?.getCurrentFormation().formationType ?? 0;
    services.HttpManager.startGuaji(ObjectManager.$gameMap.mapId(), formation, ({ state }) => {
      if (state === 0 || state === ASKED_BEFORE) {
        Common.log(state === 0 ? '通知挂机成功' : '挂机成功，结算时间过长，取了第一次请求的阵容');
        // The browser may not close the page, so the start screen is shown.
        returnToStart();
        services.SocketManager.disconnectSocket();
        // He comes back for what his team has won.
        Functions.exitGame(true);
        return;
      }
      toast(text(4, '离线挂机失败'));
      this.cancelQuitGame();
    });
  }

  cancelQuitGame(): void {
    this.showAutoBattle();
  }
}
