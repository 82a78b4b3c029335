/** Turns the plan of a map into the document that players download. */
import type { EventRecord, MapRecord } from '../../src/state/rows';
import type { SceneName } from '../art/places/backdrops/scenes';
import type { PieceName } from '../art/sound/music';
import { tilesetId } from '../tables/tilesets';
import { audio } from './events/commands';
import type { EventPlan } from './events/events';
import { kindHeldAt } from './events/holdings';
import { doorSigns } from './land/doorSigns';
import type { Land, Spot } from './land/Land';
import { exits } from './land/sides';

export interface MapPlan {
  name: string;
  land: Land;
  events: readonly EventPlan[];
  /** Events that have joined the map later. They follow `events`, since players' saves know events by their numbers. */
  later?: readonly EventPlan[];
  music?: PieceName;
  /** Picture that is shown instead of the tiles. The tiles still tell where one may walk. */
  picture?: string;
  /** Roads on the picture. Along them the game shows where the story goes on. */
  roads?: readonly (readonly Spot[])[];
  /** Backdrop of the battles on this map. */
  battlefield?: SceneName;
  encounters?: MapRecord['encounterList'];
  /** Steps from one enemy to the next, on average. */
  encounterStep?: number;
}

const SILENT = { name: '', volume: 0, pitch: 100, pan: 0 };
const ENCOUNTER_STEP = 30;

/** Puts each event at its own number, and events without one into the places that are left. */
function placedEvents(plans: readonly EventPlan[]): (EventRecord | null)[] {
  const events: (EventRecord | null)[] = [null];
  for (const plan of plans) if (plan.id) events[plan.id] = { ...plan, id: plan.id };
  let next = 1;
  for (const plan of plans) {
    if (plan.id) continue;
    while (events[next]) next++;
    events[next] = { ...plan, id: next };
  }
  return Array.from(events, (event) => event ?? null);
}

/** Glow of a map from which on it counts as dark: people there need lamps. */
const DARK = 0.2;

/** Writes spots as the game reads them: "x,y x,y". */
const written = (spots: readonly Spot[]) =>
  spots.map((spot) => spot.map((place) => +place.toFixed(2)).join()).join(' ');

/** Tags in the map's note, by which the game learns of its light, air, animals, roads and signs. */
function notesOf(id: number, { land, picture, roads }: MapPlan): string {
  const { tiles, daylight, air } = land;
  const isDark = !!daylight && daylight.sky.glow >= DARK;
  const isWild = !isDark && !picture && tiles !== 'rooms';
  const signs = picture ? [] : doorSigns(land);
  return [
    daylight && `<light:${id}>`,
    isDark && '<dark>',
    air && `<air:${air}>`,
    isWild && '<wild>',
    roads && `<roads:${roads.map(written).join(';')}>`,
    signs.length && `<signs:${written(signs)}>`,
  ]
    .filter(Boolean)
    .join('');
}

export function mapRecord(id: number, plan: MapPlan): MapRecord {
  const { name, land, events, music, picture = '', battlefield = '', encounters = [] } = plan;
  // Nothing grows where people stand, right behind their heads, or before doors.
  for (const { x, y } of events) land.keepFree([x, y - 1, 1, 3]);
  for (const event of events) if (kindHeldAt(event)) land.keepFree([event.x - 1, event.y - 1, 3, 3]);
  const open = Object.values(exits)
    .flat()
    .filter(([column, row]) => events.some(({ x, y }) => x === column && y === row));
  if (open.length && !picture) land.hedge(open);
  return {
    width: land.width,
    height: land.height,
    scrollType: 0,
    tilesetId: tilesetId(land.tiles),
    displayName: name,
    note: notesOf(id, plan),
    data: land.data(),
    // Players' saves know events by their numbers. Scenery comes last, so that it changes no other event's number.
    events: placedEvents([...events, ...land.scenery]),
    encounterList: [...encounters],
    encounterStep: plan.encounterStep ?? ENCOUNTER_STEP,
    parallaxName: picture,
    parallaxLoopX: false,
    parallaxLoopY: false,
    parallaxSx: 0,
    parallaxSy: 0,
    specifyBattleback: !!battlefield,
    battleback1Name: battlefield,
    battleback2Name: '',
    autoplayBgm: !!music,
    bgm: music ? audio(music) : SILENT,
    autoplayBgs: false,
    bgs: SILENT,
  };
}
