/** Where fame is won by arms: the drill ground of the arena, and the field on which the spirit of a lord has risen. */

import { drawing, type Pen } from '../canvas';
import { CLOUD_SCROLL } from '../interface/frames';
import { paint, path, rect } from '../interface/shapes';
import { completeLooks } from '../people/looks/complete';
import { looksOfHero } from '../people/officers';
import { looksOfFolk } from '../people/townsfolk';
import { drawWalker } from '../people/walkers/figure';
import { type View, walkerOf } from '../people/walkers/Walker';
import { chanceAt } from '../places/paint/chance';
import {
  azure,
  gold,
  goldLight,
  grass,
  ink,
  inkSoft,
  jade,
  lacquer,
  mist,
  mix,
  night,
  orange,
  paper,
  road,
  seal,
  veil,
} from '../places/paint/colors';
import { curve, fill, line, oval, type Point, placed } from '../places/paint/paths';
import { palisade, standard, warDrum } from '../places/things/camp';
import { mountains } from '../places/things/landmarks';
import { cloud } from '../places/things/sky';
import { drawEdge } from './edge';

function sky(pen: Pen, width: number, height: number, colors: readonly string[]): void {
  const light = pen.createLinearGradient(0, 0, 0, height);
  colors.forEach((color, place) => {
    light.addColorStop(place / (colors.length - 1), color);
  });
  pen.fillStyle = light;
  pen.fillRect(0, 0, width, height);
}

function person(pen: Pen, name: string, x: number, y: number, size: number, view: View): void {
  const looks = looksOfFolk(name);
  if (looks) placed(pen, x, y, size, () => drawWalker(pen, walkerOf(looks), view, 0), Math.abs(size));
}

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

/** Whoever leads the arena stands on a block of stone before his flag. */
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
  sky(pen, width, 420, [mix(night, mist, 0.36), mix(orange, mist, 0.6), mix(goldLight, paper, 0.3)]);
  fill(pen, oval(190, 300, 74), mix(goldLight, paper, 0.4));
  pen.save();
  pen.globalAlpha = 0.6;
  mountains(pen, 240, 410, 900, 150, 4, true);
  mountains(pen, 1200, 410, 1100, 190, 8, true);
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

export const SPIRIT = { width: 480, height: 832 };
const GHOST = mix(azure, jade, 0.4);

/** All of the same build, so that their eyes burn at the same place. */
const BUILD = 1.1;

/** Cold fire, from its foot up. */
const tongue = (x: number, y: number, width: number, height: number): Point[] => [
  [x - width, y],
  [x - width * 0.7, y - height * 0.5],
  [x - width * 0.1, y - height, 1],
  [x + width * 0.2, y - height * 0.6],
  [x + width * 0.7, y - height * 0.72, 1],
  [x + width, y],
];

/** Risen from the field, larger than any tent, in a light of its own. */
function drawWarlord(pen: Pen, hero: string): void {
  const { width, height } = SPIRIT;
  const warlord = walkerOf({ ...looksOfHero(hero), build: BUILD });
  const figure = drawing(width, height, (own) => {
    placed(own, 250, 640, 4.3, () => drawWalker(own, warlord, 'front', 0, false));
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
  // His eyes burn.
  for (const x of [208, 292])
    for (const [reach, alpha] of [
      [26, 0.2],
      [17, 0.4],
      [9, 1],
    ] as const)
      fill(pen, oval(x, 281, reach, reach * 0.8), veil(mix(GHOST, paper, 0.86), alpha));
}

export function drawSpirit(pen: Pen, hero: string): void {
  const { width, height } = SPIRIT;
  sky(pen, width, height, [mix(night, ink, 0.55), mix(night, GHOST, 0.24), mix(GHOST, night, 0.4)]);
  fill(pen, oval(244, 300, 214), veil(mix(GHOST, mist, 0.5), 0.2));
  fill(pen, oval(244, 300, 170), veil(mix(GHOST, mist, 0.6), 0.28));
  pen.save();
  pen.globalAlpha = 0.3;
  mountains(pen, 240, 620, 620, 150, 6, true);
  cloud(pen, 10, 130, 1.1);
  cloud(pen, 350, 84, 1, -1);
  pen.restore();
  for (const [x, size] of [
    [70, 0.8],
    [150, 1.1],
    [350, 1.2],
    [430, 0.9],
  ] as const)
    fill(pen, curve(tongue(x, 650, 60 * size, 210 * size)), veil(GHOST, 0.5));
  drawWarlord(pen, hero);
  for (let place = 0; place < 7; place++) {
    const [x, size] = [20 + place * 74, 0.7 + 0.5 * chanceAt(place, 4)];
    fill(pen, curve(tongue(x, 668, 46 * size, 120 * size)), veil(mix(GHOST, mist, 0.3), 0.62));
    fill(pen, curve(tongue(x, 668, 24 * size, 66 * size)), veil(mix(GHOST, paper, 0.6), 0.7));
  }
  fill(
    pen,
    `M0,650C120,632 220,660 320,646S440,640 ${width},652V${height}H0Z`,
    mix(mix(grass, inkSoft, 0.5), night, 0.5),
  );
  for (const [x, y, lean] of [
    [60, 716, -14],
    [420, 706, 18],
  ] as const) {
    line(pen, `M${x},${y}L${x + lean},${y - 74}`, ink, 8);
    line(pen, `M${x},${y}L${x + lean},${y - 74}`, mix(lacquer, goldLight, 0.3), 4);
  }
  for (const [name, x, y, size] of [
    ['guardWei', 92, 796, 1.05],
    ['guardWu', 392, 800, 1.05],
    ['captain', 176, 812, 1.15],
    ['guardShu', 300, 814, 1.15],
  ] as const)
    person(pen, name, x, y, size, 'back');
  paint(pen, [
    path(`M${width - 2},0V${height}`, { line: ink, width: 4 }),
    path(`M${width - 6},0V${height}`, { line: gold, width: 3 }),
  ]);
}
