/** Connects the battle with its HUD. Scripts and the battle call it, and it passes the player's orders on. */
import { toast } from '../../app/popups/toast';
import type { Button } from '../../engine/index';
import { timer } from '../../engine/time/frames';
import type { Game_Actor } from '../../party/heroes/Game_Actor';
import { services } from '../../services';
import { perLogin } from '../../state/login';
import { ObjectManager } from '../../state/ObjectManager';
import { Const } from '../Const';
import type { BattleControler } from '../control/BattleControler';
import { endBattle } from '../control/endBattle';
import { OWN_TURN, WarState } from '../control/states';
import { SRPGApp } from '../SRPGApp';
import type { HistoryActor } from '../unit/HistoryActor';
import { NewBattleMenuLayer } from './NewBattleMenuLayer';

const PAGE = [53, '新战斗菜单'] as const;
const STAND_BY = 3;
/** Milliseconds for which a banner, and the information at the beginning, are visible. */
const BANNER = 800;
const INFORMATION = 1000;

type Callback = (() => void) | null;

export class NewSBattleMenuController {
  private static readonly instance = perLogin(() => new NewSBattleMenuController());

  private readonly _battleMenuLayer = new NewBattleMenuLayer(this);
  private _battleControler: BattleControler | null = null;
  private _attackCallback: Callback = null;
  private _autoAttackCallback: ((isAuto: boolean) => void) | null = null;
  /** Hero id of the unit that was tapped last, or 0. */
  private actor_id = 0;

  /** Returns the HUD of this battle. It is created by the first call. */
  static getInstance(): NewSBattleMenuController {
    const menu = NewSBattleMenuController.instance();
    menu._battleMenuLayer.visible = true;
    return menu;
  }
  /** True while the HUD exists. The name says the opposite, but it is fixed. */
  static isRemoved(): boolean {
    return NewSBattleMenuController.instance.now() !== null;
  }

  init(
    battleControler: BattleControler,
    attackCallBack: Callback,
    autoAttackCallback: ((isAuto: boolean) => void) | null,
    _escapeCallback: Callback = null,
  ): void {
    this._battleControler = this._battleMenuLayer._battleControler = battleControler;
    this._attackCallback = attackCallBack;
    this._autoAttackCallback = autoAttackCallback;
    services.TADataManager.trackPage(1, ...PAGE);
  }
  remove(): void {
    if (this._battleMenuLayer.destroyed) return;
    this._battleMenuLayer.destroy();
    if (NewSBattleMenuController.instance.now() === this) NewSBattleMenuController.instance.forget();
    services.TADataManager.trackPage(0, ...PAGE);
  }
  private later(ms: number, callback: () => void): void {
    timer.once(ms, this._battleMenuLayer, callback);
  }

  // ---------------------------------------------------------------- orders for the army

  /** True if the player can give orders: it is his turn, and no unit is moving. */
  isWaitingForOrders(): boolean {
    const isOwnTurn = SRPGApp.history.curActionSide === Const.ACTOR_RELATION_OWN;
    return isOwnTurn && this._battleMenuLayer.getBattleState() === WarState.WAIT_COMMAND;
  }
  nextRound(): void {
    const battle = this._battleControler;
    if (!battle || !this.isWaitingForOrders()) return;
    for (const unit of SRPGApp.history.battleOwn) if (!unit.action_finished) battle.SetActionfinish(unit);
    battle.RoundStartFriendNew();
  }
  clickAutoButton(button: Button): void {
    if (!this.isWaitingForOrders() && !services.BattleControler.tuoGuan) {
      toast('处于无操作状态时方可托管！');
      button.selected = false;
      return;
    }
    if (button.selected) this._battleMenuLayer.onlyAutoButton();
    this._autoAttackCallback?.(button.selected);
  }
  /** Gives up the battle. */
  clickEscape(): void {
    if (this._battleControler?.script_handler.isEnd) return;
    console.log('逃跑');
    SRPGApp.history.game_isFail = true;
    endBattle();
  }
  resetAutoMenu(): void {
    this._autoAttackCallback?.(false);
    this._battleMenuLayer.resetAutoButton();
  }

  // ---------------------------------------------------------------- commands for a unit

  clickAttack(): void {
    this._attackCallback?.();
  }
  clickStrategy(): void {
    if (!this.canAct()) return;
    console.log('打开策略');
    this._battleMenuLayer.showskill();
  }
  clickProp(): void {
    if (!this.canAct()) return;
    console.log('打开道具');
    this._battleMenuLayer.showGoods();
  }
  clickDaiji(): void {
    if (!this._battleControler || !this.canAct()) return;
    this._battleControler.ai.ClearGainList();
    this._battleControler.SelectAction(STAND_BY);
  }
  private canAct(): boolean {
    const isDone = this._battleMenuLayer.actorActionFinished !== 0;
    if (isDone) toast('行动结束！');
    return !isDone;
  }

  // ---------------------------------------------------------------- display

  showActorButton(curActor: HistoryActor | null): void {
    this._battleMenuLayer.showActorButton(curActor);
  }
  showLeftButton(): void {
    this._battleMenuLayer.showLeftButton();
  }
  hideAllLayer(): void {
    this._battleMenuLayer.hideAllLayer();
  }
  onlyAutoButton(): void {
    this._battleMenuLayer.onlyAutoButton();
  }
  /** Closes the windows with details. Called at every tap on the field. */
  closeSomeLayer(): void {
    this._battleMenuLayer.closeHeroInfoProperty();
    this._battleMenuLayer.closeSkillDetail();
    this._battleMenuLayer.closeSkillGeneral();
  }

  showBattleTurn(round: number, side: number): void {
    this._battleMenuLayer.showBattleTurn(round, side);
    this.later(BANNER, () => this._battleMenuLayer.hideBattleTurn());
  }
  showBattleInfo(): void {
    this._battleMenuLayer.showBattleInfo();
  }
  /** Shows the information about the battle, and then the first turn. */
  showBattleInfoWithTime(): void {
    this.showBattleInfo();
    this.later(INFORMATION, () => {
      this._battleMenuLayer.closeBattleInfo();
      this.showBattleTurn(SRPGApp.history.GetCurRound(), OWN_TURN);
    });
  }
  updateBattlegroundInfo(data: string): void {
    this._battleMenuLayer.updateBattlegroundInfo(data);
  }
  updateTopRound(curRound: number, MaxRound: number): void {
    this._battleMenuLayer.updateRound(curRound, MaxRound);
  }
  updateWeather(): void {
    this._battleMenuLayer.showWeatherImage();
    this._battleMenuLayer.updateWeather();
  }

  updateMinMap(id: number): void {
    this._battleMenuLayer.updateMiniMap(id);
  }
  paintActor(): void {
    this._battleMenuLayer.paintActor();
  }
  showLandInfo(x: number, y: number): void {
    this._battleMenuLayer.showlandInfo(x, y);
  }
  hideLandInfo(): void {
    this._battleMenuLayer.hideLandInfo();
  }
  updateLand(x: number, y: number): void {
    this._battleMenuLayer.updataLand(x, y);
  }

  // ---------------------------------------------------------------- the unit that was tapped last

  setActoridByPosition(id: number): void {
    this.actor_id = id + 1 || 0;
  }
  getCurrentActor(): Game_Actor | null {
    return ObjectManager.$gameParty.members().find((hero) => hero.actorId() === this.actor_id) ?? null;
  }
}

declare module '../../services' {
  interface Services {
    NewSBattleMenuController: typeof NewSBattleMenuController;
  }
}
services.NewSBattleMenuController = NewSBattleMenuController;
