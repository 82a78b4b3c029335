/**
 * The one boss that all players of a server fight together: where it stands, how much life the server says it has, and
 * the battles against it. Map stories reach it as `$pveController`.
 */
import { toast } from '../../../app/popups/toast';
import { isScreenOpen } from '../../../app/screens/openScreens';
import type { DisplayNode } from '../../../engine/display/DisplayNode';
import { holdEvent, holdForPage } from '../../../map/holdEvent';
import type { ReplyOf } from '../../../net/routes';
import { services } from '../../../services';
import { BattleType } from '../../../state/battleTypes';
import { DataController } from '../../../state/DataController';
import { Functions } from '../../../state/Functions';
import { formulaIds } from '../../../state/formulaIds';
import { GameDataManager } from '../../../state/GameDataManager';
import { onLoginEnd, perLogin } from '../../../state/login';
import { ObjectManager } from '../../../state/ObjectManager';
import type { BossControlRow } from '../../../state/rows';
import { MOST_AGAINST_BOSS } from '../../../state/sharedRules';
import { PveBossLayer } from './PveBossLayer';

/** Seconds between two updates of the tips, if the table has none. */
const USUAL_PERIOD = 10;

export class PveController {
  static readonly getInstance = perLogin(() => new PveController());
  bossID = 0;
  bossMapId = 0;
  bossData: BossControlRow | null = null;
  tipsBeginTime = 0;
  tipsCurrentTime = 0;
  refreshTime = periodNow();
  eventId = 0;
  resetState: Record<number, unknown> = {};
  private _isPveBegin = false;
  private _activityID = 0;
  private _realTimeHp = 0;
  private _bossMaxHP = 0;
  private _fallens: readonly number[] = [];
  private _isPveBattle = false;
  private readonly _pveBossLayer = new PveBossLayer(this);

  clear(): void {
    this.bossID = this.bossMapId = this.tipsBeginTime = this.tipsCurrentTime = this.eventId = 0;
    this.bossData = null;
    this.refreshTime = periodNow();
  }

  // ---------------------------------------------------------------- the boss of this map

  /** Finds the boss of this map and asks the server for its health. The story waits for the answer. */
  setData(): void {
    const boss = GameDataManager.$pveBossControl.find((row) => row?.mapId === ObjectManager.$gameMap.mapId());
    if (boss) {
      this.bossData = boss;
      this.bossID = boss.id;
      this.bossMapId = boss.mapId;
    }
    this.reTick();
    const letGo = holdEvent();
    services.HttpManager.getbigbossdetail(this.bossID, (reply) => {
      if (reply.state === 0) {
        const { bossDetail, bossControl, activityID } = reply.data;
        if (activityID !== undefined) this._activityID = activityID;
        const lives = !bossDetail.isOver && bossDetail.hp > 0;
        this._isPveBegin = lives;
        this.setBossIsAvlive(bossControl.controlVarible, lives ? 1 : 0);
        this.setBossRealTimeHP(lives ? bossDetail.hp : 0);
      } else toast(reply.data);
      letGo();
    });
  }

  getBossID(): number {
    return this.bossID;
  }
  getBossDataByBossID(bossID: number): BossControlRow | undefined {
    return GameDataManager.$pveBossControl.find((row) => row?.id === bossID) ?? undefined;
  }
  getTroopIdByBossID(bossID: number): number | undefined {
    return this.getBossDataByBossID(bossID)?.troopId;
  }
  getMapIdByBossID(bossID: number): number | undefined {
    return this.getBossDataByBossID(bossID)?.mapId;
  }
  getVariable(bossID: number): number | undefined {
    return this.getBossDataByBossID(bossID)?.controlVarible;
  }

  setIsPveBegin(value: boolean): void {
    this._isPveBegin = value;
  }
  isPveBegin(): boolean {
    return this._isPveBegin;
  }
  setActivityID(id: number): void {
    this._activityID = id;
  }
  getActivityID(): number {
    return this._activityID;
  }

  // ---------------------------------------------------------------- status tips

  canPve(): boolean {
    return (
      this.bossID !== 0 &&
      ObjectManager.$gameMap.mapId() === this.bossMapId &&
      this._isPveBegin &&
      !!Functions.getConfigValue('quanfuboss')
    );
  }

  /** Called in every step of the map. */
  update(): void {
    if (this._pveBossLayer.isTipsVisible() && ObjectManager.$gameMap.mapId() !== this.bossMapId) this.hideTips();
    if (!this.canPve() || ObjectManager.$gameMap.isEventRunning() || ObjectManager.$gamePlayer.isMoving()) return;
    if (services.BattleManager.getIsInBattle() || this.checkIsOtherPveScreenDisplay()) return;
    this.tipsCurrentTime = Functions.getSystemTime();
    if (this.tipsCurrentTime - this.tipsBeginTime < this.refreshTime * 1000) return;
    this.reTick();
    this.refreshTips();
  }

  /** Tells whether the tips have to stay away: for an open screen, or for the search for enemies. */
  checkIsOtherPveScreenDisplay(): boolean {
    return isScreenOpen() || !!services.DetectController?.getInstance().isVisible();
  }

