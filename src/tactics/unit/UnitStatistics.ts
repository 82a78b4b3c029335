/** A unit's numbers, and the small questions that they answer. */

import { Const } from '../Const';
import type { HistoryGood } from '../campaign/HistoryGood';
import type { GoodAttr } from '../data/GoodAttr';
import { maskedAccessors } from '../masked';
import { SRPGApp } from '../SRPGApp';
import type { HistoryActor } from './HistoryActor';

/** While the server fixes a hero's totals, what goods add to them is in there already. */
const STATISTICS = [
  ['GetBasePower', 'SetBasepower'],
  ['GetBaseDefence', 'SetBaseDefence'],
  ['GetBaseIntellegence', 'SetBaseIntellegence'],
  ['GetBaseExplosion', 'SetBaseExplosion'],
  ['GetBaseFortune', 'SetBaseFortune'],
  ['GetBaseSpeed', 'SetBaseSpeed'],
  ['GetBaseHp', 'SetBaseHp'],
  ['GetBaseMp', 'SetBaseMp'],
  ['GetCurPower', 'SetCurpower'],
  ['GetCurDefence', 'SetCurDefence'],
  ['GetCurIntellegence', 'SetCurIntellegence'],
  ['GetCurExplosion', 'SetCurExplosion'],
  ['GetCurFortune', 'SetCurFortune'],
  ['GetCurHp', 'SetCurHp'],
  ['GetCurMp', 'SetCurMp'],
  ['GetActorLv', 'SetActorLv'],
  ['GetGoodsAddPower', 'SetGoodsAddPower', 'Rm_power'],
  ['GetGoodsAddDefence', 'SetGoodsAddDefence', 'Rm_defence'],
  ['GetGoodsAddIntellegence', 'SetGoodsAddIntellegence', 'Rm_intellegence'],
  ['GetGoodsAddExplosion', 'SetGoodsAddExplosion', 'Rm_explosion'],
  ['GetGoodsAddFortune', 'SetGoodsAddFortune', 'Rm_fortune'],
  ['GetGoodsAddHp', 'storeGoodsAddHp', 'Rm_Hp'],
  ['GetGoodsAddMp', 'storeGoodsAddMp', 'Rm_Mp'],
  ['GetGoodsAddSpeed', 'SetGoodsAddSpeed'],
  ['GetExtraPower', 'SetExtraPower'],
  ['GetExtraDefence', 'SetExtraDefence'],
  ['GetExtraIntellegence', 'SetExtraIntellegence'],
  ['GetExtraExplosion', 'SetExtraExplosion'],
  ['GetExtraFortune', 'SetExtraFortune'],
] as const;

export const STATISTICS_COUNT = STATISTICS.length;

type Getter = (typeof STATISTICS)[number][0];

/** Statistics by the code that effects have for them, and what sets the part that goods add. */
const BY_CODE: Readonly<Record<number, readonly [Getter, `SetGoodsAdd${string}` & keyof HistoryActor]>> = {
  [Const.ACTOR_BATTLE_POWER]: ['GetCurPower', 'SetGoodsAddPower'],
  [Const.ACTOR_BATTLE_INTELLEGENCE]: ['GetCurIntellegence', 'SetGoodsAddIntellegence'],
  [Const.ACTOR_BATTLE_DEFENCE]: ['GetCurDefence', 'SetGoodsAddDefence'],
  [Const.ACTOR_BATTLE_EXPLOSION]: ['GetCurExplosion', 'SetGoodsAddExplosion'],
  [Const.ACTOR_BATTLE_FORTUNE]: ['GetCurFortune', 'SetGoodsAddFortune'],
  [Const.ACTOR_BATTLE_SPEED]: ['GetBaseSpeed', 'SetGoodsAddSpeed'],
  [Const.ACTOR_BATTLE_HPUP]: ['GetCurHp', 'SetGoodsAddHp'],
  [Const.ACTOR_BATTLE_MPUP]: ['GetCurMp', 'SetGoodsAddMp'],
};
/** Stands for the first five. */
const FIVE = 959;

/** Before the first round, goods that add health also fill it up, where like effects add up. */
const fillsUp = () => SRPGApp.history?.GetCurRound() === 0 && SRPGApp.modConst.TYPE_CAN_SUPERPOSITION === 1;

