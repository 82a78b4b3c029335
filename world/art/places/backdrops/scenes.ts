/** The grounds on which armies meet: a table of their colours and of the things on them. */
import * as color from '../paint/colors';
import { blend, mix } from '../paint/colors';
import type { Sight } from './sights';

const {
  paper,
  paperDeep,
  paperLine,
  mist,
  night,
  jade,
  gold,
  goldLight,
  seal,
  ink,
  inkSoft,
  lacquer,
  lacquerLight,
  white,
  camps,
  stone,
} = color;

export type Scatter =
  'tufts' | 'petals' | 'stones' | 'pools' | 'cracks' | 'bones' | 'furrows' | 'drifts' | 'embers' | 'sparks' | 'clouds';

export interface Backdrop {
  sky: readonly [high: string, low: string];
  sun?: string;
  /** Colour of the ridges. Near ones are darker. */
  ridge: string;
  /** Height of the ridges: 1 is usual, 0 leaves them out. */
  relief: number;
  haze: string;
  ground: string;
  /** Colours of larger patches on the ground. */
  patches: readonly [string, string, string];
  things: readonly (readonly [Scatter, count: number])[];
  /** Row of things along the far edge of the ground. */
  horizon?: 'pines' | 'deadTrees' | 'sea' | 'fire' | 'clouds';
  /** Things in the distance that show where the battle is; none in open country. */
  sight?: Sight;
  /** Share of the haze's colour that covers the things in the distance. Left out, it is that of a clear day. */
  dim?: number;
  /** Great fires in front of the distance: from the left edge, above the horizon, and their size. */
  fires?: readonly (readonly [x: number, above: number, width: number, height: number])[];
  /** Floor in place of open ground: a ship's deck or a paved court. */
  floor?: 'deck' | 'court';
}

const plain = mix(mix(paperLine, jade, 0.2), paper, 0.1);
const paleSky = [mix(mix(mist, night, 0.14), paper, 0.12), mix(paper, mist, 0.12)] as const;
const tones = (ground: string, rich: string, pale: string, deep: string): Pick<Backdrop, 'ground' | 'patches'> => ({
  ground,
  patches: [mix(ground, rich, 0.13), mix(ground, pale, 0.42), mix(ground, deep, 0.24)],
});

const snow = mix(paper, mist, 0.62);
const sand = blend([paperLine, 0.5], [gold, 0.24], [paper, 0.4]);
const swamp = blend([jade, 0.4], [inkSoft, 0.3], [camps.群, 0.2], [mist, 0.3]);
const rock = blend([inkSoft, 0.6], [ink, 0.3], [lacquer, 0.3]);
const clouds = mix(paper, mist, 0.4);
const dry = blend([paperLine, 0.5], [lacquerLight, 0.14], [paperDeep, 0.3]);
const earth = blend([lacquerLight, 0.42], [paperLine, 0.5], [gold, 0.1]);

const grassland: Backdrop = {
  sky: paleSky,
  sun: mix(paper, seal, 0.3),
  ridge: night,
  relief: 1.3,
  haze: mix(paper, mist, 0.42),
  ...tones(plain, jade, paperDeep, jade),
  things: [
    ['tufts', 150],
    ['stones', 34],
  ],
};
const wasteland: Backdrop = {
  sky: [mix(mist, lacquerLight, 0.18), mix(paper, paperLine, 0.3)],
  sun: mix(paper, gold, 0.4),
  ridge: lacquerLight,
  relief: 0.8,
  haze: mix(paper, paperLine, 0.4),
  ...tones(dry, lacquerLight, paper, inkSoft),
  things: [
    ['stones', 90],
    ['cracks', 40],
    ['bones', 5],
  ],
};
const dirtField: Backdrop = {
  sky: paleSky,
  ridge: mix(night, jade, 0.3),
  relief: 0.7,
  haze: mix(paper, mist, 0.4),
  ...tones(earth, lacquerLight, paperLine, lacquer),
  things: [
    ['furrows', 120],
    ['tufts', 50],
    ['stones', 20],
  ],
};

