/** A fighter: what heroes and enemies share. */
import { withParts } from '../../engine/base/withParts';
import { GameDataManager } from '../../state/GameDataManager';
import type { ActorRow, EnemyRow, HeroRecord, Trait } from '../../state/rows';
import { eight } from '../../state/statistics';
import type { Game_Action } from '../actions/Game_Action';
import { Game_ActionResult } from '../actions/Game_ActionResult';
import type { Game_Item } from '../actions/Game_Item';
import type { Game_Unit } from '../Game_Unit';
import { type ActionState, BattlerActions } from './BattlerActions';
import { BattlerBonds } from './BattlerBonds';
import { type AnimationRequest, BattlerDisplay, type Effect } from './BattlerDisplay';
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
  // What it has become.
  BattlerGrowth,
  BattlerGear,
  BattlerSkills,
  BattlerUse,
  // How strong that makes it.
  BattlerStatistics,
  BattlerBonuses,
  BattlerRates,
  BattlerFormation,
  // Traits, from which most of it comes.
  BattlerTraits,
  BattlerPowers,
  BattlerBonds,
  // How it fares.
  BattlerLife,
  BattlerRecovery,
  BattlerStates,
  BattlerBuffs,
  BattlerMarks,
  // What it does, and what is shown of it.
  BattlerActions,
  BattlerTurns,
  BattlerDisplay,
  BattlerFigure,
) {
  /** Id of the hero, or of the enemy. */
  _actorId = 0;
  /** A hero of the rankings, shown with the traits that came with it. */
  isRankActor = false;
  RankActorAllTraits: Trait[] = [];

  // ---------------------------------------------------------------- what it has become

  _classId = 0;
  _level = 0;
  /** Experience by class. */
  _exp: Record<number, number> = {};
  _resetTimes = 0;
  _quality = 0;
  _gradeLv: number | null = null;
  /** Fruits eaten, and what quality adds to each level. */
  plusAttribute = eight();
  plusAttributeGrade = eight();
  /** What fruits have added from attack to luck. */
  plusAttributeStandard: number[] | undefined = [0, 0, 0, 0, 0, 0];
  fruitObj: HeroRecord['fruitObj'] = {};
  _grailData: Grail | null | undefined = null;

  _equips: Game_Item[] = [];
  _actorskin: HeroRecord['actorSkin'] | null = null;
  _dressskin: number | null = null;
  _dressSkinType: number | null = null;

  /** Ids of learnt skills, the lowest first. */
  _skills: number[] = [];
  /** The skill with which it fights when the battle decides for it. */
  _escrowSkillId = 1;

  // ---------------------------------------------------------------- its statistics

  _mhp = 1;
  _mmp = 0;
  _atk = 0;
  _def = 0;
  _ints = 0;
  _intsdef = 0;
  _burst = 0;
  _fortune = 0;
  _paramPlus = eight();
  _formationBuff = eight();
  /** 0 until it is worked out. */
  _battlerCE = 0;

  /** They stand in for the statistics during a battle; 0 for none. */
  _atkValue = 0;
  _defValue = 0;
  _intsValue = 0;
  _intsdefValue = 0;
  _burstValue = 0;
  _burstFightValue = 0;
  _fortuneValue = 0;

  /** Out of sight of whoever walks through a battler's fields. */
  readonly #names = formulaNames(this);

  // ---------------------------------------------------------------- how it fares

  /** Unrounded. */
  _hp = 1;
  _mp = 0;
  _tp = 0;
  _isHealthy = true;
  /** Takes no part in anything. */
  _hidden = false;
  /** Cannot die, also without health. */
  _immortalState = false;
  /** Revivals in this battle. */
  _revivedTimes = 0;

  /** Ids in order of importance. */
  _states: number[] = [];
  _stateTurns: Record<number, number> = {};
  /** One entry for each time that a state was given: so many of its steps are free. */
  _freeStateTurn: number[] = [];
  /** From -2 to 2, by statistic. */
  _buffs = eight();
  _buffTurns = eight();

  _deathMark = false;
  _deathMarkTurn = 0;
  _deathMarkValue = 1;
  /** It gains no health. */
  _stopRecoverMark = false;
  _stopRecoverMarkTurn = 0;
  /** Below 0 a new cycle begins. */
  _purityMarkTurn = -1;
  /** Takes its hits and losses while it lives. */
  protectObj: Game_Battler | null = null;
  _reduceMp = 0;
  _reduceHp = 0;
  /** Experience of this battle that the server is told of. */
  _addedExp = 0;

  // ---------------------------------------------------------------- what it does

  _actions: Game_Action[] = [];
  _actionState: ActionState = '';
  _speed = 0;
  _lastTargetIndex = 0;
  /** Attacks in a row that the running chain has had. */
  attackCount = 0;
  /** One more attack after a blow that was more than enough: it is due, it has been had. */
  _isReAttack = false;
  _alreadyReAttack = false;
  /** The same for one more action by chance. */
  _isReAction = false;
  _alreadyReAction = false;
  _selfTurnCount = 0;
  _result = new Game_ActionResult();
  /** Factor of the next damage it takes. */
  _damageRate = 1;

  /** Column and row of its cell, from the screen's left and top. */
  _matrixX = 0;
  _matrixY = 0;
  _mapPosition = 0;

  // ---------------------------------------------------------------- what is shown of it

  _effectType: Effect | null = null;
  _motionType: string | null = null;
  _motionRefresh = false;
  _animations: AnimationRequest[] = [];
  _weaponImageId = 0;
  _damagePopup: Game_ActionResult[] = [];
  /** It has stepped back since it last stood at its place. */
  _flinched = false;
  _statusRefreshRequested = false;
  /** The player may choose it now. */
  _waitingSelect = false;
  _selected = false;

  // ---------------------------------------------------------------- who it is: heroes and enemies answer in their own way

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
  /** Its place on its side, -1 for a hero of somebody else. */
  index(): number {
    return this.friendsUnit().placeOf(this);
  }
  getBattlerGender(): number {
    return this.actor()?.gender ?? GameDataManager.getDataEnemies(this._actorId)?.sex ?? 0;
  }
  /** Posts of the player to whom it belongs. */
  getCivilianPostId(): number {
    return 1;
  }
  getMilitaryPostId(): number {
    return 1;
  }

  /** What the texts of formulas read of it. */
  formulaNames(): Readonly<Record<string, unknown>> {
    return this.#names;
  }
}