export const UnitStatistics = {
  ...maskedAccessors(STATISTICS),

  SetGoodsAddHp(iSet = -1, iAdd = 0): void {
    this.storeGoodsAddHp(iSet, iAdd);
    const most = this.getTotalHpOrMp(Const.ACTOR_ABILITY_HPUP);
    if (this.GetCurHp() < most && fillsUp()) this.SetCurHp(most);
  },
  SetGoodsAddMp(iSet = -1, iAdd = 0): void {
    this.storeGoodsAddMp(iSet, iAdd);
    const most = this.getTotalHpOrMp(Const.ACTOR_ABILITY_MPUP);
    if (this.GetCurMp() < most && fillsUp()) this.SetCurMp(most);
  },
  GetCurNumOfType(type: number): number {
    const names = BY_CODE[type];
    return names ? this[names[0]]() : 0;
  },
  SetGoodsAddPropertyToType(iType: number, iSet = -1, iAdd = 0): void {
    const codes = iType === FIVE ? Object.keys(BY_CODE).map(Number).slice(0, 5) : [iType];
    for (const code of codes) if (BY_CODE[code]) this[BY_CODE[code][1]](iSet, iAdd);
  },
  GetActorOldLv(): number {
    return this.GetActorLv();
  },
  /** A unit's level has no past that could be written. */
  SetActorOldLv(_iSet = -1, _iAdd = 0): void {},

  /** The most health or mana, with goods. */
  getTotalHpOrMp(type: number): number {
    if (type === Const.ACTOR_ABILITY_HPUP) return this.GetBaseHp() + this.equipment_add_hp;
    return type === Const.ACTOR_ABILITY_MPUP ? this.GetBaseMp() + this.equipment_add_mp : 0;
  },
  /** Always none: what gear adds stands in `equipment_add_hp`. */
  GetEquimentAddHp(): number {
    return 0;
  },
  /** Fills health and mana up to what they are at most now. */
  setHpMp(): void {
    this.resetHpOrMp(3, true);
  },

  // The most that each of the first three pieces has added so far.
  GetGoodsTempAddHp(index: number): number {
    return this.temp_good_add_hp[index]!;
  },
  GetGoodsTempAddMp(index: number): number {
    return this.temp_good_add_mp[index]!;
  },
  SetGoodsTempAddHp(index: number, value: number): void {
    this.temp_good_add_hp[index] = value;
  },
  SetGoodsTempAddMp(index: number, value: number): void {
    this.temp_good_add_mp[index] = value;
  },
  clearTempHP_MP(index: number): void {
    this.temp_good_add_hp[index] = 0;
    this.temp_good_add_mp[index] = 0;
  },
  clearAllTempHP_MP(): void {
    this.temp_good_add_hp = [0, 0, 0];
    this.temp_good_add_mp = [0, 0, 0];
  },

  getQuality(): number {
    return this.myQuality;
  },
  setQuality(quality: number): void {
    this.myQuality = quality;
  },
  getGrandLv(): number {
    return this.myGrandLv;
  },
  setGrandLv(grandLv: number): void {
    this.myGrandLv = grandLv;
  },

  /** Pixels on the map. */
  xx(): number {
    return this.x * Const.SCENE_TILE_WIDTH + this.move_x;
  },
  yy(): number {
    return this.y * Const.SCENE_TILE_WIDTH + this.move_y;
  },
  /** Within the rectangle of two corners, edges included. */
  inArea(x1: number, y1: number, x2: number, y2: number): number {
    return (this.x - x1) * (this.x - x2) <= 0 && (this.y - y1) * (this.y - y2) <= 0 ? 1 : 0;
  },

  GetActorInitialJob(): number {
    return SRPGApp.trData.occu_types[this.GetActorOccuType()]!.occupation_start;
  },
  CanUseSkill(skill_num: number): number {
    return this.ConsumeSkill[skill_num] ? 1 : 0;
  },
  getHeroEquipData(soltId: number): GoodAttr | 0 {
    return worn(this, soltId)?.getGoodAttr() ?? 0;
  },
  getHeroEquipForgeLevel(soltId: number): number {
    return worn(this, soltId)?.forgeLevel ?? 0;
  },

  /** Forgets what was shown of an action. */
  clearGain(): void {
    this.hurt_hp = this.hurt_mp = this.hurt_money = 0;
    this.hp_gain = this.mp_gain = 0;
    this.cur_probability = -1;
  },
  /** Lets go of what the unit spreads around it. */
  gc(): void {
    for (const [name, list] of Object.entries(this)) if (name.endsWith('_range')) list.length = 0;
  },
} satisfies ThisType<HistoryActor>;

const worn = ({ mEquips }: HistoryActor, slot: number): HistoryGood | null =>
  mEquips[slot]!.isNormalGood() ? mEquips[slot]! : null;
