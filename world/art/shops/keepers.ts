/** Shopkeepers behind their counters, who breathe while the player looks at the goods. */
import { basename } from 'node:path';
import type { AnimationEntry, PartEntry } from '../../../src/engine/skeleton/format';
import { shops } from '../../tables/features/shops';
import type { Pen } from '../canvas';
import { chance } from '../chance';
import { cel } from '../interface/cel';
import { disc, group, paint, path, type Shape } from '../interface/shapes';
import type { Looks } from '../people/looks/Looks';
import { sway } from '../people/skeletons/keys';
import type { Puppet } from '../people/skeletons/Puppet';
import { BREATH, bust } from '../people/skeletons/patrons';
import { looksOfFolk } from '../people/townsfolk';
import { gold, goldLight, ink, iron, jade, orange, paper, seal, violet, wood } from './colors';
import { flame, ROOM } from './rooms';
import * as ware from './wares';
import { at } from './wares';

/** Place of a keeper's origin on the usual screen. */
export const FOOT = { x: 295, y: 1080 };
const SIZE = 2.02;
/** Pixels drawn for each pixel shown of a counter. Fewer are enough for something so large. */
const COUNTER = 0.6;

// ---------------------------------------------------------------- counters

const board = (...goods: readonly Shape[]): Shape[] => [
  cel(wood, `M${ROOM.left - 9},936H578V1090H${ROOM.left - 9}Z`, [0, -14]),
  path(`M${ROOM.left},968H578`, { line: gold, width: 3 }),
  path(`M${ROOM.left},1010H578M${ROOM.left},1050H578`, { line: ink, width: 2, alpha: 0.35 }),
  ...goods,
];

/** The smith's anvil, with a glowing blade on it. */
const anvil: readonly Shape[] = [
  group(
    [300, 950],
    cel(wood, 'M-150,116H170V220H-150Z', [-8, -4]),
    path('M-96,118V220M-30,118V220M50,118V220M112,118V220', { line: ink, width: 2, alpha: 0.4 }),
    cel(iron, 'M-84,54C-54,72 -60,96 -112,118H132C82,96 76,72 106,54Z', [-12, -4]),
    cel(
      iron,
      'M-236,-2C-214,-12 -180,-14 -150,-14H186L196,-4V34C196,44 186,48 170,48C120,58 40,62 -10,62C-70,62 -116,58 -140,44C-190,42 -226,24 -236,-2Z',
      [-6, -22],
    ),
    path('M-196,-6C-120,-11 80,-10 178,-8', { line: paper, width: 4, alpha: 0.7 }),
    cel(orange, 'M-150,-32C-134,-46 -116,-50 -96,-50H96V-20H-96C-116,-20 -134,-22 -150,-32Z', [0, -8]),
    path('M-134,-34C-120,-42 -110,-43 -94,-43H92V-36H-94Z', { fill: goldLight }),
    cel(iron, 'M96,-43H196V-27H96Z', [0, -5]),
    ...(
      [
        [ink, 15],
        [iron, 8],
      ] as const
    ).map(([line, width]) => path('M176,-40C220,-50 246,-46 268,-36M176,-30C220,-20 246,-20 268,-14', { line, width })),
  ),
];

const counters: Readonly<Record<string, readonly Shape[]>> = {
  smith: anvil,
  doctor: board(
    at(96, 966, ware.mortar),
    at(440, 962, ware.packet),
    at(520, 970, ware.packet),
    at(480, 922, ware.packet),
  ),
  innkeeper: board(at(78, 968, ware.wineJar(jade), 1.25), at(440, 966, ware.bowl), at(520, 972, ware.bowl)),
  merchant: board(at(210, 930, ware.abacus, 1, -3), at(452, 950, ware.ingot, 1.05), at(526, 966, ware.ingot, 1.05)),
  peddler: board(
    at(86, 966, ware.basket(seal), 1.1),
    at(450, 968, ware.bale(violet, 36)),
    at(522, 968, ware.bale(jade, 36)),
  ),
  official: board(at(120, 970, ware.scroll(seal)), at(150, 938, ware.scroll(jade)), at(470, 968, ware.scroll(gold))),
  captain: board(at(300, 972, ware.sheathed, 1.1)),
  farmhand: board(at(84, 968, ware.basket(gold), 1.1), at(490, 968, ware.basket(jade), 1.1)),
  priest: board(at(470, 966, ware.censer, 0.9), at(90, 968, ware.candle)),
};

