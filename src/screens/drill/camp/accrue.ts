/** One second in the camp: the stores fill until the server tells how much there really is. */
import type { CampRow } from '../../../state/rows';
import type { CampItemData } from '../data/records';

export function accrue(camp: CampItemData, building: CampRow | undefined): void {
  const periods = [building?.Mainresourcestime, building?.Secondaryresourcestime];
  for (const slot of [0, 1] as const) {
    const left = Math.ceil(camp.remindTime[slot] - 1);
    camp.remindTime[slot] = left;
    const period = periods[slot];
    if (period && left % period === 0)
      camp.campItem[slot] = Math.min(camp.campItem[slot] + camp.campAdd[slot], camp.campItemMax[slot]);
  }
}
