/** The battle that a player is in, who fights there, and whom the stories of a map send against him. */
import { maps } from '../../../world/maps/index';
import { putRight } from '../../clock';
import { owned, type Player } from '../../Realm';
import { demand } from '../../refuse';
import { heroes } from '../heroes/heroes';
import { demandTeam, isFree, standing } from '../heroes/lineup';

/** Its end is booked once. */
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

export const battle = owned(
  'battle',
  () => ({ now: null as Battle | null }),
  ({ now }) => now && putRight(now),
);

/** The player's own heroes in a formation; scripted battles bring friends who are not. Whoever works stays away. */
export function fightersIn(player: Player, formation: readonly (readonly number[])[]): number[] {
  const own = heroes(player);
  const present = [...new Set(standing(formation))].filter((id) => own[id]);
  demandTeam(present);
  const free = present.filter((id) => isFree(player, id));
  demand(free.length || !present.length, '阵中武将都在忙碌，请先调整阵容');
  return free;
}

const FIGHT = 301;
const BY_NUMBER = 0;
/** Serves every battle that names no troop of its own. */
const ANYBODY = 1;

const troopsByMap = new Map<number, ReadonlySet<number>>();

function troopsOn(mapID: number): ReadonlySet<number> {
  const { events = [], encounterList = [] } = maps.get(mapID) ?? {};
  const commands = events.flatMap((event) => event?.pages.flatMap(({ list }) => list) ?? []);
  const named = commands.flatMap(({ code, parameters: [how, troop] }) =>
    code === FIGHT && how === BY_NUMBER ? [Number(troop)] : [],
  );
  return new Set([ANYBODY, ...named, ...encounterList.map(({ troopId }) => troopId)]);
}

/** Each map has its own enemies, and none that pay better than they should. */
export function demandTroop(mapID: number, troop: number): void {
  const known = troopsByMap.get(mapID) ?? troopsOn(mapID);
  troopsByMap.set(mapID, known);
  demand(known.has(troop), '这里没有这支敌军');
}
