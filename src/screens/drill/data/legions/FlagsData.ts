/** The player's flags, and the pool in which new ones are made. */
import { LanguageManager } from '../../../../app/util/LanguageManager';
import type { DrillFlag, FlagMaking } from '../../../../net/routes/drill';
import { FlagType } from '../../../../state/drill/flagTypes';
import type { ManoeuvreDataBranchManage } from '../ManoeuvreDataBranchManage';
import { merge, refill } from '../refill';
import { FlagItemData } from './FlagItemData';

export type FlagStateData = Pick<FlagMaking, 'flagItem' | 'flagMakeTimes' | 'flagBreakPer'> & Partial<FlagMaking>;

/** Lowest quality of the flags that are worth a warning before the player may lose them. */
const VALUABLE = 5;

const local = (key: string, ...values: unknown[]) => LanguageManager.getlocal(`ManoeuvreFlagMakeView${key}`, values);

export const FlagsData = {
  formatFlagStateData(change: Partial<FlagMaking> | null): void {
    Object.assign(this.flagStateData, change);
  },
  formatFlagData(flags: readonly DrillFlag[] | null): void {
    refill(this.flagData, flags, (flag) => new FlagItemData(flag));
  },
  /** Adds new flags. When the reply comes late, the list may have been loaded with them meanwhile. */
  addFlagData(flags: readonly DrillFlag[] | null): void {
    const added = (flags ?? []).filter(({ selfID }) => !this.getFlagDataBySelfId(selfID));
    this.flagData.push(...added.map((flag) => new FlagItemData(flag)));
  },
  refreshFlagData(changes: readonly Partial<DrillFlag>[] | null): void {
    merge(this.flagData, changes, 'selfID');
  },
  deleteFlagData(flags: readonly Pick<DrillFlag, 'selfID'>[] | null): void {
    for (const { selfID } of flags ?? []) {
      const index = this.flagData.findIndex((flag) => flag.selfID == selfID);
      if (index >= 0) this.flagData.splice(index, 1);
    }
  },

  getFlagStateData(): FlagStateData {
    return this.flagStateData;
  },
  /** The player's flags, the best first. */
  getFlagData(): FlagItemData[] {
    return this.flagData.sort((a, b) => b.quality - a.quality || b.flagID - a.flagID);
  },
  getFlagDataBySelfId(id: number | string | null | undefined): FlagItemData | undefined {
    return this.flagData.find(({ selfID }) => selfID == id);
  },

  /** Names the flags that the player gets if the making ends now. */
  getFlagNumByQuality(): string {
    const yields = this.flagStateData.flagItemNumNew ?? [];
    if (!yields.length) return '';
    return [local('TipsEnd'), ...yields.map(({ quality, itemNum }) => local(`TipsQuality${quality}`, itemNum))]
      .map((line) => `${line}<br>`)
      .join('');
  },
  /** Names the valuable flags that the next round would change; null when there are none. */
  getFlagItemDataQuality(): string | null {
    const counts = new Map<number, number>();
    for (const { flagquality } of this.flagStateData.flagItem) {
      if (flagquality >= VALUABLE) counts.set(flagquality, (counts.get(flagquality) ?? 0) + 1);
    }
    if (!counts.size) return null;
    const named = [...counts]
      .sort(([a], [b]) => a - b)
      .map(([quality, count]) => `${local('QualityFlagItem', local(`Quality-${quality}`), count)},`);
    return local('QualityTips', named.join(''));
  },

  /** Counts down the flags that last for a limited time. */
  flagDataTick(seconds = 1): void {
    for (const flag of this.flagData) {
      if (flag.flagType === FlagType.FOR_TIME) flag.remindTimes = Math.max(0, flag.remindTimes! - seconds);
    }
  },
} satisfies ThisType<ManoeuvreDataBranchManage>;
