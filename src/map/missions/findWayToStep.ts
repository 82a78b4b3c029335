/** Leads the player to the place where a step of a mission goes on. */
import { services } from '../../services';
import { ObjectManager } from '../../state/ObjectManager';
import type { StoryStage } from '../../state/rows';
import { AStarPathFinding } from '../ways/AStarPathFinding';
import { nearestFor, type Step } from './openSteps';

type Place = NonNullable<StoryStage['Location']>;

/** Begins the trip. Its goal is the nearest person who is there for the step; the book only knows where it begins. */
export function findWayToStep(step: Step, [mapId, x, y]: Place): void {
  const goal = () => nearestFor(step) ?? { x, y };
  const first = mapId === ObjectManager.$gameMap.mapId() ? goal() : { x, y };
  const showsStrip = () => services.DetectController?.getInstance().showFindWay();
  AStarPathFinding.getInstance().startPathFinding(mapId, first.x, first.y, showsStrip, goal);
}
