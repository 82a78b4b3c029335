/** The unit's gear, and all effects that it gets from gear, job and surroundings. */
import { GameDataManager } from '../../state/GameDataManager';
import { Const } from '../Const';
import { GoodAttr } from '../data/GoodAttr';
import { SRPGApp } from '../SRPGApp';
import { GearSlot } from './codes';
import { UnitEffects } from './effects/UnitEffects';
import type { HistoryActor } from './HistoryActor';
import type { HistoryGood } from './HistoryGood';

/** Sources of effects. The first three slots are the sources 0, 1 and 2, later slots start at `OTHER_SLOTS`. */
export const EffectSource = { OTHER_SLOTS: 10, JOB: 3, HERO: 4, ACQUIRED: 5, CONSUMED: 6, SET: 7 } as const;

const SLOT_TYPES = [GoodAttr.GOOD_TYPE_WEAPON, GoodAttr.GOOD_TYPE_COAT, GoodAttr.GOOD_TYPE_ASSIST, 0, 0, 0];
/** Type of the effect that raises the level of gear. */
const LEVEL_BONUS = 406;
/** Type of the effect that lists other effects. */
const LISTS_OTHERS = 9999;

const ON = { NOTHING: 0, SKY_ONLY: 2 };

/** Types of goods that units with this job normally wear, by slot. */
function usualKinds({ occupation_id }: HistoryActor): (number | undefined)[] | undefined {
  const { occupation_good_info, itemType } = SRPGApp.trData;
  const kinds = occupation_good_info[occupation_id + 1];
  if (!kinds) return undefined;
  const bySlot: (number | undefined)[] = SLOT_TYPES.map(() => undefined);
  for (const kind of Object.keys(kinds).map(Number)) {
    const slot = (itemType[kind - 1]?.itpos ?? 0) - 1;
    if (kinds[kind] && slot in bySlot) bySlot[slot] ??= kind;
  }
  return bySlot;
}

/**
 * The best piece for a level. The list is sorted by level, so the search ends at the first piece whose level is too
 * high.
 */
function bestPiece(places: readonly number[], level: number): GoodAttr | undefined {
  let best: GoodAttr | undefined;
  for (const index of places) {
    const good = SRPGApp.trData.goods[index]!;
    if (good.fitlv > level) break;
    if (!best || good.fitlv > best.fitlv) best = good;
  }
  return best;
}

/** Adds effects to the unit. */
function gain(unit: HistoryActor, seids: readonly number[], source: number, level = 1): void {
  for (const seid of seids) {
    unit.AddSpecialEffect(seid, source, level);
    unit.getSpecialAbility(seid);
  }
}

const beforeFirstZero = (seids: readonly number[]) => (seids.includes(0) ? seids.slice(0, seids.indexOf(0)) : seids);

/** Effects that the hero has learned with his current grade. */
function learntBy(unit: HistoryActor): number[] {
  const pieces = GameDataManager.$dataActors[unit.actor_id + 1]?.seid_learn.split('|') ?? [];
  return pieces
    .map((piece) => piece.split('&').map((value) => Number.parseInt(value, 10)))
    .filter(([grade, seid]) => grade! <= unit.getGrandLv() && seid)
    .map(([, seid]) => seid!);
}

/** Effects of weather, time of day and ground. They apply only as parts of a set. */
function surroundings(unit: HistoryActor, withGround: boolean): number[] {
  const { history, trData, modConst } = SRPGApp;
  const rule = modConst.OPEN_WEATHER_TERRAIN_SUIT_EFFECT;
  if (history.game_state !== Const.GAME_STATE_BATTLE || rule === ON.NOTHING) return [];
  const sky = [trData.weather[history.cur_air], trData.timeelem[history.cur_time]].flatMap((row) => row?.seid ?? []);
  const isOnField = unit.hide !== 1 && unit.relation === Const.ACTOR_RELATION_OWN;
  const stands = history.map_array?.[unit.y]?.[unit.x] !== undefined;
  if (rule === ON.SKY_ONLY || !withGround || !isOnField || !stands) return sky;
  return [...sky, ...(history.getLandAttr(unit.x, unit.y)?.seid ?? [])];
}

