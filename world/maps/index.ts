/** The documents that the server hands out when a player comes to a place: maps, and the stories of the tactics mode. */
import type { MapRecord } from '../../src/state/rows';
import { fixedMaps, placeIds } from '../tables/places';
import { type MapPlan, mapRecord } from './MapPlan';
import { realm } from './places/realm';
import { start } from './places/start';
import { zhuoxian } from './places/zhuoxian';

const plans: readonly (readonly [id: number, plan: MapPlan])[] = [
  [fixedMaps.world, realm],
  [placeIds.start, start],
  [placeIds.zhuoxian, zhuoxian],
];

/** By map id. */
export const maps: ReadonlyMap<number, MapRecord> = new Map(plans.map(([id, plan]) => [id, mapRecord(plan)]));

/** By story number, the bytes of each script file. */
export const stories: ReadonlyMap<number, Uint8Array> = new Map();
