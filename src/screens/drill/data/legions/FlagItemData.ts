/** A flag of the player. */
import { type FlagRecord, getEffectTraits, getFlagType } from '../../../../app/popups/flagTexts';
import type { DrillFlag } from '../../../../net/routes/drill';
import { openRecord } from '../openRecord';

export class FlagItemData extends openRecord<DrillFlag>() {
  initData(row: Partial<DrillFlag>): void {
    Object.assign(this, row);
  }

  /** The quality, by the name that flags in the making have for it. */
  get flagquality(): number {
    return this.quality;
  }
  set flagquality(quality: DrillFlag['quality']) {
    this.quality = quality;
  }

  getUseTimeByType(): string {
    return getFlagType(this as FlagRecord, 'ManoeuvreFlagMakeView');
  }
  getEffectTraits(): string {
    return getEffectTraits(this as FlagRecord);
  }
}
