/**
 * Finds the people to whom an open step leads: their page on the map names the step, the player's book says what is
 * open.
 */
import { services } from '../../services';
import { ObjectManager } from '../../state/ObjectManager';
import type { Stage } from '../api/MissionStages';
import type { Game_Event } from '../events/Game_Event';
import { searchTiles } from '../ways/searchTiles';

export type Step = Omit<Stage, 'status'>;

export const nameOf = ({ type, missionId, stageId }: Step): string => `${type}-${missionId}-${stageId}`;

export function isOpen(name: string): boolean {
  const book = services.Command;
  const main = book?.getMasterInfo();
  return (!!main && nameOf(main) === name) || !!book?.getBranchInfo().some((step) => nameOf(step) === name);
}

/** Step for which the event is there. A beaten enemy who will come back later keeps his name, but is not there now. */
const stepOf = ({ _pageIndex, missionStep }: Game_Event) => (_pageIndex < 0 ? null : missionStep);

/** Tells whether an errand leads to this event. Only the errand names the map and the person; the page says nothing. */
function isErrandGoal(event: Game_Event): boolean {
  const { $gameMap: map } = ObjectManager;
  const delivery = map._data?.data[0]?.mapData;
  const chivalry = services.MissionController?.getInstance().goal();
  const [id, name] = [map.mapId(), event.event()?.name];
  return (
    (delivery?.id === id && delivery.eventName === name) || (chivalry?.mapId === id && chivalry.eventName === name)
  );
}

/** Tells whether the event is there for a step that is open now, or for an errand. */
export function isAwaited(event: Game_Event): boolean {
  const step = stepOf(event);
  return (step !== null && isOpen(step)) || isErrandGoal(event);
}

const FARTHEST = 100;

/** The nearest event on this map that is there for the step and can be reached. */
export function nearestFor(step: Step): Game_Event | undefined {
  const name = nameOf(step);
  const { $gameMap: map, $gamePlayer: player } = ObjectManager;
  const distance = ({ x, y }: Game_Event) => map.distance(player.x, player.y, x, y);
  return map
    .events()
    .filter((event) => stepOf(event) === name)
    .sort((a, b) => distance(a) - distance(b))
    .find(({ x, y }) => searchTiles(x, y, FARTHEST).length > 0);
}
