/** Pictures of the activity window: a banner for each activity, the conditions of rewards, and the daily pages. */
import type { Canvas } from '@napi-rs/canvas';
import { BANNER } from '../../../src/plans/activity';
import type { Pen } from '../canvas';
import { toJpeg, toPng } from '../encode';
import { frame } from '../interface/frames';
import { paint, path } from '../interface/shapes';
import { painted } from '../painted';
import { at } from '../people/portraits/marks';
import { lacquer, paperLine, veil } from '../places/paint/colors';
import type { Recipe } from '../Recipe';
import { heaps } from '../treasury/ingots';
import { paintMarks } from '../treasury/paint';
import * as days from './days';
import { banners } from './plans';
import { drawScene, paintHero, paintThing, type Scene } from './scene';
import { drawWish, STEPS, WISH, wishes } from './wishes';

/** Pixels drawn for each pixel shown. */
const SCALE = 1.5;
/** Middle of the hero; below it, the place of a heap or a thing beside him. */
const MIDDLE = 1090;
const HEAP = 930;

const seedOf = (name: string) => [...name].reduce((sum, sign) => (sum * 31 + sign.charCodeAt(0)) % 997, 1);

function drawBanner(pen: Pen, name: string, scene: Scene): void {
  const { width, height } = BANNER;
  pen.drawImage(drawScene(BANNER, scene, seedOf(name), SCALE), 0, 0, width, height);
  if (scene.heap) paintMarks(pen, at([HEAP, height - 4, 0.56], ...heaps.at(-1)!));
  if (scene.emblem) paintThing(pen, scene.emblem, scene.hero ? HEAP : MIDDLE, height / 2, 138);
  if (scene.hero) paintHero(pen, scene.hero, MIDDLE, 8, 0.74);
  // The banner's text stands at the left and needs a dark ground.
  const shade = pen.createLinearGradient(0, 0, width * 0.8, 0);
  shade.addColorStop(0, veil(lacquer, 0.88));
  shade.addColorStop(0.7, veil(lacquer, 0.62));
  shade.addColorStop(1, veil(lacquer, 0));
  pen.fillStyle = shade;
  pen.fillRect(0, 0, width, height);
  paint(pen, frame([width, height], lacquer, 1));
}

const HILLS = [
  ['M0,113C60,104 90,40 128,36C160,34 176,84 214,70C250,56 262,22 290,24C322,28 330,100 360,113Z', 0.22],
  ['M40,113C90,108 120,76 156,74C190,74 214,104 250,96C280,88 300,70 316,74C336,80 346,108 360,113Z', 0.3],
] as const;
const drawHills = (pen: Pen) =>
  paint(
    pen,
    HILLS.map(([line, alpha]) => path(line, { fill: paperLine, alpha })),
  );

/** Pictures that need a function of their own, by address. */
const single: Readonly<Record<string, (scale: number) => Canvas>> = {
  'image/activities/columns/street.jpg': days.drawStreet,
  'image/activities/columns/garden.jpg': days.drawGarden,
  'image/activities/columns/oath.jpg': days.drawOath,
  'image/activities/welcome.jpg': days.drawWelcome,
  'image/activities/rays.png': days.drawRays,
  'image/activities/raysOnPaper.png': days.drawRaysOnPaper,
  'image/activities/today.png': days.drawToday,
  'image/activities/signed.png': days.drawSigned,
  'image/activities/ribbon.png': days.drawRibbon,
};

const bannerPictures = Object.fromEntries(
  Object.entries(banners).map(([name, scene]) => [
    name,
    { ...BANNER, draw: (pen: Pen) => drawBanner(pen, name, scene) },
  ]),
);
/** One picture for each step of each condition. Steps are counted from 1. */
const wishPictures = Object.fromEntries(
  Object.keys(wishes).flatMap((name) =>
    Array.from({ length: STEPS }, (_, step) => [
      `${name}${step + 1}`,
      { ...WISH, draw: (pen: Pen) => drawWish(pen, name, step) },
    ]),
  ),
);

export const recipes: Recipe[] = [
  {
    kind: 'pictures of the daily pages',
    matches: new RegExp(`^(${Object.keys(single).join('|').replaceAll('.', '\\.')})$`),
    addresses: () => Object.keys(single),
    make: (address) => (address.endsWith('.jpg') ? toJpeg : toPng)(single[address]!(SCALE), SCALE),
  },
  painted('parts of rows in the activity window', 'image/activities/*.png', {
    hills: { width: 360, height: 113, draw: drawHills },
  }),
  painted('banners of activities', 'image/activities/banners/*.jpg', bannerPictures, SCALE),
  painted('what rows of rewards ask for', 'image/activities/wishes/*.png', wishPictures),
];
