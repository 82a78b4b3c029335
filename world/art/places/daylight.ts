/** Light of the maps: times of day, and the lamps and fires that shine then. */
import type { ThingName } from './tiles/things';

type Spot = readonly [x: number, y: number];

/** Colours that lie over the whole map and change from one place of it to another. */
export interface Sky {
  from: Spot;
  to: Spot;
  tones: readonly (readonly [share: number, tone: string])[];
  /** Brightness that lights add to the ground; 0 while the sun shines. */
  glow: number;
}

export interface Light {
  x: number;
  y: number;
  /** Distance to which it shines, in tiles. */
  reach: number;
  /** Colour that it adds to everything around it. */
  tone: string;
  /** Colour of the ground right below it, nearly as by day. */
  lamp?: string;
  power?: number;
  /** Height of the light as a share of its width. Light on the ground is seen from aslant. */
  flat?: number;
}

export interface Daylight {
  sky: Sky;
  /** Lights besides those of the lamps and fires on the map. */
  lights: readonly Light[];
}

/** Things that can drift through the air of a map, by the names that the game has for them. */
export type AirName =
  | 'petals'
  | 'plums'
  | 'leaves'
  | 'fluff'
  | 'snow'
  | 'drizzle'
  | 'mist'
  | 'dust'
  | 'embers'
  | 'fireflies'
  | 'butterflies'
  | 'dragonflies'
  | 'gulls'
  | 'lanterns';

const fire = { reach: 3.6, tone: '#ff9a4a' };
const lantern = { reach: 1.6, tone: '#ffae5a', lamp: '#ffeccc', power: 0.8, flat: 0.9 };
const pane = { ...lantern, reach: 1.3 };

/** Lights of things, in tiles from the upper left corner of the thing. */
export const lamps: Partial<Record<ThingName, readonly Light[]>> = {
  fireBasket: [{ x: 0.5, y: 0.7, ...fire }],
  campfire: [{ x: 0.5, y: 0.6, ...fire, reach: 3.8 }],
  brazier: [{ x: 0.5, y: 0.4, ...fire, reach: 3 }],
  stove: [{ x: 1, y: 1.4, ...fire, reach: 2.6 }],
  grandTent: [{ x: 2.5, y: 3.9, reach: 4.4, tone: '#ffc877' }],
  commandTent: [{ x: 1.5, y: 2.7, reach: 2.4, tone: '#ffc877', power: 0.7 }],
  watchTower: [{ x: 1, y: 1.1, reach: 1.3, tone: '#ffb562', power: 0.8, flat: 1 }],
  shipLantern: [{ x: 0.73, y: 3.75, reach: 1.7, tone: '#ffa24a', power: 0.85, flat: 0.9 }],
  shipTower: [{ x: 1.5, y: 2.6, reach: 2.4, tone: '#ffc070', power: 0.7 }],
  supper: [{ x: 1.5, y: 0, reach: 4.6, tone: '#ffb868', lamp: '#fff3dc', power: 0.95 }],
  lanternString: [
    { x: 0.4, y: 1.5, ...lantern, reach: 1 },
    { x: 1.3, y: 1.7, ...lantern, reach: 1 },
    { x: 2, y: 1.8, ...lantern, reach: 1 },
    { x: 2.8, y: 1.7, ...lantern, reach: 1 },
    { x: 3.6, y: 1.5, ...lantern, reach: 1 },
  ],
  homeGate: [
    { x: 0.9, y: 2, ...lantern },
    { x: 3.1, y: 2, ...lantern },
  ],
  wayGate: [
    { x: 0.9, y: 1.6, ...lantern },
    { x: 3.1, y: 1.6, ...lantern },
  ],
  lanternPost: [{ x: 0.85, y: 0.7, ...lantern, reach: 2.2 }],
  stoneLantern: [{ x: 0.5, y: 0.9, ...lantern }],
  standingLamp: [{ x: 0.5, y: 0.5, ...lantern, reach: 3 }],
  tavern: [
    { x: 1.3, y: 1.7, ...lantern },
    { x: 2.7, y: 1.7, ...lantern },
  ],
  inn: [
    { x: 1.6, y: 2.6, ...lantern },
    { x: 3.4, y: 2.6, ...lantern },
    { x: 2.5, y: 1.5, ...pane, reach: 1.8 },
  ],
  courtHall: [
    { x: 1, y: 3, ...pane },
    { x: 2.5, y: 2.8, ...lantern },
    { x: 3.5, y: 2.8, ...lantern },
    { x: 5, y: 3, ...pane },
  ],
  manorHall: [
    { x: 1, y: 3, ...pane },
    { x: 2.5, y: 2.8, ...lantern },
    { x: 3.5, y: 2.8, ...lantern },
    { x: 5, y: 3, ...pane },
  ],
  pagoda: [4.2, 3.3, 2.5, 1.7, 0.9].map((y) => ({ x: 1.5, y, ...lantern, reach: 1.5, flat: 0.7 })),
  smithy: [{ x: 1, y: 2.2, ...fire, reach: 2 }],
  shrine: [{ x: 2, y: 2.2, ...lantern }],
  farmhouse: [{ x: 1.1, y: 2.2, ...pane }],
  cottage: [{ x: 2, y: 2.2, ...pane }],
  hut: [{ x: 1.9, y: 2.2, ...pane }],
  residence: [{ x: 2.5, y: 2.2, ...lantern }],
  townhouse: [{ x: 0.9, y: 2.1, ...pane }],
  teahouse: [{ x: 2, y: 2.2, ...lantern }],
};

