/** Draws the sheets of things: each thing is drawn once, then cut into the tiles that the catalogue gives it. */
import { createCanvas } from '@napi-rs/canvas';
import { TILE } from '../terrain/grain';
import type { TownLook } from '../things/house';
import { blankSheet, put, type Sheet } from './cells';
import { FINE } from './groundSheets';
import { frontArt, type ThingArt, thingArt } from './thingArt';
import { type ThingName, type ThingSheet, thingSheets } from './things';
import { thingTiles } from './tileCatalogue';

const SHEET_TILES = 16;

export function drawThing(draw: ThingArt, columns: number, rows: number, scale: number, town?: TownLook) {
  const canvas = createCanvas(columns * TILE * scale, rows * TILE * scale);
  const pen = canvas.getContext('2d');
  pen.scale(scale, scale);
  draw(pen, town);
  return canvas;
}

export function thingSheet(name: ThingSheet, town?: TownLook): Sheet {
  const sheet = blankSheet(SHEET_TILES, SHEET_TILES);
  for (const thing of Object.keys(thingSheets[name]) as ThingName[]) {
    const { columns, rows, body, front } = thingTiles[thing];
    for (const [tiles, draw] of [[body, thingArt[thing]] as const, [front, frontArt[thing]] as const]) {
      if (!draw) continue;
      const picture = drawThing(draw, columns, rows, FINE, town);
      for (const [row, line] of tiles.entries())
        for (const [column, tile] of line.entries()) {
          const place = (tile?.id ?? 0) % 256;
          if (tile) put(sheet, picture, FINE, [column, row], [(place >> 7) * 8 + (place & 7), (place >> 3) & 15], 1);
        }
    }
  }
  return sheet;
}
