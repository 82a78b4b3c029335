/**
 * All tiles by name, for the code that composes maps: their numbers, how they join, and whether people can pass. The
 * pictures are drawn from the same tables, so a name always fits its picture.
 *
 * Layers of a map: 0 is open ground everywhere, 1 is terrain, 2 and 3 are things. Walls of towns and rooms belong into
 * 2, since ground and water show above their edges.
 */
import { chanceAt } from '../paint/chance';
import { autotile, type SameGround, type ShapeTable, shapeOf } from './autotiles';
import { type ThingName, type ThingPlan, type ThingSheet, thingSheets } from './things';
import type { TownColour } from './townLooks';

/** Effects of a tile on people who walk there. The numbers are those that the game's sets of tiles hold. */
export const Passage = {
  open: 0,
  blocked: 0x0f,
  above: 0x10,
  bush: 0x40,
  counter: 0x8f,
  water: 0x0f,
  land: 0x600,
} as const;

/* ---- open ground ---- */

/** Open grounds. Each is one large picture, cut into tiles, and a place on the map takes the tile that fits it. */
export type OpenGround = 'Grass' | 'Snow' | 'Sand' | 'Earth' | 'Floor';
export const OPEN_SIZE = 16;
const FIRST_OPEN = 1536;

/** Number of a tile on its sheet. Sheets count their left half first, then the right one. */
export const tileAt = (column: number, row: number) => (column >> 3) * 128 + row * 8 + (column & 7);

export const openTile = (x: number, y: number) => FIRST_OPEN + tileAt(x % OPEN_SIZE, y % OPEN_SIZE);

/* ---- terrain ---- */

export interface Terrain {
  /** Kinds of autotile that look alike. Each place takes one by chance, so that no edge looks like the next. */
  kinds: readonly number[];
  table: ShapeTable;
  passage: number;
}

const terrain = (kinds: readonly number[], passage: number, table: ShapeTable = 'floor'): Terrain => ({
  kinds,
  table,
  passage,
});
const open = Passage.open | Passage.land;

const table = {
  water: terrain([0, 6, 8, 10, 12, 14], Passage.water),
  sea: terrain([1], Passage.water),
  swamp: terrain([4], open),
  pond: terrain([2, 3], Passage.water),
  waterfall: terrain([7, 9, 11, 13, 15], Passage.blocked, 'waterfall'),

  road: terrain([16, 17, 18, 19, 20], open),
  plaza: terrain([22, 23, 28, 29], open),
  wasteland: terrain([24, 25], open),
  dirt: terrain([26, 27], open),
  carpet: terrain([30], open),
  boards: terrain([31], open),
  sand: terrain([32, 33], open),
  ash: terrain([21, 34, 39], open),
  lava: terrain([35, 119, 112, 113, 114, 115], Passage.blocked),
  meadow: terrain([36, 37, 38], open | Passage.bush),
  snow: terrain([40, 41], open),
  clouds: terrain([42], Passage.blocked),
  paddy: terrain([43, 44], open),
  gravel: terrain([45, 46], open),
  ice: terrain([47, 117, 118, 99, 100], open),

  slateRoof: terrain([48, 49], Passage.blocked, 'wall'),
  thatchRoof: terrain([50, 51], Passage.blocked, 'wall'),
  jadeRoof: terrain([52, 53], Passage.blocked, 'wall'),
  plasterWall: terrain([56, 57], Passage.blocked, 'wall'),
  timberWall: terrain([58, 59], Passage.blocked, 'wall'),
  palaceWall: terrain([60, 61], Passage.blocked, 'wall'),

  /** The top of a town wall. One row of `townWall` stands below it. */
  rampart: terrain([80, 81, 82, 83], Passage.blocked),
  townWall: terrain([88, 89, 90, 91], Passage.blocked, 'wall'),
  plateau: terrain([84, 85], open),
  cliff: terrain([92, 93, 94, 95, 110, 111], Passage.blocked, 'wall'),
  roomTop: terrain([96], Passage.blocked),
  roomWall: terrain([104, 105], Passage.blocked, 'wall'),
  hallTop: terrain([97], Passage.blocked),
  hallWall: terrain([106, 107], Passage.blocked, 'wall'),
  caveTop: terrain([98], Passage.blocked),
  caveWall: terrain([108, 109, 120, 121], Passage.blocked, 'wall'),

  /** A pit so deep that its far wall shows. */
  pit: terrain([86, 87], open),

  /** Shadows beside walls, on land and on water. A map gets them by itself. */
  shadow: terrain([72], open, 'wall'),
  waterShadow: terrain([73], Passage.water, 'wall'),
} satisfies Record<string, Terrain>;

