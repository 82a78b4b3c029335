/**
 * The places where pages stand. Sheets cover the middle, so whatever tells where one is stands at the sides, large and
 * near.
 */
import type { Place } from '../../../src/engine/controls/sheets';
import { ridge } from '../interface/grounds';
import { chanceAt } from '../places/paint/chance';
import * as color from '../places/paint/colors';
import { mix, veil } from '../places/paint/colors';
import { block, fill, line, oval, type Pen, placed } from '../places/paint/paths';
import { boxed, glint, shade } from '../places/paint/things';
import { palisade, standard, tent, warDrum, weaponRack } from '../places/things/camp';
import { boat } from '../places/things/crossings';
import { drawHouse, lantern } from '../places/things/house';
import { stall } from '../places/things/market';
import { reeds } from '../places/things/plants';
import { bookshelf, brazier, standingLamp, vase } from '../places/things/rooms';
import { fir, leafTree, pine, willow } from '../places/things/trees';
import { fireBasket } from '../places/things/turbans';
import { barrel, chest, crates, noticeBoard, sack } from '../places/things/yard';

const { brick, gold, goldLight, ink, jade, lacquer, lacquerLight, mist, night, orange, paper, paperLine } = color;
const { road, seal, stone, violet, water, white, wood } = color;

export const SIZE = { width: 1920, height: 1080 };
const { width: W, height: H } = SIZE;

interface View {
  /** Colour of the light. It lies over everything, so that sheets and words stand out. */
  light: string;
  /** Places of lamps and fires, which shine by night. */
  lamps?: readonly (readonly [x: number, y: number])[];
  draw(pen: Pen): void;
}

export function drawView(pen: Pen, { light, lamps = [], draw }: View): void {
  draw(pen);
  pen.globalCompositeOperation = 'multiply';
  band(pen, 0, mix(light, white, 0.3));
  pen.globalCompositeOperation = 'source-over';
  band(pen, 0, veil(light, 0.3));
  for (const [x, y] of lamps) shine(pen, x, y);
}

const GLOW = 380;

function shine(pen: Pen, x: number, y: number): void {
  const light = pen.createRadialGradient(x, y, 0, x, y, GLOW);
  light.addColorStop(0, veil(goldLight, 0.34));
  light.addColorStop(0.3, veil(orange, 0.14));
  light.addColorStop(1, veil(orange, 0));
  pen.fillStyle = light;
  pen.fillRect(x - GLOW, y - GLOW, 2 * GLOW, 2 * GLOW);
}

/** Draws a thing larger than it stands on maps. A negative size mirrors it. */
const near = (pen: Pen, thing: (pen: Pen, x: number, y: number) => void, x: number, y: number, size: number) =>
  placed(pen, x, y, size, () => thing(pen, 0, 0));

const band = (pen: Pen, top: number, look: string, height = H - top) => fill(pen, block(0, top, W, height), look);

/** Open country: a sky, two rows of hills, and the ground from `horizon` on. */
function country(pen: Pen, horizon: number, sky: string, hills: string, ground: string): void {
  band(pen, 0, sky);
  fill(pen, ridge('r0', horizon - 20, 260, 7), mix(sky, hills, 0.4));
  fill(pen, ridge('r1', horizon + 10, 170, 9), mix(sky, hills, 0.75));
  band(pen, horizon, ground);
  band(pen, horizon, mix(ground, sky, 0.25), 90);
}

function floor(pen: Pen, top: number, look: string): void {
  band(pen, top, look);
  line(pen, `M0,${top}H${W}`, ink, 6);
}

/** A town's wall without its bricks, which would be restless behind words. */
function wall(pen: Pen, top: number, foot: number, cap = brick): void {
  for (let x = -30; x < W; x += 120) boxed(pen, x, top - 52, 72, 60, cap, 5, 4);
  boxed(pen, -10, top, W + 20, foot - top, brick, 5);
  boxed(pen, -10, top, W + 20, 40, mix(brick, paper, 0.2), 5);
}

