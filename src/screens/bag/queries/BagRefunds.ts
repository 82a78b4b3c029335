/** The price of strengthening, and the part of it that comes back when a piece is taken apart or restored. */
import { loadItem, loadSystem } from '../../../app/resources/addresses';
import { number } from '../../../engine/expr';
import { Functions } from '../../../state/Functions';
import { formulaIds } from '../../../state/formulaIds';
import { GameDataManager } from '../../../state/GameDataManager';
import { itemIds } from '../../../state/ids';
import type { EquipStats, RewardEntry } from '../../../state/rows';
import { qualityFrame } from '../../../state/store/pictures';
import type { BagDataManage } from '../BagDataManage';
import type { EquipsItemData } from './types';

export type Cost = Pick<RewardEntry, 'itemID' | 'type' | 'count'> & Partial<RewardEntry>;

const MATERIALS = [formulaIds.refundedMaterials, '0.5'] as const;
const COINS = [formulaIds.refundedCoins, '1'] as const;

const coinLooks = () => ({
  name: '铜钱',
  quality: 1,
  image: loadItem(5001),
  headBGImage: loadSystem('head_quality_border01'),
});

/** Adds up the counts of equal things. */
function mergeEqual(entries: readonly Cost[]): Cost[] {
  const sums = new Map<string, Cost>();
  for (const entry of entries) {
    const key = `${entry.type} ${entry.itemID}`;
    const first = sums.get(key);
    if (first) first.count += entry.count;
    else sums.set(key, { ...entry });
  }
  return [...sums.values()];
}

/** Adds name, quality and picture, which the costs of older equipment come without. */
function withLooks(cost: Cost): Cost {
  const row = GameDataManager.getItemData(cost.itemID);
  if (!row) return cost;
  const { name, quality, imageid } = row;
  return { ...cost, name, quality, image: loadItem(imageid), headBGImage: qualityFrame(quality) };
}

const isCoin = ({ itemID, type }: Cost) => itemID == itemIds.coins && type === 'item';
const refundShare = ([formula, usual]: readonly [number, string]) =>
  number(Functions.getFormula(formula, usual), {}, 0);

export const BagRefunds = {
  /** Things that a piece gives back. Restoring returns all that was spent, taking apart only a share. */
  getRewardsListForEuqip(piece: EquipStats, isRestore: boolean): Cost[] {
    const levels = Array.from({ length: (piece.lv ?? 1) - 1 }, (_, index) => index + 1);
    const costs = mergeEqual(levels.flatMap((level) => Functions.equipLevelUpResources(piece, level)));
    const paid = piece.newequip ? costs : costs.map(withLooks);
    if (piece.price) {
      const coins = paid.find(isCoin);
      if (coins) Object.assign(coins, coinLooks(), { count: coins.count + piece.price });
      else paid.push({ itemID: itemIds.coins, type: 'item', count: piece.price, ...coinLooks() });
    }
    if (isRestore) return paid;
    return paid.map((cost) => ({
      ...cost,
      count: Math.floor(cost.count * refundShare(isCoin(cost) ? COINS : MATERIALS)),
    }));
  },
  getRewardsListForEuqips(pieces: readonly EquipStats[], isRestore: boolean): Cost[] {
    return mergeEqual(pieces.flatMap((piece) => this.getRewardsListForEuqip(piece, isRestore)));
  },

  /** Price of a piece's next levels together. */
  getUpLevelItem(piece: EquipsItemData, times = 1): Cost[] {
    const levels = Array.from({ length: times }, (_, index) => piece.lv + index);
    const costs = mergeEqual(levels.flatMap((level) => Functions.equipLevelUpResources(piece, level)));
    if (piece.newequip) return costs;
    return costs.map((cost) => ({ ...cost, image: Functions.getItemImage(cost.itemID, cost.type) }));
  },
} satisfies ThisType<BagDataManage>;