// ---------------------------------------------------------------- the smith's fire

const SPARKS = 26;
const sparks: readonly Shape[] = Array.from({ length: SPARKS }, (_, spark) => {
  const draw = (question: string) => chance('spark', `${spark}${question}`);
  const angle = -Math.PI * (0.08 + 0.84 * draw('turn'));
  const reach = 60 + 150 * draw('reach');
  const [x, y] = [Math.cos(angle), Math.sin(angle)];
  return path(
    `M${x * reach * 1.3 - 20},${y * reach * 0.7 - 46}l${x * (6 + 14 * draw('length'))},${y * (6 + 10 * draw('height'))}`,
    { line: spark % 3 ? goldLight : orange, width: 2.5 + 2.5 * draw('width') },
  );
});
const heat: readonly Shape[] = [1, 0.72, 0.46].map((part) => disc(-10, -34, 170 * part, { fill: orange, alpha: 0.16 }));

const drawn =
  (shapes: readonly Shape[], scale: number, x = 0, y = 0) =>
  (pen: Pen) => {
    pen.scale(scale, scale);
    pen.translate(-x, -y);
    paint(pen, shapes);
  };
const shown = (name: string, scale: number, more: Partial<PartEntry> = {}): PartEntry => ({
  name,
  scaleX: 1 / scale,
  scaleY: 1 / scale,
  ...more,
});
const onStage = (x: number, y: number) => ({ x: x - FOOT.x, y: y - FOOT.y });

const SMITHY: Pick<Puppet, 'pictures'> & { far: PartEntry[]; near: PartEntry[]; tracks: AnimationEntry['tracks'] } = {
  pictures: {
    bigFlame: drawn(flame, 1.2),
    smallFlame: drawn(flame, 0.84),
    heat: drawn(heat, COUNTER),
    sparks: drawn(sparks, 1),
  },
  far: [
    { name: 'bigFlame', ...onStage(92, 754) },
    { name: 'smallFlame', ...onStage(26, 756) },
  ],
  near: [shown('heat', COUNTER, onStage(300, 950)), { name: 'sparks', ...onStage(300, 950) }],
  tracks: {
    bigFlame: { scaleY: sway(BREATH, 1, 1.12, 5), scaleX: sway(BREATH, 1, 0.95, 4) },
    smallFlame: { scaleY: sway(BREATH, 1.08, 0.94, 6) },
    heat: { alpha: sway(BREATH, 0.7, 1, 3) },
    sparks: {
      alpha: sway(BREATH, 1, 0.25, 4),
      scaleX: sway(BREATH, 0.96, 1.06, 4),
      scaleY: sway(BREATH, 0.92, 1.1, 4),
    },
  },
};

// ---------------------------------------------------------------- people

function keeper(looks: Looks, counter?: readonly Shape[], fire?: typeof SMITHY): Puppet {
  const person = bust(looks, SIZE);
  return {
    ...person,
    pictures: {
      ...person.pictures,
      ...(counter && { counter: drawn(counter, COUNTER, FOOT.x, FOOT.y) }),
      ...fire?.pictures,
    },
    parts: [
      ...(fire?.far ?? []),
      ...person.parts.map((part) => ({ ...part, y: 36 })),
      ...(counter ? [shown('counter', COUNTER)] : []),
      ...(fire?.near ?? []),
    ],
    animations: { stand: { ms: BREATH, tracks: { ...person.animations.stand!.tracks, ...fire?.tracks } } },
  };
}

function looksOf(name: string): Looks {
  const looks = looksOfFolk(name);
  if (!looks) throw new Error(`Nobody among the townsfolk is called ${name}`);
  return looks;
}

const names = new Set(shops.flatMap((shop) => (shop ? [basename(shop.spine, '.sk')] : [])));

/** Keepers by name. The hawker in the street has no counter. */
export const keepers: Readonly<Record<string, Puppet>> = {
  ...Object.fromEntries(
    [...names].map((name) => [name, keeper(looksOf(name), counters[name], name === 'smith' ? SMITHY : undefined)]),
  ),
  hawker: keeper({
    ...looksOf('peddler'),
    eyes: 'calm',
    brows: 'flat',
    face: 'round',
    cap: 'red',
    clothes: 'robe',
    main: 'jade',
    trim: 'gold',
    weapon: 'none',
  }),
};
