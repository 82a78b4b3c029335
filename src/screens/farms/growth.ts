/**
 * Shows on the map how far the holdings are. The picture of a holding has one row for each stage, and the direction in
 * which its event faces decides the row. The picture moves while heroes work there.
 */
import type { Game_Event } from '../../map/events/Game_Event';
import { ObjectManager } from '../../state/ObjectManager';
import type { FarmRecord } from './Game_Farms';

/** Directions for the stages: just begun, half grown, nearly ripe, ripe. */
const STAGES = [4, 6, 8, 2] as const;
/** Number of stages before a holding is ripe. */
const GROWING = STAGES.length - 1;

/** Direction in which the event of a holding faces, by the time that is left. */
export function stageOf({ growsFor }: FarmRecord, remaining: number): number {
  const share = growsFor > 0 ? 1 - remaining / growsFor : 1;
  return STAGES[Math.min(Math.max(Math.floor(share * GROWING), 0), GROWING)]!;
}

/** Shows a stage. The direction is fixed, so that the event doesn't turn to a player who talks to it. */
export function showStage(event: Game_Event, facing: number, isWorked: boolean): void {
  if (event.direction() !== facing) {
    event.setDirectionFix(false);
    event.setDirection(facing);
    // The name has to move up above a taller tree.
    event.setEventNameNeedUpdate(true);
  }
  event.setDirectionFix(true);
  event.setStepAnime(isWorked);
}

export class GrowthOnMap {
  private shownEvents = new Set<Game_Event>();
  private lookedAt = -1;
  private mapId = -1;

  /** Called at every step, but looks only once a second, since a stage lasts long. */
  update(now: number, farms: readonly FarmRecord[], leftOf: (farm: FarmRecord) => number): void {
    const map = ObjectManager.$gameMap;
    if (now === this.lookedAt && map.mapId() === this.mapId) return;
    this.lookedAt = now;
    this.mapId = map.mapId();
    const shownBefore = this.shownEvents;
    this.shownEvents = new Set();
    for (const farm of farms) {
      const event = farm.mapId === this.mapId ? map.event(farm.eventId) : null;
      if (!event?.characterName()) continue;
      showStage(event, stageOf(farm, leftOf(farm)), true);
      this.shownEvents.add(event);
    }
    // Holdings that were harvested since the last look begin anew.
    for (const event of shownBefore) if (!this.shownEvents.has(event)) showStage(event, STAGES[0], false);
  }
}
