/** The people of the village: two heroes at their leisure, and the villagers. */
import { mix } from '../../../../src/engine/theme/mix';
import { theme } from '../../../../src/engine/theme/theme';
import { oval } from '../../places/paint/paths';
import { type FigurePart, line, shape, wave } from '../battlers/drawing';
import type { Wear } from '../battlers/Wear';
import { wearOf } from '../battlers/wearOf';
import { completeLooks } from '../looks/complete';
import type { Looks } from '../looks/Looks';
import { looksOfHero } from '../officers';
import { film } from './film';
import { sway } from './keys';
import type { Puppet } from './Puppet';

const { paper, paperLine, ink, inkSoft, lacquer, lacquerLight, gold, seal, night, mist } = theme.color;
const wood = mix(lacquerLight, gold, 0.18);
const stone = mix(mix(mist, paperLine, 0.5), inkSoft, 0.12);
const water = mix(mist, night, 0.2);

const shadow = (width: number): FigurePart =>
  shape(oval(0, 1, width, width * 0.2), ink, { soft: true, inner: true, alpha: 0.2 });

const dressed = (id: string, looks: Partial<Looks>): Wear =>
  wearOf(completeLooks(id, { camp: '群', cape: 'none', weapon: 'none', over: 'none', ...looks }));

/* ---- the two sworn brothers ---- */

const guanyu = wearOf(looksOfHero('关羽'));
const glaiveRest = film('rest', guanyu, [
  [8, {}],
  [8, { tilt: 5, drop: 2 }],
]);
const both = { second: 42, weapon: 60, hand: [-30, -98] } as const;
const glaiveDrill = film('drill', guanyu, [
  [5, { ...both, lean: -7, drop: 6, foot: [-30, -9, 0], farFoot: [20, -10, 0] }],
  [
    3,
    { ...both, hand: [2, -96], weapon: 76, lean: 13, drop: 10, foot: [-42, -9, 12], farFoot: [36, -10, 0], flow: 30 },
  ],
  [
    4,
    { ...both, hand: [2, -96], weapon: 78, lean: 13, drop: 10, foot: [-42, -9, 12], farFoot: [36, -10, 0], flow: 14 },
  ],
  [4, { ...both, hand: [-10, -84], weapon: 104, lean: 4, drop: 6, foot: [-34, -9, 0], farFoot: [26, -10, 0] }],
  [5, { ...both, hand: [-18, -92], weapon: 24, lean: -6, drop: 3, foot: [-22, -9, 0], farFoot: [20, -10, 0] }],
]);

export const swordsman: Puppet = {
  pictures: { shadow: shadow(28), ...glaiveRest.pictures, ...glaiveDrill.pictures },
  parts: [
    { name: 'ground', y: 118 },
    { name: 'shadow', parent: 'ground' },
    { name: 'figure', parent: 'ground', picture: 'rest0' },
  ],
  animations: { rest: glaiveRest.animation, drill: glaiveDrill.animation },
};

/** 张飞 at his table: once a butcher, he still cuts the meat himself. */
const zhangfei: Wear = { ...wearOf(looksOfHero('张飞')), arm: 'sabre', cape: undefined };
const chopping = film('chop', zhangfei, [
  [4, { farArm: false, hand: [18, -150], weapon: 4, farHand: [34, -86], lean: -4 }],
  [2, { farArm: false, hand: [36, -96], weapon: 74, farHand: [34, -86], lean: 7, mood: 'fierce' }],
  [2, { farArm: false, hand: [36, -96], weapon: 74, farHand: [34, -86], lean: 7 }],
]);

export const butcher: Puppet = {
  pictures: {
    shadow: shadow(44),
    ...chopping.pictures,
    block: [
      shape('-20,-24* 20,-24* 18,3 0,6 -18,3', wood, {
        shade: [['-24,-20 -8,-20 -8,8 -24,8', mix(wood, ink, 0.34)]],
        lines: [['M-20 -12Q0 -7 20 -12', mix(wood, ink, 0.4), 1.4]],
      }),
      shape(oval(0, -24, 20, 5.4), mix(wood, paper, 0.3)),
      shape('-12,-26 -6,-33 6,-33 13,-28 8,-24 -8,-23', mix(seal, paper, 0.16), {
        edge: 1,
        shade: [['-10,-26 -4,-30 5,-30 2,-25', mix(paper, seal, 0.2)]],
      }),
    ],
  },
  parts: [
    { name: 'ground', y: 112, x: -18 },
    { name: 'shadow', parent: 'ground', x: 14 },
    { name: 'figure', parent: 'ground', picture: 'chop0' },
    { name: 'block', parent: 'ground', x: 38 },
  ],
  animations: { chop: chopping.animation },
};

