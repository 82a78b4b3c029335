/** Recipes of the pictures of battles: signs, plates, glimpses of battlefields, and the gallery of kept campaigns. */
import {
  ARMY,
  GALLERY,
  IMPACT,
  IMPACTS,
  MARK,
  MARKS,
  PAINTING_RIM,
  PAINTINGS,
  RING,
  RINGS,
  ROLL,
  STANDARD,
  STROKE,
} from '../../../src/plans/battle';
import type { Pen } from '../canvas';
import { painted } from '../painted';
import type { Recipe } from '../Recipe';
import { DUSK, drawArmies, drawDusk, drawStroke } from './banners';
import { drawMount, drawRolls, drawWall } from './gallery';
import { glimpses } from './glimpses';
import { drawRings, drawStandards } from './ground';
import { drawImpacts } from './impacts';
import { type BattleCommand, commands, drawMarks, drawSign, sizeOf } from './signs';

interface Picture {
  width: number;
  height: number;
  draw(pen: Pen): void;
}

const signs = Object.fromEntries(
  (Object.keys(commands) as BattleCommand[]).map((command): [string, Picture] => [
    command,
    { ...sizeOf(command), draw: (pen) => drawSign(pen, command) },
  ]),
);

const pictures: Readonly<Record<string, Picture>> = {
  ...signs,
  rings: { width: RING.width, height: RING.height * RINGS.length, draw: drawRings },
  standards: { width: STANDARD.width, height: STANDARD.height * 2, draw: drawStandards },
  impacts: { width: IMPACT.width, height: IMPACT.height * IMPACTS.length, draw: drawImpacts },
  marks: { width: MARK.width, height: MARK.height * MARKS.length, draw: drawMarks },
  armies: { width: ARMY.width, height: ARMY.height * 2, draw: drawArmies },
  stroke: { width: STROKE.width, height: STROKE.height, draw: drawStroke },
  dusk: { ...DUSK, draw: drawDusk },
};

const mounts = Object.fromEntries(
  Object.entries(PAINTINGS).map(([name, painting]): [string, Picture] => [
    name,
    {
      width: painting.width + PAINTING_RIM.side * 2,
      height: painting.height + PAINTING_RIM.top + PAINTING_RIM.bottom,
      draw: (pen) => drawMount(pen, painting),
    },
  ]),
);

const SHARP = 1.25;

export const recipes: Recipe[] = [
  painted('signs of the formation battle', 'image/battle/*.png', pictures),
  painted('glimpses of battlefields', 'image/fields/*.jpg', glimpses, SHARP),
  painted('the wall of kept campaigns', 'image/gallery/*.jpg', {
    wall: { width: GALLERY.width, height: GALLERY.wall + GALLERY.shelf, draw: drawWall },
  }),
  painted('scrolls of kept campaigns', 'image/gallery/*.png', {
    ...mounts,
    rolls: { width: ROLL.width, height: ROLL.height * ROLL.looks, draw: drawRolls },
  }),
];