/** Sets a piece to another level. Additional levels from effects are removed before and added again afterwards. */
function setPieceLevel(unit: HistoryActor, slot: 0 | 1, plain: number, special: number): void {
  const campaign = SRPGApp.history;
  const piece = unit.mEquips[slot]!;
  if (!piece.isNormalGood()) return;
  const isSpecial = piece.isSpecial();
  if (!isSpecial && SRPGApp.modConst.SPECIAL_CALC_GOOD_LEVEL === 2) return;
  if (slot === GearSlot.WEAPON) campaign.minusActorWeaponLevelOfSeid(unit);
  else campaign.minusActorCoatLevelOfSeid(unit);
  unit.clearTempHP_MP(slot);
  if (isSpecial) piece.init(piece.GetGoodID(), special);
  else piece.init(campaign.goodAtStep(piece.GetGoodID()), plain);
  if (slot === GearSlot.WEAPON) campaign.addActorWeaponLevelOfSeid(unit);
  else campaign.addActorCoatLevelOfSeid(unit);
}

/** Effects of the goods, and those that scripts have given to goods of this type. */
const effectsOf = ({ good_id, seid }: GoodAttr) => [...seid, ...(SRPGApp.history.Good_seid[good_id] ?? [])];

const levelBonusOf = (piece: HistoryGood): number =>
  (piece.getGoodAttr()?.seid ?? []).findLast((seid) => SRPGApp.trData.Init_seid[seid]?.type === LEVEL_BONUS) ?? 0;