/* ---- an old man who fishes ---- */

const oldMan = dressed('渔翁', {
  woman: false,
  age: 'old',
  headgear: 'straw',
  clothes: 'robe',
  main: 'hemp',
  trim: 'campDark',
  beard: 'long',
  hair: 'white',
});
const waiting = film('wait', oldMan, [
  [14, { hand: [26, -92], farHand: [34, -96], tilt: 8 }],
  [10, { hand: [26, -91], farHand: [34, -95], tilt: 13, drop: 1.5 }],
]);

export const fisher: Puppet = {
  pictures: {
    shadow: shadow(24),
    ...waiting.pictures,
    rod: [line('M-14 7Q36 -18 72 -32', wood, 2), line('M72 -32L73 50', paperLine, 0.7, { inner: true })],
    float: shape('-2.4,-3 0,-6 2.4,-3 2,3 -2,3', seal, { edge: 1, shade: [['-4,0 4,0 4,5 -4,5', paper]] }),
  },
  parts: [
    { name: 'ground', x: -10, y: 96 },
    { name: 'shadow', parent: 'ground' },
    { name: 'rod', parent: 'ground', x: 12, y: -42 },
    { name: 'figure', parent: 'ground', picture: 'wait0' },
    { name: 'float', parent: 'ground', x: 85, y: 10 },
  ],
  animations: {
    fish: {
      ms: waiting.animation.ms,
      tracks: {
        ...waiting.animation.tracks,
        rod: { rotation: sway(waiting.animation.ms, 0, 1.6) },
        float: { y: sway(waiting.animation.ms, 0, 2.6, 2) },
      },
    },
  },
};

/* ---- two old friends over a game ---- */

const seated = { drop: 30, foot: [4, -7, 0], farFoot: [14, -8, 0], farHand: [22, -84] } as const;
const friend = (id: string, looks: Partial<Looks>) =>
  dressed(id, { woman: false, clothes: 'robe', trim: 'gold', ...looks });
const thinker = film(
  'left',
  friend('棋叟', { age: 'old', headgear: 'wrap', main: 'night', beard: 'long', hair: 'white' }),
  [
    [12, { ...seated, hand: [24, -82], tilt: 6 }],
    [5, { ...seated, hand: [46, -98], tilt: 10, lean: 6 }],
    [4, { ...seated, hand: [46, -94], tilt: 12, lean: 6 }],
    [5, { ...seated, hand: [24, -82], tilt: 6 }],
    [12, { ...seated, hand: [24, -82], tilt: 10 }],
  ],
  'left',
);
const other = film(
  'right',
  friend('棋客', { age: 'adult', headgear: 'scholar', main: 'jade', beard: 'goatee' }),
  [
    [14, { ...seated, hand: [10, -100], tilt: 12 }],
    [10, { ...seated, hand: [10, -100], tilt: 5 }],
    [14, { ...seated, hand: [10, -100], tilt: 9 }],
  ],
  'right',
  true,
);

export const players: Puppet = {
  pictures: {
    shadow: shadow(78),
    ...thinker.pictures,
    ...other.pictures,
    table: [
      shape('-9,-22* 9,-22* 12,4 0,7 -12,4', stone, { shade: [['-14,-22 -3,-22 -4,8 -14,8', mix(stone, ink, 0.26)]] }),
      shape('-28,-27* 28,-27* 28,-21* 0,-18 -28,-21*', stone, {
        shade: [['-30,-22 0,-19 30,-22 30,-16 -30,-16', mix(stone, ink, 0.26)]],
      }),
      shape('M-14 -31L14 -31L18 -25.6L-18 -25.6Z', mix(gold, paper, 0.4), {
        edge: 1,
        lines: [['M-9 -31L-11 -25M-3 -31L-4 -25M3 -31L4 -25M9 -31L11 -25M-16 -28.4H16', lacquer, 0.7]],
      }),
      ...[-8, -2, 6].map((x, index) =>
        shape(oval(x, -29 + index * 0.9, 1.7, 1.1), index % 2 ? paper : ink, { edge: 0.6 }),
      ),
    ],
  },
  parts: [
    { name: 'ground', x: 34, y: 214 },
    { name: 'shadow', parent: 'ground' },
    { name: 'left', parent: 'ground', picture: 'left0', x: -46 },
    { name: 'right', parent: 'ground', picture: 'right0', x: 46 },
    { name: 'table', parent: 'ground', y: 2 },
  ],
  animations: {
    play: {
      ms: thinker.animation.ms,
      tracks: { ...thinker.animation.tracks, ...other.animation.tracks },
    },
  },
};

/* ---- a woman at the river ---- */

