/** An action of a battler: the user, the skill or item, and the targets. */
import { withParts } from '../../engine/base/withParts';
import { DataController } from '../../state/DataController';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import type { Usable } from '../../state/rows';
import type { Game_Battler } from '../battlers/Game_Battler';
import type { Game_Unit } from '../units/Game_Unit';
import { ActionChoice } from './ActionChoice';
import { ActionDamage } from './ActionDamage';
import { ActionEffects } from './ActionEffects';
import { ActionHit } from './ActionHit';
import { ActionKind } from './ActionKind';
import { ActionRating } from './ActionRating';
import { ActionStrike } from './ActionStrike';
import { ActionTargets } from './ActionTargets';
import { Game_Item } from './Game_Item';

export class Game_Action extends withParts(
  Object,
  ActionKind,
  ActionChoice,
  ActionTargets,
  ActionRating,
  ActionHit,
  ActionDamage,
  ActionStrike,
  ActionEffects,
) {
  static readonly EFFECT_SPECIAL = 41;

  /** Id of the user. The object itself is not stored, because enemies come and go. */
  _subjectActorId = 0;
  _subjectEnemyIndex = -1;
  /** True for a forced action. It ignores confusion, and whether the skill can be used. */
  _forcing: boolean;
  _item = new Game_Item();
  /** Index of the target on its side; -1 if none is chosen. */
  _targetIndex = -1;
  /** True: the action runs once for all targets together. */
  _isWhole = true;
  /** True when a restraint has changed the target's defence. */
  _hasRestain = false;
  /** True while the action is only being rated. */
  _isEvaluate = false;
  /** The battler who gets what a reflected action drains. */
  _reflectionTarget: Game_Battler | null = null;

  constructor(subject: Game_Battler, forcing = false) {
    super();
    this._forcing = forcing;
    this.setSubject(subject);
  }

  setSubject(subject: Game_Battler): void {
    this._subjectActorId = subject.isActor() ? subject.actorId() : 0;
    this._subjectEnemyIndex = subject.isActor() ? -1 : ObjectManager.$gameTroop.placeOf(subject);
  }
  /** The user, or null if it was an enemy that has left the troop. */
  subject(): Game_Battler | null {
    if (this._subjectActorId > 0) return DataController.getActor(this._subjectActorId);
    return ObjectManager.$gameTroop.members()[this._subjectEnemyIndex] ?? null;
  }
  friendsUnit(): Game_Unit {
    return this.subject()!.friendsUnit();
  }
  opponentsUnit(): Game_Unit {
    return this.subject()!.opponentsUnit();
  }

  clear(): void {
    this._item = new Game_Item();
    this._targetIndex = -1;
  }
  setSkill(skillId: number): void {
    this._item.setObject(GameDataManager.$dataSkills[skillId]);
    this.refreshAction();
  }
  refreshAction(): void {
    this._isWhole = true;
  }
  setItem(itemId: number): void {
    this._item.setObject(GameDataManager.$dataItems[itemId]);
  }
  setAttack(): void {
    this.setSkill(this.subject()!.attackSkillId());
  }
  setGuard(): void {
    this.setSkill(this.subject()!.guardSkillId());
  }
  /** Sets an enemy's skill; -1 if it has found none. */
  setEnemyAction(skillID: number): void {
    if (skillID === -1) this.clear();
    else this.setSkill(skillID);
  }
  setConfusion(): void {
    this.setAttack();
  }
  setTarget(targetIndex: number): void {
    this._targetIndex = targetIndex;
  }

  /** The skill or item. Call it only if there is one. */
  item(): Usable {
    return this._item.object() as Usable;
  }
  isSkill(): boolean {
    return this._item.isSkill();
  }
  isItem(): boolean {
    return this._item.isItem();
  }
  isWhole(): boolean {
    return this._isWhole;
  }
}
