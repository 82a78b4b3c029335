/**
 * Draws single tiles: plain ones, and autotiles, which are composed of four quarters so that they join their
 * neighbours.
 */
import type { GameSprite } from '../../../app/scene/GameSprite';
import type { Texture } from '../../../engine/display/Texture';
import {
  getAutotileKind,
  getAutotileShape,
  isAutotile,
  isTileA1,
  isTileA2,
  isTileA3,
  isTileA5,
  isVisibleTile,
} from './tileKinds';

/** Pictures of the sheets A1 to A5, followed by B to E. */
export type Sheets = readonly (Texture | null | undefined)[];

/** Size of a tile and of a quarter in a sheet. `bltImage` expects twice the number of pixels. */
const TILE = 96;
const QUARTER = 48;
const FIRST_PLAIN_SHEET = 5;
const WATER_PHASES = [0, 1, 2, 1];

/** Column and row of a quarter within its block. */
type Quarter = readonly [column: number, row: number];
type Quarters = readonly Quarter[];

/** Quarters of each shape, as pairs of digits: upper left, upper right, lower left, lower right. */
const FLOOR_AUTOTILE_TABLE: readonly Quarters[] = `
  24142313 20142313 24302313 20302313 24142331 20142331 24302331 20302331
  24142113 20142113 24302113 20302113 24142131 20142131 24302131 20302131
  04140313 04300313 04140331 04300331 22122313 22122331 22122113 22122131
  24342333 24342133 20342333 20342133 24142515 20142515 24302515 20302515
  04340333 22122515 02120313 02120331 22322333 22322133 24342535 20342535
  04140515 04300515 02320333 02120515 04340535 22322535 02320535 00100111`
  .trim()
  .split(/\s+/)
  .map((digits) => [0, 2, 4, 6].map((index) => [Number(digits[index]), Number(digits[index + 1])] as const));

/** Lists the quarters of shapes whose number has one bit per side. A set bit shows the border on that side. */
const quartersOfShapes = (shapes: number, quartersOf: (shape: number) => Quarters) =>
  Array.from({ length: shapes }, (_, shape) => quartersOf(shape));

const WALL_AUTOTILE_TABLE = quartersOfShapes(16, (shape) => {
  const [left, top, right, bottom] = [shape & 1 ? 0 : 2, shape & 2 ? 0 : 2, shape & 4 ? 3 : 1, shape & 8 ? 3 : 1];
  return [
    [left, top],
    [right, top],
    [left, bottom],
    [right, bottom],
  ];
});
const WATERFALL_AUTOTILE_TABLE = quartersOfShapes(4, (shape) => {
  const [left, right] = [shape & 1 ? 0 : 2, shape & 2 ? 3 : 1];
  return [
    [left, 0],
    [right, 0],
    [left, 1],
    [right, 1],
  ];
});

interface Block {
  sheet: number;
  column: number;
  row: number;
  shapes: readonly Quarters[];
}

/** Block in the sheet for a kind of water, at this frame of the animation. */
function waterBlock(kind: number, frame: number): Block {
  const phase = WATER_PHASES[frame % WATER_PHASES.length]!;
  if (kind < 4) {
    return { sheet: 0, column: kind < 2 ? phase * 2 : 6, row: kind % 2 ? 3 : 0, shapes: FLOOR_AUTOTILE_TABLE };
  }
  const [tx, ty] = [kind % 8, Math.floor(kind / 8)];
  const column = Math.floor(tx / 4) * 8;
  const row = ty * 6 + (Math.floor(tx / 2) % 2) * 3;
  return kind % 2
    ? { sheet: 0, column: column + 6, row: row + (frame % 3), shapes: WATERFALL_AUTOTILE_TABLE }
    : { sheet: 0, column: column + phase * 2, row, shapes: FLOOR_AUTOTILE_TABLE };
}

