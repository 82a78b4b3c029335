/** The complete state of a formation battle. There is only one battle at a time, so all operations are static. */
import type { AudioRecord } from '../app/sound/AudioManager';
import { getItem } from '../engine/host/storage';
import type { Formation } from '../map/world/MapFormation';
import type { Game_Action } from '../party/actions/Game_Action';
import type { BattleFigure } from '../party/battle';
import type { Game_Battler } from '../party/battlers/Game_Battler';
import { valuesPerLogin } from '../state/login';
import { ObjectManager } from '../state/ObjectManager';
import type { Seq } from '../state/rows';
import type { Rewards } from './flow/rewards';
import type { BattleField, BattleLog } from './views';

export type Phase =
  | 'init'
  | 'start'
  | 'turn'
  | 'input'
  | 'waitingSelect'
  | 'processTurn'
  | 'phaseChange'
  | 'actionList'
  | 'actionTargetList'
  | 'turnEnd'
  | 'aborting'
  | 'battleEnd';

/** For each speed that the player can choose, the factors for waits and for skeletal animations. */
const SPEEDS: Readonly<Record<number, readonly [wait: number, skeleton: number]>> = {
  1: [1.5, 1],
  2: [3, 1.3],
  3: [50, 1.6],
};

const PERFORMANCE: readonly Seq[] = [['PERFORM ACTION'], ['WAIT', [10]], ['ACTION ANIMATION'], ['WAIT FOR ANIMATION']];

const HEROES = 100_000;
const ENEMIES = 200_000;
const keyOf = (battler: Game_Battler) =>
  battler.isActor() ? HEROES + battler.actorId() : ENEMIES + ObjectManager.$gameTroop.placeOf(battler);

/** Flags that only stories of the maps set and read. */
type StoryFlag =
  '_isInFarm' | '_isOurSideSkill' | '_isEnemySideSkill' | '_isOurSideItem' | '_isEnemySideItem' | '_isEnemyGeneralItem';

/** Phases of an action, in order. */
export const ACTION_PHASES = ['setup', 'whole', 'target', 'follow', 'finish'] as const;

/** What the running action still has to do. */
export const newCourse = () => ({
  allTargets: [] as Game_Battler[],
  individualTargets: [] as Game_Battler[],
  /** True for a skill that uses much mana. It is shown with special effects. */
  isStrong: false,
  phaseSteps: [] as (typeof ACTION_PHASES)[number][],
  actionList: [] as Seq[],
  /** One entry per open condition: whether its current branch runs, and whether one of its branches has already run. */
  conditions: [] as { holds: boolean; hasRun: boolean }[],
});
type Course = ReturnType<typeof newCourse>;

/** An interrupted action. It continues when the forced action has ended. */
interface Interrupted {
  _subject: Game_Battler | null;
  _action: Game_Action | null;
  _targets: Game_Battler[];
  _phase: Phase | null;
  _course: Course;
}

/** Values that are reset at the beginning of every battle. */
const initialValues = () => ({
  _phase: 'init' as Phase | null,
  _canEscape: false,
  _canLose: false,
  _battleTest: false,
  _eventCallback: null as ((result: number) => void) | null,
  _preemptive: false,
  _surprise: false,
  /** Index of the acting battler in `_allRolesArray`. */
  _selectedRoleIndex: -1,
  /** Battler whose forced action has not started yet. Stories force actions. */
  _actionForcedBattler: null as Game_Battler | null,
  _processingForcedAction: false,
  _preForcePhase: null as Phase | null,
  _mapBgm: null as AudioRecord | null,
  _mapBgs: null as AudioRecord | null,
  _actionBattlers: [] as Game_Battler[],
  /** All battlers in the order of this turn, the fastest first. */
  _allRolesArray: [] as Game_Battler[],
  _subject: null as Game_Battler | null,
  _action: null as Game_Action | null,
  _targets: [] as Game_Battler[],
  _course: newCourse(),
  _logWindow: null as BattleLog | null,
  _spriteset: null as BattleField | null,
  _escaped: false,
  _rewards: {} as Partial<Rewards>,
  _turnForced: false,
  /**
   * True while heroes attack automatically. The player's choice is stored on the device and also applies to the next
   * battle.
   */
  _isAutoAttack: getItem('AutoAttack') === 'true',
  _foodEnough: false,
  _reduceFoodNum: 0,
  _isInBattle: false,
  _isInFarm: false,
  _isOurSideSkill: false,
  _isEnemySideSkill: false,
  _isOurSideItem: false,
  _isEnemySideItem: false,
  _isEnemyGeneralItem: false,
  /** True until the server has settled the battle. */
  _isWaitingRewards: false,
  /** True until the server has removed a used item from the bag. */
  _isWaitingItem: false,
  _battleTurnCount: 0,
  _forceSelection: false,
  _allSelection: false,
  _forceActionQueue: [] as Interrupted[],
  _speedType: 1,
  _speedSpine: 1,
});

