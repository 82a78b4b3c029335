/**
 * Shows the parts of the HUD that match the state of the battle: orders for the army, commands for one unit, or
 * neither.
 */
import { ease, tween } from '../../engine/index';
import { services } from '../../services';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { Const } from '../Const';
import { WarState } from '../control/states';
import { SRPGApp } from '../SRPGApp';
import type { HistoryActor } from '../unit/HistoryActor';
import type { NewBattleMenuLayer } from './NewBattleMenuLayer';

/** Names and colours of the turns, by side. */
const TURNS = [
  ['我军行动', '#98b294'],
  ['友军行动', '#f0d88f'],
  ['敌军行动', '#ff9a85'],
] as const;

/** Positions of the bar and of the buttons for orders while they are hidden, and while they are visible. */
const FOLDED = { bottom: -170, left: -130 };
const SHOWN = { bottom: 0, left: 50 };
const FOLDING = 1000;

const ordersOf = ({ _battleMenuNode: { signs } }: NewBattleMenuLayer) => [
  signs.Button_autoBattle,
  signs.Button_escape,
  signs.Button_RoundEnd,
  signs.Button_BattlInformation,
];

/** Shows or hides the buttons for orders, and the bar. */
function show(layer: NewBattleMenuLayer, { orders = false, bar = false }): void {
  const { ActorLayerBg, Button_hide } = layer._battleMenuNode;
  const isCovered = bar && !Button_hide.rotation && !services.BattleControler.auto_running;
  SRPGApp.history.KeepFree(isCovered ? ActorLayerBg.height : 0);
  for (const order of ordersOf(layer)) order.visible = orders;
  ActorLayerBg.visible = bar;
}

function showTopSigns(layer: NewBattleMenuLayer, visible: boolean): void {
  const { signs } = layer._battleMenuNode;
  for (const sign of [signs.Button_RoundAndWeather, signs.Button_setting, signs.miniMap_frame]) sign.visible = visible;
}

function hideSigns(layer: NewBattleMenuLayer): void {
  show(layer, {});
  showTopSigns(layer, false);
  layer.hideLandInfo();
}

export const Modes = {
  getBattleState(): number {
    return this._battleControler?.battle_state ?? -1;
  },

  /** Shows the orders for the whole army. There are none while the battle is being set up. */
  showLeftButton(): void {
    this.closePopups();
    show(this, { orders: this.getBattleState() !== WarState.INIT });
    this._battleMenuNode.signs.tips_text.visible = false;
    // The battle may have switched off automatic play by itself because no unit was left to fight.
    this.resetAutoButton();
    if (!this._controller.isWaitingForOrders()) this.hideLandInfo();
    this.showRightButton();
  },
  showRightButton(): void {
    showTopSigns(this, this.getBattleState() !== WarState.INIT);
    this.tellTurn();
    this.frameView();
  },
  tellTurn(): void {
    // The banner for the new round would cover the unit that speaks.
    if (GameDataManager.gameMessage?.isBusy()) this.hideBattleTurn();
    const [words, color] = TURNS[SRPGApp.history.curActionSide] ?? TURNS[0];
    const { Text_side } = this._battleMenuNode.signs;
    if (Text_side.text !== words) Text_side.set({ text: words, color });
  },

  /** Shows the bar with the commands for one unit. Units of other sides have no commands. */
  showActorButton(curActor: HistoryActor | null): void {
    const { signs, ActorLayerBg: bar } = this._battleMenuNode;
    this.actor = curActor;
    show(this, { bar: true });
    if (curActor) {
      // After automatic play, the last unit must finish before the player can give commands again.
      const isHis = curActor.relation === Const.ACTOR_RELATION_OWN && !services.BattleControler.auto_running;
      for (const button of [bar.Button_Attack, bar.Button_Strategy, bar.Button_daiji]) button.visible = isHis;
      bar.Button_prop.visible = isHis && Number(Functions.getdaojukaiqi()) > 0;
      const canMove = this.getBattleState() === WarState.SHOW_ATTACK_REGION && !this._battleControler!.isMoveEnd;
      signs.tips_text.visible = isHis;
      signs.tips.text = canMove ? '移动' : '攻击';
      this.updateActorInfo(curActor);
    }
    this.showRightButton();
  },

  /** Hides the HUD while a unit speaks. */
  hideAllLayer(): void {
    hideSigns(this);
    this.hideBattleTurn();
  },
  /** During automatic play, shows only the button that ends it. */
  onlyAutoButton(): void {
    const { Button_autoBattle } = this._battleMenuNode.signs;
    hideSigns(this);
    Button_autoBattle.visible = Button_autoBattle.selected = true;
  },
  resetAutoButton(): void {
    this._battleMenuNode.signs.Button_autoBattle.selected = false;
  },

  /** Slides the bar and the buttons for orders out of the screen, or back. */
  hideActorPanel(): void {
    const { Button_hide, ActorLayerBg } = this._battleMenuNode;
    const isFolding = Button_hide.rotation === 0;
    const { bottom, left } = isFolding ? FOLDED : SHOWN;
    Button_hide.rotation = isFolding ? 180 : 0;
    if (isFolding) this.closePopups();
    SRPGApp.history.KeepFree(isFolding || !ActorLayerBg.visible ? 0 : ActorLayerBg.height);
    tween(ActorLayerBg, { bottom }, FOLDING, ease.circOut);
    for (const order of ordersOf(this)) tween(order, { left }, FOLDING, ease.circOut);
  },
} satisfies ThisType<NewBattleMenuLayer>;
