/** Prices for strengthening gear. Older pieces follow other rules than newer ones. */
import { formulaIds } from '../../../src/state/formulaIds';
import type { EquipInstance, EquipRow, IdCount } from '../../../src/state/rows';
import { itemIds } from '../../../world/tables/items/ids';
import type { Player } from '../../Realm';
import { refuse } from '../../refuse';
import { formula, gearRow } from '../tables';
import { type Counts, changeCount } from './goods';

/**
 * Each level costs twice as many coins as the one before. Every tenth level also costs minerals, and the next
 * begins low again.
 */
function olderCost({ material, resourceid }: EquipRow, level: number): IdCount[] {
  const base = material[0] ?? 0;
  const [tens, ones] = [Math.floor(level / 10), level % 10];
  const coins = ones ? (base + tens * 100) * 2 ** (ones - 1) : (base + (tens - 1) * 100) * 256 * (tens + 1);
  const minerals = ones ? 0 : base * 2 ** (tens - 1);
  return [
    { id: itemIds.coins, count: Math.floor(coins) },
    { id: itemIds.stone, count: tens * base * 10 },
    { id: resourceid[0] ?? 0, count: Math.floor(minerals) },
    { id: resourceid[1] ?? 0, count: Math.floor(minerals / 5) },
  ].filter(({ id, count }) => id && count);
}

export const rowOf = (player: Player, { type, itemID }: EquipInstance): EquipRow =>
  gearRow(player.realm, type, itemID) ?? refuse('没有这件装备');

/** The price of the next level. It is empty when there is no next level. */
export function strengtheningCost(player: Player, row: EquipRow, level: number): IdCount[] {
  if (!row.newequip) return olderCost(row, level);
  const cost = player.realm.tables.$qianghua.find(
    (step) => step?.quality === row.quality && step.level === level && step.etypeId === row.etypeId,
  );
  if (!cost) return [];
  return [{ id: itemIds.coins, count: cost.gold }, { id: itemIds.food, count: cost.food }, ...cost.items];
}

export const mostStrengthenings = ({ realm }: Player, { newequip, quality, basiclevel }: EquipRow): number =>
  newequip
    ? formula(realm, formulaIds.gearLevels, { quality, basiclevel })
    : formula(realm, formulaIds.olderGearLevels);

/**
 * The price of a piece and of all its levels. `inFull` is false when it is taken apart: then only a part comes back.
 */
export function refund(player: Player, piece: EquipInstance, inFull: boolean): Counts {
  const row = rowOf(player, piece);
  const counts: Counts = {};
  for (let level = 1; level < piece.lv; level++) {
    for (const { id, count } of strengtheningCost(player, row, level)) changeCount(counts, id, count);
  }
  changeCount(counts, itemIds.coins, row.price);
  if (inFull) return counts;
  const materials = formula(player.realm, formulaIds.refundedMaterials);
  const coins = formula(player.realm, formulaIds.refundedCoins);
  const parts = Object.entries(counts).map(([id, count]) => [
    id,
    Math.floor(count * (Number(id) === itemIds.coins ? coins : materials)),
  ]);
  return Object.fromEntries(parts);
}
