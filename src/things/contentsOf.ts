/** What lies in a gift, each thing with the row that it comes from: this is what one names when one may choose. */
import { Functions } from '../state/Functions';
import { GameDataManager } from '../state/GameDataManager';
import type { RewardEntry } from '../state/rows';

export type Content = RewardEntry & { giftId: number };

export const contentsOf = (itemId: number): Content[] =>
  GameDataManager.$dataGifts.flatMap((row) =>
    row?.itemid === itemId ? Functions.getRewardItems(row).map((reward) => ({ ...reward, giftId: row.id })) : [],
  );
