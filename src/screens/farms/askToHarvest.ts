/** Asks the player before heroes are called back too early: they would bring only what there is by then. */
import { TipsLayer } from '../../app/popups/TipsLayer';
import { SECOND } from '../../engine/time/units';
import { clockText } from './clockText';
import type { FarmRecord } from './Game_Farms';

export function askToHarvest(farm: FarmRecord | null | undefined, harvest: () => void): void {
  const left = Math.floor((farm?.currentRemainTime ?? 0) / SECOND);
  if (left <= 0) return harvest();
  const question = `还差${clockText(left)}才到时辰，此时只能收到已有的产出。现在收取？`;
  TipsLayer.getInstance().showConfirmDialog(question, harvest);
}
