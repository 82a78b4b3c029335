/** Sheets of everybody and everything that moves over the maps, and the figures of the stories. */

import { drawing } from '../../canvas';
import { toPng } from '../../encode';
import { folder } from '../../places/folder';
import type { Recipe } from '../../Recipe';
import { enemyNumbers, heroNumbers, looksOf, looksOfSheet, skinNumbers, WOLF } from '../battlers/cast';
import { paintFigure } from '../battlers/drawing';
import { wolfFigure } from '../battlers/wolf';
import { completeLooks } from '../looks/complete';
import type { Looks } from '../looks/Looks';
import { folkNames, looksOfFolk } from '../townsfolk';
import { crowds } from './crowds';
import { props } from './props';
import { type Draw, inCell, personDraw, walkingSheet } from './sheet';
import type { Step } from './Walker';

/** Sheets of one figure begin with a run of "!" and "$" that holds a "$". */
const ALONE = /^!*\$[!$]*/;
const CROWD = 8;

const wolf: Draw = (pen, view, step) => {
  pen.scale(0.6, 0.6);
  paintFigure(pen, wolfFigure(step > 0 ? 'walk' : step < 0 ? 'ready' : 'stand', view), 2.6);
};

const WOLF_CELL = { width: 148, height: 116 };

const drawOf = (looks: Looks): Draw => (looks.id === WOLF ? wolf : personDraw(looks));

function sheet(name: string): Uint8Array {
  const prop = props[name.replace(ALONE, '')];
  if (prop) return toPng(walkingSheet(prop.kinds, ALONE.test(name), prop.cell, prop.ground));
  if (ALONE.test(name)) {
    const looks = looksOfSheet(name);
    return toPng(walkingSheet([drawOf(looks)], true, looks.id === WOLF ? WOLF_CELL : undefined));
  }
  const people = crowds[name]?.map((folk) => looksOfFolk(folk)!) ?? strangers(name);
  return toPng(walkingSheet(people.map(drawOf), false));
}

const strangers = (name: string) => Array.from({ length: CROWD }, (_, index) => completeLooks(`${name} ${index}`));

/* ---- figures of the stories ---- */

/** The stage counts 400 pixels where the screen has more than a thousand. */
const STAGE_SCALE = 3;
const STORY_CELL = { width: 48, height: 64 };
const STORY_FRAMES = 20;
const STORY_SIZE = 0.42;
/** Everybody whom the tables name no picture for bears this one. */
const ANYBODY = 1;

/** Standing, two steps, then standing again for whatever pose a story asks for. */
const storyStep = (frame: number): Step => (frame === 1 ? 1 : frame === 2 ? -1 : 0);

/** Odd numbers look towards the viewer, even ones away from him. */
function storyStrip(number: number): Uint8Array {
  const who = Math.floor((number - 1) / 2);
  const draw = personDraw(who === ANYBODY ? looksOfFolk('magistrate')! : looksOf(heroNumbers[who - 1] ?? who));
  const { width, height } = STORY_CELL;
  const strip = drawing(
    width,
    height * STORY_FRAMES,
    (pen) => {
      for (let frame = 0; frame < STORY_FRAMES; frame++)
        inCell(pen, 0, frame * height, STORY_CELL, 4, () => {
          pen.scale(STORY_SIZE, STORY_SIZE);
          draw(pen, number % 2 ? 'front' : 'back', storyStep(frame));
        });
    },
    STAGE_SCALE,
  );
  return toPng(strip, STAGE_SCALE);
}

/** Cities belong to the places. */
const characters = /^GameResource\/img\/characters\/(?!\$city_)(.+)\.png$/;
const story = folder('img/Pmapobj', 'png');
const numbered = [...heroNumbers, ...enemyNumbers, ...skinNumbers].map((number) => `$${number}_1`);

export const walkerRecipes: Recipe[] = [
  {
    kind: 'people on maps',
    matches: characters,
    addresses: () =>
      [...numbered, ...folkNames.map((name) => `$${name}`), ...Object.keys(crowds), ...Object.keys(props)].map(
        (name) => `GameResource/img/characters/${name}.png`,
      ),
    make: (address) => sheet(characters.exec(address)![1]!),
  },
  {
    kind: 'people in stories',
    matches: story.matches,
    addresses: () => [ANYBODY * 2 + 1, ANYBODY * 2 + 2].map(story.address),
    make: (address) => storyStrip(Number(story.name(address)) || 1),
  },
];
