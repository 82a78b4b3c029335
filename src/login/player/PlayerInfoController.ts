/** The player's badge with the popup behind it, and the heroes' combat power as stored by the server. */
import { toast } from '../../app/popups/toast';
import { BaseLayer } from '../../app/screens/BaseLayer';
import { showBeneathScreens, showScreen } from '../../app/screens/openScreens';
import { playChoice } from '../../app/sound/playChoice';
import type { DisplayNode } from '../../engine/display/DisplayNode';
import { getItem } from '../../engine/host/storage';
import { ease, stopTweens, tween } from '../../engine/time/tween';
import { isAnsweredElsewhere } from '../../net/transport/replyStates';
import { services } from '../../services';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { perLogin } from '../../state/login';
import { ObjectManager } from '../../state/ObjectManager';
import { LONGEST_NAME } from '../../state/sharedRules';
import { forgetPlayer, logOutOfChannel, returnToStartScreen } from './endSession';
import { headOf, nicknameOf, strengths, strongestHeroes, totalPower } from './facts';
import { HIDDEN, PlayerInfoLayer, SHOWN } from './PlayerInfoLayer';
import { PlayerInfoPopLayer } from './PlayerInfoPopLayer';
import { ShieldManager } from './ShieldManager';

const SLIDE = 1000;
const PAGE = [58, '个人信息'] as const;

/** Parts of the badge that can be updated separately. */
const HEAD = 1;
const NAME = 3;

export class PlayerInfoController extends BaseLayer {
  static readonly getInstance = perLogin(() => new PlayerInfoController());
  private _playerInfoLayer: PlayerInfoLayer | null = new PlayerInfoLayer();
  private _playerInfoPopLayer: PlayerInfoPopLayer | null = null;
  private afterRenaming: (() => void) | null = null;
  private _allActorCe = 0;
  private _mostActorCe = 0;
  private _needRefreshCe = true;
  private _showNow = true;

  constructor() {
    super();
    this.badge?.image_playerhead.onClick(this, this.TouchUesrIcon);
    showBeneathScreens(this._playerInfoLayer!);
  }

  private get badge() {
    return this._playerInfoLayer?.node;
  }

  /** Parts of the badge that cover the map. */
  get pieces(): DisplayNode[] {
    return this.badge ? [this.badge.Image_head, this.badge.Image_name] : [];
  }

  // -------------------------------------------------------------- the badge

  displayScreen(): void {
    if (this._playerInfoLayer && GameDataManager.$playerInfo) {
      this._playerInfoLayer.visible = true;
      this._showNow = true;
    }
    if ((getItem('main_show_state') || 'show') === 'show') this.slide(SHOWN);
  }

  hideScreen(): void {
    this._showNow = false;
    this.slide(HIDDEN, () => {
      if (!this._showNow && this._playerInfoLayer) this._playerInfoLayer.visible = false;
    });
  }

  private slide(target: typeof SHOWN, onDone?: () => void): void {
    if (!this.badge) return;
    const { Image_head, Image_name } = this.badge;
    for (const part of [Image_head, Image_name]) stopTweens(part);
    tween(Image_head, { y: target.head }, SLIDE, ease.circOut, { onDone });
    tween(Image_name, { y: target.name }, SLIDE, ease.circOut);
  }

  hideAndRemoveLayer(): void {
    this._playerInfoLayer?.destroy();
    this._playerInfoLayer = null;
    this.PopClose();
  }

  updateUserIconOrName(kind: number): void {
    const player = GameDataManager.$playerInfo;
    if (!this.badge || !player) return;
    if (kind !== NAME) this.badge.image_playerhead.skin = headOf(player, kind === HEAD);
    if (kind !== HEAD) this.badge.Text_playername.text = nicknameOf(player);
  }

  updateVipShow(): void {
    const level = GameDataManager.$playerInfo?.vip_lv || 0;
    if (this.badge) this.badge.image_viplevel.skin = services.Common.getVipImage(level);
  }

  updatePlayerPoint(): void {
    const { x, y } = ObjectManager.$gamePlayer;
    if (this.badge) this.badge.Text_position.text = `${ObjectManager.$gameMap.displayName()}(${x},${y})`;
  }

