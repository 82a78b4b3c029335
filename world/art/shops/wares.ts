/** Goods on shelves, walls and counters. The origin of each is the place where it stands or hangs. */

import { cel } from '../interface/cel';
import { CLOUD_SCROLL } from '../interface/frames';
import { disc, group, path, type Shape } from '../interface/shapes';
import {
  gold,
  goldLight,
  ink,
  iron,
  jade,
  lacquer,
  mist,
  mix,
  night,
  orange,
  paper,
  seal,
  steel,
  straw,
  wine,
  wood,
} from './colors';

type Ware = readonly Shape[];

const circle = (x: number, y: number, radius: number) =>
  `M${x - radius},${y}a${radius},${radius} 0 1 0 ${2 * radius},0a${radius},${radius} 0 1 0 ${-2 * radius},0Z`;
export const ball = (fill: string, x: number, y: number, radius: number, width = 3) =>
  cel(fill, circle(x, y, radius), [-radius / 9, -radius / 9], width);

// ---------------------------------------------------------------- hanging

export const hammer: Ware = [
  cel(wood, 'M-7,-8H7L6,150H-6Z', [-3, 0]),
  cel(iron, 'M-46,-44H40L50,-34V-6L40,4H-46Z', [-3, -9]),
];

const TONGS = 'M-10,0L6,110M10,0L-6,110M-6,110Q-22,128 -4,150M6,110Q22,128 4,150';
export const tongs: Ware = [path(TONGS, { line: ink, width: 13 }), path(TONGS, { line: iron, width: 7 })];

/** A sword. Its origin is the guard, and the grip points down. */
export const blade: Ware = [
  cel(steel, 'M-9,0L-9,-150L0,-176L9,-150V0Z', [-6, 0]),
  cel(gold, 'M-28,0H28V12H-28Z', [0, -3]),
  cel(wood, 'M-7,12H7V58H-7Z', [-3, 0]),
  ball(gold, 0, 64, 9),
];

export const gourd: Ware = [
  path('M0,-40V0', { line: ink, width: 4 }),
  cel(gold, 'M0,0C14,0 16,16 8,24C26,32 30,66 0,68C-30,66 -26,32 -8,24C-16,16 -14,0 0,0Z', [-4, -3]),
  path('M-10,25H10', { line: seal, width: 4 }),
];

/** Corn and dried peppers on a string. */
export const harvest: Ware = [
  path('M0,-30V150', { line: ink, width: 5 }),
  ...[0, 1, 2, 3, 4].flatMap((row) =>
    [-1, 1].map((side) =>
      cel(
        row % 2 ? seal : gold,
        `M0,${row * 28}C${side * 14},${row * 28 - 4} ${side * 40},${row * 28 + 10} ${side * 34},${row * 28 + 36}C${side * 16},${row * 28 + 34} ${side * 4},${row * 28 + 20} 0,${row * 28}Z`,
        [-3, -3],
        2.6,
      ),
    ),
  ),
];

export const strawHat: Ware = [
  cel(straw, 'M-92,20C-60,-4 -44,-50 0,-54C44,-50 60,-4 92,20C40,36 -40,36 -92,20Z', [-5, -5]),
  path('M-50,-8C-20,4 20,4 50,-8M-70,10C-30,24 30,24 70,10M0,-54V28M-24,-46L-44,26M24,-46L44,26', {
    line: ink,
    width: 2,
    alpha: 0.35,
  }),
];

/** A long flag with a cloud on it. */
export const banner = (cloth: string): Ware => [
  cel(wood, 'M-58,-10H58V2H-58Z', [0, -3]),
  cel(cloth, 'M-48,2H48V250L0,286L-48,250Z', [-5, 0]),
  path('M-38,10V244L0,273L38,244V10', { line: gold, width: 3 }),
  path(CLOUD_SCROLL, { line: goldLight, width: 1.5 }, [0, 110, 2.4]),
];

// ---------------------------------------------------------------- standing

export const vase: Ware = [
  cel(paper, 'M-29,0C-47,-30 -45,-60 -17,-74V-98H17V-74C45,-60 47,-30 29,0Z', [-7, -4]),
  path('M-35,-46C-15,-34 15,-34 35,-46M-17,-86H17M-25,-18H27', { line: night, width: 4 }),
  disc(0, -38, 9, { fill: night, line: ink, width: 3 }),
];