type Fresh = ReturnType<typeof initialValues>;

/** Values that are kept between battles. */
const lastingValues = {
  _battleType: 0,
  _tmpLevel: 0,
  _enemyTroopId: 0,
  _heroFormation: null as Formation | null,
  _isAutomaticWalk: false,
  _isVisibleBattleEndLayer: false,
  _deathMemNum: 0,
  /** True while the changes that an invasion makes to the heroes' statistics apply. */
  _manzuAttrOpen: true,
  _inInterLude: false,
  _effectSoundID: 0,
  /** Type of the farm that was won last. The map saves the game when the player returns from that battle. */
  _farmType: 0,
  _processTurn: false,
};

/** The state that all files in this folder read and write. */
export const state: Fresh & typeof lastingValues = valuesPerLogin(() => ({ ...initialValues(), ...lastingValues }));

export const resetState = (): void => {
  Object.assign(state, initialValues());
};

const figures = new Map<number, BattleFigure>();

/** Questions about the battle, and changes that others may ask for. The values themselves stand in `state`. */
export class BattleState {
  static readonly DefaultActionSetup: readonly Seq[] = [
    ['CLEAR BATTLE LOG'],
    ['DISPLAY ACTION'],
    ['IMMORTAL', ['TARGETS', 'TRUE']],
    ['PERFORM START'],
    ['WAIT FOR MOVEMENT'],
    ['CAST ANIMATION'],
    ['WAIT FOR ANIMATION'],
  ];
  static readonly DefaultActionWhole = PERFORMANCE;
  static readonly DefaultActionTarget = PERFORMANCE;
  static readonly DefaultActionFollow: readonly Seq[] = [];
  static readonly DefaultActionFinish: readonly Seq[] = [
    ['IMMORTAL', ['TARGETS', 'FALSE']],
    ['WAIT FOR NEW LINE'],
    ['CLEAR BATTLE LOG'],
    ['PERFORM FINISH'],
    ['WAIT FOR MOVEMENT'],
    ['WAIT FOR EFFECT'],
    ['ACTION COMMON EVENT'],
  ];

  static get _action(): Game_Action | null {
    return state._action;
  }
  static get _processTurn(): boolean {
    return state._processTurn;
  }

  static initMembers(): void {
    resetState();
  }

  // -------------------------------------------------------------- progress of the battle

  static isInputting(): boolean {
    return state._phase === 'input';
  }
  static isInTurn(): boolean {
    return state._phase === 'turn';
  }
  static isTurnEnd(): boolean {
    return state._phase === 'turnEnd';
  }
  static isAborting(): boolean {
    return state._phase === 'aborting';
  }
  static isBattleEnd(): boolean {
    return state._phase === 'battleEnd';
  }
  /** True when the outcome can't change any more, because the battle is being settled or its result is visible. */
  static isDecided(): boolean {
    return BattleState.isBattleEnd() || state._isWaitingRewards || state._isVisibleBattleEndLayer;
  }
  static isWaitingSelect(): boolean {
    return state._phase === 'waitingSelect';
  }
  static isForcedTurn(): boolean {
    return state._turnForced;
  }
  static canEscape(): boolean {
    return state._canEscape;
  }
  /** True from the request for the enemies until the end of the battle. No event of the map starts meanwhile. */
  static getIsInBattle(): boolean {
    return state._isInBattle;
  }
  static setIsInBattle(flag: boolean): void {
    state._isInBattle = flag;
  }

  // Stories and formulas ask for these. The answers are constant, because battles are turn-based.
  static isTurnBased(): boolean {
    return true;
  }
  static isTickBased(): boolean {
    return false;
  }
  static tickRate(): number {
    return 1;
  }
  static timeBasedStates(): boolean {
    return false;
  }
  static timeBasedBuffs(): boolean {
    return false;
  }

  // -------------------------------------------------------------- settings for the next battle

  static getBattleType(): number {
    return state._battleType;
  }
  static setBattleType(type: number): void {
    state._battleType = type;
  }
  static getEnemyTroopId(): number {
    return state._enemyTroopId;
  }
  static setEnemyTroopId(id: number): void {
    state._enemyTroopId = id;
  }
  /** Level of the enemies in the next battle, or 0 for the level of the map. */
  static getTempLevel(): number {
    return state._tmpLevel;
  }
  static setTempLevel(level: number): void {
    state._tmpLevel = level || 0;
  }
  /** Hero ids by cell, if a line-up was chosen for this battle only. */
  static chosenFormation(): Formation | null {
    return state._heroFormation;
  }
  static setEventCallback(callback: ((result: number) => void) | null): void {
    state._eventCallback = callback;
  }
  static setLogWindow(log: BattleLog): void {
    state._logWindow = log;
  }
  static setSpriteset(spriteset: BattleField): void {
    state._spriteset = spriteset;
  }

  // -------------------------------------------------------------- counters