const sky = (
  from: Spot,
  to: Spot,
  glow: number,
  ...tones: readonly (readonly [share: number, tone: string])[]
): Sky => ({ from, to, glow, tones });

export const skies = {
  /** Just after sunset, with the last red in the west. */
  dusk: sky([14, 4], [38, 16], 0.2, [0, '#e2977a'], [0.45, '#a9829a'], [1, '#7674a2']),
  /** Low sun behind the camp of eighteen armies. */
  war: sky([0, 34], [50, 6], 0.2, [0, '#ffcdae'], [0.4, '#efc2b6'], [1, '#bcb0cf']),
  /** Moonlight on water. */
  night: sky([0, 6], [0, 36], 0.26, [0, '#6079ad'], [0.42, '#4b6096'], [1, '#7084b6']),
  /** Night in a town with so many lanterns that nobody misses the sun. */
  festival: sky([0, 4], [50, 36], 0.24, [0, '#94a4da'], [0.5, '#8492cc'], [1, '#a294c8']),
  /** Blue snow at the end of a short winter day. */
  snowfall: sky([0, 0], [50, 40], 0.22, [0, '#b9bfe4'], [0.6, '#8f9bcb'], [1, '#7c86bd']),
  /** Warm light from the west, before lanterns are needed. */
  evening: sky([14, 20], [44, 34], 0.17, [0, '#fff0d0'], [0.55, '#ffe4c2'], [1, '#eecabc']),
  /** The last hour of sun, with long golden streets. */
  gold: sky([0, 10], [50, 34], 0.12, [0, '#fff6e4'], [0.5, '#ffead6'], [1, '#f6cfcc']),
  /** Sunrise over the water in the east. */
  sunrise: sky([50, 14], [0, 30], 0.08, [0, '#ffe6cc'], [0.45, '#fbe6e0'], [1, '#dadcf0']),
  /** Early morning on the island of the immortals. */
  immortals: sky([0, 0], [24, 15], 0.16, [0, '#ffe6e0'], [0.5, '#f6e0f0'], [1, '#d8e0fa']),
  /** Morning mist over the hills. */
  mist: sky([0, 0], [30, 40], 0, [0, '#d5e6e4'], [0.5, '#e9f2e8'], [1, '#fbfaf0']),
  /** Grey light under rain clouds. */
  rain: sky([0, 0], [50, 40], 0.1, [0, '#a9b8c6'], [0.6, '#bcc9cf'], [1, '#d8dcd6']),
  /** Sand in the air. */
  sand: sky([0, 0], [50, 30], 0, [0, '#f6d29a'], [0.6, '#ffe6bd'], [1, '#f4cf9e']),
  /** Dust of an army in the north. */
  dust: sky([0, 18], [0, 30], 0, [0, '#ecd0a4'], [0.34, '#f9e6c8'], [0.6, '#fffaf0'], [1, '#ffffff']),
  /** Smoke over a town that starves. */
  smoke: sky([0, 0], [50, 40], 0.16, [0, '#ecc9a0'], [0.5, '#dcbca6'], [1, '#b3a2ac']),
  /** Indoors, where only lamps and the stove give light. */
  room: sky([0, 0], [20, 14], 0.16, [0, '#d2b49c'], [0.5, '#dcc0a4'], [1, '#c0a090']),
  /** A ruin by night. */
  ruins: sky([0, 0], [26, 18], 0.3, [0, '#7c6078'], [0.5, '#93646a'], [1, '#5c4a68']),
  /** The tower in which spirits are held. */
  tower: sky([0, 0], [0, 28], 0.22, [0, '#a58ab4'], [0.5, '#b596a0'], [1, '#caa890']),
  /** Mist over deep water, before the sun gets there. */
  pool: sky([0, 0], [30, 23], 0.2, [0, '#8fb4c4'], [0.5, '#a8c8c4'], [1, '#c8d8cc']),
  /** Inside a mountain. */
  cave: sky([0, 0], [26, 20], 0.24, [0, '#8c8ab0'], [1, '#7674a0']),
} satisfies Record<string, Sky>;