  // -------------------------------------------------------------- combat power

  updateAllCeShow(): void {
    this.updateCe();
  }

  /** Calculates the heroes' power, and sends it to the server if it has changed. */
  updateCe(): void {
    // Until the server's heroes have arrived, the party contains those of a new game. In a battle, states change the
    // heroes temporarily.
    const isReliable = GameDataManager.$gameTrainData && !services.BattleManager?.getIsInBattle();
    if (this._needRefreshCe && isReliable) {
      this._needRefreshCe = false;
      const strengthList = strengths();
      const all = totalPower(strengthList);
      const most = totalPower(strongestHeroes(strengthList));
      if (all !== this._allActorCe || most !== this._mostActorCe) {
        this.setCe(all, most);
        services.HttpManager.setActorCe(all, most, ({ state, data }) => {
          if (state !== 0) toast(data);
        });
      }
    }
    if (this.badge) this.badge.Text_Power.text = String(this._allActorCe);
  }

  setRefreshCe(): void {
    this._needRefreshCe = true;
    this.updateCe();
  }

  /** Stores the server's values, which records of new players may lack. */
  setCe(allActorCe = 0, mostActorCe = 0): void {
    this._allActorCe = allActorCe;
    this._mostActorCe = mostActorCe;
  }

  // -------------------------------------------------------------- the popup

  TouchUesrIcon(): void {
    if (!this._playerInfoPopLayer) {
      const popup = new PlayerInfoPopLayer(
        false,
        (text) => this.changeName(text),
        () => this.PopClose(),
      );
      this._playerInfoPopLayer = showScreen(popup, () => this.PopClose());
      popup.setCallBack(() => this.changeCount());
      popup.displayScreen();
    }
    services.TADataManager.trackButtonJump('人物头像', '主界面', '人物信息界面');
    services.TADataManager.trackPage(1, ...PAGE);
  }

  /** Asks for the player's name in a story. The story continues when the page is closed, even without a new name. */
  askName(onDone: () => void): void {
    this.TouchUesrIcon();
    this._playerInfoPopLayer?.TouchButtonChangeName();
    this.afterRenaming?.();
    this.afterRenaming = onDone;
  }

  PopClose(): void {
    this._playerInfoPopLayer?.destroy();
    this._playerInfoPopLayer = null;
    this.afterRenaming?.();
    this.afterRenaming = null;
  }

  isVisible(): boolean {
    return !!this._playerInfoLayer && !!this._playerInfoPopLayer?.image_bg.visible;
  }

  changeName(text: string): void {
    const word = (index: number, defaultText: string) => Functions.getMultilingualString(47, index, defaultText);
    if (text.length > LONGEST_NAME) return toast(word(1, '名字太长了!'));
    if (!text) return toast(word(2, '不能没有名字!'));
    if (!ShieldManager.checkNickNameShield(text)) return;
    services.HttpManager.ChangeUserName(text, (reply) => {
      if (isAnsweredElsewhere(reply)) return;
      if (reply.state !== 0) return toast('名称含有敏感词汇，请重新输入！！');
      toast(word(3, '成功修改名字'));
      this._playerInfoPopLayer?.finishReName(text);
      if (GameDataManager.$playerInfo) GameDataManager.$playerInfo.nickname = text;
      this.updateUserIconOrName(NAME);
      services.MenuTopController?.getInstance().refreshUserInfo();
      if (this.afterRenaming) this.PopClose();
    });
  }

  // -------------------------------------------------------------- another account

  changeCount(): void {
    this.switchAccount(() => GameDataManager.clearRes());
    logOutOfChannel();
  }

  /** Called when the channel has ended its log-in by itself. */
  changeCount_quick(): void {
    this.switchAccount();
  }
  changeCount_google(): void {
    this.switchAccount();
  }

  private switchAccount(release?: () => void): void {
    playChoice();
    this.hideAndRemoveLayer();
    forgetPlayer();
    release?.();
    returnToStartScreen();
  }
}

declare module '../../services' {
  interface Services {
    PlayerInfoController: typeof PlayerInfoController;
  }
}
services.PlayerInfoController = PlayerInfoController;
