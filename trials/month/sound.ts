/** Rules that hold for every player at any time. Returns a message for each broken one. */
import { army, countSoldiers } from '../../server/player/drill/soldiers/army';
import { items, purse, souls } from '../../server/player/goods/goods';
import { heroes } from '../../server/player/heroes/heroes';
import { formations, heroesInGrid, isFree } from '../../server/player/heroes/lineup';
import { farms } from '../../server/player/lands/farms';
import { treesOf } from '../../server/player/lands/trees';
import type { Player } from '../../server/Realm';

export function unsound(player: Player): string[] {
  const counts = { ...purse(player), ...items(player), ...souls(player) };
  const wrong = Object.entries(counts).filter(([, count]) => !Number.isInteger(count) || count < 0);
  const working = new Set([
    ...farms(player).held.flatMap(({ actors }) => actors),
    ...treesOf(player).flatMap(({ playerData1 }) =>
      playerData1?.uid === player.uid ? heroesInGrid(playerData1.heroformation) : [],
    ),
  ]);
  const lost = Object.values(heroes(player)).filter(({ actorID, isFarmer }) => !!isFarmer !== working.has(actorID));
  const absent = heroesInGrid(formations(player).kept[0]!.formation).filter((id) => !isFree(player, id));
  const missing = Object.keys(army(player).soldiers).filter((kind) => countSoldiers(player, Number(kind)).home < 0);
  return [
    ...wrong.map(([id, count]) => `${count} of ${id}`),
    ...lost.map(({ actorID, isFarmer }) => `hero ${actorID} ${isFarmer ? 'works nowhere' : 'works and is free'}`),
    ...absent.map((id) => `hero ${id} stands in the line-up and works`),
    ...missing.map((kind) => `more soldiers ${kind} are away than live`),
  ];
}
