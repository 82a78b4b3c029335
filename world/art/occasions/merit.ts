/** The hall of merit, where the rankings hang, and paintings of three famous spenders. */
import { drawScene, paintHero, type Scene } from '../activities/scene';
import { type Pen, write } from '../canvas';
import { CLOUD_SCROLL, frame } from '../interface/frames';
import { CLOUD } from '../interface/grounds';
import { disc, paint, path, rect, type Shape } from '../interface/shapes';
import {
  azure,
  gold,
  goldLight,
  ink,
  inkSoft,
  jade,
  lacquer,
  mix,
  night,
  orange,
  paper,
  paperLine,
  seal,
  veil,
} from '../places/paint/colors';
import { placed } from '../places/paint/paths';

export const HALL = [1244, 683] as const;
const [WIDTH, HEIGHT] = HALL;
const BEAM = 54;
const FLOOR = 612;
const PILLARS = [2, 817, 1242];

export function hall(pen: Pen): void {
  paint(pen, [
    rect(0, 0, WIDTH, HEIGHT, 0, { fill: mix(lacquer, seal, 0.2) }),
    ...Array.from({ length: 22 }, (_, plank) =>
      path(`M${plank * 58 + 10},${BEAM}V${FLOOR}`, { line: ink, width: 3, alpha: 0.42 }),
    ),
  ]);
  for (const x of [410, 1030]) lamplight(pen, x, 250);
  paint(pen, [
    path(`M0,${FLOOR}H${WIDTH}V${HEIGHT}H0Z`, { fill: mix(inkSoft, night, 0.35), line: ink, width: 4 }),
    path(`M0,${FLOOR + 34}H${WIDTH}M260,${FLOOR}L230,${HEIGHT}M540,${FLOOR}V${HEIGHT}M760,${FLOOR}L790,${HEIGHT}`, {
      line: ink,
      width: 3,
      alpha: 0.5,
    }),
  ]);
  tripod(pen, 1024, FLOOR + 32);
  paint(pen, [...PILLARS.flatMap(pillar), ...beam(), ...frame(HALL, lacquer, 1)]);
}

function lamplight(pen: Pen, x: number, y: number): void {
  const light = pen.createRadialGradient(x, y, 0, x, y, 340);
  light.addColorStop(0, veil(mix(goldLight, orange, 0.3), 0.5));
  light.addColorStop(1, veil(orange, 0));
  pen.fillStyle = light;
  pen.fillRect(x - 340, BEAM, 680, FLOOR - BEAM);
}

const pillar = (x: number): Shape[] => [
  path(`M${x + 22},${BEAM}h12V${FLOOR}h-12Z`, { fill: ink, alpha: 0.4 }),
  rect(x - 20, 0, 40, FLOOR, 0, { fill: seal, line: ink, width: 3 }),
  rect(x - 13, 0, 6, FLOOR, 0, { fill: paper, alpha: 0.22 }),
  rect(x + 7, 0, 12, FLOOR, 0, { fill: ink, alpha: 0.28 }),
  rect(x - 30, FLOOR - 14, 60, 26, 6, { fill: mix(paperLine, inkSoft, 0.5), line: ink, width: 3 }),
];

const beam = (): Shape[] => [
  rect(-6, -6, WIDTH + 12, BEAM + 6, 0, { fill: mix(jade, night, 0.55), line: ink, width: 4 }),
  path(`M0,14H${WIDTH}M0,${BEAM - 8}H${WIDTH}`, { line: gold, width: 4 }),
  ...Array.from({ length: 21 }, (_, index) =>
    path(CLOUD_SCROLL, { line: goldLight, width: 2 }, [index * 62 + 2, 31, 1.4]),
  ),
  ...PILLARS.flatMap((x) => [
    path(`M${x - 54},2H${x + 54}V24H${x + 38}V42H${x + 24}V60H${x - 24}V42H${x - 38}V24H${x - 54}Z`, {
      fill: seal,
      line: ink,
      width: 3,
    }),
    path(`M${x - 46},9H${x + 46}M${x - 31},31H${x + 31}`, { line: goldLight, width: 3 }),
  ]),
];

