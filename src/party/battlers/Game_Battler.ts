/** A fighter: everything that heroes and enemies have in common. */
import { withParts } from '../../engine/base/withParts';
import { GameDataManager } from '../../state/GameDataManager';
import type { ActorRow, EnemyRow, HeroRecord, Trait } from '../../state/rows';
import { eightZeros } from '../../state/statistics';
import type { Game_Action } from '../actions/Game_Action';
import { Game_ActionResult } from '../actions/Game_ActionResult';
import type { Game_Item } from '../actions/Game_Item';
import type { Game_Unit } from '../units/Game_Unit';
import { type ActionState, BattlerActions } from './BattlerActions';
import { BattlerBonds } from './BattlerBonds';
import { type AnimationRequest, BattlerDisplay, type FigureEffect } from './BattlerDisplay';
import { BattlerFigure } from './BattlerFigure';
import { BattlerFormation } from './BattlerFormation';
import { BattlerGear } from './BattlerGear';
import { BattlerGrowth, type Grail } from './BattlerGrowth';
import { BattlerSkills } from './BattlerSkills';
import { BattlerUse } from './BattlerUse';
import { BattlerBuffs } from './condition/BattlerBuffs';
import { BattlerLife } from './condition/BattlerLife';
import { BattlerMarks } from './condition/BattlerMarks';
import { BattlerRecovery } from './condition/BattlerRecovery';
import { BattlerStates } from './condition/BattlerStates';
import { BattlerTurns } from './condition/BattlerTurns';
import { BattlerBonuses } from './strength/BattlerBonuses';
import { BattlerPowers } from './strength/BattlerPowers';
import { BattlerRates } from './strength/BattlerRates';
import { BattlerStatistics } from './strength/BattlerStatistics';
import { BattlerTraits } from './strength/BattlerTraits';
import { formulaNames } from './strength/statisticFormulas';

