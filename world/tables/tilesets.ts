/** The tile sets of all maps, numbered in the order of the tile catalogue. */
import type { Table, TilesetRow } from '../../src/state/rows';
import { tilesets as drawn, sheetFiles, type TilesetName, tileFlags } from '../art/places/tiles/tileCatalogue';
import { numbered } from './build';

const names = Object.keys(drawn) as TilesetName[];

export const tilesetId = (name: TilesetName) => names.indexOf(name) + 1;

export const tilesets: Table<TilesetRow> = numbered(
  names.map((name) => ({ mode: drawn[name].mode, flags: tileFlags(name), tilesetNames: sheetFiles(drawn[name]) })),
);
