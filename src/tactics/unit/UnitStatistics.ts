/** A unit's numbers, and simple queries about them. */
import { Const } from '../Const';
import type { GoodAttr } from '../data/GoodAttr';
import { maskedAccessors } from '../masked';
import { SRPGApp } from '../SRPGApp';
import { ALL_ABILITIES } from './codes';
import type { HistoryActor } from './HistoryActor';
import type { HistoryGood } from './HistoryGood';

/**
 * Getters and setters. If the server sends totals for a hero, the bonuses by goods are read as 0, because the totals
 * include them.
 */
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

/** Statistics by their code in effects, and the setters for the bonuses by goods. */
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

/**
 * True if a higher maximum of health also restores health. This is the case before the first round, with rules that add
 * up effects.
 */
const fillsUp = () => SRPGApp.history?.GetCurRound() === 0 && SRPGApp.modConst.TYPE_CAN_SUPERPOSITION === 1;

export const UnitStatistics = {
  ...maskedAccessors(STATISTICS),

  SetGoodsAddHp(iSet = -1, iAdd = 0): void {
    this.storeGoodsAddHp(iSet, iAdd);
    const maximum = this.getTotalHpOrMp(Const.ACTOR_ABILITY_HPUP);
    if (this.GetCurHp() < maximum && fillsUp()) this.SetCurHp(maximum);
  },
  SetGoodsAddMp(iSet = -1, iAdd = 0): void {
    this.storeGoodsAddMp(iSet, iAdd);
    const maximum = this.getTotalHpOrMp(Const.ACTOR_ABILITY_MPUP);
    if (this.GetCurMp() < maximum && fillsUp()) this.SetCurMp(maximum);
  },
  GetCurNumOfType(type: number): number {
    const names = BY_CODE[type];
    return names ? this[names[0]]() : 0;
  },
  SetGoodsAddPropertyToType(iType: number, iSet = -1, iAdd = 0): void {
    const codes = iType === ALL_ABILITIES ? Object.keys(BY_CODE).map(Number).slice(0, 5) : [iType];
    for (const code of codes) if (BY_CODE[code]) this[BY_CODE[code][1]](iSet, iAdd);
  },
  GetActorOldLv(): number {
    return this.GetActorLv();
  },
  /** Does nothing, because the unit's previous level is not stored. */
  SetActorOldLv(_iSet = -1, _iAdd = 0): void {},

  /** Maximum of health or mana including gear. */
  getTotalHpOrMp(type: number): number {
    if (type === Const.ACTOR_ABILITY_HPUP) return this.GetBaseHp() + this.equipment_add_hp;
    return type === Const.ACTOR_ABILITY_MPUP ? this.GetBaseMp() + this.equipment_add_mp : 0;
  },
  /** Always 0, because `equipment_add_hp` contains the bonus by gear. */
  GetEquimentAddHp(): number {
    return 0;
  },
  /** Fully restores health and mana. */
  setHpMp(): void {
    this.resetHpOrMp(3, true);
  },

  // Largest bonuses that each of the first three pieces has given so far.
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

  /** Position on the map in pixels. */
  xx(): number {
    return this.x * Const.SCENE_TILE_WIDTH + this.move_x;
  },
  yy(): number {
    return this.y * Const.SCENE_TILE_WIDTH + this.move_y;
  },
  /** Tells whether the unit is inside the rectangle between two corners or on its edge. */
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

  /** Clears the preview and the results of an action. */
  clearGain(): void {
    this.hurt_hp = this.hurt_mp = this.hurt_money = 0;
    this.hp_gain = this.mp_gain = 0;
    this.cur_probability = -1;
  },
  /** Clears the effects that the unit has on its surroundings. */
  gc(): void {
    for (const [name, list] of Object.entries(this)) if (name.endsWith('_range')) list.length = 0;
  },
} satisfies ThisType<HistoryActor>;

const worn = ({ mEquips }: HistoryActor, slot: number): HistoryGood | null =>
  mEquips[slot]!.isNormalGood() ? mEquips[slot]! : null;