export type TerrainName = keyof typeof table;
export const terrains: Readonly<Record<TerrainName, Terrain>> = table;

/** Tile of a terrain at a place of the map. `same` tells where the terrain goes on, also under a bridge. */
export function terrainTile(name: TerrainName, x: number, y: number, same: SameGround): number {
  const { kinds, table: shapes } = terrains[name];
  // A wall is one picture from its upper edge to its foot, so all its rows take the same kind.
  const chance = chanceAt(x, shapes === 'wall' ? 0 : y, 5);
  return autotile(kinds[Math.floor(chance * kinds.length)]!, shapeOf(shapes, same));
}

/**
 * Kinds of slanted corners, which fill the inside of a bend in a path or river. Each has four tiles, stored as the four
 * corners of a kind without a middle.
 */
export const slantKinds = {
  road: 54,
  water: 55,
  dirt: 62,
  meadow: 63,
  sand: 64,
  wasteland: 65,
  gravel: 66,
  ash: 67,
  lava: 68,
  pond: 69,
  ice: 70,
  pit: 71,
} as const;
export type SlantName = keyof typeof slantKinds;

/** The two sides of a cell from which a ground comes to fill its corner: right or left, below or above. */
export interface Arms {
  right: boolean;
  down: boolean;
}

export const slantTile = (name: SlantName, { right, down }: Arms): number =>
  autotile(
    slantKinds[name],
    shapeOf('wall', (columns, rows) => columns === (right ? 1 : -1) || rows === (down ? 1 : -1)),
  );

/* ---- things ---- */

export interface Tile {
  id: number;
  passage: number;
}

export interface ThingTiles {
  sheet: ThingSheet;
  columns: number;
  rows: number;
  /** Tiles by rows from the top; null where there is none. */
  body: readonly (readonly (Tile | null)[])[];
  /** Tiles of the part that is drawn over the body, in a layer of its own. */
  front: readonly (readonly (Tile | null)[])[];
}

const SHEET_COLUMNS = 8;
const SHEET_ROWS = 32;

const PASSAGES: Readonly<Record<string, number>> = {
  '#': Passage.blocked,
  '.': Passage.open,
  '^': Passage.above,
  '=': Passage.counter,
  '~': Passage.bush,
};

const sizeOf = ({ body }: ThingPlan) => body.length * SHEET_COLUMNS + body[0]!.length;

/** Finds a free place on a sheet for each thing, row by row. The highest come first; small ones then fit in between. */
function packed(sheet: ThingSheet, first: number): [string, ThingTiles][] {
  // The first tile of the first sheet means "no tile", so nothing can lie there.
  const taken = new Set(first === 0 ? [0] : []);
  const place = (rows: readonly string[]): (Tile | null)[][] => {
    const width = rows[0]!.length;
    for (let at = 0; at < SHEET_COLUMNS * (SHEET_ROWS - rows.length + 1); at++) {
      if ((at % SHEET_COLUMNS) + width > SHEET_COLUMNS) continue;
      const ids = rows.map((row, down) => [...row].map((_, right) => at + down * SHEET_COLUMNS + right));
      const drawn = ids.flat().filter((_, index) => rows.join('')[index] !== ' ');
      if (drawn.some((id) => taken.has(id))) continue;
      for (const id of drawn) taken.add(id);
      return rows.map((row, down) =>
        [...row].map((sign, right) =>
          sign === ' ' ? null : { id: first + ids[down]![right]!, passage: PASSAGES[sign]! | Passage.land },
        ),
      );
    }
    throw new Error(`The sheet ${sheet} has no room left`);
  };
  const plans = Object.entries<ThingPlan>(thingSheets[sheet]).sort(([, one], [, other]) => sizeOf(other) - sizeOf(one));
  return plans.map(([name, { body, front = [] }]) => [
    name,
    { sheet, columns: body[0]!.length, rows: body.length, body: place(body), front: front.length ? place(front) : [] },
  ]);
}

