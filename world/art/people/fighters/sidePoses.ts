/** How fighters stand, walk, strike and fall, seen from the side. */
import type { Spot } from './bones';
import type { Mood } from './heads';

/** Where an ankle is, and how much the foot is turned. */
export type Foot = readonly [x: number, y: number, angle: number];

/**
 * Feet and body without the hands, so that one stance serves several ways of handling a weapon.
 * Ankles are measured from the ground at y 0 and do not sink with the body.
 */
export interface Stance {
  nearFoot: Foot;
  farFoot: Foot;
  /** The body leans forward by so many degrees and sinks by so many pixels. */
  lean: number;
  sink: number;
  /** The head bows. */
  nod: number;
  /** How far cape and skirts blow back. */
  wind: number;
  mood: Mood;
}

export interface Hold {
  /** Hands as if the body stood upright. */
  nearHand: Spot;
  /**
   * Unused when `grip` is set, since the far hand is then worked out along the shaft; `both`
   * passes [0, 0] for that reason.
   */
  farHand: Spot;
  /** Which hand holds the weapon, and its angle. */
  hand: 'near' | 'far';
  /**
   * In degrees: 0 points up, 90 forward, and negative values lean backward. Past 90 the tip dips,
   * as at 118 in the blade's `follow`.
   */
  angle: number;
  /** The other hand grips the shaft so far above the first. */
  grip?: number;
  /** The bow is drawn. */
  drawn?: boolean;
}

export interface Pose extends Stance, Hold {}

/**
 * `rest` is spread last so that its values replace the defaults, which give an upright, calm body
 * in still air.
 */
const stance = (nearFoot: Foot, farFoot: Foot, rest: Partial<Stance> = {}): Stance => ({
  nearFoot,
  farFoot,
  lean: 0,
  sink: 0,
  nod: 0,
  wind: 0,
  mood: 'calm',
  ...rest,
});

/**
 * `walk` and `stride` are the two wide steps with the legs exchanged; `pass` and `swap` are the
 * moments between, when the feet are close, one of them is lifted and the body rises by 1.
 * `satisfies` checks the entries yet keeps their exact names, from which Motion is taken.
 */
export const stances = {
  stand: stance([-14, -8, 0], [14, -10, 0]),
  breathe: stance([-14, -8, 0], [14, -10, 0], { sink: 2, nod: 2 }),
  walk: stance([-27, -13, 28], [22, -10, -6], { lean: 4, wind: 12 }),
  pass: stance([6, -9, 0], [-8, -20, 30], { lean: 3, wind: 10, sink: -1 }),
  stride: stance([24, -9, -6], [-24, -15, 28], { lean: 4, wind: 12 }),
  swap: stance([-6, -19, 30], [8, -10, 0], { lean: 3, wind: 10, sink: -1 }),
  ready: stance([-26, -9, 0], [20, -10, 0], { lean: -6, sink: 7, wind: 6, mood: 'fierce' }),
  strike: stance([-42, -9, 12], [36, -10, 0], { lean: 13, sink: 10, nod: -6, wind: 34, mood: 'fierce' }),
  follow: stance([-34, -9, 8], [32, -10, 0], { lean: 9, sink: 8, nod: -3, wind: 22, mood: 'fierce' }),
  shoot: stance([-30, -9, 0], [28, -10, 0], { lean: -2, sink: 5, mood: 'fierce' }),
  cast: stance([-20, -8, 0], [20, -9, 0], { lean: 3, sink: 2, wind: 12, mood: 'fierce' }),
  guard: stance([-24, -9, 0], [22, -10, 0], { lean: -4, sink: 12, nod: 4, mood: 'fierce' }),
  hurt: stance([-20, -8, 0], [24, -16, -24], { lean: -15, sink: 3, nod: -8, wind: -6, mood: 'pain' }),
  kneel: stance([-40, -15, 58], [20, -10, 0], { lean: 12, sink: 31, nod: 16, mood: 'pain' }),
  slump: stance([-40, -15, 58], [20, -10, 0], { lean: 22, sink: 34, nod: 28, mood: 'asleep' }),
  dazed: stance([-12, -8, 0], [16, -10, 0], { lean: 8, sink: 4, nod: 18, mood: 'pain' }),
  cheer: stance([-15, -8, 0], [15, -10, 0], { lean: -4, nod: -6, wind: 6 }),
} satisfies Record<string, Stance>;

