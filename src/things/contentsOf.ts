/** Contents of a gift. Each has the id of its table row, which is sent to the server when the player may choose one. */
import { Functions } from '../state/Functions';
import { GameDataManager } from '../state/GameDataManager';
import type { RewardEntry } from '../state/rows';

export type Content = RewardEntry & { giftId: number };

export const contentsOf = (itemId: number): Content[] =>
  GameDataManager.$dataGifts.flatMap((row) =>
    row?.itemid === itemId ? Functions.getRewardItems(row).map((reward) => ({ ...reward, giftId: row.id })) : [],
  );
