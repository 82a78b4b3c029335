/** Experience that gear gains and loses in battle, and goods that an injured unit uses automatically. */
import { Const } from '../../Const';
import type { ActionGain } from '../../combat/ActionGain';
import { GoodUse, TO_THE_BRIM } from '../../data/goodUses';
import { SRPGApp } from '../../SRPGApp';
import { EffectSlot } from '../../unit/codes';
import type { HistoryActor } from '../../unit/HistoryActor';
import type { HistoryGood } from '../../unit/HistoryGood';
import { Sprite_SBattlerMove } from '../../unit/Sprite_SBattlerMove';
import { Script22_16_CommonInfo } from '../talk/Script22_16_CommonInfo';
import type { ScriptGenerater } from './ScriptGenerater';

const GENERAL = 2;
const SPECIAL = 3;
const SHOWN = 10;

const kindOf = (piece: HistoryGood) => (piece.isSpecial() ? SPECIAL : GENERAL);
const experienceNeeded = (piece: HistoryGood) => SRPGApp.modConst.getLevelExp(kindOf(piece), piece.GetGoodLevel());
const mostLevel = (piece: HistoryGood) => {
  const { NEW_MAX_GOOD_LEVEL, NEW_MAX_SPECIAL_GOOD_LEVEL } = SRPGApp.modConst;
  return piece.isSpecial() ? NEW_MAX_SPECIAL_GOOD_LEVEL : NEW_MAX_GOOD_LEVEL;
};

/** Runs `work` while the piece doesn't have the additional levels from effects. They are added again afterwards. */
export function withoutBonus<Result>(unit: HistoryActor, work: () => Result): Result {
  const { history } = SRPGApp;
  history.minusActorWeaponLevelOfSeid(unit);
  history.minusActorCoatLevelOfSeid(unit);
  const result = work();
  history.addActorWeaponLevelOfSeid(unit);
  history.addActorCoatLevelOfSeid(unit);
  return result;
}

/** Experience that a piece can still gain. */
export const experienceLeft = (piece: HistoryGood): number =>
  (mostLevel(piece) - piece.GetGoodLevel()) * experienceNeeded(piece) - piece.GetGoodExp();

/** Adds experience. Returns true if the piece has reached a higher level. */
function addExperience(piece: HistoryGood, exp: number, unit: HistoryActor): boolean {
  const maxLevel = mostLevel(piece);
  const oldLevel = piece.GetGoodLevel();
  if (oldLevel >= maxLevel) return false;
  let sum = piece.GetGoodExp() + exp;
  const { up_level } = piece.getGoodAttr()!;
  while (sum >= experienceNeeded(piece) && piece.GetGoodLevel() < maxLevel) {
    const level = piece.GetGoodLevel();
    sum -= experienceNeeded(piece);
    piece.SetGoodLevel(level + 1);
    piece.levelUp();
    if (level === up_level || level === 2 * up_level) unit.UpdataGoodEffect();
  }
  piece.SetGoodExp(piece.GetGoodLevel() === maxLevel ? 0 : sum);
  return piece.GetGoodLevel() > oldLevel;
}
/** Removes experience. Returns true if the piece has lost a level. */
function takeExperience(piece: HistoryGood, exp: number): boolean {
  const oldLevel = piece.GetGoodLevel();
  let sum = piece.GetGoodExp() + exp;
  while (sum < 0 && piece.GetGoodLevel() > 1) {
    piece.SetGoodLevel(piece.GetGoodLevel() - 1);
    sum += experienceNeeded(piece);
    piece.levelUp();
  }
  piece.SetGoodExp(Math.max(sum, 0));
  return piece.GetGoodLevel() < oldLevel;
}

