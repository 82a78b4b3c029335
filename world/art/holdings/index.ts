/** Pictures of everything that the player's heroes tend: on the maps, on the screens, and at the harvest. */
import type { Canvas } from '@napi-rs/canvas';
import { plotSheet } from '../../offers/lands/farms';
import { drawing } from '../canvas';
import { toPng } from '../encode';
import { inCell } from '../people/walkers/sheet';
import { folder } from '../places/folder';
import type { Recipe } from '../Recipe';
import { drawEars, drawHarvest } from './harvest';
import { drawLand, lands } from './lands';
import { type Plot, plots, ROWS } from './plots';

/** The wind in each column of a sheet; the middle one is still. */
const WINDS = [1, 0, -1];

const sheetOf = ({ cell, ground, draw }: Plot) =>
  drawing(cell.width * WINDS.length, cell.height * ROWS.length, (pen) => {
    for (const [row, stage] of ROWS.entries())
      for (const [column, wind] of WINDS.entries())
        inCell(pen, column * cell.width, row * cell.height, cell, ground, () => draw(pen, stage, wind));
  });

const sheets = folder('img/characters', 'png');
const plotName = /^GameResource\/img\/characters\/\$(?:bed|plot)-(\w+)\.png$/;
const icons = folder('img/items', 'png');
const landName = /^GameResource\/img\/items\/land_(\w+)\.png$/;
const system = folder('img/system', 'png');
const harvest: Readonly<Record<string, () => Canvas>> = { harvest: drawHarvest, harvest_ears: drawEars };

export const recipes: Recipe[] = [
  {
    kind: 'holdings on maps',
    matches: plotName,
    addresses: () => Object.keys(plots).map((name) => sheets.address(plotSheet(name))),
    make: (address) => toPng(sheetOf(plots[plotName.exec(address)![1]!] ?? plots['wild']!)),
  },
  {
    kind: 'lands',
    matches: landName,
    addresses: () => Object.keys(lands).map((name) => icons.address(`land_${name}`)),
    make: (address) => toPng(drawLand(landName.exec(address)![1]!)),
  },
  {
    kind: 'the harvest',
    matches: new RegExp(`^GameResource/img/system/(${Object.keys(harvest).join('|')})\\.png$`),
    addresses: () => Object.keys(harvest).map(system.address),
    make: (address) => toPng(harvest[system.name(address)]!()),
  },
];
