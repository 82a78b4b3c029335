/**
 * Parts of the shops' pages: fronts of other shops, the box that is opened with points, the light behind a purchase.
 */
import { theme } from '../../../src/engine/theme/theme';
import { type Pen, write } from '../canvas';
import { cel } from '../interface/cel';
import { disc, paint, path, rect, type Shape } from '../interface/shapes';
import type { Picture } from '../painted';
import { drawHouse } from '../places/things/house';
import { rays } from '../treasury/paint';
import { gold, goldLight, ink, lacquer, mix, night, paper, seal, wine, wood } from './colors';
import { ball } from './wares';

// ---------------------------------------------------------------- other shops

const HOUSE = [312, 174] as const;
const BOARD = { x: 72, y: 66, width: 168, height: 56 };

/** Front of a shop, dark, and below that lit for the open shop. The page writes the name on the board. */
const house: Picture = {
  size: [HOUSE[0], HOUSE[1] * 2],
  draw(pen) {
    for (const lit of [false, true]) {
      pen.save();
      pen.beginPath();
      pen.rect(0, 0, ...HOUSE);
      pen.clip();
      pen.save();
      pen.scale(0.84, 0.84);
      drawHouse(pen, 68, 206, 236, {
        bays: 'odo',
        seed: 2,
        lit: true,
        lanterns: true,
        roof: { rise: 66, overhang: 34 },
      });
      pen.restore();
      if (!lit) {
        pen.globalCompositeOperation = 'source-atop';
        pen.fillStyle = `${night}99`;
        pen.fillRect(0, 0, ...HOUSE);
        pen.globalCompositeOperation = 'source-over';
      }
      const { x, y, width, height } = BOARD;
      paint(pen, [
        rect(x, y, width, height, 5, { fill: lit ? seal : lacquer, line: ink, width: 3 }),
        rect(x + 4, y + 4, width - 8, height - 8, 3, { line: gold, width: 2 }),
      ]);
      pen.restore();
      pen.translate(0, HOUSE[1]);
    }
  },
};

// ---------------------------------------------------------------- below the tabs

const tail: Picture = {
  size: [72, 156],
  draw: (pen) =>
    paint(pen, [
      path('M36,0V24', { line: ink, width: 5 }),
      ball(gold, 36, 36, 17),
      path('M31,31H41V41H31Z', { fill: ink }),
      cel(seal, 'M24,62C24,52 48,52 48,62L52,140H20Z', [-4, -3]),
      path('M30,72L28,136M36,72V136M42,72L44,136', { line: wine, width: 2 }),
      cel(gold, 'M22,60H50V70H22Z', [0, -3], 2.6),
    ]),
};

// ---------------------------------------------------------------- the points box

const corner = (side: number): Shape[] => [
  cel(gold, `M${side * 190},-40V18H${side * 128}C${side * 128},-6 ${side * 156},-36 ${side * 190},-40Z`, [-4, -3], 3.4),
  ...[-180, -40].map((y) => ball(goldLight, side * 113, y, 7, 2.4)),
];
const chest: Picture = {
  size: [424, 260],
  draw(pen) {
    pen.translate(212, 236);
    paint(pen, [
      cel(wine, 'M-190,-128C-190,-196 -150,-226 -96,-226H96C150,-226 190,-196 190,-128Z', [-6, -8], 4),
      cel(gold, 'M-206,-134H206V-108H-206Z', [0, -8], 4),
      path('M-186,-108H186V-98H-186Z', { fill: paper }),
      cel(seal, 'M-190,-98H190V0C190,12 182,18 170,18H-170C-182,18 -190,12 -190,0Z', [-7, -8], 4),
      ...[-132, 94].map((x) => cel(gold, `M${x},-226h38v92h-38ZM${x},-98h38v116h-38Z`, [-7, 0])),
      path('M-74,-206H74M-74,-150H74M-74,-74H74M-74,-6H74', { line: gold, width: 4 }),
      ...corner(-1),
      ...corner(1),
      ball(goldLight, 0, -104, 44, 4),
      ball(seal, 0, -104, 33),
    ]);
    write(pen, '积', 0, -103, 48, goldLight);
  },
};

const BOX = [1136, 430] as const;
const box: Picture = {
  size: BOX,
  draw(pen) {
    const [width, height] = BOX;
    const middle = width / 2;
    paint(pen, [
      rect(0, 0, width, height, 0, { fill: mix(seal, lacquer, 0.35) }),
      path(rays(middle, 226, 760, 22), { fill: mix(seal, gold, 0.2) }),
      ...[210, 160].map((radius) => disc(middle, 226, radius, { fill: goldLight, alpha: 0.2 })),
      cel(wood, `M260,376H876L900,${height + 10}H236Z`, [0, -10]),
      path('M262,384H874', { line: gold, width: 3 }),
    ]);
  },
};

// ---------------------------------------------------------------- the thing that is bought or sold

export const STAGE = [330, 604] as const;
const CUSHION = 'M34,478C18,440 40,418 66,424H264C290,418 312,440 296,478Z';

export function paintStage(pen: Pen, quality: number): void {
  const [width, height] = STAGE;
  const dark = (share: number) => mix(theme.quality[quality]!, ink, share);
  paint(pen, [
    rect(0, 0, width, height, 0, { fill: dark(0.55) }),
    path(rays(165, 262, 460, 16), { fill: dark(0.44) }),
    disc(165, 262, 150, { fill: dark(0.34) }),
    disc(165, 262, 134, { line: mix(theme.quality[quality]!, paper, 0.25), width: 2, alpha: 0.6 }),
    path(`M54,506H96L84,${height + 9}H66ZM234,506H276L264,${height + 9}H246Z`, { fill: lacquer, line: ink, width: 3 }),
    path('M20,478H310L296,506H34Z', { fill: lacquer, line: ink, width: 3 }),
    path('M24,482H306', { line: gold, width: 3 }),
    cel(seal, CUSHION, [0, -10]),
    path(`M${width - 1.5},0V${height}`, { line: gold, width: 3 }),
  ]);
}

// ---------------------------------------------------------------- small plates

/** Ground of an amount of money. The page stretches only its middle. */
const purse: Picture = {
  size: [80, 60],
  draw: (pen) => paint(pen, [rect(1, 1, 78, 58, 29, { fill: ink, line: gold, width: 2 })]),
};

export const parts: Readonly<Record<string, Picture>> = { house, tail, chest, purse };
export const grounds: Readonly<Record<string, Picture>> = { box };