export const GearChanges = {
  GenerateScriptUpdateGood(piece: HistoryGood, exp: number, unit: HistoryActor): void {
    const attr = piece.getGoodAttr();
    if (!attr || !withoutBonus(unit, () => addExperience(piece, exp, unit))) return;
    const words = SRPGApp.LL('sshengweidji').replace('%s', attr.good_name).replace('%d', piece.GetGoodsLevel());
    this.showPiece(piece, unit, words);
  },
  GenerateScriptUpdateGood_ReduceExp(piece: HistoryGood, exp: number, unit: HistoryActor): void {
    if (piece.getGoodAttr() && withoutBonus(unit, () => takeExperience(piece, exp)))
      this.showPiece(piece, unit, SRPGApp.LL('sjiangweidji'));
  },
  showPiece(piece: HistoryGood, unit: HistoryActor, words: string): void {
    this.pose(unit, Const.ACTOR_STATE_ROUND_QUICK, 0, SHOWN);
    if (piece.GetGoodID() === unit.coat.GetGoodID()) {
      this.pose(unit, Const.ACTOR_STATE_DEF, 0, SHOWN);
      this.pose(unit, Const.ACTOR_STATE_NORMAL, 0, SHOWN);
      this.pose(unit, Const.ACTOR_STATE_DEF);
    } else this.pose(unit, Const.ACTOR_STATE_ATTACK_TWICE, 0, 2 * SHOWN);
    this.add(new Script22_16_CommonInfo(words));
    this.pose(unit, Const.ACTOR_STATE_NORMAL);
    unit.UpdataGoodEffect();
  },
  /** Adds experience, and raises the piece to the level that its experience allows. */
  catchUp(piece: HistoryGood, unit: HistoryActor, exp = 0): void {
    if (exp || (piece.getGoodAttr() && piece.GetGoodExp() >= experienceNeeded(piece)))
      this.GenerateScriptUpdateGood(piece, exp, unit);
  },
  wear(losses: { weapon_exp_reduce: number; coat_exp_reduce: number }, unit: HistoryActor): void {
    const { weapon_exp_reduce: weapon, coat_exp_reduce: coat } = losses;
    if (weapon < 0) this.GenerateScriptUpdateGood_ReduceExp(unit.weapon, weapon, unit);
    if (coat < 0) this.GenerateScriptUpdateGood_ReduceExp(unit.coat, coat, unit);
  },

  GenerateScriptUseGood({ gains }: ActionGain): void {
    for (const { oppo_actor, gain_hp, gain_mp } of gains) {
      if (oppo_actor && gain_hp < 0) this.helpItself(oppo_actor, gain_hp, gain_mp);
    }
  },
  helpItself(unit: HistoryActor, gain_hp: number, gain_mp: number): void {
    const { history, modConst, trData } = SRPGApp;
    const fillsUp = unit.good_effects[EffectSlot.FILLS_UP]!;
    const index = (fillsUp || unit.good_auto_use_good || unit.good_auto_use_good_loss) - 1;
    const isUsedUp = !!fillsUp || !unit.good_auto_use_good;
    const good = trData.goods[index];
    if (!good) return;
    const amountOf = (goodUse: number, ability: number, current: number) => {
      if (good.ueid !== goodUse) return 0;
      return good.power === TO_THE_BRIM ? unit.getTotalHpOrMp(ability) - current : good.power;
    };
    const [hp, mp] = [unit.GetCurHp(), unit.GetCurMp()];
    const health = amountOf(GoodUse.HEALS, Const.ACTOR_ABILITY_HPUP, hp);
    const mana = amountOf(GoodUse.GIVES_MANA, Const.ACTOR_ABILITY_MPUP, mp);
    const fits =
      (health > 0 && (fillsUp || hp + gain_hp + health < unit.getTotalHpOrMp(Const.ACTOR_ABILITY_HPUP))) ||
      (mana > 0 && mp + gain_mp + mana < unit.getTotalHpOrMp(Const.ACTOR_ABILITY_MPUP));
    if (hp + gain_hp <= 0 || !fits) return;
    if (isUsedUp && unit.relation === Const.ACTOR_RELATION_OWN) {
      const stock = index - modConst.NEW_NONE_CONSUME_GOODS_NUM;
      if (!((history.consume_goods[stock] ?? 0) > 0)) return;
      history.consume_goods[stock]! -= 1;
    }
    Sprite_SBattlerMove.SetGoodImage(index);
    this.pose(unit, Const.ACTOR_STATE_GOOD_GIVE);
    this.pose(unit, Const.ACTOR_STATE_GOOD_ACCEPT);
    this.change(unit, -health, -mana);
  },
} satisfies ThisType<ScriptGenerater>;
