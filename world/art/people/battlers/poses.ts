/** Poses of fighters, seen from the side and facing right; feet at 0, 0, crown near -200. */
import type { Spot } from './joints';
import type { Wear } from './Wear';

export type Ankle = readonly [x: number, y: number, turn: number];

export interface Pose {
  /** Ankles of the near leg and, below it, of the far one. */
  foot: Ankle;
  farFoot: Ankle;
  /** The near hand and, below it, the far one. */
  hand: Spot;
  farHand: Spot;
  /** True when the far hand holds the weapon. */
  farArm?: boolean;
  /** Angle of the weapon from upright. */
  weapon: number;
  /** Distance along the shaft at which the second hand grips it. */
  second?: number;
  /** Elbow of the arm that draws a bow. */
  elbow?: Spot;
  lean: number;
  tilt: number;
  /** Distance by which the body is lowered. */
  drop: number;
  /** Distances by which a cape flies back and up. */
  flow: number;
  lift: number;
  mood?: 'fierce' | 'pain' | 'asleep';
  gait: 'stand' | 'walk' | 'attack' | 'hurt';
}

export type Moment = 'stand' | 'walk' | 'ready' | 'attack' | 'after' | 'guard' | 'kneel' | 'hurt' | 'cheer';

type Stance = Omit<Pose, 'hand' | 'farHand' | 'weapon'>;

const stances: Readonly<Record<Exclude<Moment, 'after'>, Stance>> = {
  stand: { foot: [-14, -8, 0], farFoot: [14, -10, 0], lean: 0, tilt: 0, drop: 0, flow: 0, lift: 0, gait: 'stand' },
  walk: { foot: [-27, -13, 28], farFoot: [22, -10, -6], lean: 4, tilt: 0, drop: 0, flow: 12, lift: 4, gait: 'walk' },
  ready: {
    foot: [-30, -9, 0],
    farFoot: [20, -10, 0],
    lean: -7,
    tilt: 4,
    drop: 6,
    flow: 4,
    lift: 0,
    gait: 'walk',
    mood: 'fierce',
  },
  attack: {
    foot: [-42, -9, 12],
    farFoot: [36, -10, 0],
    lean: 13,
    tilt: -6,
    drop: 10,
    flow: 34,
    lift: 24,
    gait: 'attack',
    mood: 'fierce',
  },
  guard: {
    foot: [-26, -9, 0],
    farFoot: [22, -10, 0],
    lean: -4,
    tilt: 6,
    drop: 9,
    flow: 0,
    lift: 0,
    gait: 'stand',
    mood: 'fierce',
  },
  kneel: {
    foot: [-36, -7, 40],
    farFoot: [20, -9, 0],
    lean: 16,
    tilt: 14,
    drop: 32,
    flow: 0,
    lift: -10,
    gait: 'stand',
    mood: 'asleep',
  },
  hurt: {
    foot: [-20, -8, 0],
    farFoot: [24, -16, -24],
    lean: -15,
    tilt: -8,
    drop: 3,
    flow: -6,
    lift: 2,
    gait: 'hurt',
    mood: 'pain',
  },
  cheer: { foot: [-16, -8, 0], farFoot: [16, -10, 0], lean: -3, tilt: -6, drop: 0, flow: 8, lift: 4, gait: 'stand' },
};

type Hands = Pick<Pose, 'hand' | 'farHand' | 'weapon'> & Partial<Pose>;
type Style = Readonly<Record<Exclude<Moment, 'after'>, Hands>>;

const NOWHERE: Spot = [0, 0];