export const views: Readonly<Record<Place, View>> = {
  tent: {
    light: mix(mix(lacquerLight, gold, 0.35), ink, 0.45),
    lamps: [
      [150, 280],
      [W - 150, 280],
    ],
    draw(pen) {
      const cloth = mix(paperLine, lacquerLight, 0.25);
      band(pen, 0, cloth);
      for (let fold = -9; fold <= 9; fold += 2) {
        const at = (edge: number, spread: number) => W / 2 + edge * spread;
        const strip = `M${at(fold, 36)},0H${at(fold + 1, 36)}L${at(fold + 1, 170)},${H}H${at(fold, 170)}Z`;
        fill(pen, strip, mix(cloth, ink, 0.2));
      }
      floor(pen, 900, mix(wood, ink, 0.2));
      for (const side of [-1, 1]) {
        const x = W / 2 + side * 710;
        boxed(pen, x - 16, -10, 32, 930, wood, 5);
        line(pen, `M${x},170h${side * 100}v30`, ink, 10);
        near(pen, lantern, x + side * 100, 226, 4.4);
      }
      near(pen, (at, x, y) => chest(at, x, y, false), 104, 1040, 3.4);
      near(pen, crates, 330, 1010, 3.2);
      near(pen, barrel, W - 70, 1030, 3.6);
      near(pen, sack, W - 230, 1030, 3.6);
    },
  },
  gate: {
    light: mix(mix(jade, night, 0.4), ink, 0.2),
    draw(pen) {
      country(pen, 760, mix(mist, paper, 0.4), mix(night, jade, 0.3), color.grass);
      wall(pen, 500, 800);
      near(pen, willow, 110, 1040, 4.4);
      near(pen, noticeBoard, W - 150, 1030, 3);
    },
  },
  drill: {
    light: mix(mix(gold, jade, 0.5), ink, 0.5),
    draw(pen) {
      country(pen, 740, mix(paperLine, jade, 0.3), mix(night, jade, 0.6), mix(road, lacquerLight, 0.2));
      for (const x of [0, W - 400]) near(pen, (at) => palisade(at, 0, 0, 400 / 2.4), x, 915, 2.4);
      standard(pen, 150, 1000, '蜀', 4.4, -1);
      near(pen, warDrum, 100, 1050, 3);
      near(pen, weaponRack, W - 40, 1040, 2.4);
    },
  },
  court: {
    light: mix(mix(seal, lacquer, 0.5), ink, 0.3),
    draw(pen) {
      band(pen, 0, mix(seal, lacquer, 0.45));
      for (const x of [130, W - 400]) {
        boxed(pen, x, 240, 270, 560, mix(goldLight, paper, 0.3), 6);
        for (const bar of [1, 2, 3]) line(pen, `M${x + bar * 67},240v560M${x},${240 + bar * 140}h270`, lacquer, 7);
      }
      floor(pen, 880, mix(stone, lacquer, 0.3));
      boxed(pen, -10, 0, W + 20, 130, mix(jade, night, 0.3), 6);
      boxed(pen, -10, 130, W + 20, 12, gold, 4);
      boxed(pen, -10, 142, W + 20, 42, seal, 6);
      for (const x of [20, 400, W - 400, W - 20]) {
        boxed(pen, x - 44, 184, 88, 760, seal, 6);
        glint(pen, x - 30, 184, 12, 760, 0.2);
        shade(pen, x + 10, 184, 31, 760, 0.2);
        boxed(pen, x - 60, 930, 120, 40, stone, 6, 12);
      }
      near(pen, vase, 130, 1050, 3.2);
      near(pen, brazier, W - 100, 1030, 3.4);
    },
  },
  market: {
    light: mix(mix(gold, lacquerLight, 0.5), ink, 0.4),
    draw(pen) {
      country(pen, 800, mix(goldLight, paper, 0.5), mix(gold, lacquerLight, 0.4), mix(road, gold, 0.2));
      near(pen, (at) => stall(at, 0, 0, 110, { goods: ['fruit'] }), -60, 1040, 3.4);
      near(pen, (at) => stall(at, 0, 0, 110, { goods: ['cloth'], stripes: [jade, paper] }), W - 314, 1040, 3.4);
      for (let x = 60; x < W; x += 150) near(pen, lantern, x, 150, 3);
    },
  },
  street: {
    light: mix(night, mist, 0.1),
    lamps: [
      [50, 730],
      [W - 50, 730],
    ],
    draw(pen) {
      band(pen, 0, mix(night, mist, 0.2));
      fill(pen, ridge('r0', 600, 200, 7), mix(night, ink, 0.1));
      floor(pen, 900, mix(stone, night, 0.4));
      const house = (at: Pen) => drawHouse(at, 0, 0, 130, { bays: 'wd', lit: true });
      near(pen, house, -60, 940, 3);
      near(pen, house, W + 60, 940, -3);
    },
  },
  study: {
    light: mix(night, mist, 0.14),
    lamps: [
      [70, 810],
      [W - 70, 810],
    ],
    draw(pen) {
      band(pen, 0, mix(night, wood, 0.4));
      floor(pen, 930, mix(wood, night, 0.3));
      for (const x of [140, W - 140]) near(pen, bookshelf, x, 990, 4.6);
      // Books in full colour would be restless behind words.
      band(pen, 0, veil(night, 0.6));
      for (const x of [70, W - 70]) near(pen, standingLamp, x, 1060, 2.2);
    },
  },
  camp: {
    light: mix(night, mist, 0.1),
    lamps: [
      [260, 820],
      [W - 260, 820],
    ],
    draw(pen) {
      country(pen, 760, mix(night, mist, 0.4), mix(night, ink, 0.2), mix(night, ink, 0.4));
      tent(pen, 400, 850, '群', 2.4);
      tent(pen, W - 400, 850, '魏', 2.4);
      tent(pen, 90, 1000, '蜀', 4);
      tent(pen, W - 90, 1000, '吴', 4);
      for (const x of [260, W - 260]) near(pen, fireBasket, x, 1050, 2.8);
    },
  },
  river: {
    light: mix(mix(violet, night, 0.6), ink, 0.45),
    draw(pen) {
      const sky = mix(mix(violet, orange, 0.4), paper, 0.3);
      country(pen, 700, sky, mix(violet, night, 0.6), mix(water, violet, 0.4));
      near(pen, boat, 190, 930, 3.6);
      near(pen, pine, W - 110, 960, 4.4);
      for (let stalk = 0; stalk < 14; stalk++) {
        reeds(pen, stalk * 34 - 10, 1070 - (stalk % 3) * 20, 4.2, stalk);
        reeds(pen, W - stalk * 34, 1080 - (stalk % 3) * 20, 4.2, stalk + 30);
      }
    },
  },
  woods: {
    light: mix(mix(gold, lacquerLight, 0.55), ink, 0.66),
    draw(pen) {
      country(pen, 760, mix(goldLight, paper, 0.5), mix(gold, lacquerLight, 0.6), mix(gold, lacquerLight, 0.3));
      const trees = [
        [400, 830, 2.6, 0.2],
        [W - 400, 830, 2.6, 0.8],
        [90, 1040, 4, 0.7],
        [W - 90, 1040, 4, 0.3],
      ] as const;
      for (const [x, y, size, red] of trees) leafTree(pen, x, y, size, x, mix(gold, orange, red));
    },
  },
  rampart: {
    light: mix(mix(night, mist, 0.3), ink, 0.25),
    draw(pen) {
      country(pen, 800, mix(mist, night, 0.25), mix(night, mist, 0.3), mix(white, mist, 0.5));
      wall(pen, 430, 860, white);
      for (const x of [90, W - 90]) near(pen, fir, x, 1050, 5.4);
      for (let flake = 0; flake < 90; flake++) {
        const [x, y, size] = [1, 2, 3].map((question) => chanceAt(flake, question, 5)) as [number, number, number];
        fill(pen, oval(x * W, y * H, 4 + 4 * size), white);
      }
    },
  },
};
