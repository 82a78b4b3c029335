/**
 * Levels that depend on other levels: those of the army, its goods and the enemies. Also the effect of raising an
 * ability.
 */
import { clamp } from '../../engine/base/num';
import { Functions } from '../../state/Functions';
import { LEADER } from '../../state/ids';
import { ObjectManager } from '../../state/ObjectManager';
import { enemyLevelFor } from '../../state/sharedRules';
import { Const } from '../Const';
import { isEnemy } from '../camps';
import { GoodAttr } from '../data/GoodAttr';
import { GoodUse } from '../data/goodUses';
import { ruleVariables } from '../data/ruleVariables';
import { SRPGApp } from '../SRPGApp';
import { UNIT_LEVELS } from '../settings/ModConst';
import type { HistoryActor } from '../unit/HistoryActor';
import type { HistoryGood } from '../unit/HistoryGood';
import type { SRPGHistory } from './SRPGHistory';

/** Highest level in the edition `KVQPD_AI` (see `ModConst`). */
const MOST_OF_EDITION = 50;

/** The army's level is the average level of this many of its best units. */
const TOP = 3;
/** Percent by which one step changes an ability, unless the rules say otherwise. */
const USUAL_STEP = 30;

const sum = (numbers: readonly number[]) => numbers.reduce((total, number) => total + number, 0);
const mean = (numbers: readonly number[]) => (numbers.length ? sum(numbers) / numbers.length : 0);
const highest = (numbers: readonly number[], count: number) => numbers.toSorted((a, b) => b - a).slice(0, count);
const levelsOf = (units: readonly HistoryActor[]) => units.map((unit) => unit.GetActorLv());
const armyOf = ({ ownArmy, ownArmyNum, actors }: SRPGHistory) => ownArmy.slice(0, ownArmyNum).map((id) => actors[id]!);

/** Plain goods exist in a version for each step of the army's level. Returns the version for this step. */
function pieceAtStep(id: number, step: number): number {
  const { ptrDefWeapon, ptrDefCoat } = SRPGApp.trData;
  const family = SRPGApp.modConst.NEW_MAX_GOOD_STEP + 1;
  for (const ids of [ptrDefWeapon, ptrDefCoat]) {
    if (id >= ids[0]! && id <= ids.at(-1)!) return id - ((id - ids[0]!) % family) + step;
  }
  return id;
}

/** Step and levels of goods for the army's level. */
function goodsLevels(armyLevel: number): { step: number; plain: number; special: number } {
  const rules = SRPGApp.modConst;
  const step = Math.floor(armyLevel / rules.NEW_EQUIPMENT_CLASS);
  const within = (armyLevel % rules.NEW_EQUIPMENT_CLASS) / rules.NEW_GENERAL_EQUIPMENT_DEFAULT_LEVEL;
  const special = Math.floor(armyLevel / rules.NEW_SPECIAL_EQUIPMENT_DEFAULT_LEVEL + 1);
  const isLast = step > rules.NEW_MAX_GOOD_STEP;
  return {
    step: Math.min(step, rules.NEW_MAX_GOOD_STEP),
    plain: isLast ? rules.NEW_MAX_GOOD_LEVEL : Math.floor(within + 1),
    special: Math.min(special, rules.NEW_MAX_SPECIAL_GOOD_LEVEL),
  };
}

/** Number of levels that a unit's effects add to a piece of its gear. */
function levelsFromEffects(unit: HistoryActor, targets: readonly number[]): number {
  for (const id of unit.AllSeid) {
    const effect = SRPGApp.trData.Init_seid[id];
    if (!effect) {
      console.warn(`特技不存在: ${id}`);
      continue;
    }
    const [target, levels] = effect.special_effe;
    if (effect.type === Const.SEID_ADD_EQUIP_LEVEL && levels !== undefined && targets.includes(target!)) return levels;
  }
  return 0;
}
const WEAPON = [GoodAttr.SEID_WEAPON, GoodAttr.SEID_WEAPON_ADN_COAT];
const COAT = [GoodAttr.SEID_COAT, GoodAttr.SEID_WEAPON_ADN_COAT];

/**
 * Raises the level of a piece. Its power is that of the raised level, even if the maximum level limits the level
 * itself.
 */
function raise(unit: HistoryActor, piece: HistoryGood, levels: number): void {
  if (!levels) return;
  const { NEW_MAX_SPECIAL_GOOD_LEVEL, NEW_MAX_GOOD_LEVEL } = SRPGApp.modConst;
  const maxLevel = (piece.isSpecial() ? NEW_MAX_SPECIAL_GOOD_LEVEL : NEW_MAX_GOOD_LEVEL) + levels;
  piece.addLevel(levels);
  if (piece.GetGoodLevel() > maxLevel) piece.SetGoodLevel(maxLevel);
  unit.UpdataGoodEffect();
}
function lower(unit: HistoryActor, piece: HistoryGood, levels: number): void {
  if (!levels) return;
  piece.minusLevel(levels);
  unit.UpdataGoodEffect();
}

