/** What a battler can use and wear now, what skills cost it, and whom it attacks first. */
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import type { EquipRow, ItemRow, SkillRow, Usable } from '../../state/rows';
import { BattlerStates } from './BattlerStates';

const ATTACK = 1;
const GUARD = 2;

/** Depths of the other side by the class's habit; the first one has none. */
const ORDERS: Readonly<Record<number, readonly number[]>> = { 0: [], 2: [1, 0, 2], 3: [2, 1, 0] };
const FRONT_FIRST = [0, 1, 2];

type Kind = { itemtype?: string };

export abstract class BattlerUse extends BattlerStates {
  _statusRefreshRequested = false;

  canUse(item?: unknown): boolean {
    const kind = (item as Kind | null)?.itemtype;
    if (kind === 'item' || (!kind && GameDataManager.isItem(item))) return this.meetsItemConditions(item as ItemRow);
    return !kind && GameDataManager.isSkill(item) && this.meetsSkillConditions(item);
  }

  meetsSkillConditions(skill: SkillRow): boolean {
    return (
      this.meetsUsableItemConditions(skill) &&
      this.isSkillWtypeOk(skill) &&
      this.canPaySkillCost(skill) &&
      !this.isSkillSealed(skill.id) &&
      !this.isSkillTypeSealed(skill.stypeId)
    );
  }
  meetsItemConditions(item: ItemRow): boolean {
    return this.meetsUsableItemConditions(item) && !!ObjectManager.$gameParty.hasItem(item);
  }
  meetsUsableItemConditions(item: Usable): boolean {
    return this.canMove() && this.isOccasionOk(item);
  }
  /** Always, in battle alone, or only outside of it. */
  isOccasionOk({ occasion }: Usable): boolean {
    return occasion === 0 || occasion === (ObjectManager.$gameParty.inBattle() ? 1 : 2);
  }
  isSkillWtypeOk(_skill: SkillRow): boolean {
    return true;
  }

  skillMpCost(skill: SkillRow): number {
    return Math.floor(Functions.getMpCost(this, skill) * this.mcr);
  }
  skillTpCost({ tpCost }: SkillRow): number {
    return tpCost;
  }
  canPaySkillCost(skill: SkillRow): boolean {
    return this._tp >= this.skillTpCost(skill) && this._mp >= this.skillMpCost(skill);
  }
  paySkillCost(skill: SkillRow): void {
    this.requestStatusRefresh();
    this._mp -= this.skillMpCost(skill);
    this._tp -= this.skillTpCost(skill);
  }

  requestStatusRefresh(): void {
    this._statusRefreshRequested = true;
  }
  isStatusRefreshRequested(): boolean {
    return this._statusRefreshRequested;
  }
  completetStatusRefreshRequest(): void {
    this._statusRefreshRequested = false;
  }

  canEquip(item?: (EquipRow & Kind) | null): boolean {
    if (!item) return false;
    if (item.itemtype ? item.itemtype === 'weapon' : GameDataManager.isWeapon(item)) return this.canEquipWeapon(item);
    if (item.itemtype ? item.itemtype === 'armor' : GameDataManager.isArmor(item)) return this.canEquipArmor(item);
    return false;
  }
  canEquipWeapon({ wtypeId, etypeId }: EquipRow): boolean {
    return this.isEquipWtypeOk(wtypeId ?? 0) && !this.isEquipTypeSealed(etypeId);
  }
  canEquipArmor({ atypeId, etypeId }: EquipRow): boolean {
    return this.isEquipAtypeOk(atypeId ?? 0) && !this.isEquipTypeSealed(etypeId);
  }

  attackSkillId(): number {
    return ATTACK;
  }
  guardSkillId(): number {
    return GUARD;
  }
  attackSkill(): SkillRow {
    return GameDataManager.$dataSkills[ATTACK]!;
  }
  canAttack(): boolean {
    return this.canUse(this.attackSkill());
  }
  canGuard(): boolean {
    return this.canUse(GameDataManager.$dataSkills[GUARD]);
  }

  attackOrder(): readonly number[] {
    return ORDERS[this.currentClass()?.object ?? 1] ?? FRONT_FIRST;
  }
}
