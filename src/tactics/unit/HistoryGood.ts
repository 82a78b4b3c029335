/** A piece of gear owned by the player, worn or in the store, with its own level and experience. */
import { withParts } from '../../engine/base/withParts';
import type { GoodAttr } from '../data/GoodAttr';
import { MaskedNumbers, maskedAccessors } from '../masked';
import { SRPGApp } from '../SRPGApp';

const MOST = 65_000;
const NUMBERS = [
  ['GetGoodLevel', 'SetGoodLevel'],
  ['GetGoodExp', 'SetGoodExp'],
  ['GetGoodPower', 'SetGoodPower'],
  ['GetGoodSpecialPower', 'SetGoodSpecialPower'],
] as const;
const ID = NUMBERS.length;
const LEVEL_BONUS = ID + 1;

/** Level of the piece from which a bonus with a single value applies. */
const BONUS_FROM = 7;
/** Effects that allow another attack after a kill. */
const STRIKE_ON = [29, 109];
/** Uses of goods for which the level is displayed. */
const WITH_LEVEL = [27, 41];

class Numbers {
  readonly masked = new MaskedNumbers(LEVEL_BONUS + 1);
}

export class HistoryGood extends withParts(Numbers, maskedAccessors(NUMBERS, MOST)) {
  /** Upgrade level of the hero's piece that this one represents. 1 means not upgraded. */
  forgeLevel = 0;

  constructor() {
    super();
    this.SetGoodLevel(1);
  }

  /** Changes this into a new piece of the given goods. Without an id the slot becomes empty. */
  init(iGoodId = -1, level = -1, forgeLevel = 0): void {
    this.SetGoodID(iGoodId);
    this.forgeLevel = forgeLevel;
    const attr = this.getGoodAttr();
    const start = attr && level >= 0 ? level : 1;
    this.SetGoodLevel(start);
    this.SetGoodExp(0);
    this.SetGoodPower(attr ? attr.power + (start - 1) * attr.upgrade_value : 0);
    this.SetGoodSpecialPower(attr?.special_power ?? 0);
  }
  /** Copies another piece except for its bonus, which belongs to the unit that wears it. */
  setGood(other: HistoryGood): void {
    this.forgeLevel = other.forgeLevel;
    this.masked.set(ID, other.GetGoodID());
    for (const index of NUMBERS.keys()) this.masked.set(index, other.masked.get(index));
  }

  GetGoodID(): number {
    return this.masked.get(ID);
  }
  /** Sets the id of the goods. -1 empties the slot. */
  SetGoodID(id = -1): void {
    this.masked.set(ID, Math.min(id, MOST));
  }
  GetforgeLevel(): number {
    return this.forgeLevel;
  }
  SetforgeLevel(level: number): void {
    this.forgeLevel = level;
  }
  /** Id of the effect that raises the piece's real level, or 0. */
  GetGoodAddLevel(): number {
    return this.masked.get(LEVEL_BONUS);
  }
  setGoodAddLevel(seid: number): void {
    this.masked.set(LEVEL_BONUS, seid);
  }

  getGoodAttr(): GoodAttr | null {
    return this.isNormalGood() ? SRPGApp.trData.goodWithId(this.GetGoodID()) : null;
  }
  isNormalGood(): boolean {
    return this.GetGoodID() >= 0;
  }
  isSpecial(): boolean {
    return this.getGoodAttr()?.isSpecial() ?? false;
  }
  GetGoodsGrade(): number {
    return this.getGoodAttr()?.GetGoodsGrade(this.GetRealLevel()) ?? 1;
  }
  GetRealLevel(): number {
    const level = this.GetGoodLevel();
    const bonus = this.GetGoodAddLevel() > 0 ? SRPGApp.trData.Init_seid[this.GetGoodAddLevel()] : undefined;
    const [first = 0, second] = bonus?.special_effe ?? [];
    if (bonus && second !== undefined && level >= first) return level + second;
    return bonus && level >= BONUS_FROM ? level + first : level;
  }
  GetGoodsLevel(): string {
    const attr = this.getGoodAttr();
    return attr && (attr.isEquip() || WITH_LEVEL.includes(attr.ueid)) ? String(this.GetGoodLevel()) : '--';
  }
  /**
   * Number of successive attacks that the piece allows after kills. Here its id is used as an index in the table of
   * goods.
   */
  getInductNum(): number {
    const { goods, Init_seid } = SRPGApp.trData;
    const strikes = (goods[this.GetGoodID()]?.effectsOf(this.GetGoodsGrade()) ?? [])
      .map((id) => Init_seid[id])
      .filter((effect) => effect && STRIKE_ON.includes(effect.type))
      .map((effect) => effect!.special_effe[0] ?? 0);
    return Math.max(1, ...strikes);
  }

  /** Raises the power to that of the real level. */
  levelUp(): void {
    const attr = this.getGoodAttr();
    if (attr) this.SetGoodPower(attr.power + (this.GetRealLevel() - 1) * attr.upgrade_value);
  }
  addLevel(levels: number): void {
    this.SetGoodLevel(-1, levels);
    this.levelUp();
  }
  minusLevel(levels: number): void {
    this.SetGoodLevel(Math.max(1, this.GetGoodLevel() - levels));
    this.levelUp();
  }
}
