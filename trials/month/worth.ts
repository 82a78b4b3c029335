/** A player's power and possessions, in numbers that can be compared. */
import { gear } from '../../server/player/goods/gear';
import { items, purse, souls } from '../../server/player/goods/goods';
import { heroes } from '../../server/player/heroes/heroes';
import { combatPower } from '../../server/player/heroes/strength';
import { gearRow } from '../../server/player/tables';
import type { Player } from '../../server/Realm';
import { LEADER } from '../../src/state/ids';

const STRONGEST = 5;

/** Power of the player's five strongest heroes together. */
export const powerOf = (player: Player): number =>
  Object.values(heroes(player))
    .map((hero) => combatPower(player, hero))
    .sort((a, b) => b - a)
    .slice(0, STRONGEST)
    .reduce((sum, power) => sum + power, 0);

/** Worth of all things, shards and pieces, in coins, by the prices of the tables. */
function goodsOf(player: Player): number {
  const { $dataItems, $dataActors } = player.realm.tables;
  const things = Object.entries(items(player)).map(([id, count]) => $dataItems[Number(id)]!.price * count);
  const shards = Object.entries(souls(player)).map(([id, count]) => $dataActors[Number(id)]!.soulsprice * count);
  const pieces = Object.values(gear(player).bag).map(
    ({ type, itemID }) => gearRow(player.realm, type, itemID)?.price ?? 0,
  );
  return [...things, ...shards, ...pieces].reduce((sum, price) => sum + price, 0);
}

export function holdings(player: Player) {
  const { gold: coins, food, yuanbao } = purse(player);
  return { coins, food, yuanbao, goods: goodsOf(player), experience: heroes(player)[LEADER]!.exp };
}
