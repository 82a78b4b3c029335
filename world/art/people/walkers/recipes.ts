/** Recipes of the sheets of everybody and everything that moves over the maps. */

import { toPng } from '../../encode';
import { fill, oval } from '../../places/paint/paths';
import type { Recipe } from '../../Recipe';
import { enemyNumbers, heroNumbers, looksOfSheet, skinNumbers, WOLF } from '../battlers/cast';
import { paintFigure } from '../battlers/drawing';
import { wolfFigure } from '../battlers/wolf';
import { completeLooks } from '../looks/complete';
import type { Looks } from '../looks/Looks';
import { folkNames, looksOfFolk } from '../townsfolk';
import { crowds } from './crowds';
import { props } from './props';
import { runnerSheet, runners } from './runners';
import { type Draw, personDraw, walkingSheet } from './sheet';

/** Beginning of the name of a sheet with a single figure: "!" and "$" in any order, with at least one "$". */
const ALONE = /^!*\$[!$]*/;
const CROWD = 8;
/** Name of a sheet on which one of the townsfolk runs. */
const RUNNER = /^\$runs_(.+)$/;
const RUNNING_CELL = { width: 148, height: 156 };

const wolf: Draw = (pen, view, step) => {
  pen.scale(0.6, 0.6);
  paintFigure(pen, wolfFigure(step > 0 ? 'walk' : step < 0 ? 'ready' : 'stand', view), 2.6);
};

const WOLF_CELL = { width: 148, height: 116 };

/** Turns a walking person into one who runs for his life: he leans forward and leaves dust behind. */
const runs =
  (draw: Draw): Draw =>
  (pen, view, step) => {
    for (const [x, y, size] of view === 'side' ? HEELS.side : HEELS.front) {
      const at = 1 + step * 0.14;
      fill(pen, oval(x * at, y + 3, size * 1.3, size), '#bfa67c');
      fill(pen, oval(x * at, y, size * 1.25, size * 0.9), '#ecdcb8');
    }
    if (view === 'side') pen.rotate(0.15);
    draw(pen, view, step);
  };
const HEELS = {
  side: [
    [-28, -3, 12],
    [-42, -8, 8],
  ],
  front: [
    [-20, -14, 10],
    [18, -18, 11],
  ],
} as const;

const drawOf = (looks: Looks): Draw => (looks.id === WOLF ? wolf : personDraw(looks));

function sheet(name: string): Uint8Array {
  const prop = props[name] ?? props[name.replace(ALONE, '')];
  if (prop) return toPng(walkingSheet(prop.kinds, ALONE.test(name), prop.cell, prop.ground));
  const runner = RUNNER.exec(name)?.[1];
  if (runner) return toPng(walkingSheet([runs(personDraw(looksOfFolk(runner)!))], true, RUNNING_CELL));
  if (ALONE.test(name)) {
    const looks = looksOfSheet(name);
    return toPng(walkingSheet([drawOf(looks)], true, looks.id === WOLF ? WOLF_CELL : undefined));
  }
  const people = crowds[name]?.map((folk) => looksOfFolk(folk)!) ?? strangers(name);
  return toPng(walkingSheet(people.map(drawOf), false));
}

const strangers = (name: string) => Array.from({ length: CROWD }, (_, index) => completeLooks(`${name} ${index}`));

/** Addresses of sheets on the maps. Those of cities have a recipe of their own in `places/`. */
const characters = /^GameResource\/img\/characters\/(?!\$city-)(.+)\.png$/;
const numbered = [...heroNumbers, ...enemyNumbers, ...skinNumbers].map((number) => `$${number}_1`);

export const walkerRecipes: Recipe[] = [
  {
    kind: 'people on maps',
    source: import.meta.url,
    matches: characters,
    addresses: () =>
      [
        ...numbered,
        ...folkNames.map((name) => `$${name}`),
        ...Object.keys(crowds),
        ...Object.keys(props),
        ...runners.map(runnerSheet),
      ].map((name) => `GameResource/img/characters/${name}.png`),
    make: (address) => sheet(characters.exec(address)![1]!),
  },
];
