/**
 * Finds the people to whom an open step of a mission leads. Their page on the map names the step, and the mission book
 * tells which steps are open.
 */
import { services } from '../../services';
import type { MissionStage } from '../../state/missionCodes';
import { ObjectManager } from '../../state/ObjectManager';
import type { Game_Event } from '../events/Game_Event';
import { searchTiles } from '../ways/searchTiles';

export type MissionStep = Omit<MissionStage, 'status'>;

const nameOf = ({ type, missionId, stageId }: MissionStep): string => `${type}-${missionId}-${stageId}`;

function isOpen(name: string): boolean {
  const book = services.Command;
  const main = book?.getMasterInfo();
  return (!!main && nameOf(main) === name) || !!book?.getBranchInfo().some((step) => nameOf(step) === name);
}

/**
 * Step to which the event belongs. A defeated enemy who will come back later keeps his step, but has no active page
 * meanwhile.
 */
const stepOf = ({ _pageIndex, missionStep }: Game_Event) => (_pageIndex < 0 ? null : missionStep);

/**
 * Tells whether an errand leads to this event. The page of the event doesn't name errands; the errand names the map and
 * the person.
 */
function isErrandGoal(event: Game_Event): boolean {
  const { $gameMap: map } = ObjectManager;
  const delivery = map._data?.data[0]?.mapData;
  const chivalry = services.MissionController?.getInstance().goal();
  const [id, name] = [map.mapId(), event.event()?.name];
  return (
    (delivery?.id === id && delivery.eventName === name) || (chivalry?.mapId === id && chivalry.eventName === name)
  );
}

/** Tells whether an open step or an errand leads to the event. */
export function isAwaited(event: Game_Event): boolean {
  const step = stepOf(event);
  return (step !== null && isOpen(step)) || isErrandGoal(event);
}

/** Maximum length of the path to the event, in steps. */
const FARTHEST = 100;

/** Finds the nearest event on this map that belongs to the step and can be reached. */
export function nearestFor(step: MissionStep): Game_Event | undefined {
  const name = nameOf(step);
  const { $gameMap: map, $gamePlayer: player } = ObjectManager;
  const distance = ({ x, y }: Game_Event) => map.distance(player.x, player.y, x, y);
  return map
    .events()
    .filter((event) => stepOf(event) === name)
    .sort((a, b) => distance(a) - distance(b))
    .find(({ x, y }) => searchTiles(x, y, FARTHEST).length > 0);
}
