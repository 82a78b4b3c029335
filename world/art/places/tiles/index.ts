/** Recipes of the sheets of map tiles. */
import type { Canvas } from '@napi-rs/canvas';
import { toPng } from '../../encode';
import type { Recipe } from '../../Recipe';
import { folder } from '../folder';
import { openLooks } from '../terrain/grounds';
import type { TownLook } from '../things/house';
import { DENSITY } from './cells';
import { groundSheet, openSheet, roofSheet, wallSheet, waterSheet } from './groundSheets';
import { thingSheet } from './thingSheets';
import { sheetFiles, type Tileset, tilesets } from './tileCatalogue';
import { townLooks } from './townLooks';

const sheets: Readonly<Record<string, () => { canvas: Canvas }>> = {
  Waters: waterSheet,
  Grounds: () => groundSheet(),
  EarthGrounds: () => groundSheet(openLooks.earth.dark),
  SandGrounds: () => groundSheet(openLooks.sand.dark),
  SnowGrounds: () => groundSheet(openLooks.snow.dark),
  Roofs: () => roofSheet(),
  EarthRoofs: () => roofSheet(openLooks.earth.dark),
  SandRoofs: () => roofSheet(openLooks.sand.dark),
  SnowRoofs: () => roofSheet(openLooks.snow.dark),
  Walls: wallSheet,
  Grass: () => openSheet('grass'),
  Snow: () => openSheet('snow'),
  Sand: () => openSheet('sand'),
  Earth: () => openSheet('earth'),
  Floor: () => openSheet('floor'),
  Houses: () => thingSheet('Houses'),
  Works: () => thingSheet('Works'),
  Plants: () => thingSheet('Plants'),
  Market: () => thingSheet('Market'),
  Furniture: () => thingSheet('Furniture'),
  Mines: () => thingSheet('Mines'),
  ...Object.fromEntries(
    Object.entries<TownLook>(townLooks).map(([colour, look]) => [`${colour}Houses`, () => thingSheet('Houses', look)]),
  ),
};

const files = folder('img/tilesets', 'png');

export const tilesetRecipe: Recipe = {
  kind: 'map tiles',
  source: import.meta.url,
  matches: files.matches,
  addresses: () => [...new Set(Object.values<Tileset>(tilesets).flatMap(sheetFiles))].map(files.address),
  make: (address) => toPng((sheets[files.name(address)] ?? sheets.Grass!)().canvas, DENSITY),
};
