/** Fills the camp's stores as time passes, until the server tells the real amounts. */
import type { CampRow } from '../../../state/rows';
import type { CampItemData } from '../data/records';

export function accrue(camp: CampItemData, building: CampRow | undefined, seconds = 1): void {
  const periods = [building?.Mainresourcestime, building?.Secondaryresourcestime];
  for (const slot of [0, 1] as const) {
    const before = Math.ceil(camp.remindTime[slot]);
    const remaining = before - seconds;
    camp.remindTime[slot] = remaining;
    const period = periods[slot];
    if (!period) continue;
    // A portion comes whenever the time that is left passes a multiple of the period.
    const portions = Math.floor((before - 1) / period) - Math.floor((remaining - 1) / period);
    if (portions > 0)
      camp.campItem[slot] = Math.min(camp.campItem[slot] + portions * camp.campAdd[slot], camp.campItemMax[slot]);
  }
}
