/**
 * How far the holdings are, seen on the map itself. Each has a sheet whose rows are its stages, so that a stage is a
 * direction in which the event faces; whoever is at work there moves.
 */
import type { Game_Event } from '../../map/events/Game_Event';
import { ObjectManager } from '../../state/ObjectManager';
import type { FarmRecord } from './Game_Farms';

/** Just begun, half grown, nearly ripe, ripe. */
const STAGES = [4, 6, 8, 2] as const;
/** The last stage shows only what can be harvested. */
const GROWING = STAGES.length - 1;

/** Where the event of a holding faces, by how much of its time is left. */
export function stageOf({ growsFor }: FarmRecord, left: number): number {
  const share = growsFor > 0 ? 1 - left / growsFor : 1;
  return STAGES[Math.min(Math.max(Math.floor(share * GROWING), 0), GROWING)]!;
}

/** A holding doesn't turn to whoever talks to it. */
export function showStage(event: Game_Event, facing: number, isWorked: boolean): void {
  if (event.direction() !== facing) {
    event.setDirectionFix(false);
    event.setDirection(facing);
    // A taller tree lifts its name.
    event.setEventNameNeedUpdate(true);
  }
  event.setDirectionFix(true);
  event.setStepAnime(isWorked);
}

export class GrowthOnMap {
  private shown = new Set<Game_Event>();
  private lookedAt = -1;
  private mapId = -1;

  /** Called at every step; a stage lasts long, so a look each second is enough. */
  update(now: number, farms: readonly FarmRecord[], leftOf: (farm: FarmRecord) => number): void {
    const map = ObjectManager.$gameMap;
    if (now === this.lookedAt && map.mapId() === this.mapId) return;
    this.lookedAt = now;
    this.mapId = map.mapId();
    const before = this.shown;
    this.shown = new Set();
    for (const farm of farms) {
      const event = farm.mapId === this.mapId ? map.event(farm.eventId) : null;
      if (!event?.characterName()) continue;
      showStage(event, stageOf(farm, leftOf(farm)), true);
      this.shown.add(event);
    }
    // After its harvest a field begins anew, and a cart is empty.
    for (const event of before) if (!this.shown.has(event)) showStage(event, STAGES[0], false);
  }
}