const woman = dressed('浣妇', {
  woman: true,
  age: 'adult',
  clothes: 'gown',
  main: 'sky',
  scarf: 'red',
  trim: 'white',
  headgear: 'cloudBun',
});
const bent = { drop: 30, lean: 20, tilt: 8, foot: [0, -7, 0], farFoot: [12, -8, 0] } as const;
const scrubbing = film('scrub', woman, [
  [3, { ...bent, hand: [30, -64], farHand: [38, -66] }],
  [3, { ...bent, hand: [46, -60], farHand: [54, -62], lean: 26 }],
]);

export const washer: Puppet = {
  pictures: {
    shadow: shadow(40),
    ...scrubbing.pictures,
    tub: [
      shape('-20,-13* 20,-13* 16,5 0,8 -16,5', wood, {
        shade: [['-22,-10 -7,-10 -7,9 -22,9', mix(wood, ink, 0.34)]],
        lines: [['M-20 -3Q0 2 20 -3', lacquer, 1.8]],
      }),
      shape(oval(0, -13, 20, 5), water),
      shape('-12,-14 -5,-19 4,-16 11,-18 13,-12 2,-9 -9,-10', mix(seal, paper, 0.3), {
        edge: 1,
        lines: [[wave('-8,-14 0,-13 9,-15'), mix(seal, ink, 0.2), 1]],
      }),
      ...[-15, -11, 14].map((x) => shape(oval(x, -12.6, 2.2), paper, { soft: true, inner: true })),
    ],
  },
  parts: [
    { name: 'ground', x: 26, y: 106 },
    { name: 'shadow', parent: 'ground', x: 10 },
    { name: 'figure', parent: 'ground', picture: 'scrub0' },
    { name: 'tub', parent: 'ground', x: 30, y: 2 },
  ],
  animations: { wash: scrubbing.animation },
};

/* ---- the wheel that lifts the river's water ---- */

const SPOKES = [0, 30, 60, 90, 120, 150];
const RIM = 54;
const around = (angle: number, radius: number) =>
  [Math.cos((angle * Math.PI) / 180) * radius, Math.sin((angle * Math.PI) / 180) * radius] as const;

export const waterWheel: Puppet = {
  pictures: {
    wheel: [
      ...SPOKES.map((angle) => {
        const [x, y] = around(angle, RIM + 8);
        return line(`M${-x} ${-y}L${x} ${y}`, wood, 3.4);
      }),
      line(oval(0, 0, RIM), wood, 5.4),
      line(oval(0, 0, RIM - 17), mix(wood, ink, 0.16), 3.2),
      ...[...SPOKES, ...SPOKES.map((angle) => angle + 180)].map((angle) => {
        const [x, y] = around(angle, RIM + 5);
        const [dx, dy] = around(angle + 90, 8);
        return line(`M${x - dx} ${y - dy}L${x + dx} ${y + dy}`, mix(wood, ink, 0.26), 5.6);
      }),
      shape(oval(0, 0, 8), lacquerLight, { shade: [[oval(-2, -2, 4), wood]] }),
    ],
    stand: [line('M0 0L-22 66M0 0L22 66M-14 42H14', mix(wood, ink, 0.3), 5.4), shape(oval(0, 0, 5.4), gold)],
    splash: [
      line(wave('-34,2 -18,-3 0,2 18,-3 34,2'), paper, 2.4, { inner: true }),
      line(wave('-24,8 -8,4 8,8 24,4'), mix(paper, water, 0.4), 2, { inner: true }),
    ],
    drops: [-18, -6, 8, 20].map((x, index) =>
      shape(oval(x, index % 2 ? -6 : 0, 2, 3.2), mix(paper, water, 0.3), { soft: true, inner: true }),
    ),
  },
  parts: [
    { name: 'axle', x: 22, y: 46 },
    { name: 'wheel', parent: 'axle' },
    { name: 'stand', parent: 'axle' },
    { name: 'drops', parent: 'axle', x: 30, y: 8 },
    { name: 'splash', parent: 'axle', y: 60 },
  ],
  animations: {
    turn: {
      ms: 9000,
      tracks: {
        wheel: {
          rotation: [
            [0, 0],
            [9000, 360, 'linear'],
          ],
        },
        splash: { x: sway(9000, -4, 5, 6), scaleX: sway(9000, 0.94, 1.06, 8) },
        drops: {
          y: Array.from({ length: 12 }, (_, index) => [
            [index * 750, -20, 'hold'] as const,
            [index * 750 + 749, 40, 'quadIn'] as const,
          ]).flat(),
          alpha: Array.from({ length: 12 }, (_, index) => [
            [index * 750, 0.9, 'hold'] as const,
            [index * 750 + 749, 0.1] as const,
          ]).flat(),
        },
      },
    },
  },
};
