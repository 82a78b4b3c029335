/** The levels of the season pass with their rewards, and the experience that they take. */
import { GameDataManager } from '../../../state/GameDataManager';
import { TableReader } from '../../../state/readers/TableReader';
import type { Bundle, PassCostRow, PassRow } from '../../../state/rows';
import { type CustomRewardItem, customRewards } from '../../../things/customRewards';

export class WarlordItemCfg implements PassRow {
  declare id: number;
  declare level: number;
  declare exp: number;
  declare basetask: Bundle;
  declare advtask: Bundle;
  /** Rewards, worked out only once: the list draws its rows again at every scroll. */
  private base: CustomRewardItem[] = [];
  private adv: CustomRewardItem[] = [];

  constructor(row: PassRow) {
    Object.assign(this, row);
  }

  getRewards(bundle: Bundle): CustomRewardItem[] {
    return customRewards(bundle);
  }
  getBaseRewards(): CustomRewardItem[] {
    if (!this.base.length) this.base = this.getRewards(this.basetask);
    return this.base;
  }
  getAdvRewards(): CustomRewardItem[] {
    if (!this.adv.length) this.adv = this.getRewards(this.advtask);
    return this.adv;
  }
}

/** Kinds of things whose counts are never added up. */
const APART = ['armor', 'weapon'];

export class WarlordCfg extends TableReader<PassRow, WarlordItemCfg> {
  constructor() {
    super(() => GameDataManager.$warlord);
  }

  protected override read(row: PassRow): WarlordItemCfg {
    return new WarlordItemCfg(row);
  }

  getAllCfg(): WarlordItemCfg[] {
    return this.all();
  }
  getItemCfgById(id: number | string): WarlordItemCfg | undefined {
    return this.find('id', id);
  }

  private get lastLevel(): number {
    return this.all().at(-1)?.level ?? 0;
  }

  /** Tells whether experience can be bought, which ends with the last level. */
  isBuyExp(nowLevel: number): boolean {
    return nowLevel < this.lastLevel;
  }

  /** Experience of all levels from this one to the last, both included. */
  getResidueExp(level: number): number {
    if (!this.isBuyExp(level)) return 0;
    return this.all().reduce((sum, row) => (row.level >= level ? sum + row.exp : sum), 0);
  }

  /** Level that this much experience reaches; 0 when no level lies ahead. */
  getNextLevelByBuyExp(level: number, sumExp: number): number {
    let remaining = sumExp;
    let reached = 0;
    for (const row of this.all()) {
      if (row.level <= level) continue;
      if (row.exp > remaining) return row.level - 1;
      remaining -= row.exp;
      reached = row.level;
    }
    return reached;
  }

  /** Rewards of the levels after `level` up to `nextLevel`, free and paid, with the counts of equal things added up. */
  getRewardCfgByLevel(level: number, nextLevel: number): CustomRewardItem[] {
    const merged: CustomRewardItem[] = [];
    for (const row of this.all()) {
      if (row.level <= level || row.level > nextLevel) continue;
      for (const reward of [...row.getBaseRewards(), ...row.getAdvRewards()]) {
        const same = merged.find(({ id, type }) => id === reward.id && type === reward.type);
        if (same && !APART.includes(reward.type)) same.count += reward.count;
        else merged.push({ ...reward });
      }
    }
    return merged;
  }
}

/** The two paid tiers, and the price of experience. */
export class WarlordcostCfg extends TableReader<PassCostRow> {
  constructor() {
    super(() => GameDataManager.$warlordcost);
  }
  getAllCfg(): PassCostRow[] {
    return this.all();
  }
  getItemCfgById(id: PassCostRow['id']): PassCostRow | undefined {
    return this.find('id', id);
  }
}
