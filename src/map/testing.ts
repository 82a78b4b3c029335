/**
 * Small maps for tests of the map's rules. Each is drawn as text, has people on it, and uses the tables of the sample
 * world.
 */
import { vi } from 'vitest';
import { command } from '../../world/maps/events/commands';
import { SceneManager } from '../app/scene/SceneManager';
import { newGame } from '../party/testing';
import { services } from '../services';
import { Code } from '../state/commandCodes';
import { GameDataManager } from '../state/GameDataManager';
import { ObjectManager } from '../state/ObjectManager';
import type { EventCommand, EventRecord, MapRecord, Page } from '../state/rows';
import { Game_Player } from './characters/player/Game_Player';
import { emptyPage } from './online/MapEvent';
import './openToScripts';
import { Game_Map } from './world/Game_Map';
import { Game_Screen } from './world/Game_Screen';
import { Game_Timer } from './world/Game_Timer';

export { command };

export const MAP = 1;
const TILESET = 1;
const LAYERS = 6;

/** Characters in the drawing of a map: first those for tiles, with the tiles' flags, then those for regions. */
const GROUND = { '.': 0x600, '#': 0xe0f, '=': 0xe8f, '~': 0x80f, ',': 0x640, '^': 0x620 };
const REGIONS: Readonly<Record<string, number>> = { o: 11, h: 12 };
const SIGNS = ['', ...Object.keys(GROUND)];

/**
 * Turns a drawing into tiles. "o" and "h" are walls on which a region lets characters pass: "o" everybody, "h" only the
 * player.
 */
function ground(rows: readonly string[]): number[] {
  const signs = [...rows.join('')];
  const empty = signs.map(() => 0);
  const tiles = signs.map((sign) => SIGNS.indexOf(REGIONS[sign] ? '#' : sign));
  return [tiles, ...Array(LAYERS - 2).fill(empty), signs.map((sign) => REGIONS[sign] ?? 0)].flat();
}

interface Plan extends Omit<Partial<MapRecord>, 'events'> {
  events?: readonly (EventRecord | null)[];
}

/** Starts a new game on this map, with the player on its first tile. */
export function openMap(rows: readonly string[], plan: Plan = {}): void {
  newGame({ $dataCommonEvents: [null], $hideEvent: [] });
  // The game's start needs the class, whose screen is not loaded here.
  Object.assign(services, { Game_Farms: class {} });
  GameDataManager.initData();
  vi.spyOn(SceneManager, 'isCurrentSceneActive').mockReturnValue(true);
  GameDataManager.$dataTilesets[TILESET] = {
    id: TILESET,
    mode: 0,
    tilesetNames: [],
    flags: [0x10, ...Object.values(GROUND)],
  };
  ObjectManager.$gameMap = new Game_Map();
  ObjectManager.$gamePlayer = new Game_Player();
  ObjectManager.$gameScreen = new Game_Screen();
  ObjectManager.$gameTimer = new Game_Timer();
  enterMap(MAP, rows, plan);
}

export function enterMap(mapId: number, rows: readonly string[], { events = [], ...plan }: Plan = {}): void {
  GameDataManager.$dataMap = {
    width: rows[0]!.length,
    height: rows.length,
    scrollType: 0,
    tilesetId: TILESET,
    data: ground(rows),
    events: [null, ...events],
    encounterList: [],
    encounterStep: 30,
    ...plan,
  } as MapRecord;
  ObjectManager.$gamePlayer.reserveTransfer(mapId, 0, 0);
  ObjectManager.$gamePlayer.performTransfer();
}

/** A complete list of commands: those given, and the command that ends the list. */
export const list = (...commands: EventCommand[]): EventCommand[] => [...commands, command(Code.END)];

interface Person extends Omit<Partial<Page>, 'conditions' | 'image'> {
  conditions?: Partial<Page['conditions']>;
  image?: Partial<Page['image']>;
}

export function page({ conditions, image, ...changes }: Person = {}): Page {
  const usual = emptyPage();
  return {
    ...usual,
    priorityType: 1,
    ...changes,
    conditions: { ...usual.conditions, ...conditions },
    image: { ...usual.image, ...image },
  };
}

/** A person on a tile. Ids start at 1 and have to follow the order of the map's events. */
export const event = (id: number, x: number, y: number, ...pages: Page[]): EventRecord => ({
  id,
  name: `EV00${id}`,
  note: '',
  x,
  y,
  pages,
});

/** Runs the map for some steps. */
export function steps(count: number): void {
  for (let step = 0; step < count; step++) {
    ObjectManager.$gameMap.update(true);
    ObjectManager.$gamePlayer.update();
    ObjectManager.$gameTimer.update(true);
    ObjectManager.$gameScreen.update();
  }
}
