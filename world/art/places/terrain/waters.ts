/** Paints water, swamp, ice and lava between their banks, and the clouds below a high place. */
import { chanceAt } from '../paint/chance';
import * as color from '../paint/colors';
import { ember, mix, veil } from '../paint/colors';
import { fill, line, oval, type Pen, placed, polygon, stroke, within } from '../paint/paths';
import type { Ask } from './grain';
import { brokenLine, contourOf, type Ground, tuft } from './grounds';

export interface WaterLook {
  /** Colour of the strip of land along the bank. */
  verge: string;
  bank: string;
  shallow: string;
  face: string;
  deep: string;
  foam: string;
  /** Draws one ripple, or another small thing on the surface. */
  ripple(pen: Pen, x: number, y: number, ask: Ask, look: WaterLook): void;
}

/** A double wave. */
const wave: WaterLook['ripple'] = (pen, x, y, ask, { shallow }) => {
  if (ask(0) > 0.42) return;
  const half = (12 + ask(1) * 20) / 2;
  const bright = ask(0) < 0.2;
  line(
    pen,
    [
      [x - half, y],
      [x - half / 2, y - 2.4],
      [x, y],
      [x + half / 2, y + 2.1],
      [x + half, y - 0.5],
    ],
    bright ? veil(color.paper, 0.5) : shallow,
    2,
  );
};

const bubble: WaterLook['ripple'] = (pen, x, y, ask, look) => {
  if (ask(0) < 0.2) return tuft(pen, x, y, 1.5, mix(color.jade, color.ink, 0.3), 4);
  if (ask(0) < 0.34) {
    fill(pen, oval(x, y, 5, 3.4), look.shallow);
    stroke(pen, oval(x, y, 5, 3.4), veil(color.ink, 0.4), 1.4);
  } else wave(pen, x, y, ask, look);
};

/** Ripples of lava: here and there a plate of cooled crust, or a bright swirl of heat. */
const glow: WaterLook['ripple'] = (pen, x, y, ask, { foam, deep }) => {
  const [look, size] = [ask(0), 0.7 + 0.6 * ask(1)];
  const at = (right: number, down: number) => [x + right * size, y + down * size] as const;
  if (look < 0.13) {
    const plate = polygon([at(-10, 1), at(-5, -6), at(5, -5), at(11, -1), at(6, 5), at(-4, 6)]);
    stroke(pen, plate, foam, 3);
    fill(pen, plate, mix(deep, color.lacquer, 0.62));
  } else if (look > 0.9) line(pen, [at(-9, 2), at(-3, -2), at(4, 1), at(9, -2)], mix(foam, color.white, 0.2), 2.6);
};

/** A scroll of cloud. */
const curl: WaterLook['ripple'] = (pen, x, y, ask) => {
  if (ask(0) > 0.3) return;
  placed(pen, x, y, (0.8 + ask(1)) * (ask(2) < 0.5 ? 1 : -1), () => {
    line(pen, '-34,6 -22,-2 -10,0 -6,-14 10,-18 18,-6 10,2 3,-3 8,-9', veil(night, 0.3), 2);
    line(pen, '16,0 26,-4 36,4', veil(night, 0.3), 2);
  });
};

/** Marks on ice: the sheen of the sky, a little snow, and here and there a crack that branches. */
const frozen: WaterLook['ripple'] = (pen, x, y, ask) => {
  const white = (share: number) => veil(color.white, share);
  const look = ask(0);
  if (look < 0.14) {
    const reach = 20 + 14 * ask(1);
    for (const [aside, width] of [
      [0, 5],
      [9, 2.4],
    ] as const) {
      const [left, right] = [x + aside - reach / 2, x + aside + reach / 2];
      line(pen, `${left},${y + reach / 2}* ${right},${y - reach / 2}*`, white(0.34), width);
    }
  } else if (look < 0.2) fill(pen, oval(x, y, 14 + 8 * ask(1), 4 + 3 * ask(2)), white(0.3));
  else if (look > 0.42 && look < 0.48) {
    const at = (right: number, down: number) => [x + right, y + down] as const;
    line(pen, [at(-20, -12), at(-8, -4), at(4, -8), at(20, 2), at(34, -4)], white(0.85), 2.2);
    line(pen, [at(-8, -4), at(-10, 12), at(-2, 20)], white(0.8), 1.7);
    line(pen, [at(4, -8), at(10, -24)], white(0.8), 1.7);
    line(pen, [at(20, 2), at(24, 14)], white(0.7), 1.5);
  }
};

const { grassDark, lacquerLight, ink, night, mist, jade, gold, paper, goldLight } = color;
const verge = mix(grassDark, color.road, 0.35);
const swamp = mix(mix(color.water, color.camps.群, 0.42), jade, 0.25);
const lava = ember;
const cloud = mix(paper, mist, 0.5);