  static getBattleTurnCount(): number {
    return state._battleTurnCount;
  }
  static setBattleTurnCount(count: number): void {
    state._battleTurnCount = count;
  }
  static addBattleTurnCount(): void {
    state._battleTurnCount += 1;
  }
  static getDeathNum(): number {
    return state._deathMemNum;
  }
  static setDeathNum(count: number): void {
    state._deathMemNum = count;
  }
  /** Counts the defeated heroes. The party may not exist yet. */
  static deathNumRefresh(): void {
    state._deathMemNum = ObjectManager.$gameParty?.deadMembers().length ?? 0;
  }
  static reduceFoodNum(): number {
    return state._reduceFoodNum;
  }
  static foodEnough(): boolean {
    return state._foodEnough;
  }

  // -------------------------------------------------------------- switches

  static setAutoAttack(flag: boolean): void {
    state._isAutoAttack = flag;
  }
  static isAutoAttack(): boolean {
    return state._isAutomaticWalk || state._isAutoAttack;
  }
  /** True while the hero searches for enemies automatically. */
  static isAutomaticWalk(): boolean {
    return state._isAutomaticWalk;
  }
  static setAutomaticWalk(flag: boolean): void {
    state._isAutomaticWalk = flag;
  }
  static setWaitingRewards(flag: boolean): void {
    state._isWaitingRewards = flag;
  }
  static setWaitingItem(flag: boolean): void {
    state._isWaitingItem = flag;
  }
  static showBattleEndLayer(flag: boolean): void {
    state._isVisibleBattleEndLayer = flag;
  }
  static getManzuAttr(): boolean {
    return state._manzuAttrOpen;
  }
  static setManzuAttr(flag: boolean): void {
    state._manzuAttrOpen = flag;
  }
  /** True while the clouds between two scenes cover the stage. */
  static getInInterLude(): boolean {
    return state._inInterLude;
  }
  static setInInterLude(flag: boolean): void {
    state._inInterLude = flag;
  }
  static getFarmType(): number {
    return state._farmType;
  }
  static setFarmType(type: number): void {
    state._farmType = type;
  }

  // -------------------------------------------------------------- for the stories of the maps

  private static flag(name: StoryFlag) {
    const set = (flag: boolean): void => {
      state[name] = flag;
    };
    return [set, () => state[name]] as const;
  }
  static readonly setIsInFarm = BattleState.flag('_isInFarm')[0];
  static readonly getIsInFarm = BattleState.flag('_isInFarm')[1];
  static readonly setOurSideSkill = BattleState.flag('_isOurSideSkill')[0];
  static readonly isOurSideSkill = BattleState.flag('_isOurSideSkill')[1];
  static readonly setEnemySideSkill = BattleState.flag('_isEnemySideSkill')[0];
  static readonly isEnemySideSkill = BattleState.flag('_isEnemySideSkill')[1];
  static readonly setOurSideItem = BattleState.flag('_isOurSideItem')[0];
  static readonly isOurSideItem = BattleState.flag('_isOurSideItem')[1];
  static readonly setEnemySideItem = BattleState.flag('_isEnemySideItem')[0];
  static readonly isEnemySideItem = BattleState.flag('_isEnemySideItem')[1];
  static readonly setEnemyGeneralItem = BattleState.flag('_isEnemyGeneralItem')[0];
  static readonly isEnemyGeneralItem = BattleState.flag('_isEnemyGeneralItem')[1];

  static setBattleTest(flag: boolean): void {
    state._battleTest = flag;
  }
  static isBattleTest(): boolean {
    return state._battleTest;
  }
  static forceSelection(): void {
    state._forceSelection = true;
  }
  static resetSelection(): void {
    state._forceSelection = false;
  }
  static isForceSelection(): boolean {
    return state._forceSelection;
  }
  static startAllSelection(): void {
    state._allSelection = true;
  }
  static stopAllSelection(): void {
    state._allSelection = false;
  }
  static isAllSelection(): boolean {
    return state._allSelection && BattleState.isInputting();
  }

  // -------------------------------------------------------------- speed, sound and figures

  static setSpeedType(speed = 1): void {
    [state._speedType, state._speedSpine] = SPEEDS[speed] ?? SPEEDS[1]!;
  }
  static getSpeedType(): number {
    return state._speedType;
  }
  static getSpineSpeed(): number {
    return state._speedSpine;
  }

  /** Sets a sound that the next animated battler plays once. */
  static setEffectSound(id: number): void {
    state._effectSoundID = id;
  }
  static getEffectSound(): number {
    return state._effectSoundID;
  }
  static clearEffectSound(): void {
    state._effectSoundID = 0;
  }

  static registerSprite(battler: Game_Battler, sprite: BattleFigure): void {
    figures.set(keyOf(battler), sprite);
  }
  static getSprite(battler: Game_Battler): BattleFigure | undefined {
    return figures.get(keyOf(battler));
  }
}
