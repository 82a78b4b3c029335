/** The battle in which a player is, the heroes who fight in it, and the enemies that each map may send. */
import { Code } from '../../../src/state/commandCodes';
import { maps } from '../../../world/maps/index';
import { correctFutureStart } from '../../clock';
import { type Player, perPlayer } from '../../Realm';
import { demand } from '../../refuse';
import { heroes } from '../heroes/heroes';
import { demandTeam, heroesInGrid, isFree } from '../heroes/lineup';

/** The player's present battle. It is kept until the client reports the end, so that each battle is paid only once. */
export interface Battle {
  type: number;
  mapID: number;
  eventID: number;
  farmType: number;
  troop: number;
  level: number;
  team: number[];
  formationType: number;
  isAuto: boolean;
  rival: number;
  since: number;
}

export const battle = perPlayer(
  'battle',
  () => ({ now: null as Battle | null }),
  ({ now }) => now && correctFutureStart(now),
);

/**
 * The player's heroes in a formation. Friends from a scripted battle don't count, and heroes who work elsewhere stay
 * away.
 */
export function fightersIn(player: Player, formation: readonly (readonly number[])[]): number[] {
  const ownHeroes = heroes(player);
  const present = [...new Set(heroesInGrid(formation))].filter((id) => ownHeroes[id]);
  demandTeam(present);
  const free = present.filter((id) => isFree(player, id));
  demand(free.length || !present.length, '阵中武将都在忙碌，请先调整阵容');
  return free;
}

const BY_NUMBER = 0;
/** The troop of battles whose event names none. */
const ANYBODY = 1;

const troopsByMap = new Map<number, ReadonlySet<number>>();

function troopsOn(mapID: number): ReadonlySet<number> {
  const { events = [], encounterList = [] } = maps.get(mapID) ?? {};
  const commands = events.flatMap((event) => event?.pages.flatMap(({ list }) => list) ?? []);
  const named = commands.flatMap(({ code, parameters: [how, troop] }) =>
    code === Code.FIGHT && how === BY_NUMBER ? [Number(troop)] : [],
  );
  return new Set([ANYBODY, ...named, ...encounterList.map(({ troopId }) => troopId)]);
}

/** Refuses enemies that don't belong to the map. Otherwise a changed client could always fight those who pay best. */
export function demandTroop(mapID: number, troop: number): void {
  const troops = troopsByMap.get(mapID) ?? troopsOn(mapID);
  troopsByMap.set(mapID, troops);
  demand(troops.has(troop), '这里没有这支敌军');
}