const styles = {
  spear: {
    stand: { farArm: true, farHand: [37, -98], weapon: 3, hand: [-25, -84] },
    walk: { hand: [-16, -84], weapon: 60, second: 40, farHand: NOWHERE },
    ready: { hand: [-22, -98], weapon: 78, second: 42, farHand: NOWHERE },
    attack: { hand: [4, -92], weapon: 86, second: 42, farHand: NOWHERE },
    guard: { hand: [-14, -80], weapon: 34, second: 40, farHand: NOWHERE },
    kneel: { farArm: true, farHand: [38, -128], weapon: 4, hand: [-4, -84] },
    hurt: { farArm: true, farHand: [34, -112], weapon: 38, hand: [-66, -108] },
    cheer: { farArm: true, farHand: [40, -138], weapon: 8, hand: [-25, -84] },
  },
  blade: {
    stand: { hand: [-33, -86], weapon: -28, farHand: [25, -86] },
    walk: { hand: [-30, -92], weapon: -40, farHand: [28, -90] },
    ready: { hand: [-34, -146], weapon: -38, farHand: [30, -94] },
    attack: { hand: [32, -126], weapon: 64, farHand: [22, -92] },
    guard: { hand: [18, -112], weapon: -14, farHand: [30, -100] },
    kneel: { hand: [26, -84], weapon: 168, farHand: [22, -92] },
    hurt: { hand: [-48, -104], weapon: -96, farHand: [24, -104] },
    cheer: { hand: [-22, -158], weapon: -6, farHand: [25, -86] },
  },
  bow: {
    stand: { farArm: true, farHand: [34, -92], weapon: 10, hand: [-25, -84] },
    walk: { farArm: true, farHand: [34, -88], weapon: 24, hand: [-28, -90] },
    ready: { farArm: true, farHand: [46, -118], weapon: 8, hand: [14, -122], lean: 0, drop: 4 },
    attack: {
      farArm: true,
      farHand: [52, -130],
      weapon: 0,
      hand: [-4, -131],
      elbow: [-40, -126],
      foot: [-30, -9, 0],
      farFoot: [28, -10, 0],
      lean: -2,
      tilt: 0,
      drop: 5,
    },
    guard: { farArm: true, farHand: [36, -112], weapon: -30, hand: [10, -104] },
    kneel: { farArm: true, farHand: [36, -76], weapon: 20, hand: [-4, -84] },
    hurt: { farArm: true, farHand: [38, -118], weapon: 40, hand: [-64, -112] },
    cheer: { farArm: true, farHand: [38, -156], weapon: 20, hand: [-25, -84] },
  },
  fan: {
    stand: { foot: [-9, -6, 0], farFoot: [11, -8, 0], hand: [29, -98], weapon: 34, farHand: [18, -94] },
    walk: { foot: [-16, -8, 14], farFoot: [16, -8, 0], hand: [26, -84], weapon: 74, farHand: [30, -92] },
    ready: { foot: [-14, -8, 0], farFoot: [14, -8, 0], hand: [8, -104], weapon: -20, farHand: [38, -108], drop: 2 },
    attack: {
      foot: [-24, -8, 0],
      farFoot: [24, -9, 0],
      lean: 6,
      drop: 3,
      hand: [40, -140],
      weapon: 52,
      farHand: [42, -104],
    },
    guard: { foot: [-12, -8, 0], farFoot: [13, -8, 0], hand: [26, -116], weapon: 6, farHand: [26, -100], drop: 3 },
    kneel: { foot: [-20, -7, 20], farFoot: [16, -8, 0], hand: [24, -80], weapon: 120, farHand: [24, -84] },
    hurt: { foot: [-14, -8, 0], farFoot: [18, -12, -16], hand: [-62, -120], weapon: -60, farHand: [38, -116] },
    cheer: { foot: [-9, -6, 0], farFoot: [11, -8, 0], hand: [34, -138], weapon: 16, farHand: [18, -94] },
  },
  pole: {
    stand: { foot: [-17, -8, 0], farFoot: [17, -10, 0], hand: [-44, -92], weapon: -13, farHand: [22, -88] },
    walk: { hand: [-36, -92], weapon: -16, farHand: [30, -96] },
    ready: { hand: [-30, -98], weapon: 60, second: 42, farHand: NOWHERE },
    attack: { hand: [2, -96], weapon: 74, second: 42, farHand: NOWHERE },
    guard: { hand: [-14, -80], weapon: 34, second: 40, farHand: NOWHERE },
    kneel: { farArm: true, farHand: [38, -128], weapon: 4, hand: [-4, -84] },
    hurt: { hand: [-66, -100], weapon: -40, farHand: [34, -118] },
    cheer: { hand: [-46, -116], weapon: -12, farHand: [22, -88] },
  },
  rider: {
    stand: { hand: [-12, -90], weapon: 46, farHand: [26, -96] },
    walk: { hand: [-14, -92], weapon: 42, farHand: [28, -96] },
    ready: { hand: [-24, -104], weapon: 64, farHand: [28, -96], lean: -6, drop: 0 },
    attack: { hand: [6, -96], weapon: 92, farHand: [34, -98], lean: 16, tilt: -8, drop: 0 },
    guard: { hand: [-6, -100], weapon: 118, farHand: [28, -96], drop: 0 },
    kneel: { hand: [-12, -90], weapon: 46, farHand: [26, -96], drop: 0 },
    hurt: { hand: [-44, -102], weapon: -46, farHand: [26, -100], lean: -14, drop: 0 },
    cheer: { hand: [-34, -116], weapon: -26, farHand: [26, -96] },
  },
} satisfies Record<string, Style>;

function styleOf({ arm, horse, armour }: Wear): Style {
  if (horse) return arm === 'bow' ? styles.bow : styles.rider;
  if (arm === 'bow') return styles.bow;
  if (arm === 'fan' || arm === 'roundFan' || (armour === 'robe' && arm === 'none')) return styles.fan;
  if (arm === 'spear') return styles.spear;
  return arm === 'sabre' || arm === 'sword' || arm === 'mace' || arm === 'none' ? styles.blade : styles.pole;
}

/** The moment after a strike: half way back to standing guard. */
function halfBack(strike: Pose): Pose {
  const ease = (value: number) => value * 0.55;
  const [x, y] = strike.hand;
  return {
    ...strike,
    lean: ease(strike.lean),
    drop: ease(strike.drop),
    flow: ease(strike.flow),
    lift: ease(strike.lift),
    hand: strike.elbow ? [x + 12, y + 22] : [x - 12, y + 8],
    elbow: undefined,
    weapon: strike.elbow ? strike.weapon : strike.weapon + 16,
  };
}

export function poseOf(wear: Wear, moment: Moment): Pose {
  const style = styleOf(wear);
  if (moment === 'after') return halfBack(poseOf(wear, 'attack'));
  return { ...stances[moment], ...style[moment] };
}
