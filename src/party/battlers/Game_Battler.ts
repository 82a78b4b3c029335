/** A fighter in the course of a battle: its actions, the steps at the ends of actions and turns, and its place on the grid. */
import { SoundManager } from '../../app/sound/SoundManager';
import { random } from '../../engine/random';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import type { Eight, EquipStats } from '../../state/rows';
import { Game_Action } from '../actions/Game_Action';
import { battle } from '../battle';
import { BattlerGrowth, WEAPON_SLOT } from './BattlerGrowth';

const LAST_TARGET = -2;
const ANY_TARGET = -1;
const ACTION_END = 1;
const TURN_END = 2;

const ATTACKS = ['thrust', 'swing', 'missile'];

export abstract class Game_Battler extends BattlerGrowth {
  _speed = 0;
  _lastTargetIndex = 0;
  /** Factor of the next damage it takes. */
  _damageRate = 1;
  _selfTurnCount = 0;
  _mapPosition = 0;
  /** One more attack after a blow that was more than enough: it is due, it has been had. */
  _isReAttack = false;
  _alreadyReAttack = false;
  /** The same for one more action by chance. */
  _isReAction = false;
  _alreadyReAction = false;

  protected takeBaseValues({ hp, mp, atk, def, ints, intsdef, burst, fortune }: Eight): void {
    this._mhp = hp;
    this._mmp = mp;
    this._atk = atk;
    this._def = def;
    this._ints = ints;
    this._intsdef = intsdef;
    this._burst = burst;
    this._fortune = fortune;
  }

  // ---------------------------------------------------------------- actions

  makeActions(): void {
    this.clearActions();
    if (!this.canMove()) return;
    this._actions = Array.from({ length: this.makeActionTimes() }, () => new Game_Action(this));
  }
  makeActionTimes(): number {
    return this.actionPlusSet().reduce((times, chance) => (random() < chance ? times + 1 : times), 1);
  }
  numActions(): number {
    return this._actions.length;
  }
  action(index: number): Game_Action | undefined {
    return this._actions[index];
  }
  setAction(index: number, action: Game_Action): void {
    this._actions[index] = action;
  }
  currentAction(): Game_Action | undefined {
    return this._actions[0];
  }
  removeCurrentAction(): void {
    this._actions.shift();
  }
  clearActions(): void {
    this._actions = [];
  }

  /** -2 aims at the last target, -1 at any. */
  forceAction(skillId: number, targetIndex: number): void {
    this.clearActions();
    const action = new Game_Action(this, true);
    action.setSkill(skillId);
    if (targetIndex === LAST_TARGET) action.setTarget(this._lastTargetIndex);
    else if (targetIndex === ANY_TARGET) action.decideRandomTarget();
    else action.setTarget(targetIndex);
    this._actions.push(action);
  }
  setLastTarget(target?: Game_Battler | null): void {
    this._lastTargetIndex = target ? ObjectManager.$gameTroop.placeOf(target) : 0;
  }

  makeSpeed(): number {
    this._speed = this._actions.length ? Math.min(...this._actions.map((action) => action.speed())) : 0;
    return this._speed;
  }
  speed(): number {
    return this._speed;
  }

  setReAttack(flag: boolean): void {
    this._isReAttack = flag;
  }
  getReAttack(): boolean {
    return this._isReAttack;
  }
  setAlreadyReAttack(flag: boolean): void {
    this._alreadyReAttack = flag;
  }
  isAlreadyReAttack(): boolean {
    return this._alreadyReAttack;
  }
  setReAction(flag: boolean): void {
    this._isReAction = flag;
  }
  getReAction(): boolean {
    return this._isReAction;
  }
  setAlreadyReAction(flag: boolean): void {
    this._alreadyReAction = flag;
  }
  isAlreadyReAction(): boolean {
    return this._alreadyReAction;
  }

  /** 0 without a chance of one more action, else 2 when it comes and 1 when it does not; the last chance decides. */
  makeActionTimesNew(): number {
    return this.actionPlusSet().reduce((_, chance) => (random() < chance ? 2 : 1), 0);
  }
  /** Whether it acts once more now; one such action never follows another. */
  dealReAction(): boolean {
    if (this._isReAction && this._alreadyReAction) {
      this._alreadyReAction = false;
      return false;
    }
    const drawn = this.makeActionTimesNew();
    if (drawn > 0 || !this._isReAction) {
      this._isReAction = drawn > 0;
      this._alreadyReAction = drawn !== 1;
    }
    return drawn === 2;
  }

