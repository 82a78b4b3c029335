/** Times of day that a map can have, and what shines on it then. */
import type { ThingName } from '../../art/places/tiles/things';

type Spot = readonly [x: number, y: number];

/** Colours from one place of the map to another, which everything below them takes on. */
export interface Sky {
  from: Spot;
  to: Spot;
  tones: readonly (readonly [share: number, tone: string])[];
  /** How much lights add to what they fall on; 0 while the sun shines. */
  glow: number;
}

export interface Light {
  x: number;
  y: number;
  /** In tiles. */
  reach: number;
  /** What it adds. */
  tone: string;
  /** What the ground beneath it looks like: nearly as by day. */
  lamp?: string;
  power?: number;
  /** Light on the ground is seen from aslant. */
  flat?: number;
}

export interface Daylight {
  sky: Sky;
  /** Beside those of the lamps and fires that stand on the map. */
  lights?: readonly Light[];
}

const fire = { reach: 3.6, tone: '#ff9a4a' };
const lantern = { reach: 1.6, tone: '#ffae5a', lamp: '#ffeccc', power: 0.8, flat: 0.9 };
const pane = { ...lantern, reach: 1.3 };

/** Lights of things, counted in tiles from the upper left corner of what they take. */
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
  smithy: [{ x: 1, y: 2.2, ...fire, reach: 2 }],
  shrine: [{ x: 2, y: 2.2, ...lantern }],
  farmhouse: [{ x: 1.1, y: 2.2, ...pane }],
  cottage: [{ x: 2, y: 2.2, ...pane }],
  hut: [{ x: 1.9, y: 2.2, ...pane }],
  residence: [{ x: 2.5, y: 2.2, ...lantern }],
  teahouse: [{ x: 2, y: 2.2, ...lantern }],
};

const sky = (
  from: Spot,
  to: Spot,
  glow: number,
  ...tones: readonly (readonly [share: number, tone: string])[]
): Sky => ({ from, to, glow, tones });

export const skies = {
  /** The sun has just gone; its last red lies in the west. */
  dusk: sky([14, 4], [38, 16], 0.2, [0, '#e2977a'], [0.45, '#a27a92'], [1, '#62608f']),
  /** Moonlight on water. */
  night: sky([0, 6], [0, 20], 0.26, [0, '#6079ad'], [1, '#45598a']),
  /** Warm light from the west, before lanterns are needed. */
  evening: sky([14, 20], [44, 34], 0.17, [0, '#fff0d0'], [0.55, '#ffe4c2'], [1, '#eecabc']),
  /** An army's dust stands in the north. */
  dust: sky([0, 18], [0, 30], 0, [0, '#ecd0a4'], [0.34, '#f9e6c8'], [0.6, '#fffaf0'], [1, '#ffffff']),
} satisfies Record<string, Sky>;