  reTick(): void {
    this.tipsBeginTime = this.tipsCurrentTime = Functions.getSystemTime();
  }
  refreshTips(): void {
    this._pveBossLayer.displayStatusTips();
  }
  /** Shows the tips together with the buttons of the main menu. */
  displayTips(): void {
    if (ObjectManager.$gameMap.mapId() !== this.bossMapId || !Functions.getConfigValue('quanfuboss')) return;
    if (this.checkIsOtherPveScreenDisplay()) return;
    this.refreshTips();
    this.reTick();
  }
  setTipsUnVisible(): void {
    this._pveBossLayer.hideStatusTips();
  }
  hideTips(): void {
    this._pveBossLayer.hideStatusTips();
  }
  get pieces(): DisplayNode[] {
    return this._pveBossLayer.pieces;
  }
  displayRank(): void {
    this._pveBossLayer.displayRank();
  }
  displayRewards(): void {
    this._pveBossLayer.displayRewards();
  }

  // ---------------------------------------------------------------- battles

  /** Lets the player choose who fights, and holds the story meanwhile. */
  pveBattle(): void {
    this.eventId = ObjectManager.$gameMap.getInterpreter().eventId();
    this._isPveBattle = true;
    services.FormationController.getInstance().showTempFormation(
      0,
      () => {
        this.setPveBattle();
        this._isPveBattle = false;
      },
      false,
    );
    holdForPage();
  }

  /**
   * Starts the battle if the server agrees. The story went on when the heroes were chosen, so it is held again until
   * the battle has started.
   */
  setPveBattle(): void {
    const formation = services.BattleManager.heroFormation();
    const team = formation.flat().filter(Boolean);
    const letGo = holdEvent();
    services.HttpManager.getbigbossdetail(this.bossID, (reply) => {
      if (this.canStart(reply, team)) this.startBattle(formation);
      else services.FormationsData.dropTmp();
      letGo();
    });
  }

  /** Tells whether the team may fight now. A boss that has fallen meanwhile is passed over without a word. */
  private canStart(reply: ReplyOf<'bigboss/getbigbossdetail'>, team: readonly number[]): boolean {
    if (reply.state !== 0) {
      toast(reply.data);
      return false;
    }
    const { bossDetail, actors = [] } = reply.data;
    if (actors.length && actors.length + team.length > MOST_AGAINST_BOSS) {
      toast('超过可使用最大武将数量');
      return false;
    }
    return !bossDetail.isOver && bossDetail.hp > 0;
  }

  private startBattle(formation: number[][]): void {
    ObjectManager.$gameMap.getInterpreter().setupBattle({
      type: BattleType.BOSS,
      formation,
      formationType: services.FormationsData.getTmpFormationType(),
      farmType: null,
      eventId: this.eventId,
      rank: null,
      payment: null,
    });
  }

  setCurrentEventId(eventId: number): void {
    this.eventId = eventId;
  }
  getCurrentEventId(): number {
    return this.eventId;
  }
  setIsPVEBattle(flag: boolean): void {
    this._isPveBattle = flag;
  }
  getIsPVEBattle(): boolean {
    return this._isPveBattle;
  }
  /** Heroes that have fought this boss already. */
  setFallenActors(actors: readonly number[] = []): void {
    this._fallens = actors;
  }
  getFallenActors(): readonly number[] {
    return this._fallens;
  }

  // ---------------------------------------------------------------- health

  setBossRealTimeHP(value: number): void {
    this._realTimeHp = value;
    if (value === 0) this.setBossActivityEnd();
  }
  getBossRealTimeHP(): number {
    return this._realTimeHp;
  }
  getBossIsDie(): boolean {
    return this._realTimeHp <= 0;
  }
  setBossMaxHP(value: number): void {
    this._bossMaxHP = value;
  }
  getBossMaxHP(): number {
    return this._bossMaxHP;
  }
  /** Health of one enemy. All enemies of the boss's troop share its whole health. */
  bossMaxHP(): number {
    return Math.ceil(this._bossMaxHP / Math.max(ObjectManager.$gameTroop._enemies.length, 1));
  }

  setBossIsAvlive(variable: number | undefined, flag: number): void {
    if (variable) DataController.setVariablesValue(variable, flag);
  }

  /** Called when the boss has fallen. A player who is still fighting it loses that battle. */
  setBossActivityEnd(): void {
    this._isPveBegin = false;
    this.hideTips();
    this.setBossIsAvlive(this.getVariable(this.bossID), 0);
    const battle = services.BattleManager;
    const isFought = battle.getIsInBattle() && battle.getBattleType() === BattleType.BOSS;
    if (isFought && !battle.isDecided()) battle.processDefeat();
    if (GameDataManager.isMapLoaded()) ObjectManager.$gameMap.refresh();
  }

  // ---------------------------------------------------------------- activities that a story resets

  getResetState(ResetID = 0): void {
    const letGo = Functions.pauseEvent();
    services.HttpManager.getResetState(ResetID, (reply) => {
      if (reply.state === 0) this.resetState[ResetID] = reply.data;
      letGo();
    });
  }
  getCanResetState(ResetID = 0): boolean {
    return !!this.resetState[ResetID];
  }
  setResetState(ResetID = 0): void {
    services.HttpManager.setResetState(ResetID, (reply) => {
      if (reply.state === 0) this.resetState[ResetID] = false;
    });
  }
}

onLoginEnd(() => PveController.getInstance.now()?.hideTips());

function periodNow(): number {
  return Number(Functions.getFormula(formulaIds.bossTipsPeriod, USUAL_PERIOD)) || USUAL_PERIOD;
}

declare module '../../../services' {
  interface Services {
    PveController: typeof PveController;
  }
}
services.PveController = PveController;
