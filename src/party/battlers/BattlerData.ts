/** What every fighter holds, and the questions that heroes and enemies answer in their own way. */
import { GameDataManager } from '../../state/GameDataManager';
import type { ActorRow, ClassRow, EnemyRow, EquipStats, HeroRecord, Trait } from '../../state/rows';
import { Game_ActionResult } from '../actions/Game_ActionResult';
import type { Game_Item } from '../actions/Game_Item';
import type { Game_Unit } from '../Game_Unit';
import { BattlerCodes } from './BattlerCodes';

export type Grail = NonNullable<HeroRecord['grailAddAttr']>;

/** One for each of the eight statistics. */
export const eight = () => [0, 0, 0, 0, 0, 0, 0, 0];

export abstract class BattlerData extends BattlerCodes {
  /** Unrounded. */
  _hp = 1;
  _mp = 0;
  _tp = 0;
  _mhp = 1;
  _mmp = 0;
  _atk = 0;
  _def = 0;
  _ints = 0;
  _intsdef = 0;
  _burst = 0;
  _fortune = 0;
  _classId = 0;
  _level = 0;
  /** Id of the hero, or of the enemy. */
  _actorId = 0;
  /** Experience by class. */
  _exp: Record<number, number> = {};
  _equips: Game_Item[] = [];

  /** Fruits eaten, and what quality adds to each level. */
  plusAttribute = eight();
  plusAttributeGrade = eight();
  /** What fruits have added from attack to luck. */
  plusAttributeStandard: number[] | undefined = [0, 0, 0, 0, 0, 0];
  fruitObj: HeroRecord['fruitObj'] = {};
  _grailData: Grail | null | undefined = null;
  _paramPlus = eight();
  _formationBuff = eight();
  _isHealthy = true;
  /** Revivals in this battle. */
  _revivedTimes = 0;
  /** Attacks in a row that the running chain has had. */
  attackCount = 0;

  _actorskin: HeroRecord['actorSkin'] | null = null;
  _dressskin: number | null = null;
  _dressSkinType: number | null = null;

  /** A hero of the rankings, shown with the traits that came with it. */
  isRankActor = false;
  RankActorAllTraits: Trait[] = [];

  _result = new Game_ActionResult();
  /** Column and row of its cell, from the screen's left and top. */
  _matrixX = 0;
  _matrixY = 0;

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
  abstract get name(): string;
  abstract index(): number;
  abstract friendsUnit(): Game_Unit;
  abstract opponentsUnit(): Game_Unit;

  /** What it wears, slot by slot. */
  equips(): (EquipStats | null)[] {
    return this._equips.map((holder) => holder.object() as EquipStats | null);
  }

  /** Posts of the player to whom it belongs. */
  getCivilianPostId(): number {
    return 1;
  }
  getMilitaryPostId(): number {
    return 1;
  }

  currentClass(): ClassRow | undefined {
    return GameDataManager.$dataClasses[this._classId] ?? undefined;
  }
  setClassId(classId: number): void {
    this._classId = classId;
  }
  getClassId(): number {
    return this._classId;
  }

  getBattlerGender(): number {
    return this.actor()?.gender ?? GameDataManager.getDataEnemies(this._actorId)?.sex ?? 0;
  }

  result(): Game_ActionResult {
    return this._result;
  }
  clearResult(): void {
    this._result.clear();
  }
}