export const jadeRing: Ware = [
  cel(jade, 'M-34,0L-26,-30H26L34,0Z', [-4, -3]),
  ball(jade, 0, -62, 36),
  disc(0, -62, 12, { fill: wine, line: ink, width: 3 }),
];

export const cup: Ware = [
  cel(gold, 'M-28,0L-24,-14H-10V-40C-32,-46 -36,-74 -34,-94H34C36,-74 32,-46 10,-40V-14H24L28,0Z', [-4, -3]),
  path('M-26,-82H26', { line: goldLight, width: 3 }),
];

/** The character 酒 in plain strokes, for the small slip on a jar. */
const WINE = 'M-12,-11L-9,-8M-14,-3L-11,0M-14,11L-9,4M-5,-12H13M-4,-6H12V12H-4ZM1,-12V-2M7,-12V-2M-1,5H9';

/** A jar of wine, closed with red cloth. */
export const wineJar = (clay: string): Ware => [
  cel(clay, 'M-40,0C-62,-30 -60,-72 -28,-92H28C60,-72 62,-30 40,0Z', [-8, -5]),
  cel(seal, 'M-36,-88C-34,-112 -20,-118 0,-118C20,-118 34,-112 36,-88C14,-80 -14,-80 -36,-88Z', [-4, -4]),
  path('M-33,-93C-12,-86 12,-86 33,-93', { line: goldLight, width: 4 }),
  cel(seal, 'M0,-76L31,-45L0,-14L-31,-45Z', [-2, -2], 2.6),
  path(WINE, { line: goldLight, width: 2.6 }, [0, -45]),
];

/** Three lengths of cloth, folded and tied with a ribbon. `size` is half of the height. */
export const bale = (cloth: string, size = 34): Ware => [
  group(
    [0, 0, size / 34],
    ...[0, -22, -44].map((y, index) =>
      cel(index % 2 ? mix(cloth, paper, 0.3) : cloth, `M32,${y}H-22a11,11 0 0 1 0,-22H32Z`, [-3, -3], 2.6),
    ),
    path('M-12,-11H30M-12,-33H30M-12,-55H30', { line: ink, width: 2, alpha: 0.35 }),
    cel(goldLight, 'M0,2H11V-68H0Z', [-2, 0], 2.4),
  ),
];

export const basket = (fruit: string): Ware => [
  ...[-36, -12, 12, 36].map((x) => ball(fruit, x, -54, 20, 2.6)),
  ...[-24, 0, 24].map((x) => ball(fruit, x, -68, 20, 2.6)),
  cel(straw, 'M-66,-50H66L50,0H-50Z', [-5, -5]),
  path('M-62,-36H62M-58,-20H58M-40,-50L-32,0M-14,-50L-10,0M14,-50L10,0M40,-50L32,0', {
    line: ink,
    width: 2.4,
    alpha: 0.45,
  }),
];

export const drum: Ware = [
  path('M-74,0L-40,-60M74,0L40,-60', { line: ink, width: 20 }),
  path('M-74,0L-40,-60M74,0L40,-60', { line: wood, width: 13 }),
  ball(seal, 0, -112, 100, 4),
  ball(paper, 0, -112, 78),
  disc(0, -112, 58, { line: gold, width: 4 }),
  path(CLOUD_SCROLL, { line: seal, width: 1.6 }, [0, -108, 3.6]),
  ...Array.from({ length: 16 }, (_, nail) => {
    const angle = (nail * Math.PI) / 8;
    return disc(Math.cos(angle) * 89, -112 + Math.sin(angle) * 89, 4.5, { fill: goldLight, line: ink, width: 1.6 });
  }),
];

export const candle: Ware = [
  disc(0, -96, 60, { fill: orange, alpha: 0.16 }),
  disc(0, -96, 34, { fill: goldLight, alpha: 0.24 }),
  cel(gold, 'M-26,0L-18,-12H18L26,0Z', [-2, -2]),
  cel(seal, 'M-10,-12V-74H10V-12Z', [-3, 0]),
  path('M0,-76C-12,-88 -4,-96 0,-112C8,-98 12,-88 0,-76Z', { fill: goldLight, line: ink, width: 2.4 }),
];

// ---------------------------------------------------------------- on counters

