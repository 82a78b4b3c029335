/** The tiles of the battlefield: their ground, the objects on them, and free tiles. */
import { Const } from '../Const';
import { NO_WAY, stepsOnto } from '../data/ground';
import type { LandformAttr, Point } from '../data/records';
import { SRPGApp } from '../SRPGApp';
import type { HistoryActor } from '../unit/HistoryActor';
import type { MapElem } from './MapElem';
import { MapGenerate } from './MapGenerate';
import type { SRPGHistory } from './SRPGHistory';

/** Offsets of the neighbouring tiles: right, left, up and down, followed by the corners. */
const AROUND = [
  [1, 0],
  [-1, 0],
  [0, -1],
  [0, 1],
  [1, 1],
  [-1, -1],
  [1, -1],
  [-1, 1],
] as const;

const standsOn = (x: number, y: number) => (element: MapElem) => element.xx === x && element.yy === y;

export const Battlefield = {
  /** Copies the ground of a loaded battlefield. The current battlefield keeps the changes that the battle has made. */
  GenerateMapArray(index: number): void {
    const fieldIndex = Math.max(index, 0);
    const ground = fieldIndex === this.curmap_index ? null : MapGenerate.getMapInfo(fieldIndex);
    if (!ground) return;
    this.map_width = ground.map_width;
    this.map_height = ground.map_height;
    this.map_array = structuredClone(ground.map_value);
    this.fog_map_array = ground.map_value.map((row) => row.map(() => 0));
    this.curmap_index = fieldIndex;
    // The previous field may have been larger, so the view has to be moved back into this one.
    this.lookAgain();
  },
  /** The ground of a tile. An object on the tile replaces it. */
  getLandId(x: number, y: number): number {
    return this.elem_list.find(standsOn(x, y))?.land_id ?? this.map_array![y]![x]!;
  },
  getLandAttr(x: number, y: number): LandformAttr {
    return SRPGApp.trData.lands[this.getLandId(x, y)]!;
  },
  /** Tells whether an object on the tile blocks units with this job. */
  HasElem(x: number, y: number, job: number): boolean {
    return this.elem_list.some(
      (mapElement) => mapElement.xx === x && mapElement.yy === y && stepsOnto(job, mapElement.land_id) === NO_WAY,
    );
  },
  /**
   * Steps needed to cross the object on a tile, or 0 if there is none. Only objects that the first job can
   * cross count.
   */
  getBarrierMoveSpend(job: number, x: number, y: number): number {
    const element = this.elem_list.find(
      (mapElement) => standsOn(x, y)(mapElement) && stepsOnto(0, mapElement.land_id) !== NO_WAY,
    );
    return element ? stepsOnto(job, element.land_id) : 0;
  },
  /** If `place` is occupied, changes it to the nearest free tile on which the unit can stand. */
  FindNearestBlackPos(unit: HistoryActor, place: Point): void {
    if (this.game_state !== Const.GAME_STATE_BATTLE) return;
    const occupant = this.FindActorPosition(place.x, place.y);
    if (!occupant || occupant === unit) return;
    const visited = new Set([place.y * this.map_width + place.x]);
    const queue: Point[] = [{ x: place.x, y: place.y }];
    for (const from of queue) {
      for (const [right, down] of AROUND) {
        const x = from.x + right;
        const y = from.y + down;
        if (x < 0 || x >= this.map_width || y < 0 || y >= this.map_height) continue;
        if (visited.has(y * this.map_width + x)) continue;
        visited.add(y * this.map_width + x);
        queue.push({ x, y });
        if (this.FindActorPosition(x, y) || !unit.MapisMoveable(x, y)) continue;
        place.x = x;
        place.y = y;
        return;
      }
    }
  },
} satisfies ThisType<SRPGHistory>;