export const scenes = {
  Grassland: grassland,
  Orchard: { ...grassland, relief: 1, things: [...grassland.things, ['petals', 240]], sight: 'orchard' },
  Town: { ...grassland, relief: 1.1, sight: 'town' },
  /** The road on which the people flee, up to the bridge that 张飞 holds alone. */
  Flight: {
    ...grassland,
    sky: [mix(mist, paperLine, 0.24), mix(paper, paperLine, 0.4)],
    relief: 0.9,
    haze: mix(paper, paperLine, 0.4),
    ...tones(mix(plain, dry, 0.5), jade, paperDeep, lacquerLight),
    things: [...grassland.things, ['cracks', 20]],
    sight: 'flight',
  },
  Bamboo: { ...grassland, ridge: mix(night, jade, 0.5), sight: 'bamboo' },
  Reeds: { ...grassland, relief: 0.8, sight: 'reeds' },
  Pool: {
    ...grassland,
    sky: [mix(night, jade, 0.24), mix(mist, jade, 0.3)],
    sun: mix(white, goldLight, 0.3),
    ridge: mix(night, jade, 0.3),
    relief: 1.6,
    haze: mix(mist, jade, 0.22),
    ...tones(blend([plain, 0.5], [jade, 0.24], [mist, 0.26]), jade, mist, night),
    sight: 'pool',
  },
  /** A palace that burns by night. */
  Palace: {
    sky: [mix(night, ink, 0.45), blend([seal, 0.4], [gold, 0.3], [lacquer, 0.4])],
    ridge: mix(night, lacquer, 0.5),
    relief: 0,
    haze: blend([lacquer, 0.5], [night, 0.3], [ink, 0.2]),
    ...tones(blend([stone, 0.4], [lacquer, 0.24], [night, 0.36]), lacquer, lacquerLight, ink),
    things: [
      ['stones', 16],
      ['sparks', 90],
    ],
    sight: 'palace',
    dim: 0.42,
    fires: [
      [120, -8, 210, 150],
      [430, 96, 190, 110],
      [700, 10, 110, 90],
      [960, 150, 300, 120],
      [1235, 8, 130, 100],
      [1500, 92, 200, 120],
      [1810, -10, 190, 140],
    ],
    floor: 'court',
  },
  /** The square of a starving town under yellow banners. */
  Square: {
    ...wasteland,
    sky: [mix(mist, lacquerLight, 0.3), mix(paper, gold, 0.24)],
    ...tones(blend([stone, 0.6], [paperLine, 0.3], [gold, 0.1]), lacquerLight, paper, inkSoft),
    things: [['stones', 26]],
    sight: 'square',
    floor: 'court',
  },
  Wasteland: { ...wasteland, horizon: 'deadTrees' },
  Pass: { ...wasteland, relief: 1.4, sight: 'pass' },
  Ruins: { ...wasteland, sight: 'ruins' },
  DirtField: { ...dirtField, horizon: 'pines' },
  Camp: { ...dirtField, sight: 'camp' },
  Mine: { ...dirtField, relief: 1, sight: 'mine' },
  NightCamp: {
    sky: [mix(night, ink, 0.2), blend([night, 0.45], [seal, 0.25], [gold, 0.3])],
    sun: mix(white, goldLight, 0.3),
    ridge: mix(night, ink, 0.3),
    relief: 0.7,
    haze: mix(night, gold, 0.35),
    ...tones(mix(earth, night, 0.4), lacquer, gold, ink),
    things: [
      ['embers', 30],
      ['tufts', 60],
      ['stones', 30],
    ],
    horizon: 'pines',
  },
  Desert: {
    sky: [mix(mist, goldLight, 0.3), mix(paper, goldLight, 0.3)],
    sun: mix(white, goldLight, 0.4),
    ridge: mix(gold, lacquerLight, 0.4),
    relief: 0.42,
    haze: mix(paper, goldLight, 0.3),
    ...tones(sand, gold, paper, lacquerLight),
    things: [
      ['drifts', 110],
      ['bones', 4],
      ['stones', 12],
    ],
  },
  Snowfield: {
    sky: [mix(mist, night, 0.22), mix(mist, white, 0.5)],
    ridge: mix(night, mist, 0.25),
    relief: 1.2,
    haze: mix(mist, white, 0.5),
    ...tones(snow, mist, white, night),
    things: [
      ['drifts', 90],
      ['stones', 22],
    ],
    horizon: 'pines',
  },
  PoisonSwamp: {
    sky: [mix(mist, camps.群, 0.34), mix(mist, jade, 0.22)],
    ridge: mix(night, camps.群, 0.35),
    relief: 0.6,
    haze: mix(mist, jade, 0.24),
    ...tones(swamp, jade, mist, night),
    things: [
      ['pools', 34],
      ['tufts', 120],
    ],
    horizon: 'deadTrees',
  },
  Lava1: {
    sky: [mix(lacquer, ink, 0.3), mix(seal, gold, 0.35)],
    ridge: lacquer,
    relief: 1.25,
    haze: mix(seal, gold, 0.4),
    ...tones(rock, ink, inkSoft, lacquer),
    things: [
      ['embers', 46],
      ['cracks', 50],
      ['stones', 40],
    ],
    horizon: 'fire',
  },
  Lava2: {
    sky: [mix(ink, night, 0.4), mix(lacquerLight, gold, 0.3)],
    sun: mix(seal, goldLight, 0.4),
    ridge: ink,
    relief: 0.9,
    haze: mix(lacquerLight, gold, 0.24),
    ...tones(mix(rock, lacquerLight, 0.3), seal, inkSoft, ink),
    things: [
      ['embers', 80],
      ['stones', 50],
    ],
    horizon: 'fire',
  },
  Clouds: {
    sky: [mix(mist, camps.魏, 0.26), mix(paper, goldLight, 0.24)],
    sun: mix(white, goldLight, 0.5),
    ridge: camps.魏,
    relief: 0.9,
    haze: mix(white, paper, 0.3),
    ...tones(clouds, goldLight, white, camps.魏),
    things: [
      ['drifts', 40],
      ['clouds', 22],
    ],
    horizon: 'clouds',
  },
  Ship: {
    sky: paleSky,
    sun: mix(paper, seal, 0.3),
    ridge: night,
    relief: 0.5,
    haze: mix(paper, mist, 0.42),
    ...tones(mix(lacquerLight, gold, 0.3), lacquer, paperLine, lacquer),
    things: [],
    horizon: 'sea',
    floor: 'deck',
  },
  /** The ship's deck by moonlight. */
  NightShip: {
    sky: [mix(night, ink, 0.35), mix(night, mist, 0.4)],
    sun: mix(white, goldLight, 0.3),
    ridge: mix(night, ink, 0.3),
    relief: 0.5,
    haze: mix(night, mist, 0.3),
    dim: 0.6,
    ...tones(blend([lacquerLight, 0.4], [night, 0.42], [gold, 0.18]), lacquer, paperLine, lacquer),
    things: [],
    horizon: 'sea',
    floor: 'deck',
  },
} satisfies Record<string, Backdrop>;

export type SceneName = keyof typeof scenes;
