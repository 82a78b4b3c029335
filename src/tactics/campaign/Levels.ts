/** Levels that depend on others: of the army, its goods and the enemies; and the effect of one step of an ability. */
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

const MOST_OF_EDITION = 50;

const TOP = 3;
/** Percent by which one step changes an ability, unless the rules say otherwise. */
const USUAL_STEP = 30;

const sum = (numbers: readonly number[]) => numbers.reduce((total, number) => total + number, 0);
const mean = (numbers: readonly number[]) => (numbers.length ? sum(numbers) / numbers.length : 0);
const highest = (numbers: readonly number[], count: number) => numbers.toSorted((a, b) => b - a).slice(0, count);
const levelsOf = (units: readonly HistoryActor[]) => units.map((unit) => unit.GetActorLv());
const armyOf = ({ ownArmy, ownArmyNum, actors }: SRPGHistory) => ownArmy.slice(0, ownArmyNum).map((id) => actors[id]!);

/** Plain goods come in families with one member for each step. Returns the member for the army's step. */
function atStep(id: number, step: number): number {
  const { ptrDefWeapon, ptrDefCoat } = SRPGApp.trData;
  const family = SRPGApp.modConst.NEW_MAX_GOOD_STEP + 1;
  for (const ids of [ptrDefWeapon, ptrDefCoat]) {
    if (id >= ids[0]! && id <= ids.at(-1)!) return id - ((id - ids[0]!) % family) + step;
  }
  return id;
}

/** Step and levels of goods for the army's level. */
function goodsLevels(base: number): { step: number; plain: number; special: number } {
  const rules = SRPGApp.modConst;
  const step = Math.floor(base / rules.NEW_EQUIPMENT_CLASS);
  const within = (base % rules.NEW_EQUIPMENT_CLASS) / rules.NEW_GENERAL_EQUIPMENT_DEFAULT_LEVEL;
  const special = Math.floor(base / rules.NEW_SPECIAL_EQUIPMENT_DEFAULT_LEVEL + 1);
  const isLast = step > rules.NEW_MAX_GOOD_STEP;
  return {
    step: Math.min(step, rules.NEW_MAX_GOOD_STEP),
    plain: isLast ? rules.NEW_MAX_GOOD_LEVEL : Math.floor(within + 1),
    special: Math.min(special, rules.NEW_MAX_SPECIAL_GOOD_LEVEL),
  };
}

/** Number of levels that a unit's effects add to a piece that it wears. */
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

/** Raises a piece. Its power stays that of the raised level, even if the highest level cuts the level back. */
function raise(unit: HistoryActor, piece: HistoryGood, levels: number): void {
  if (!levels) return;
  const { NEW_MAX_SPECIAL_GOOD_LEVEL, NEW_MAX_GOOD_LEVEL } = SRPGApp.modConst;
  const most = (piece.isSpecial() ? NEW_MAX_SPECIAL_GOOD_LEVEL : NEW_MAX_GOOD_LEVEL) + levels;
  piece.addLevel(levels);
  if (piece.GetGoodLevel() > most) piece.SetGoodLevel(most);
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
  /** Experience that a unit can take now. Where no hero may outgrow the leader, he stops just before the next level. */
  GetLearnable(unit: HistoryActor, amount: number): number {
    const hero = unit.actor_id + 1;
    const level = unit.GetActorLv();
    const isFollower = hero !== LEADER && !!ObjectManager.getGame_Party()?.containActor(hero);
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
  /** Average level of the `count` best own units; 0 when there are none. */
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
  /** Sets goods in the store, and those that the army wears, to the army's level. */
  CalcUserGoodLevel(): void {
    const { step, plain, special } = goodsLevels(this.base_level);
    for (const piece of this.goods) {
      const attr = piece.getGoodAttr();
      if (!attr || attr.is_consume) continue;
      if (attr.isSpecial()) piece.init(piece.GetGoodID(), special);
      else if (SRPGApp.modConst.SPECIAL_CALC_GOOD_LEVEL !== 2) piece.init(atStep(piece.GetGoodID(), step), plain);
    }
    for (const unit of armyOf(this)) unit.updateDefaultGoodLevel(plain, special);
  },
  /** The plain goods that replace the given ones at the army's level. */
  goodAtStep(goodId: number): number {
    return atStep(goodId, goodsLevels(this.base_level).step);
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
   * Finds the goods that a skill consumes. Returns their index plus 1, or 0 if the player has none; enemies need none.
   */
  GetSkillNeedConsume(unit: HistoryActor, skillId: number, use = false): number {
    const { goods } = SRPGApp.trData;
    const first = SRPGApp.modConst.NEW_NONE_CONSUME_GOODS_NUM;
    const place = this.consume_goods.findIndex((_, index) => {
      const good = goods[first + index];
      return good?.ueid === GoodUse.FOR_SKILL && good.skill_id === skillId;
    });
    if (place < 0 || !(isEnemy(unit) || this.consume_goods[place]! > 0)) return 0;
    if (use && !isEnemy(unit)) this.consume_goods[place]! -= 1;
    return first + place + 1;
  },
  /** Percent by which a number of steps changes an ability. */
  getFiveAbilityBuffEffect(steps: number): number {
    const { BUFF_PROPORTION_NUM } = SRPGApp.modConst;
    return (BUFF_PROPORTION_NUM > 0 ? BUFF_PROPORTION_NUM : USUAL_STEP) * steps;
  },

  // Levels from effects: taken off before a piece changes, added again after it.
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
