/** Recipes of small signs over people, fighters and tiles. */
import type { Canvas } from '@napi-rs/canvas';
import { toPng } from '../../encode';
import type { Recipe } from '../../Recipe';
import { folder } from '../folder';
import { balloons, damageDigits, shadow, states } from './balloons';
import { barrierNumbers, barrierPicture, markNumbers, markPicture, reachTile } from './grid';
import { weatherNumbers, weatherPicture } from './weather';

/** Pixels drawn for each pixel of the stage, for small signs. */
const FINE = 2;

const system: Readonly<Record<string, () => [Canvas, scale: number]>> = {
  Balloon: () => [balloons(FINE), FINE],
  States: () => [states(), 1],
  Shadow1: () => [shadow(), 1],
  Shadow2: () => [shadow(), 1],
  ...Object.fromEntries(
    ['Damage1', 'Damage2', 'Damage4', 'Damage5', 'Damage6', 'DamageMiss'].map((name) => [
      name,
      () => [damageDigits(name, FINE), FINE] as [Canvas, number],
    ]),
  ),
};

const signs = folder(`img/system`, 'png');
const weather = folder('img/weather', 'png');
const marks = folder('img/globalres/Mark', 'png');
const reaches = folder('img/globalres/ui', 'png');
const barriers = folder('img/Gate', 'png');

export const signRecipes: Recipe[] = [
  {
    kind: 'balloons, states and digits',
    source: import.meta.url,
    matches: new RegExp(`^GameResource/img/system/(${Object.keys(system).join('|')})\\.png$`),
    addresses: () => Object.keys(system).map(signs.address),
    make: (address) => toPng(...system[signs.name(address)]!()),
  },
  {
    kind: 'weather',
    source: import.meta.url,
    matches: weather.matches,
    addresses: () => weatherNumbers.map(weather.address),
    make: (address) => toPng(weatherPicture(Number(weather.name(address)), FINE), FINE),
  },
  {
    kind: 'marks of the grid',
    source: import.meta.url,
    matches: marks.matches,
    addresses: () => markNumbers.map(marks.address),
    make(address) {
      const picture = markPicture(Number(marks.name(address)));
      // Fires, flags and smoke are shown three times as large as their picture, the chosen tile is not.
      return toPng(picture, Number(marks.name(address)) > 14 ? 3 : 1);
    },
  },
  {
    kind: 'tiles in reach',
    source: import.meta.url,
    matches: reaches.matches,
    addresses: () => ['honggezi', 'langezi', 'lvgezi'].map(reaches.address),
    make: (address) => toPng(reachTile(reaches.name(address))),
  },
  {
    kind: 'barriers',
    source: import.meta.url,
    matches: barriers.matches,
    addresses: () => barrierNumbers.map(barriers.address),
    make: (address) => toPng(barrierPicture(Number(barriers.name(address)) || 1), 3),
  },
];
