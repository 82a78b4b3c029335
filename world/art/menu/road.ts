/** The road at the post station, with people who carry letters, look for help or wait for goods. */

import type { Pen } from '../canvas';
import { looksOfFolk } from '../people/townsfolk';
import { drawWalker } from '../people/walkers/figure';
import { type View, walkerOf } from '../people/walkers/Walker';
import { chanceAt } from '../places/paint/chance';
import { goldLight, grass, grassDark, ink, jade, mist, mix, paper, road, seal, veil } from '../places/paint/colors';
import { curve, fill, oval, type Point, placed } from '../places/paint/paths';
import { haystack } from '../places/things/farm';
import { drawHouse } from '../places/things/house';
import { mountains } from '../places/things/landmarks';
import { bush, reeds, rock } from '../places/things/plants';
import { cloud } from '../places/things/sky';
import { blossomTree, pine, willow } from '../places/things/trees';
import { cart, jar } from '../places/things/yard';
import { drawEdge } from './edge';

export const ROAD = { width: 1692, height: 900 };
const HORIZON = 352;

/** Outline of the road from the lower left to the station, and on to the hills. */
const WAY: readonly Point[] = [
  [-60, 760, 1],
  [240, 716],
  [560, 700],
  [900, 634],
  [1060, 560],
  [1000, 500],
  [890, 470],
  [800, 440],
  [756, 398],
  [790, 362, 1],
  [806, 362, 1],
  [800, 398],
  [862, 430],
  [980, 456],
  [1130, 500],
  [1240, 560],
  [1480, 600],
  [1752, 604, 1],
  [1752, 720, 1],
  [1400, 744],
  [1060, 800],
  [700, 866],
  [300, 930],
  [-60, 980, 1],
];
const NEAR_MEADOW: readonly Point[] = [
  [-40, 452, 1],
  [360, 430],
  [800, 462],
  [1740, 440, 1],
  [1740, 960, 1],
  [-40, 960, 1],
];

/** People on the road, by the place of their feet. */
const people: readonly (readonly [name: string, x: number, y: number, view: View, size: number])[] = [
  ['guard', 1340, 676, 'front', 1.5],
  ['farmer', 1010, 700, 'front', 1.75],
  ['merchant', 1560, 704, 'front', 1.7],
  ['lady', 1240, 740, 'front', 1.8],
  ['boy', 480, 806, 'front', 1.7],
  ['courier', 330, 850, 'front', 1.95],
];

function drawSky(pen: Pen): void {
  pen.fillStyle = mix(paper, mist, 0.5);
  pen.fillRect(0, 0, ROAD.width, ROAD.height);
  const dawn = pen.createLinearGradient(0, 60, 0, 360);
  dawn.addColorStop(0, veil(goldLight, 0));
  dawn.addColorStop(1, veil(goldLight, 0.55));
  pen.fillStyle = dawn;
  pen.fillRect(0, 0, ROAD.width, 380);
  fill(pen, oval(640, 214, 92), veil(goldLight, 0.6));
  fill(pen, oval(640, 214, 58), mix(seal, paper, 0.4));
  pen.save();
  pen.globalAlpha = 0.5;
  mountains(pen, { x: 300, y: 344, width: 760, height: 170, seed: 5, isDeep: true });
  mountains(pen, { x: 1240, y: 350, width: 1000, height: 190, seed: 9, isDeep: true });
  pen.globalAlpha = 0.8;
  mountains(pen, { x: 820, y: 356, width: 540, height: 104, seed: 13 });
  mountains(pen, { x: 1580, y: 352, width: 360, height: 110, seed: 4 });
  pen.restore();
  cloud(pen, 180, 120, 1.15);
  cloud(pen, 980, 108, 1.3, -1);
  cloud(pen, 1500, 170, 0.9);
}

function drawGround(pen: Pen): void {
  pen.fillStyle = grass;
  pen.fillRect(0, HORIZON, ROAD.width, ROAD.height);
  fill(pen, curve(NEAR_MEADOW), mix(grass, jade, 0.16));
  const way = curve(WAY);
  Object.assign(pen, { strokeStyle: mix(road, grassDark, 0.4), lineWidth: 12 });
  pen.stroke(way);
  fill(pen, way, mix(road, paper, 0.16));
  for (let stone = 0; stone < 90; stone++) {
    const [x, y] = [chanceAt(stone, 1) * ROAD.width, 440 + chanceAt(stone, 2) * 440];
    const onRoad = pen.isPointInPath(way, x, y);
    fill(
      pen,
      oval(x, y, 3 + 5 * chanceAt(stone, 3), 2 + 2 * chanceAt(stone, 4)),
      veil(onRoad ? ink : grassDark, onRoad ? 0.12 : 0.8),
    );
  }
}

/** Draws trees, buildings and people, the farthest first. */
function drawThings(pen: Pen): void {
  const things: (readonly [y: number, draw: () => void])[] = [
    [440, () => pine(pen, 60, 470, 1.25, 2)],
    [446, () => pine(pen, 150, 466, 0.95, 1)],
    [450, () => bush(pen, 560, 470, 1.3, 3)],
    [452, () => blossomTree(pen, 664, 486, 1.15, 1)],
    [
      470,
      () =>
        placed(pen, 1180, 560, 1.36, () =>
          drawHouse(pen, 0, 0, 320, { bays: 'wdw', sign: '驿站', lanterns: true, seed: 3, lit: true }),
        ),
    ],
    [500, () => blossomTree(pen, 1120, 520, 1.5, 3)],
    [520, () => willow(pen, 1690, 560, 1.5, 1)],
    [600, () => haystack(pen, 1640, 632)],
    [604, () => jar(pen, 1116, 604, 1.3)],
    [606, () => jar(pen, 1150, 612, 1.1)],
    [780, () => placed(pen, 60, 790, 1.5, () => cart(pen, 0, 0))],
    [850, () => bush(pen, 676, 850, 2, 4)],
    [880, () => rock(pen, 40, 884, 1.5, 2)],
    [850, () => bush(pen, 1500, 850, 2.2, 7)],
    [845, () => rock(pen, 1330, 845, 1.5, 5)],
    [850, () => reeds(pen, 1630, 850, 2, 3)],
    ...people.map(([name, x, y, view, size]) => {
      const looks = looksOfFolk(name);
      return [y, () => looks && placed(pen, x, y, size, () => drawWalker(pen, walkerOf(looks), view, 0))] as const;
    }),
  ];
  for (const [, draw] of things.sort(([one], [other]) => one - other)) draw();
}

export function drawRoad(pen: Pen): void {
  drawSky(pen);
  drawGround(pen);
  drawThings(pen);
  drawEdge(pen, ROAD);
}