export const ingot: Ware = [
  ball(goldLight, 0, -40, 24),
  cel(gold, 'M-56,-46C-30,-34 30,-34 56,-46C54,-16 36,0 0,0C-36,0 -54,-16 -56,-46Z', [-5, -5]),
  path('M-40,-30C-16,-22 16,-22 40,-30', { line: goldLight, width: 3 }),
];

const ROD = 30;
export const abacus: Ware = [
  cel(wood, 'M-150,-60H150V40H-150Z', [-5, -6]),
  path('M-138,-48H138V28H-138Z', { fill: mix(paper, gold, 0.22), line: ink, width: 2.4 }),
  path('M-138,-20H138', { line: ink, width: 4 }),
  ...Array.from({ length: 9 }, (_, rod) => {
    const x = -120 + rod * ROD;
    const beads = [-38 + (rod % 3 ? 0 : 8), -8 + (rod % 2) * 4, 4 + (rod % 2) * 4, 16];
    return [
      path(`M${x},-48V28`, { line: lacquer, width: 3 }),
      ...beads.map((y) =>
        cel(
          seal,
          `M${x - 12},${y}C${x - 12},${y - 8} ${x + 12},${y - 8} ${x + 12},${y}C${x + 12},${y + 8} ${x - 12},${y + 8} ${x - 12},${y}Z`,
          [-2, -2],
          2,
        ),
      ),
    ];
  }).flat(),
];

/** A bowl with a pestle. */
export const mortar: Ware = [
  cel(wood, 'M22,-74L74,-152L90,-142L46,-62Z', [-3, -2]),
  cel(mix(mist, jade, 0.2), 'M-66,-80H66C66,-40 46,-16 22,-12L30,0H-30L-22,-12C-46,-16 -66,-40 -66,-80Z', [-7, -5]),
  path('M-58,-66H58', { line: night, width: 4 }),
];

/** Medicine tied up in paper. The cord isn't red: on white, that would be the sign of first aid. */
export const packet: Ware = [
  cel(paper, 'M-48,0L-40,-46H40L48,0Z', [-4, -4]),
  path('M0,-46V0M-44,-24H44', { line: wood, width: 5 }),
  path('M0,-46C-20,-66 -26,-50 0,-46C20,-66 26,-50 0,-46', { line: wood, width: 4 }),
];

export const bowl: Ware = [
  cel(paper, 'M-34,-34H34C32,-10 20,-6 12,0H-12C-20,-6 -32,-10 -34,-34Z', [-4, -3]),
  path('M-28,-24H28', { line: night, width: 4 }),
];

export const scroll = (cloth: string): Ware => [
  cel(paper, 'M-70,-30H70V0H-70Z', [-3, -5]),
  cel(wood, 'M-86,-26H-70V-4H-86ZM70,-26H86V-4H70Z', [-2, -3]),
  cel(cloth, 'M-14,-31H14V1H-14Z', [-2, -4], 2.6),
];

/** A vessel for incense, on three feet. */
export const censer: Ware = [
  path('M-10,-112C-30,-140 14,-154 -4,-186M14,-112C34,-136 -2,-160 18,-204', { line: mist, width: 5, alpha: 0.5 }),
  cel(gold, 'M-52,0L-40,-26H-20L-26,0ZM52,0L40,-26H20L26,0Z', [-2, -2]),
  cel(gold, 'M-70,-84H70C72,-40 44,-16 0,-16C-44,-16 -72,-40 -70,-84Z', [-7, -5]),
  cel(gold, 'M-84,-100H84V-82H-84Z', [0, -4]),
  path(CLOUD_SCROLL, { line: lacquer, width: 1.8 }, [0, -50, 2.6]),
];

export const sheathed: Ware = [
  cel(wood, 'M-120,0L-104,-46H-88L-84,0ZM120,0L104,-46H88L84,0Z', [-3, -2]),
  cel(wine, 'M-90,-64H170L184,-52L170,-40H-90Z', [0, -5]),
  cel(gold, 'M-104,-74H-88V-30H-104ZM20,-66H38V-38H20ZM150,-66H166V-38H150Z', [-2, -4]),
  cel(lacquer, 'M-190,-62H-104V-42H-190Z', [0, -4]),
  ball(gold, -196, -52, 14),
];

export const at = (x: number, y: number, ware: Ware, scale = 1, degrees = 0): Shape =>
  group([x, y, scale, scale, degrees], ...ware);
