/** Gates of the realms: a town for the realms of maps, a camp for the realms of wars, and the people before them. */
import type { Pen } from '../canvas';
import { sky } from '../heroes/picture';
import type { Pictures } from '../painted';
import type { FolkName } from '../people/townsfolk';
import { drawFolk } from '../people/walkers/standing';
import { azure, goldLight, grass, jade, mist, mix, orange, paper, paperDeep, road, seal } from '../places/paint/colors';
import { fill, oval, placed } from '../places/paint/paths';
import { campGate, palisade, tent, watchTower } from '../places/things/camp';
import { mountains } from '../places/things/landmarks';
import { cloud } from '../places/things/sky';
import { bamboo, blossomTree, pine, willow } from '../places/things/trees';
import { cityGate, townWall } from '../places/things/walls';
import { far, haze } from './air';

type Tree = (pen: Pen, x: number, y: number, size: number, seed: number) => void;

/** Lands by the number of the realm: colours of the sky, and the trees before the wall by place, size and seed. */
const LANDS: readonly {
  sky: readonly [string, string];
  tree: Tree;
  at: readonly (readonly [share: number, size: number, seed: number])[];
}[] = [
  {
    sky: [mix(paper, mist, 0.6), mix(paper, seal, 0.14)],
    tree: blossomTree,
    at: [
      [0.07, 1.2, 1],
      [0.2, 0.9, 2],
      [0.81, 0.95, 3],
      [0.94, 1.25, 4],
    ],
  },
  {
    sky: [mix(mist, azure, 0.25), mix(paper, mist, 0.3)],
    tree: willow,
    at: [
      [0.08, 1, 1],
      [0.92, 1.05, 2],
    ],
  },
  {
    sky: [mix(paper, orange, 0.3), mix(paper, goldLight, 0.5)],
    tree: pine,
    at: [
      [0.05, 1.3, 1],
      [0.17, 0.9, 3],
      [0.84, 0.95, 5],
      [0.95, 1.3, 2],
    ],
  },
  {
    sky: [mix(mist, jade, 0.25), mix(paper, mist, 0.25)],
    tree: bamboo,
    at: [
      [0.05, 1.2, 1],
      [0.16, 1, 3],
      [0.85, 1, 5],
      [0.95, 1.2, 2],
    ],
  },
];

const CARD = [412, 300] as const;
const SHEET = [848, 620] as const;

function drawCamp(pen: Pen, width: number, ground: number, size: number): void {
  palisade(pen, -10, ground + 4, width + 20, 3);
  for (const [share, side] of [
    [0.13, '魏'],
    [0.87, '蜀'],
  ] as const)
    placed(pen, width * share, ground + 26 * size, size, () => tent(pen, 0, 0, side));
  for (const share of [0.27, 0.73]) placed(pen, width * share, ground + 10, 0.8 * size, () => watchTower(pen, 0, 0));
  placed(pen, width / 2, ground + 12, size, () => campGate(pen, 0, 0));
}

function drawTown(pen: Pen, land: number, width: number, ground: number, size: number): void {
  placed(pen, width / 2, ground, size, () => {
    townWall(pen, -width / size, width / size, 0, 92, land + 2);
    cityGate(pen, 0, 0, '', 148);
  });
  const { tree, at } = LANDS[land]!;
  const trees = size / 0.54;
  for (const [share, tall, seed] of at) tree(pen, width * share, ground + 18, tall * trees, seed);
}

const gate = (land: number, isCamp: boolean, area: typeof CARD | typeof SHEET, size: number) => ({
  size: area,
  draw(pen: Pen) {
    const [width, height] = area;
    const ground = height * 0.74;
    sky(pen, area, ...LANDS[land]!.sky);
    fill(pen, oval(width * 0.76, height * 0.2, height * 0.085), mix(seal, paper, 0.42));
    mountains(pen, {
      x: width / 2,
      y: ground - 6,
      width: width * 1.2,
      height: height * 0.4,
      seed: 3 + land * 2,
      isDeep: true,
      color: far,
    });
    haze(pen, width / 2, ground - 10, width * 0.7, 0.7);
    fill(pen, `M0,${ground - 14}H${width}V${height}H0Z`, mix(grass, paperDeep, 0.3));
    if (isCamp) drawCamp(pen, width, ground, size);
    else drawTown(pen, land, width, ground, size);
    const [near, narrow] = [70 * size, 34 * size];
    const way = `M${width / 2 - narrow},${ground}h${2 * narrow}L${width / 2 + near},${height}H${width / 2 - near}Z`;
    fill(pen, way, mix(road, paper, 0.2));
  },
});

const lands = Object.keys(LANDS).map(Number);

/** Two pictures for each land: a card for lists, and a wide one for a realm that is alone on its page. */
export const realmPictures: Pictures = Object.fromEntries(
  lands.flatMap((land) => [
    [`town${land}`, gate(land, false, CARD, 0.54)],
    [`camp${land}`, gate(land, true, CARD, 0.7)],
    [`town${land}Wide`, gate(land, false, SHEET, 1.2)],
    [`camp${land}Wide`, gate(land, true, SHEET, 1.6)],
  ]),
);

const CROWD: readonly FolkName[] = [
  'farmer',
  'peddler',
  'girl',
  'maiden',
  'scholar',
  'merchant',
  'guard',
  'matron',
  'boy',
  'elder',
  'captain',
];
const FOG = [
  [70, 74, 0.9, 1],
  [210, 92, 1.1, -1],
  [340, 70, 0.95, 1],
  [130, 108, 0.8, 1],
  [300, 112, 0.8, -1],
] as const;
const BEFORE = [412, 130] as const;

/** People before the gate: few or many. A closed gate has only fog. */
export const visitorPictures: Pictures = {
  few: {
    size: BEFORE,
    draw(pen) {
      drawFolk(pen, 'girl', 132, 112, 0.72);
      drawFolk(pen, 'courier', 286, 116, 0.78);
    },
  },
  many: {
    size: BEFORE,
    draw(pen) {
      for (const [place, name] of CROWD.entries())
        drawFolk(pen, name, 34 + place * 34, 104 + 10 * ((place * 7) % 3), 0.62, place % 3 ? 'back' : 'front');
    },
  },
  fog: {
    size: BEFORE,
    draw(pen) {
      for (const [x, y, size, flip] of FOG) cloud(pen, x, y, size, flip);
    },
  },
};