/**
 * A new stance becomes a Motion by itself, and the tables typed by Hands then need a hold for it
 * too; only `dazed` is exempt.
 */
export type Motion = keyof typeof stances;

/** How a weapon is handled: long shafts in both hands, blades in one, and so on. */
export type Style = 'shaft' | 'blade' | 'pair' | 'bow' | 'fan' | 'rider';

const hold = (
  hand: 'near' | 'far',
  nearHand: Spot,
  farHand: Spot,
  angle: number,
  rest: Pick<Hold, 'grip' | 'drawn'> = {},
): Hold => ({ hand, nearHand, farHand, angle, ...rest });

/** Both hands on the shaft; the far one follows from the grip. */
const both = (near: Spot, angle: number, grip = 42) => hold('near', near, [0, 0], angle, { grip });

/** Somebody who is dazed lets his hands hang. */
type Hands = Exclude<Motion, 'dazed'>;

/**
 * At rest the shaft stands nearly upright in the far hand; for walking, striking and guarding both
 * hands take it. From `ready` over `strike` to `follow` its angle goes 74, 88, 98, so it levels
 * out and then dips.
 */
const shaft: Record<Hands, Hold> = {
  stand: hold('far', [-25, -84], [37, -98], 3),
  breathe: hold('far', [-25, -83], [37, -97], 3),
  walk: both([-16, -84], 60, 40),
  pass: both([-15, -85], 58, 40),
  stride: both([-16, -84], 60, 40),
  swap: both([-15, -85], 58, 40),
  ready: both([-26, -96], 74),
  strike: both([8, -92], 88),
  follow: both([2, -88], 98),
  shoot: both([4, -92], 86),
  cast: hold('far', [-14, -126], [36, -116], 8),
  guard: both([-8, -84], 24),
  hurt: hold('far', [-66, -108], [34, -112], 38),
  kneel: hold('far', [-4, -74], [38, -92], 4),
  slump: hold('far', [2, -66], [38, -84], 6),
  cheer: hold('far', [-28, -88], [36, -116], 10),
};

/**
 * The near hand swings the blade from back to front: angle -52 in `ready`, 68 in `strike`, 118 in
 * `follow`, while the hand travels from x -38 to 34 and then drops from -122 to -88.
 */
const blade: Record<Hands, Hold> = {
  stand: hold('near', [-33, -86], [25, -86], -28),
  breathe: hold('near', [-33, -85], [25, -85], -27),
  walk: hold('near', [-30, -92], [28, -90], -40),
  pass: hold('near', [-31, -90], [27, -89], -36),
  stride: hold('near', [-30, -92], [28, -90], -40),
  swap: hold('near', [-31, -90], [27, -89], -36),
  ready: hold('near', [-38, -142], [30, -94], -52),
  strike: hold('near', [34, -122], [22, -92], 68),
  follow: hold('near', [32, -88], [20, -92], 118),
  shoot: hold('near', [32, -126], [22, -92], 64),
  cast: hold('near', [22, -146], [30, -104], 20),
  guard: hold('near', [16, -112], [32, -104], -18),
  hurt: hold('near', [-48, -104], [24, -104], -96),
  kneel: hold('near', [26, -84], [16, -72], 172),
  slump: hold('near', [26, -78], [14, -64], 172),
  cheer: hold('near', [-20, -170], [22, -86], 12),
};

/**
 * Starts as a copy of `blade` and replaces what differs; `shoot`, `cast`, `kneel` and `slump`
 * remain the blade's, so changing them there changes them here. The far hand matters more, as it
 * carries the second weapon, turned 22 degrees further.
 */
const pair: Record<Hands, Hold> = {
  ...blade,
  stand: hold('near', [-32, -86], [34, -88], -24),
  breathe: hold('near', [-32, -85], [34, -87], -23),
  walk: hold('near', [-30, -92], [34, -94], -34),
  pass: hold('near', [-31, -90], [34, -92], -32),
  stride: hold('near', [-30, -92], [34, -94], -34),
  swap: hold('near', [-31, -90], [34, -92], -32),
  ready: hold('near', [-38, -138], [8, -150], -44),
  strike: hold('near', [26, -104], [44, -122], 72),
  follow: hold('near', [26, -84], [42, -92], 104),
  guard: hold('near', [14, -110], [34, -112], 28),
  hurt: hold('near', [-50, -106], [38, -116], -80),
  cheer: hold('near', [-24, -168], [30, -166], 4),
};