/** Draws a bronze vessel in which incense burns. */
function tripod(pen: Pen, x: number, foot: number): void {
  const bronze = mix(jade, gold, 0.34);
  const [patina, shine] = [mix(bronze, ink, 0.38), mix(bronze, goldLight, 0.5)];
  const edge = { line: ink, width: 4 };
  placed(pen, x, foot, 1.2, () =>
    paint(pen, [
      path(CLOUD, { fill: paper, alpha: 0.2 }, [-44, -150, 1]),
      path(CLOUD, { fill: paper, alpha: 0.14 }, [-4, -172, 0.8]),
      path('M-98,0a98,11 0 1 0 196,0a98,11 0 1 0 -196,0Z', { fill: ink, alpha: 0.5 }),
      path('M-62,-64L-50,-4H-26L-30,-56ZM62,-64L50,-4H26L30,-56ZM-14,-52L-12,2H12L14,-52Z', { fill: patina, ...edge }),
      path('M-82,-132V-168H-46V-132H-58V-156H-70V-132ZM82,-132V-168H46V-132H58V-156H70V-132Z', {
        fill: bronze,
        ...edge,
      }),
      path('M-88,-132H88C92,-70 52,-42 0,-42S-92,-70 -88,-132Z', { fill: patina, ...edge }),
      path('M-84,-130H62C66,-76 30,-50 -14,-48C-58,-54 -86,-78 -84,-130Z', { fill: bronze }),
      rect(-96, -140, 192, 16, 5, { fill: shine, ...edge }),
      path('M-84,-88Q0,-70 84,-88M-80,-114H80', { line: shine, width: 3 }),
      ...[-52, 0, 52].map((place) => path(CLOUD_SCROLL, { line: goldLight, width: 2.4 }, [place, -98, 1.25])),
    ]),
  );
}

export const PAINTING = [392, 320] as const;
const SILK = { x: 20, y: 40, width: 352, height: 262 };
const VIEW = { width: 312, height: 222 };

interface Painting extends Scene {
  hero: string;
  silk: string;
  words: string;
}

export const paintings: Readonly<Record<string, Painting>> = {
  consumeFoodRank: {
    time: 'day',
    things: [
      ['granary', 0.24, 0.8],
      ['haystack', 0.92, 0.8],
    ],
    hero: '鲁肃',
    silk: jade,
    words: '指囷相赠',
  },
  xiaoHaoRanking: {
    time: 'dusk',
    things: [['courtHall', 0.5, 0.6]],
    hero: '袁术',
    silk: gold,
    words: '富甲天下',
  },
  payRMBRank: {
    time: 'night',
    lanterns: true,
    things: [['cityGate', 0.4, 0.5]],
    hero: '孙权',
    silk: azure,
    words: '一掷千金',
  },
};

/** Draws a painting on a scroll, which hangs from a cord. */
export function painting(pen: Pen, name: string): void {
  const { hero, silk, words, ...scene } = paintings[name]!;
  const { x, y, width, height } = SILK;
  const left = x + (width - VIEW.width) / 2;
  const top = y + 22;
  const rod = (at: number) => [
    rect(0, at, PAINTING[0], 18, 6, { fill: gold, line: ink, width: 3 }),
    rect(14, at - 2, PAINTING[0] - 28, 22, 5, { fill: mix(lacquer, seal, 0.25), line: ink, width: 3 }),
  ];
  paint(pen, [
    path(`M70,${y - 6}L196,8L322,${y - 6}`, { line: ink, width: 6 }),
    path(`M70,${y - 6}L196,8L322,${y - 6}`, { line: goldLight, width: 3 }),
    disc(196, 8, 6, { fill: goldLight, line: ink, width: 3 }),
    rect(x, y, width, height, 0, { fill: mix(silk, paper, 0.2), line: ink, width: 3 }),
    rect(left - 6, top - 6, VIEW.width + 12, VIEW.height + 12, 0, { fill: paper, line: ink, width: 2 }),
  ]);
  pen.save();
  pen.beginPath();
  pen.rect(left, top, VIEW.width, VIEW.height);
  pen.clip();
  pen.drawImage(drawScene(VIEW, scene, words.charCodeAt(0), 2), left, top, VIEW.width, VIEW.height);
  paintHero(pen, hero, left + 186, top + 6, 0.9);
  pen.restore();
  paint(pen, [rect(left + 8, top + 8, 44, VIEW.height - 16, 3, { fill: paper, line: ink, width: 2 })]);
  [...words].forEach((sign, index) => void write(pen, sign, left + 30, top + 36 + index * 50, 40, ink));
  paint(pen, [...rod(y - 10), ...rod(y + height - 10)]);
}
