/** Whether a battler can use a skill or an item now, what it costs, and the payment. */
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { ATTACK_SKILL } from '../../state/ids';
import { ObjectManager } from '../../state/ObjectManager';
import type { ItemRow, SkillRow, Usable } from '../../state/rows';
import type { Game_Battler } from './Game_Battler';

const GUARD = 2;

type Kind = { itemtype?: string };

export const BattlerUse = {
  canUse(item?: unknown): boolean {
    const kind = (item as Kind | null)?.itemtype;
    if (kind === 'item' || (!kind && GameDataManager.isItem(item))) return this.meetsItemConditions(item as ItemRow);
    return !kind && GameDataManager.isSkill(item) && this.meetsSkillConditions(item);
  },

  meetsSkillConditions(skill: SkillRow): boolean {
    return (
      this.meetsUsableItemConditions(skill) &&
      this.isSkillWtypeOk(skill) &&
      this.canPaySkillCost(skill) &&
      !this.isSkillSealed(skill.id) &&
      !this.isSkillTypeSealed(skill.stypeId)
    );
  },
  meetsItemConditions(item: ItemRow): boolean {
    return this.meetsUsableItemConditions(item) && !!ObjectManager.$gameParty.hasItem(item);
  },
  meetsUsableItemConditions(item: Usable): boolean {
    return this.canMove() && this.isOccasionOk(item);
  },
  /** True if an item or skill can be used now: some only in battle, some only outside of it. */
  isOccasionOk({ occasion }: Usable): boolean {
    return occasion === 0 || occasion === (ObjectManager.$gameParty.inBattle() ? 1 : 2);
  },
  /** True if the battler has the weapon that a skill requires. Only heroes need one. */
  isSkillWtypeOk(_skill: SkillRow): boolean {
    return true;
  },

  attackSkillId(): number {
    return ATTACK_SKILL;
  },
  guardSkillId(): number {
    return GUARD;
  },
  attackSkill(): SkillRow {
    return GameDataManager.$dataSkills[ATTACK_SKILL]!;
  },
  canAttack(): boolean {
    return this.canUse(this.attackSkill());
  },
  canGuard(): boolean {
    return this.canUse(GameDataManager.$dataSkills[GUARD]);
  },

  // ---------------------------------------------------------------- the cost

  skillMpCost(skill: SkillRow): number {
    return Math.floor(Functions.getMpCost(this, skill) * this.mcr);
  },
  skillTpCost({ tpCost }: SkillRow): number {
    return tpCost;
  },
  canPaySkillCost(skill: SkillRow): boolean {
    return this._tp >= this.skillTpCost(skill) && this._mp >= this.skillMpCost(skill);
  },
  paySkillCost(skill: SkillRow): void {
    this.requestStatusRefresh();
    this._mp -= this.skillMpCost(skill);
    this._tp -= this.skillTpCost(skill);
  },

  /** Pays the cost of a skill, or uses up an item. */
  useItem(item: unknown): void {
    if (GameDataManager.isSkill(item)) this.paySkillCost(item);
    else if (GameDataManager.isItem(item)) this.consumeItem(item);
    this.refresh();
    if (!ObjectManager.$gameParty.inBattle()) return;
    this.increaseSelfTurnCount();
    this.updateStateActionStart();
  },
  consumeItem(item: unknown): void {
    ObjectManager.$gameParty.consumeItem(item);
  },
} satisfies ThisType<Game_Battler>;