/**
 * The far hand holds the bow and the near one pulls. While `drawn`, the hands are 56 apart in x,
 * from -4 to 52, which matches the pulled string in side.ts. In `follow` the string is straight
 * again and the near hand has gone on back to -22.
 */
const bow: Record<Hands, Hold> = {
  stand: hold('far', [-25, -84], [34, -92], 10),
  breathe: hold('far', [-25, -83], [34, -91], 10),
  walk: hold('far', [-28, -90], [34, -88], 24),
  pass: hold('far', [-26, -88], [34, -88], 22),
  stride: hold('far', [-18, -90], [34, -88], 24),
  swap: hold('far', [-22, -88], [34, -88], 22),
  ready: hold('far', [38, -126], [50, -126], 2),
  strike: hold('far', [-4, -131], [52, -130], 0, { drawn: true }),
  follow: hold('far', [-22, -134], [52, -130], 0),
  shoot: hold('far', [-4, -131], [52, -130], 0, { drawn: true }),
  cast: hold('far', [8, -150], [40, -140], -30),
  guard: hold('far', [22, -108], [34, -110], 32),
  hurt: hold('far', [-64, -112], [38, -118], 40),
  kneel: hold('far', [14, -74], [36, -86], 20),
  slump: hold('far', [12, -66], [34, -78], 30),
  cheer: hold('far', [-26, -88], [30, -168], 20),
};

/**
 * The near hand holds the fan, for the most part in front of the body; the stroke runs from angle
 * -10 in `ready` over 62 to 96.
 */
const fan: Record<Hands, Hold> = {
  stand: hold('near', [29, -98], [18, -94], 34),
  breathe: hold('near', [29, -96], [18, -93], 42),
  walk: hold('near', [26, -84], [30, -92], 74),
  pass: hold('near', [26, -86], [29, -92], 66),
  stride: hold('near', [26, -84], [30, -92], 74),
  swap: hold('near', [26, -86], [29, -92], 66),
  ready: hold('near', [-10, -140], [34, -98], -10),
  strike: hold('near', [42, -138], [42, -104], 62),
  follow: hold('near', [40, -112], [40, -100], 96),
  shoot: hold('near', [40, -140], [42, -104], 52),
  cast: hold('near', [22, -158], [38, -128], 8),
  guard: hold('near', [30, -124], [32, -100], 10),
  hurt: hold('near', [-62, -120], [38, -116], -60),
  kneel: hold('near', [28, -72], [26, -78], 100),
  slump: hold('near', [26, -62], [24, -70], 124),
  cheer: hold('near', [26, -150], [20, -96], 16),
};

/** The hand that holds no weapon has the reins. */
const rider: Record<Hands, Hold> = {
  stand: hold('near', [-12, -90], [26, -96], 46),
  breathe: hold('near', [-12, -89], [26, -95], 46),
  walk: hold('near', [-14, -92], [28, -96], 42),
  pass: hold('near', [-13, -91], [27, -96], 44),
  stride: hold('near', [-14, -92], [28, -96], 42),
  swap: hold('near', [-13, -91], [27, -96], 44),
  ready: hold('near', [-26, -112], [28, -96], 70),
  strike: hold('near', [10, -96], [34, -98], 92),
  follow: hold('near', [14, -90], [34, -98], 104),
  shoot: hold('near', [10, -96], [34, -98], 92),
  cast: hold('near', [10, -140], [28, -98], 12),
  guard: hold('near', [6, -104], [28, -98], 18),
  hurt: hold('near', [-44, -102], [26, -100], -66),
  kneel: hold('near', [-8, -82], [26, -90], 64),
  slump: hold('near', [-4, -74], [24, -84], 76),
  cheer: hold('near', [-14, -158], [26, -96], 10),
};

const holds: Readonly<Record<Style, Readonly<Record<Hands, Hold>>>> = { shaft, blade, pair, bow, fan, rider };

/**
 * A bow's `strike` takes the `shoot` stance, leaning -2 rather than 13, which keeps the shoulders
 * near the hands given for the drawn string. `dazed` has its own stance but no hold, so the hands
 * of `breathe` are used. Stance and Hold share no key, so neither spread overwrites the other.
 */
export const poseOf = (motion: Motion, style: Style): Pose => ({
  ...stances[style === 'bow' && motion === 'strike' ? 'shoot' : motion],
  ...holds[style][motion === 'dazed' ? 'breathe' : motion],
});
