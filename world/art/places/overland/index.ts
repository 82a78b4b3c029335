/** Sheets of the cities, which are characters on the overland map. The three pictures of a step move their flags. */
import { type Canvas, createCanvas } from '@napi-rs/canvas';
import { toPng } from '../../encode';
import type { Recipe } from '../../Recipe';
import { placed } from '../paint/paths';
import { drawCity } from './city';
import { CAMP_NAMES, type City, cities, citySheet } from './plan';

/** Scale of the cities. They are the largest things on the map: a walker fits through their gates. */
const SIZE = 1.75;
const CELL = { width: 448, height: 308 };

function sheet(city: Pick<City, 'camp' | 'size'>): Canvas {
  const canvas = createCanvas(CELL.width * 3, CELL.height * 4);
  const pen = canvas.getContext('2d');
  for (let row = 0; row < 4; row++)
    for (let step = 0; step < 3; step++)
      placed(pen, CELL.width * (step + 0.5), CELL.height * (row + 1) - 14, SIZE, () => drawCity(pen, 0, 0, city, step));
  return canvas;
}

const matches = /^GameResource\/img\/characters\/\$city-([a-z]+)-(\d)\.png$/;

export const cityRecipe: Recipe = {
  kind: 'cities of the country',
  matches,
  addresses: () => [
    ...new Set(Object.values(cities).map((city) => `GameResource/img/characters/${citySheet(city)}.png`)),
  ],
  make(address) {
    const [, camp, size] = matches.exec(address)!;
    const names = Object.entries(CAMP_NAMES) as [City['camp'], string][];
    const of = names.find(([, name]) => name === camp)?.[0] ?? '群';
    return toPng(sheet({ camp: of, size: Math.min(3, Math.max(1, Number(size))) as City['size'] }));
  },
};