export const UnitGear = {
  /** Gives friends and enemies the default gear for their job. All other units lose their gear. */
  SetDefaultGood(good_type: number, _isGoodSet = false): void {
    const isOther = this.relation === Const.ACTOR_RELATION_FRIEND || this.relation === Const.ACTOR_RELATION_ENEMY;
    const kinds = isOther ? usualKinds(this) : undefined;
    if (!kinds) {
      for (const piece of this.mEquips) piece.init();
      return;
    }
    this.mEquips.forEach((piece, slot) => {
      const isWanted = good_type === GoodAttr.GOOD_TYPE_ALL || (good_type & SLOT_TYPES[slot]!) !== 0;
      const places = SRPGApp.trData.mItitGoodsList[kinds[slot] ?? -1];
      if (isWanted && places) piece.init(bestPiece(places, this.GetActorLv())?.good_id ?? -1, 1);
    });
    this.UpdataGoodEffect();
  },
  updateDefaultGoodLevel(good_level: number, good_level_special: number): void {
    setPieceLevel(this, GearSlot.WEAPON, good_level, good_level_special);
    setPieceLevel(this, GearSlot.COAT, good_level, good_level_special);
    this.UpdataGoodEffect();
  },
  /**
   * Id of the effect that raises the level of weapon and coat, or 0. It can come from the weapon, the coat or the
   * accessory.
   */
  setGoodAddLevel(): number {
    return levelBonusOf(this.weapon) || levelBonusOf(this.coat) || levelBonusOf(this.assist_good);
  },

  /** Collects all effects of the unit again. */
  UpdataGoodEffect(iOpenTerrainSuit = 1): void {
    this.clearGoodEffect();
    const bonus = this.setGoodAddLevel();
    const pieces = this.mEquips.map((piece) => piece.getGoodAttr());
    this.mEquips.forEach((piece, slot) => {
      if (slot < 2 && piece.isNormalGood()) piece.setGoodAddLevel(bonus);
      if (slot < 3 && pieces[slot]) gain(this, effectsOf(pieces[slot]), slot, piece.GetRealLevel());
    });
    pieces.forEach((good, slot) => {
      if (!good) return;
      if (slot > 2) gain(this, effectsOf(good), EffectSource.OTHER_SLOTS + slot, this.mEquips[slot]!.GetRealLevel());
      this.SetGoodsAddPower(-1, good.power);
      this.SetGoodsAddDefence(-1, good.def);
      this.SetGoodsAddIntellegence(-1, good.ints);
      this.SetGoodsAddExplosion(-1, good.burst);
      this.SetGoodsAddFortune(-1, good.fortune);
      this.SetGoodsAddHp(-1, good.hp);
      this.SetGoodsAddMp(-1, good.mp);
    });
    if (pieces.some((good) => good?.hp || good?.mp)) this.setHpMp();

    const { occupations, actors } = SRPGApp.trData;
    gain(this, occupations[this.occupation_id]?.seid ?? [], EffectSource.JOB);
    gain(this, learntBy(this), EffectSource.HERO);
    gain(this, this.set_hero_seid.length ? this.set_hero_seid : (actors[this.actor_id]?.seid ?? []), EffectSource.HERO);
    gain(this, beforeFirstZero(this.AcquisitionSeid), EffectSource.ACQUIRED);
    gain(this, beforeFirstZero(this.ConsumeSeid), EffectSource.CONSUMED);
    this.AllSeid.push(...surroundings(this, !!iOpenTerrainSuit));
    for (const seid of this.getSpecialEffectFromType(LISTS_OTHERS).flat()) this.AddSpecialEffect(seid);
    this.GetSuitEffect();

    this.SetCurHp(Math.min(this.GetCurHp(), this.getTotalHpOrMp(Const.ACTOR_ABILITY_HPUP)));
    this.SetCurMp(Math.min(this.GetCurMp(), this.getTotalHpOrMp(Const.ACTOR_ABILITY_MPUP)));
  },
  clearGoodEffect(): void {
    for (let code = Const.ACTOR_BATTLE_POWER; code <= Const.ACTOR_BATTLE_MPUP; code++)
      this.SetGoodsAddPropertyToType(code, 0);
    Object.assign(this, new UnitEffects());
    this.resetHpOrMp(3, true);
  },
  /** Adds the effects of complete sets. */
  GetSuitEffect(): void {
    if (!this.AllSeid.length) return;
    for (const { seid, seid_num, effect_seid } of SRPGApp.trData.suiteffect) {
      if (this.getAllSeidelementnum(seid) < seid_num) continue;
      for (const effect of effect_seid) {
        this.AddSpecialEffect(effect, EffectSource.SET);
        this.GetExtraSkill(effect);
      }
    }
  },
  /** Health (1) or mana (2) including all bonuses. */
  getTotalAbility(number: number): number {
    const adds = (ability: number, base: number) =>
      (base * this.getSeidAddAbility(ability, 1)) / 100 + this.getSeidAddAbility(ability, 2);
    if (number === 1) return this.GetBaseHp() + this.GetGoodsAddHp() + adds(Const.ACTOR_ABILITY_HPUP, this.GetBaseHp());
    if (number !== 2) return 0;
    return this.getTotalHpOrMp(Const.ACTOR_ABILITY_MPUP) + adds(Const.ACTOR_ABILITY_MPUP, this.GetBaseMp());
  },
  /** Adds power to the abilities that this type of goods raises. */
  AddGoodAttr(itid: number, power: number): void {
    const { itemType, itemType_num } = SRPGApp.trData;
    if (itid >= itemType_num - 1) return;
    const raises = itemType[itid]!.itfun;
    if (raises & 1) this.SetGoodsAddPower(-1, power);
    if (raises & 2) this.SetGoodsAddIntellegence(-1, power);
    if (raises & 4) this.SetGoodsAddDefence(-1, power);
  },
} satisfies ThisType<HistoryActor>;
