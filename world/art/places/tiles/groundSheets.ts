/** Draws the sheets of autotiles and of open ground. */
import { type Canvas, createCanvas } from '@napi-rs/canvas';
import { loopedGrain, TILE } from '../terrain/grain';
import { type OpenName, openLooks, paintOpen, paintSlabs } from '../terrain/grounds';
import { blankSheet, put, type Sheet } from './cells';
import { floorPaving } from './paving';
import { drawFloorBlock, drawSlants, floorArt } from './terrainArt';
import { OPEN_SIZE, type SlantName, slantKinds, type Terrain, type TerrainName, terrains } from './tileCatalogue';
import { drawFaceBlock, faceArt, waterfall } from './wallArt';

/** Scale of the source pictures. They are drawn larger than shown, and made smaller on their sheets. */
export const FINE = 2;

/** The upper left corner of a kind's pictures on their sheet, in tiles. */
type Place = readonly [column: number, row: number];

/** Places of a kind of water. Where it moves, it has three pictures side by side. */
function waterPlaces(kind: number): Place[] {
  if (kind < 2) return [0, 2, 4].map((column) => [column, kind * 3]);
  if (kind < 4) return [[6, (kind - 2) * 3]];
  const row = Math.floor(kind / 8) * 6 + 3 * (Math.floor((kind % 8) / 2) % 2);
  const column = Math.floor((kind % 8) / 4) * 8;
  return kind % 2 ? [[column + 6, row]] : [0, 2, 4].map((more) => [column + more, row]);
}

const groundPlace = (kind: number): Place => [(kind % 8) * 2, 3 * (Math.floor(kind / 8) - 2)];

function kindsOf(first: number, last: number): [TerrainName, number][] {
  return Object.entries<Terrain>(terrains).flatMap(([name, { kinds }]) =>
    kinds
      .filter((kind) => kind >= first && kind <= last)
      .map((kind) => [name as TerrainName, kind] as [TerrainName, number]),
  );
}

/** Copies a block of pictures to its place. The block is four quarters wide and `rows` quarters high. */
function putBlock(sheet: Sheet, picture: Canvas, [column, row]: Place, rows: number): void {
  for (let down = 0; down < rows; down++)
    for (let right = 0; right < 4; right++)
      put(sheet, picture, FINE, [right, down], [column * 2 + right, row * 2 + down], 0.5);
}

const putFloor = (sheet: Sheet, name: TerrainName, kind: number, phase: number, place: Place, around?: string) =>
  putBlock(sheet, drawFloorBlock(floorArt[name as keyof typeof floorArt], kind, phase, FINE, around), place, 6);

export function waterSheet(): Sheet {
  const sheet = blankSheet(16, 12);
  for (const [name, kind] of kindsOf(0, 15))
    for (const [phase, place] of waterPlaces(kind).entries())
      if (name === 'waterfall') putBlock(sheet, drawFaceBlock(waterfall, kind, FINE, 3 * TILE), place, 6);
      else putFloor(sheet, name, kind, phase, place);
  return sheet;
}

/** The sheet of grounds. `around` is the colour of the open ground, where that isn't grass. */
export function groundSheet(around?: string): Sheet {
  const sheet = blankSheet(16, 12);
  for (const [name, kind] of kindsOf(16, 47)) putFloor(sheet, name, kind, 0, groundPlace(kind), around);
  return sheet;
}

const putFace = (sheet: Sheet, name: TerrainName, kind: number, place: Place) =>
  putBlock(sheet, drawFaceBlock(faceArt[name as keyof typeof faceArt], kind, FINE), place, 4);

const roofPlace = (kind: number): Place => [(kind % 8) * 2, 2 * (Math.floor(kind / 8) - 6)];

/** The sheet of roofs and house walls. Slanted corners of grounds fill its free places; `around` is as above. */
export function roofSheet(around?: string): Sheet {
  const sheet = blankSheet(16, 8);
  for (const [name, kind] of kindsOf(48, 79)) putFace(sheet, name, kind, roofPlace(kind));
  for (const [name, kind] of Object.entries(slantKinds))
    putBlock(sheet, drawSlants(floorArt[name as SlantName], kind, FINE, around), roofPlace(kind), 4);
  return sheet;
}

/** The sheet of walls: in turn a row of tops, three tiles high, and a row of the faces below them, two tiles high. */
export function wallSheet(): Sheet {
  const sheet = blankSheet(16, 15);
  for (const [name, kind] of kindsOf(80, 127)) {
    const line = Math.floor(kind / 8) - 10;
    const place: Place = [(kind % 8) * 2, Math.floor(line / 2) * 5 + (line % 2 ? 3 : 0)];
    if (line % 2) putFace(sheet, name, kind, place);
    else putFloor(sheet, name, kind, 0, place);
  }
  return sheet;
}

/** One picture of open ground, cut into tiles. Its opposite sides fit together, so it can repeat. */
export function openSheet(name: OpenName): Sheet {
  const size = OPEN_SIZE * TILE;
  const canvas = createCanvas(size * FINE, size * FINE);
  const pen = canvas.getContext('2d');
  pen.scale(FINE, FINE);
  const area = { left: 0, top: 0, right: size, bottom: size };
  const ground = { pen, area, grain: loopedGrain(size), depth: () => TILE };
  if (name === 'floor') paintSlabs(ground, floorPaving);
  else paintOpen(ground, openLooks[name]);
  const sheet = blankSheet(OPEN_SIZE, OPEN_SIZE);
  for (let row = 0; row < OPEN_SIZE; row++)
    for (let column = 0; column < OPEN_SIZE; column++) put(sheet, canvas, FINE, [column, row], [column, row], 1);
  return sheet;
}
