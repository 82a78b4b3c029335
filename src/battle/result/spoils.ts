/** Lists the spoils of a battle, each thing once with its number. */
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
  /** Small sign on shards and fragments. */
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
  const found = new Map<string, BattleRewardEntry>();
  for (const entry of entries) {
    const key = `${entry.type}${entry.itemID}`;
    const known = found.get(key);
    if (known) known.count += entry.count;
    else found.set(key, entry);
  }
  return [...found.values()];
}

/** Entries for goods, shards, fragments and whole pieces. */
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
