/** Grounds of the duels and the boss fights: the drill ground of the arena, and the field with the spirit of a lord. */

import { drawing, type Pen } from '../canvas';
import { sky } from '../heroes/picture';
import { CLOUD_SCROLL } from '../interface/frames';
import { paint, path, rect } from '../interface/shapes';
import { completeLooks } from '../people/looks/complete';
import { looksOfHero } from '../people/officers';
import { drawWalker } from '../people/walkers/figure';
import { drawFolk } from '../people/walkers/standing';
import { walkerOf } from '../people/walkers/Walker';
import { chanceAt } from '../places/paint/chance';
import {
  azure,
  goldLight,
  grass,
  ink,
  inkSoft,
  jade,
  mist,
  mix,
  night,
  orange,
  paper,
  road,
  seal,
  veil,
} from '../places/paint/colors';
import { curve, fill, oval, type Point, placed } from '../places/paint/paths';
import { palisade, standard, warDrum } from '../places/things/camp';
import { mountains } from '../places/things/landmarks';
import { cloud } from '../places/things/sky';
import { drawEdge } from './edge';

// ---------------------------------------------------------------- the drill ground

export const ARENA = { width: 1692, height: 900 };

const champion = walkerOf(
  completeLooks('champion', {
    woman: false,
    age: 'young',
    beard: 'none',
    brows: 'sword',
    headgear: 'crested',
    clothes: 'armour',
    metal: 'steel',
    main: 'red',
    trim: 'gold',
    over: 'beasts',
    cape: 'red',
    weapon: 'spear',
  }),
);

/** Draws the leader of the arena, on a block of stone before his flag. */
function drawChampion(pen: Pen, x: number): void {
  const stone = mix(inkSoft, mist, 0.55);
  standard(pen, x - 96, 730, '群', 3.5, 1, '魁', mix(goldLight, orange, 0.55));
  fill(pen, oval(x, 846, 160, 20), veil(ink, 0.3));
  paint(pen, [
    rect(x - 134, 742, 268, 106, 6, { fill: mix(stone, ink, 0.16), line: ink, width: 4 }),
    rect(x - 146, 724, 292, 30, 6, { fill: mix(stone, paper, 0.3), line: ink, width: 4 }),
    path(CLOUD_SCROLL, { line: mix(stone, ink, 0.5), width: 2 }, [x, 804, 2.6]),
  ]);
  placed(pen, x, 738, 2.9, () => drawWalker(pen, champion, 'front', 0));
}

export function drawArena(pen: Pen): void {
  const { width, height } = ARENA;
  sky(pen, [width, 420], mix(night, mist, 0.36), mix(orange, mist, 0.6), mix(goldLight, paper, 0.3));
  fill(pen, oval(190, 300, 74), mix(goldLight, paper, 0.4));
  pen.save();
  pen.globalAlpha = 0.6;
  mountains(pen, { x: 240, y: 410, width: 900, height: 150, seed: 4, isDeep: true });
  mountains(pen, { x: 1200, y: 410, width: 1100, height: 190, seed: 8, isDeep: true });
  cloud(pen, 330, 120, 1.2);
  cloud(pen, 1300, 90, 1.4, -1);
  pen.restore();
  fill(pen, `M0,400H${width}V${height}H0Z`, mix(road, orange, 0.16));
  for (let stone = 0; stone < 70; stone++)
    fill(
      pen,
      oval(chanceAt(stone, 1) * width, 440 + chanceAt(stone, 2) * 450, 4 + 6 * chanceAt(stone, 3), 3),
      veil(ink, 0.12),
    );
  placed(pen, 0, 0, 1.9, () => palisade(pen, -10, 238, 920, 3));
  for (const [x, text] of [
    [44, '演'],
    [318, '武'],
  ] as const)
    standard(pen, x, 862, '群', 1.08, x < 200 ? 1 : -1, text, seal);
  placed(pen, 182, 872, 1.9, () => warDrum(pen, 0, 0));
  drawChampion(pen, 1520);
  const dusk = pen.createLinearGradient(0, 0, 0, height);
  dusk.addColorStop(0, veil(ink, 0.3));
  dusk.addColorStop(0.4, veil(ink, 0));
  dusk.addColorStop(1, veil(ink, 0.3));
  pen.fillStyle = dusk;
  pen.fillRect(0, 0, width, height);
  drawEdge(pen, ARENA);
}

// ---------------------------------------------------------------- the spirit

export const SPIRIT = { width: 1568, height: 697 };
/** Pixels shown for each pixel drawn. */
const SHOWN = 0.84;
const SPACE = { width: SPIRIT.width / SHOWN, height: SPIRIT.height / SHOWN };
const GHOST = mix(azure, jade, 0.4);
/** Middle of the spirit. The other half of the page belongs to the list. */
const MIDDLE = 330;
const FIELD = 652;

/** Build of all spirits. With the same build, the light in their eyes is at the same place. */
const BUILD = 1.1;
const SIZE = 4.9;

/** Outline of a cold flame. `x` and `y` are the middle of its foot. */
const tongue = (x: number, y: number, width: number, height: number): Point[] => [
  [x - width, y],
  [x - width * 0.7, y - height * 0.5],
  [x - width * 0.1, y - height, 1],
  [x + width * 0.2, y - height * 0.6],
  [x + width * 0.7, y - height * 0.72, 1],
  [x + width, y],
];