  /** Pays for a skill, or uses up an item. */
  useItem(item: unknown): void {
    if (GameDataManager.isSkill(item)) this.paySkillCost(item);
    else if (GameDataManager.isItem(item)) this.consumeItem(item);
    this.refresh();
    if (!ObjectManager.$gameParty.inBattle()) return;
    this.increaseSelfTurnCount();
    this.updateStateActionStart();
  }
  consumeItem(item: unknown): void {
    ObjectManager.$gameParty.consumeItem(item);
  }

  setDamageRate(damageRate: number): void {
    this._damageRate = damageRate;
  }
  getDamageRate(): number {
    return this._damageRate;
  }
  clearDamageRate(): void {
    this._damageRate = 1;
  }

  weapons(): EquipStats[] {
    return this.worn((type) => type === WEAPON_SLOT);
  }
  armors(): EquipStats[] {
    return this.worn((type) => type !== WEAPON_SLOT);
  }
  private worn(slot: (type: number) => boolean): EquipStats[] {
    const slots = this.equipSlots();
    return this.equips().filter((piece, index): piece is EquipStats => !!piece && slot(slots[index]!));
  }
  /** As the first weapon is used, or bare hands. */
  performAttack(): void {
    const { attackMotions } = GameDataManager.$dataSystem;
    const motion = attackMotions[this.weapons()[0]?.wtypeId ?? 0];
    if (!motion) return;
    const name = ATTACKS[motion.type];
    if (name) this.requestMotion(name);
    this.startWeaponAnimation(motion.weaponImageId);
  }

  // ---------------------------------------------------------------- turns

  onTurnStart(): void {
    this.updateStateTurnStart();
  }
  /** States and strengthened statistics have counted down once already while it recovered. */
  onTurnEnd(): void {
    this.clearResult();
    this.regenerateAll();
    this.updateStateTurns();
    this.updateBuffTurns();
    this.removeStatesAuto(TURN_END);
    this.updateDeathMarkValue();
    this.updatePurityMarkValue();
    this.updateRecoverMarkValue();
  }
  onAllActionsEnd(): void {
    this.clearResult();
    this.removeStatesAuto(ACTION_END);
    this.removeBuffsAuto();
    if (!battle()._processTurn) this.updateStateActionEnd();
  }
  increaseSelfTurnCount(): void {
    this._selfTurnCount += 1;
  }
  turnCount(): number {
    return ObjectManager.$gameTroop.turnCount();
  }

  // ---------------------------------------------------------------- the whole battle

  onBattleStart(): void {
    this.setActionState('undecided');
    this.clearMotion();
    // What the last battle has put in place of its statistics must not be the start of this one.
    this.clearOverrides();
    if (!this.isPreserveTp()) this.initTp();
    if (this.isOverWeening()) this.OverWeening();
    this.resetMarks();
    this._freeStateTurn = [];
    this._immortalState = false;
    this._selfTurnCount = 0;
    this.clearDamagePopup();
    this.clearDamageRate();
    this._waitingSelect = false;
    this._isReAttack = this._alreadyReAttack = this._isReAction = this._alreadyReAction = false;
  }
  /** The best of its statistics becomes all of them. */
  OverWeening(): void {
    const best = Math.max(0, this.atk, this.def, this.ints, this.intsdef, this.burst, this.fortune);
    this.atk = this.def = this.ints = this.intsdef = this.burst = this.fortune = best;
  }
  onBattleEnd(): void {
    this.clearResult();
    this.removeBattleStates();
    this.removeAllBuffs();
    this.clearActions();
    if (!this.isPreserveTp()) this.clearTp();
    this.appear();
    this._freeStateTurn = [];
    this._immortalState = false;
    this.getActorCE(true);
  }
  escape(): void {
    if (ObjectManager.$gameParty.inBattle()) this.hide();
    this.clearActions();
    this.clearStates();
    SoundManager.playEscape();
  }

  // ---------------------------------------------------------------- its place

  /** Its number among the open cells of a formation type, -1 when it stands in none of them. */
  getInPosIndex(formation: readonly (readonly number[])[], formationtype: number, heroId = this._actorId): number {
    const open = GameDataManager.$gameFormations[formationtype]?.formation ?? [];
    return open.flatMap((line, i) => line.flatMap((cell, j) => (cell ? [formation[i]?.[j]] : []))).indexOf(heroId);
  }
  setMapPosition(index: number): void {
    this._mapPosition = index;
  }
  mapPosition(): number {
    return this._mapPosition;
  }
}