export abstract class Game_Battler extends withParts(
  Object,
  // Growth and equipment.
  BattlerGrowth,
  BattlerGear,
  BattlerSkills,
  BattlerUse,
  // Strength.
  BattlerStatistics,
  BattlerBonuses,
  BattlerRates,
  BattlerFormation,
  // Traits, from which most of the strength comes.
  BattlerTraits,
  BattlerPowers,
  BattlerBonds,
  // Health and states.
  BattlerLife,
  BattlerRecovery,
  BattlerStates,
  BattlerBuffs,
  BattlerMarks,
  // Actions, and requests to the display.
  BattlerActions,
  BattlerTurns,
  BattlerDisplay,
  BattlerFigure,
) {
  /** Id of the hero, or of the enemy. */
  _actorId = 0;
  /** True for a hero in the rankings, who is shown with the traits that the server has sent. */
  isRankActor = false;
  RankActorAllTraits: Trait[] = [];

  // ---------------------------------------------------------------- growth

  _classId = 0;
  _level = 0;
  /** Experience by class id. */
  _exp: Record<number, number> = {};
  _resetTimes = 0;
  _quality = 0;
  _gradeLv: number | null = null;
  /** Bonuses from eaten fruits and, below, from quality for each level. */
  plusAttribute = eightZeros();
  plusAttributeGrade = eightZeros();
  /** Bonuses from fruits, from attack to luck. */
  plusAttributeStandard: number[] | undefined = [0, 0, 0, 0, 0, 0];
  fruitObj: HeroRecord['fruitObj'] = {};
  _grailData: Grail | null | undefined = null;

  _equips: Game_Item[] = [];
  _actorskin: HeroRecord['actorSkin'] | null = null;
  _dressskin: number | null = null;
  _dressSkinType: number | null = null;

  /** Ids of learnt skills, in ascending order. */
  _skills: number[] = [];
  /** Id of the skill for automatic battles. */
  _escrowSkillId = 1;

  // ---------------------------------------------------------------- attributes

  _mhp = 1;
  _mmp = 0;
  _atk = 0;
  _def = 0;
  _ints = 0;
  _intsdef = 0;
  _burst = 0;
  _fortune = 0;
  _paramPlus = eightZeros();
  _formationBuff = eightZeros();
  /** Combat power; 0 until it was calculated. */
  _battlerCE = 0;

  /** Values that replace attributes during a battle; 0 for none. */
  _atkValue = 0;
  _defValue = 0;
  _intsValue = 0;
  _intsdefValue = 0;
  _burstValue = 0;
  _burstFightValue = 0;
  _fortuneValue = 0;

  /** Variables for formulas. The field is private so that code which loops over the battler's fields skips it. */
  readonly #names = formulaNames(this);

  // ---------------------------------------------------------------- health and states

  /** Health, not rounded. */
  _hp = 1;
  _mp = 0;
  _tp = 0;
  _isHealthy = true;
  /** True: the battler is not on the battlefield. */
  _hidden = false;
  /** True: the battler can't die, even without health. */
  _immortalState = false;
  /** Number of revivals in the current battle. */
  _revivedTimes = 0;

  /** Ids of its states, the most important first. */
  _states: number[] = [];
  _stateTurns: Record<number, number> = {};
  /** Ids of newly added states. For each entry, the state skips one countdown. */
  _freeStateTurn: number[] = [];
  /** Levels of each attribute's strengthening, from -2 to 2. */
  _buffs = eightZeros();
  _buffTurns = eightZeros();

  _deathMark = false;
  _deathMarkTurn = 0;
  _deathMarkValue = 1;
  /** True: the battler can't be healed. */
  _stopRecoverMark = false;
  _stopRecoverMarkTurn = 0;
  /** Turns until the battler loses its states and marks. When it is negative, a new countdown begins. */
  _purityMarkTurn = -1;
  /** The protector, who takes the battler's damage while he is alive. */
  protectObj: Game_Battler | null = null;
  _reduceMp = 0;
  _reduceHp = 0;
  /** Experience from this battle that is reported to the server. */
  _addedExp = 0;

  // ---------------------------------------------------------------- actions

  _actions: Game_Action[] = [];
  _actionState: ActionState = '';
  _speed = 0;
  _lastTargetIndex = 0;
  /** Number of attacks in the current chain. */
  attackCount = 0;
  /**
   * An additional attack after a hit with more damage than the target had health left: whether it is due, and whether
   * it was made.
   */
  _isReAttack = false;
  _alreadyReAttack = false;
  /** The same for a random additional action. */
  _isReAction = false;
  _alreadyReAction = false;
  _selfTurnCount = 0;
  _result = new Game_ActionResult();
  /** Factor for the next damage to this battler. */
  _damageRate = 1;

  /** Column and row of the battler's cell, counted from the upper left. */
  _matrixX = 0;
  _matrixY = 0;
  _mapPosition = 0;

  // ---------------------------------------------------------------- requests to the display

  _effectType: FigureEffect | null = null;
  _motionType: string | null = null;
  _motionRefresh = false;
  _animations: AnimationRequest[] = [];
  _weaponImageId = 0;
  _damagePopup: Game_ActionResult[] = [];
  /** True after a step back, until the figure has returned to its position. */
  _flinched = false;
  _statusRefreshRequested = false;
  /** True while the player can select the battler. */
  _waitingSelect = false;
  _selected = false;

  // ---------------------------------------------------------------- names and pictures, set by subclasses

  abstract get name(): string;
  abstract friendsUnit(): Game_Unit;
  abstract opponentsUnit(): Game_Unit;

  isActor(): boolean {
    return false;
  }
  isEnemy(): boolean {
    return false;
  }
  actor(): ActorRow | undefined {
    return undefined;
  }
  enemy(): EnemyRow | undefined {
    return undefined;
  }
  actorId(): number {
    return 0;
  }
  enemyId(): number {
    return 0;
  }
  get actorData(): ActorRow | EnemyRow | undefined {
    return this.isActor() ? this.actor() : this.enemy();
  }
  /** Index on its side; -1 for a hero of another player. */
  index(): number {
    return this.friendsUnit().placeOf(this);
  }
  getBattlerGender(): number {
    return this.actor()?.gender ?? GameDataManager.getDataEnemies(this._actorId)?.sex ?? 0;
  }
  /** Posts of the player to whom the battler belongs. */
  getCivilianPostId(): number {
    return 1;
  }
  getMilitaryPostId(): number {
    return 1;
  }

  /** Variables for formulas. */
  formulaNames(): Readonly<Record<string, unknown>> {
    return this.#names;
  }
}
