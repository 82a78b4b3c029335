/** The list of captured goods. Equal things are combined into one entry with a count. */
import { loadSystem } from '../../app/resources/addresses';
import { UtilsFunction } from '../../app/util/UtilsFunction';
import { GameDataManager } from '../../state/GameDataManager';
import type { ActorRow, EquipRow, ItemRow } from '../../state/rows';
import { state } from '../BattleState';

export interface BattleRewardEntry {
  itemID: number;
  type: string;
  image: string;
  quality: number;
  count: number;
  /** Small icon for shards and fragments. */
  fragmentImage: string;
}

type Row = ItemRow | EquipRow | ActorRow;

function entryOf(row: Row, count: number, isFragment: boolean): BattleRewardEntry {
  const type = GameDataManager.itemClass(row);
  return {
    itemID: row.id,
    type,
    image: UtilsFunction.getItemImage(row.id, type),
    quality: row.quality,
    count,
    fragmentImage: isFragment ? loadSystem(`icon_hero_debris0${row.quality}`) : '',
  };
}

function merged(entries: readonly BattleRewardEntry[]): BattleRewardEntry[] {
  const byKey = new Map<string, BattleRewardEntry>();
  for (const entry of entries) {
    const key = `${entry.type}${entry.itemID}`;
    const existing = byKey.get(key);
    if (existing) existing.count += entry.count;
    else byKey.set(key, entry);
  }
  return [...byKey.values()];
}

/** Entries for items, shards, fragments and complete pieces of equipment. */
export function makeRewardsData(): BattleRewardEntry[] {
  const { items = [], souls = [], equipFragments = [], equipSuits = [] } = state._rewards;
  const ownRow = ({ id }: ItemRow) => GameDataManager.$dataItems[id]!;
  return [
    merged(items.map((item) => entryOf(ownRow(item), item.count, false))),
    merged(souls.map(({ data, count }) => entryOf(data, count, true))),
    merged(equipFragments.map((row) => entryOf(row, 1, true))),
    merged(equipSuits.map((row) => entryOf(row, 1, false))),
  ].flat();
}