/** Draws the spirit, larger than any tent and with cold light around it. */
function drawWarlord(pen: Pen, hero: string): void {
  const { width, height } = SPACE;
  const warlord = walkerOf({ ...looksOfHero(hero), build: BUILD });
  const figure = drawing(width, height, (own) => {
    placed(own, MIDDLE + 8, 636, SIZE, () => drawWalker(own, warlord, 'front', 0, false));
    own.globalCompositeOperation = 'source-atop';
    const cold = own.createLinearGradient(0, 80, 0, 640);
    cold.addColorStop(0, veil(GHOST, 0.34));
    cold.addColorStop(1, veil(mix(GHOST, night, 0.5), 0.86));
    own.fillStyle = cold;
    own.fillRect(0, 0, width, height);
  });
  for (const [reach, alpha] of [
    [14, 0.16],
    [7, 0.3],
  ] as const) {
    pen.save();
    Object.assign(pen, { shadowColor: veil(mix(GHOST, paper, 0.4), 1), shadowBlur: reach * 3, globalAlpha: alpha * 2 });
    pen.drawImage(figure, 0, 0);
    pen.restore();
  }
  pen.drawImage(figure, 0, 0);
  // Light in the eyes.
  for (const x of [MIDDLE - 40, MIDDLE + 56])
    for (const [reach, alpha] of [
      [28, 0.2],
      [18, 0.4],
      [10, 1],
    ] as const)
      fill(pen, oval(x, 227, reach, reach * 0.8), veil(mix(GHOST, paper, 0.86), alpha));
}

/** Draws the night behind the spirit, and the cold fire from which it rises. */
function drawNight(pen: Pen): void {
  const { width, height } = SPACE;
  sky(pen, [width, height], mix(night, ink, 0.55), mix(night, GHOST, 0.26), mix(GHOST, night, 0.4));
  fill(pen, oval(MIDDLE, 300, 280), veil(mix(GHOST, mist, 0.5), 0.16));
  fill(pen, oval(MIDDLE, 300, 214), veil(mix(GHOST, mist, 0.6), 0.26));
  for (let star = 0; star < 40; star++) {
    const [x, y] = [chanceAt(star, 5) * width, chanceAt(star, 6) * 330];
    fill(pen, oval(x, y, 1.4 + 1.6 * chanceAt(star, 7)), veil(paper, 0.5));
  }
  pen.save();
  pen.globalAlpha = 0.34;
  mountains(pen, { x: 420, y: 600, width: 1100, height: 210, seed: 6, isDeep: true, color: mix(night, mist, 0.3) });
  mountains(pen, { x: 1400, y: 600, width: 1100, height: 170, seed: 2, isDeep: true, color: mix(night, mist, 0.3) });
  cloud(pen, 90, 120, 1.3);
  cloud(pen, 640, 90, 1.2, -1);
  cloud(pen, 1240, 130, 1.4);
  pen.restore();
  for (const [aside, size] of [
    [-240, 0.9],
    [-150, 1.3],
    [150, 1.3],
    [240, 1],
  ] as const)
    fill(pen, curve(tongue(MIDDLE + aside, 640, 74 * size, 250 * size)), veil(GHOST, 0.5));
}

const ARMY = ['guardWei', 'guardWu', 'captain', 'guardShu', 'guard', 'archer'] as const;
/** Ranks of the army, the farthest first: height of their feet, size, and distance between two soldiers. */
const RANKS = [
  [708, 0.86, 84],
  [768, 1.04, 96],
  [838, 1.24, 112],
] as const;

function drawArmy(pen: Pen): void {
  const { width } = SPACE;
  for (const [rank, [y, size, step]] of RANKS.entries())
    for (let place = 0; place * step < width + step; place++) {
      const name = ARMY[Math.floor(chanceAt(place, 20 + rank) * ARMY.length)]!;
      drawFolk(pen, name, place * step + (rank % 2 ? 40 : 6), y + 8 * chanceAt(place, 30 + rank), size, 'back');
    }
}

function drawField(pen: Pen, hero: string): void {
  const { width, height } = SPACE;
  drawNight(pen);
  drawWarlord(pen, hero);
  for (let place = 0; place < 26; place++) {
    const [x, size] = [place * 74, (0.6 + 0.5 * chanceAt(place, 4)) * (place < 9 ? 1.1 : 0.62)];
    fill(pen, curve(tongue(x, 668, 46 * size, 120 * size)), veil(mix(GHOST, mist, 0.3), 0.6));
    fill(pen, curve(tongue(x, 668, 24 * size, 66 * size)), veil(mix(GHOST, paper, 0.6), 0.7));
  }
  const field = `M0,${FIELD}C240,632 520,664 820,646S1540,640 ${width},${FIELD}V${height}H0Z`;
  fill(pen, field, mix(mix(grass, inkSoft, 0.5), night, 0.5));
  drawArmy(pen);
  const dusk = pen.createLinearGradient(0, height - 260, 0, height);
  dusk.addColorStop(0, veil(ink, 0));
  dusk.addColorStop(1, veil(ink, 0.45));
  pen.fillStyle = dusk;
  pen.fillRect(0, height - 260, width, 260);
}

export const drawSpirit = (pen: Pen, hero: string): void => placed(pen, 0, 0, SHOWN, () => drawField(pen, hero));