export const Levels = {
  GetMaxActorLevel(): number {
    return this.var2[ruleVariables.mostOwnLevel]! > 0
      ? this.var2[ruleVariables.mostOwnLevel]!
      : SRPGApp.trData.actorLevelExp.length;
  },
  /**
   * Experience that a unit can gain now. If heroes must not get ahead of the leader, it stops just before the next
   * level.
   */
  GetLearnable(unit: HistoryActor, amount: number): number {
    const hero = unit.actor_id + 1;
    const level = unit.GetActorLv();
    const isFollower = hero !== LEADER && !!ObjectManager.$gameParty?.containActor(hero);
    if (!isFollower || Functions.getHeroCanBeyondLeader() || level < this.actors[LEADER - 1]!.GetActorLv())
      return amount;
    return clamp(SRPGApp.modConst.getLevelExp(UNIT_LEVELS, level) - 1 - unit.exp, 0, amount);
  },
  GetMaxEnemyLevel(): number {
    return this.var2[ruleVariables.mostEnemyLevel]! > 0
      ? this.var2[ruleVariables.mostEnemyLevel]!
      : SRPGApp.modConst.ENEMY_MAX_LEVEL;
  },
  getMaxLevel(): number {
    return SRPGApp.modConst.KVQPD_AI ? MOST_OF_EDITION : this.GetMaxActorLevel();
  },

  GetArmyAveLevel(): number {
    return this.ownArmyNum ? Math.floor(mean(levelsOf(armyOf(this)))) : 1;
  },
  /** Average level of the `count` best units of the player, or 0 if there are none. */
  getBaseLevel(count: number): number {
    return Math.floor(mean(highest(levelsOf(this.battleOwn), count)));
  },
  CalcBaseLevel(): void {
    this.base_level = this.getBaseLevel(this.battleOwn.length);
  },
  SpecialCalcBaseLevel(): void {
    if (this.ownArmyNum) this.base_level = Math.floor(mean(highest(levelsOf(armyOf(this)), TOP)));
    if (this.base_level > 0) this.CalcUserGoodLevel();
  },
  /** Adjusts the goods in the store and the army's gear to the army's level. */
  CalcUserGoodLevel(): void {
    const { step, plain, special } = goodsLevels(this.base_level);
    for (const piece of this.goods) {
      const attr = piece.getGoodAttr();
      if (!attr || attr.is_consume) continue;
      if (attr.isSpecial()) piece.init(piece.GetGoodID(), special);
      else if (SRPGApp.modConst.SPECIAL_CALC_GOOD_LEVEL !== 2) piece.init(pieceAtStep(piece.GetGoodID(), step), plain);
    }
    for (const unit of armyOf(this)) unit.updateDefaultGoodLevel(plain, special);
  },
  /** The plain goods that replace the given ones at the army's current level. */
  goodAtStep(goodId: number): number {
    return pieceAtStep(goodId, goodsLevels(this.base_level).step);
  },
  getBattleEnemyLevel(stageId: number): number {
    const stage = SRPGApp.trData.GkInfo.get(stageId);
    const levels = levelsOf(this.battleOwn);
    const [low = 0, high = 0] = stage?.enemyLv ?? [];
    if (stage?.gkLv === 1) return low;
    if (stage?.gkLv === 3) return Math.max(0, ...levels);
    if (stage?.gkLv !== 2) return 0;
    return enemyLevelFor(levels.filter(Boolean), low, high);
  },

  /**
   * Finds the goods that a skill consumes. Returns their index plus 1, or 0 if the player has none. Enemies don't need
   * any.
   */
  GetSkillNeedConsume(unit: HistoryActor, skillId: number, consumes = false): number {
    const { goods } = SRPGApp.trData;
    const first = SRPGApp.modConst.NEW_NONE_CONSUME_GOODS_NUM;
    const consumableIndex = this.consume_goods.findIndex((_, index) => {
      const good = goods[first + index];
      return good?.ueid === GoodUse.FOR_SKILL && good.skill_id === skillId;
    });
    if (consumableIndex < 0 || !(isEnemy(unit) || this.consume_goods[consumableIndex]! > 0)) return 0;
    if (consumes && !isEnemy(unit)) this.consume_goods[consumableIndex]! -= 1;
    return first + consumableIndex + 1;
  },
  /** Percentage by which an ability changes when it is raised or lowered `steps` times. */
  getFiveAbilityBuffEffect(steps: number): number {
    const { BUFF_PROPORTION_NUM } = SRPGApp.modConst;
    return (BUFF_PROPORTION_NUM > 0 ? BUFF_PROPORTION_NUM : USUAL_STEP) * steps;
  },

  // Additional levels from effects. They are removed before a piece changes and added again afterwards.
  addActorWeaponLevelOfSeid(unit: HistoryActor): void {
    raise(unit, unit.weapon, levelsFromEffects(unit, WEAPON));
  },
  minusActorWeaponLevelOfSeid(unit: HistoryActor): void {
    lower(unit, unit.weapon, levelsFromEffects(unit, WEAPON));
  },
  addActorCoatLevelOfSeid(unit: HistoryActor): void {
    if (unit.coat.GetGoodID() > 0) raise(unit, unit.coat, levelsFromEffects(unit, COAT));
  },
  minusActorCoatLevelOfSeid(unit: HistoryActor): void {
    if (unit.coat.GetGoodID() > 0) lower(unit, unit.coat, levelsFromEffects(unit, COAT));
  },
} satisfies ThisType<SRPGHistory>;