/**
 * Number of each sheet's first tile. Rooms and mines have no houses, so their things take the houses' numbers.
 */
const FIRST: Readonly<Record<ThingSheet, number>> = {
  Houses: 0,
  Works: 256,
  Plants: 512,
  Market: 768,
  Furniture: 0,
  Mines: 0,
};

export const thingTiles = Object.fromEntries(
  (Object.keys(thingSheets) as ThingSheet[]).flatMap((sheet) => packed(sheet, FIRST[sheet])),
) as Readonly<Record<ThingName, ThingTiles>>;

/* ---- sets of tiles ---- */

export interface Tileset {
  /** Names of the sheets: water, grounds, roofs, walls, open ground, and things. */
  sheets: readonly string[];
  /** 0 for open country, where the ground under the player decides on the background of a battle. */
  mode: 0 | 1;
  /** Colours of the houses, for towns that have their own. */
  colour?: TownColour;
}

/** Files of a set's sheets. A town with colours of its own has its own sheet of houses. */
export const sheetFiles = ({ sheets, colour }: Tileset): string[] =>
  sheets.map((sheet) => (sheet === 'Houses' && colour ? `${colour}Houses` : sheet));

const outdoors = (ground: OpenGround, mode: 0 | 1, around = '', built: ThingSheet = 'Houses'): Tileset => ({
  sheets: ['Waters', `${around}Grounds`, `${around}Roofs`, 'Walls', ground, built, 'Works', 'Plants', 'Market'],
  mode,
});

const coloured = (colour: TownColour): Tileset => ({ ...outdoors('Grass', 1), colour });

export const tilesets = {
  town: outdoors('Grass', 1),
  country: outdoors('Grass', 0),
  snowland: { ...outdoors('Snow', 0, 'Snow'), colour: 'Blue' },
  desert: { ...outdoors('Sand', 0, 'Sand'), colour: 'Sand' },
  camp: outdoors('Earth', 1, 'Earth'),
  rooms: {
    sheets: ['Waters', 'Grounds', 'Roofs', 'Walls', 'Floor', 'Furniture', 'Works', 'Plants', 'Market'],
    mode: 1,
  },
  violetTown: coloured('Violet'),
  grainTown: coloured('Grain'),
  orangeTown: coloured('Orange'),
  redTown: coloured('Red'),
  paleTown: coloured('Pale'),
  mossTown: coloured('Moss'),
  inkTown: coloured('Ink'),
  jadeTown: coloured('Jade'),
  tealTown: coloured('Teal'),
  goldTown: coloured('Gold'),
  mine: outdoors('Earth', 1, 'Earth', 'Mines'),
  quarry: outdoors('Grass', 1, '', 'Mines'),
  /** For land that nobody sees. */
  unseen: { sheets: [], mode: 1 } as Tileset,
} satisfies Record<string, Tileset>;

export type TilesetName = keyof typeof tilesets;

/** Passage of every tile of a set, by the tile's number. */
export function tileFlags(name: TilesetName): number[] {
  const flags = new Array<number>(8192).fill(Passage.open);
  // Tile 0 means that a layer is empty there. The layer below decides then.
  flags[0] = Passage.above;
  for (const { kinds, passage } of Object.values(terrains))
    for (const kind of kinds) flags.fill(passage, autotile(kind, 0), autotile(kind + 1, 0));
  for (const [ground, kind] of Object.entries(slantKinds))
    flags.fill(terrains[ground as SlantName].passage, autotile(kind, 0), autotile(kind + 1, 0));
  const { sheets }: Tileset = tilesets[name];
  for (const { sheet, body, front } of Object.values<ThingTiles>(thingTiles))
    if (sheets.includes(sheet)) for (const tile of [...body, ...front].flat()) if (tile) flags[tile.id] = tile.passage;
  return flags;
}
