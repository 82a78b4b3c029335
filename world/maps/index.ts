/** The documents that the server hands out when a player comes to a place: maps, and the stories of the tactics mode. */
import type { MapRecord } from '../../src/state/rows';

/** By map id. */
export const maps: ReadonlyMap<number, MapRecord> = new Map();

/** By story number, the bytes of each script file. */
export const stories: ReadonlyMap<number, Uint8Array> = new Map();