function blockOf(id: number, frame: number): Block {
  const kind = getAutotileKind(id);
  const [tx, ty] = [kind % 8, Math.floor(kind / 8)];
  if (isTileA1(id)) return waterBlock(kind, frame);
  if (isTileA2(id)) return { sheet: 1, column: tx * 2, row: (ty - 2) * 3, shapes: FLOOR_AUTOTILE_TABLE };
  if (isTileA3(id)) return { sheet: 2, column: tx * 2, row: (ty - 6) * 2, shapes: WALL_AUTOTILE_TABLE };
  const side = ty % 2 === 1;
  const row = Math.floor((ty - 10) * 2.5 + (side ? 0.5 : 0));
  return { sheet: 3, column: tx * 2, row, shapes: side ? WALL_AUTOTILE_TABLE : FLOOR_AUTOTILE_TABLE };
}

export class TilePainter {
  constructor(
    private readonly target: GameSprite,
    private readonly sheets: Sheets,
    private readonly width: number,
    private readonly height: number,
    private readonly frame = 0,
  ) {}

  /** Draws a tile. A `table` is drawn a little lower, so that its edge covers a part of the tile below. */
  tile(id: number, x: number, y: number, table = false): void {
    if (!isVisibleTile(id)) return;
    if (isAutotile(id)) this.autotile(id, x, y, table);
    else this.plain(id, x, y);
  }

  private plain(id: number, x: number, y: number): void {
    const sheet = this.sheets[isTileA5(id) ? 4 : FIRST_PLAIN_SHEET + Math.floor(id / 256)];
    if (!sheet) return;
    const column = (Math.floor(id / 128) % 2) * 8 + (id % 8);
    const row = Math.floor((id % 256) / 8) % 16;
    this.target.bltImage(sheet, column * TILE, row * TILE, TILE, TILE, x, y, this.width, this.height);
  }

  private autotile(id: number, x: number, y: number, table: boolean): void {
    const { sheet, column, row, shapes } = blockOf(id, this.frame);
    const picture = this.sheets[sheet];
    const quarters = shapes[getAutotileShape(id)];
    if (!picture || !quarters) return;
    const [width, height] = [this.width / 2, this.height / 2];
    const draw = ([qx, qy]: Quarter, corner: number, lowered = false) => {
      const [dx, dy] = [x + (corner % 2) * width, y + Math.floor(corner / 2) * height];
      const [sx, sy] = [(column * 2 + qx) * QUARTER, (row * 2 + qy) * QUARTER];
      if (lowered) this.target.bltImage(picture, sx, sy, QUARTER, QUARTER / 2, dx, dy + height / 2, width, height / 2);
      else this.target.bltImage(picture, sx, sy, QUARTER, QUARTER, dx, dy, width, height);
    };
    quarters.forEach((quarter, index) => {
      const [qx, qy] = quarter;
      if (!table || (qy !== 1 && qy !== 5)) return draw(quarter, index);
      draw([qy === 1 ? [0, 3, 2, 1][qx]! : qx, 3], index);
      draw(quarter, index, true);
    });
  }

  /** Draws the lower edge of a table over the top of the cell below it. */
  tableEdge(id: number, x: number, y: number): void {
    if (!isTileA2(id)) return;
    const { sheet, column, row, shapes } = blockOf(id, this.frame);
    const picture = this.sheets[sheet];
    const quarters = shapes[getAutotileShape(id)];
    if (!picture || !quarters) return;
    for (const side of [0, 1]) {
      const [qx, qy] = quarters[2 + side]!;
      const [sx, sy] = [(column * 2 + qx) * QUARTER, (row * 2 + qy) * QUARTER + QUARTER / 2];
      const [width, height] = [this.width / 2, this.height / 4];
      this.target.bltImage(picture, sx, sy, QUARTER, QUARTER / 2, x + side * width, y, width, height);
    }
  }

  /** Darkens quarters of a cell. `bits` contains one bit per quarter. */
  shadow(bits: number, x: number, y: number): void {
    const [width, height] = [this.width / 2, this.height / 2];
    for (let corner = 0; corner < 4; corner++) {
      if (!(bits & (1 << corner))) continue;
      this.target.graphics.drawRect(
        x + (corner % 2) * width,
        y + Math.floor(corner / 2) * height,
        width,
        height,
        'rgba(0,0,0,0.5)',
      );
    }
  }
}
