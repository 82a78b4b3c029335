/** Leads the player to the place at which a step of a mission continues. */
import { services } from '../../services';
import { ObjectManager } from '../../state/ObjectManager';
import type { StoryStage } from '../../state/rows';
import { AStarPathFinding } from '../ways/AStarPathFinding';
import { type MissionStep, nearestFor } from './openSteps';

type Place = NonNullable<StoryStage['Location']>;

/**
 * Starts the trip. It ends at the nearest person who belongs to the step; the place in the mission book is only where
 * the step begins.
 */
export function findWayToStep(step: MissionStep, [mapId, x, y]: Place): void {
  const goal = () => nearestFor(step) ?? { x, y };
  const first = mapId === ObjectManager.$gameMap.mapId() ? goal() : { x, y };
  const showsStrip = () => services.DetectController?.getInstance().showFindWay();
  AStarPathFinding.getInstance().startPathFinding(mapId, first.x, first.y, showsStrip, goal);
}