export const waterLooks = {
  water: {
    verge,
    bank: color.bank,
    shallow: color.waterLight,
    face: color.water,
    deep: color.waterDark,
    foam: mix(color.waterLight, paper, 0.55),
    ripple: wave,
  },
  sea: {
    verge: mix(color.road, paper, 0.3),
    bank: mix(color.bank, paper, 0.2),
    shallow: mix(color.waterLight, mist, 0.2),
    face: mix(color.water, night, 0.12),
    deep: mix(color.waterDark, night, 0.16),
    foam: mix(mist, paper, 0.5),
    ripple: wave,
  },
  swamp: {
    verge: mix(grassDark, ink, 0.18),
    bank: mix(color.bank, ink, 0.3),
    shallow: mix(swamp, mist, 0.22),
    face: swamp,
    deep: mix(swamp, night, 0.3),
    foam: mix(swamp, goldLight, 0.35),
    ripple: bubble,
  },
  paddy: {
    verge: mix(color.bank, grassDark, 0.4),
    bank: color.bank,
    shallow: mix(color.waterLight, goldLight, 0.2),
    face: mix(color.water, goldLight, 0.16),
    deep: mix(color.water, jade, 0.12),
    foam: mix(color.waterLight, paper, 0.3),
    ripple: (pen, x, y, ask) => tuft(pen, x, y, 1.1 + 0.3 * ask(1), mix(jade, goldLight, 0.35), 3),
  },
  ice: {
    verge: mix(mist, paper, 0.6),
    bank: mix(mist, night, 0.2),
    shallow: mix(mist, color.white, 0.6),
    face: mix(mix(mist, color.azure, 0.1), color.white, 0.34),
    deep: mix(mix(mist, color.azure, 0.16), color.white, 0.24),
    foam: color.white,
    ripple: frozen,
  },
  lava: {
    verge: mix(color.inkSoft, ink, 0.2),
    bank: mix(lacquerLight, ink, 0.5),
    shallow: mix(lava, gold, 0.55),
    face: lava,
    deep: mix(lava, color.lacquer, 0.2),
    foam: goldLight,
    ripple: glow,
  },
  clouds: {
    verge: mix(color.stone, mist, 0.4),
    bank: mix(color.stone, color.inkSoft, 0.25),
    shallow: mix(cloud, color.white, 0.4),
    face: cloud,
    deep: mix(cloud, night, 0.14),
    foam: color.white,
    ripple: curl,
  },
} satisfies Record<string, WaterLook>;

/** Height of the far bank above the water. */
const FACE = 17;

/** Paints water. `phase` is the number of the picture while it moves, `vergeWidth` the width of land along the bank. */
export function paintWater(ground: Ground, look: WaterLook, phase = 0, vergeWidth = 14): void {
  const { pen, grain, area, depth } = ground;
  const outer = contourOf(ground, (x, y) => vergeWidth + (grain.patches(x, y, 30, 30, 51) - 0.5) * 6);
  fill(pen, outer.path, look.verge);
  brokenLine(ground, outer, veil(color.inkSoft, 0.34), 1.6, 0.42);

  const hole = contourOf(ground);
  const surface = contourOf({ ...ground, depth: ground.lowered?.(FACE) ?? ((x, y) => depth(x, y - FACE)) });
  fill(pen, hole.path, look.bank);
  within(pen, hole.path, () => {
    pen.beginPath();
    for (const [x, y] of hole.loops.flat()) {
      const place = [Math.round(x), Math.round(y)] as const;
      if (chanceAt(...place, 52) > 0.5) continue;
      pen.moveTo(x, y);
      pen.lineTo(x + 1, y + 8 + 9 * chanceAt(...place, 53));
    }
    Object.assign(pen, { strokeStyle: veil(ink, 0.32), lineWidth: 1.5 });
    pen.stroke();

    fill(pen, surface.path, look.shallow);
    within(pen, surface.path, () => {
      const tone = (from: number, width: number, height: number, reach: number, seed: number) =>
        contourOf(ground, (x, y) => (grain.patches(x, y, width, height, seed) - 0.5) * reach - from).path;
      fill(pen, tone(12, 40, 26, 18, 54 + phase * 7), look.face);
      fill(pen, tone(15, 70, 34, 74, 55 + phase * 7), look.deep);
      pen.lineJoin = 'round';
      stroke(pen, surface.path, look.foam, 7 + phase);
      grain.scatter(area, 38, 61, (x, y, ask) => {
        if (depth(x, y) > 26) look.ripple(pen, x + phase * 4, y + (phase & 1), ask, look);
      });
    });
    stroke(pen, surface.path, veil(night, 0.55), 2);
  });
  stroke(pen, hole.path, mix(ink, color.inkSoft, 0.3), 2.6);
}
