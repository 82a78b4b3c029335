/** Eyes and brows, drawn around the middle of an eye whose outer corner lies on the left. */
import type { Brows, Eyes, Gaze, Looks } from '../looks/Looks';
import type { Brush } from './Brush';
import { flat, type Mark, paintAll, wisp } from './marks';

interface EyeShape {
  /** Distance from the middle to a corner. */
  reach: number;
  /** Heights of the opening above and below the middle. */
  lid: number;
  lower: number;
  /** Height of the outer corner above the inner one. */
  slant: number;
  iris: number;
  lash: number;
  /** Length of the lashes beyond the outer corner. */
  tail?: number;
  /** Height of the lid's fold above the eye. */
  fold?: number;
}

const eyeShapes: Readonly<Record<Eyes, EyeShape>> = {
  calm: { reach: 10, lid: 3.5, lower: 2.6, slant: 1, iris: 4.3, lash: 2, fold: 3.4 },
  sharp: { reach: 10.4, lid: 2.8, lower: 2.1, slant: 3, iris: 3.8, lash: 2.6, tail: 0.8 },
  fierce: { reach: 10.4, lid: 4, lower: 3, slant: 3.4, iris: 3.5, lash: 3, tail: 1 },
  kind: { reach: 10, lid: 3.7, lower: 1.8, slant: -1.6, iris: 3.7, lash: 1.8, fold: 3.6 },
  /** Long, narrow and drawn up to the temples. */
  phoenix: { reach: 12, lid: 2.9, lower: 1.7, slant: 5, iris: 3.5, lash: 2.6, tail: 4 },
  /** Narrow slits. */
  narrow: { reach: 10.6, lid: 2, lower: 1.3, slant: 1.8, iris: 3.3, lash: 2, tail: 1.4, fold: 3 },
  /** Wide open, with white all around. */
  round: { reach: 10.4, lid: 6.4, lower: 5.2, slant: 1.4, iris: 3.9, lash: 2.2 },
  /** Half closed under heavy lids. */
  heavy: { reach: 10.4, lid: 2.6, lower: 3.2, slant: -0.6, iris: 4, lash: 2.2, fold: 4.6 },
  /** Large and awake, as young people have them. */
  bright: { reach: 10, lid: 4.6, lower: 3.4, slant: 1.4, iris: 4.9, lash: 2, fold: 3 },
  soft: { reach: 10, lid: 4.6, lower: 3.2, slant: 1.6, iris: 5, lash: 2.4, tail: 3.6 },
  almond: { reach: 11, lid: 3.7, lower: 2.3, slant: 3.4, iris: 4.4, lash: 2.6, tail: 4, fold: 2.8 },
};

const INNER_CORNER = 1.6;
const SIZE = 1.14;
/** Largest reach of the far eye. A longer one would run into the edge of the face. */
const ROOM = 10.4;

const round = (x: number, y: number, radius: number) =>
  `M${x - radius},${y}a${radius},${radius} 0 1 0 ${2 * radius},0a${radius},${radius} 0 1 0 ${-2 * radius},0Z`;

/** Outlines of the eye itself, and of the upper lid with its lashes. */
function outlinesOf({ reach, lid, lower, slant, lash, tail = 0 }: EyeShape): [white: string, lashes: string] {
  const [near, far] = [reach * 0.4, reach * -0.55];
  // The curve reaches only three quarters of the height of its control points.
  const [top, bottom] = [lid / 0.75, lower / 0.75];
  const white =
    `M${-reach},${-slant}C${far},${-slant - top} ${near},${-top} ${reach - 1},${INNER_CORNER}` +
    `C${near},${bottom} ${far},${bottom} ${-reach},${-slant}Z`;
  const end = `${-reach - 1.6 - tail},${-slant - 0.4 - tail * 0.5}`;
  const lashes =
    `M${end}C${far},${-slant - top - lash} ${near},${-top - lash} ${reach},${INNER_CORNER + 0.6}` +
    `C${near},${1.2 - top} ${far},${1.2 - slant - top} ${end}Z`;
  return [white, lashes];
}

/** Paints the iris and the light in it. Black eyes have no pupil of their own. */
function paintIris(brush: Brush, { iris: tint }: Looks, x: number, radius: number): void {
  brush.fill(round(x, -0.8, radius), 'ink');
  if (tint) {
    brush.fill(round(x, -0.2, radius - 1), tint);
    brush.fill(round(x, -0.6, radius * 0.4), 'ink');
  }
  brush.fill(round(x - 1.2, -2.2, 1.3), 'paper');
}

/** The fold of the lid above an eye. */
function foldOf({ reach, lid, slant, fold }: EyeShape): Mark[] {
  if (!fold) return [];
  const y = -lid - fold;
  return [wisp('skin--', 0.7, -reach, y * 0.7 - slant, -1, y * 1.5 - slant * 0.5, reach * 0.8, y * 0.6)];
}

/** Paints marks at a place, stretched. A width below 0 mirrors them. */
const placed =
  (x: number, y: number, width: number, height: number, ...marks: readonly Mark[]): Mark =>
  (brush) => {
    const { pen } = brush;
    pen.save();
    pen.translate(x, y);
    pen.scale(width, height);
    paintAll(brush, marks);
    pen.restore();
  };

/** Way of the iris to the side that the face looks to. */
const glances: Readonly<Partial<Record<Gaze, number>>> = { aside: 3.6, back: -4.4 };

/** The near eye of somebody who aims is almost shut. */
const AIMING: Partial<EyeShape> = { lid: 0.9, lower: 0.8, fold: 3.4 };

/** Eyes of which only the lids are seen. */
const closed: Readonly<Partial<Record<Gaze, readonly Mark[]>>> = {
  down: [
    wisp('ink', 1.9, -13.6, -2.4, -3, 8.4, 10, 2.4),
    wisp('ink', 0.8, -8, 1, -11, 2.6, -14, 2.6),
    wisp('skin--', 0.7, -11, -5, -2, -5.6, 9, -1.4),
  ],
  laughing: [wisp('ink', 2.2, -11, 3, 0, -9, 10, 3), wisp('skin--', 0.8, -8, 6, 0, 3.4, 8, 6)],
};

/** One eye. `width` is below 0 for the eye on the far side of the face. */
export function eye(looks: Looks, x: number, y: number, width: number): Mark {
  const lids = closed[looks.gaze];
  if (lids) return placed(x, y, width, 1, ...lids);
  const isFar = width < 0;
  const shape = { ...eyeShapes[looks.eyes], ...(looks.gaze === 'aiming' && !isFar ? AIMING : {}) };
  const { reach, lower, iris } = shape;
  const [white, lashes] = outlinesOf(shape);
  const glance = glances[looks.gaze] ?? 0;
  const room = isFar ? Math.min(1, ROOM / reach) : 1;
  return placed(
    x,
    y,
    SIZE * width * room,
    SIZE,
    flat('eyeWhite', white),
    (brush) => brush.within(white, () => paintIris(brush, looks, isFar ? -1.2 - glance : 0.5 + glance, iris)),
    flat('ink', lashes),
    wisp('inkSoft', 0.5, -reach * 0.75, lower * 0.6, 0, lower + 1.6, reach * 0.65, lower * 0.8 + 0.6, 0.8),
    ...foldOf(shape),
  );
}

const brows: Readonly<Record<Brows, Mark>> = {
  sword: wisp('hair', 2.7, 8, -10, -4, -19, -19, -20),
  flat: wisp('hair', 2.4, 8, -12, -4, -17, -17, -13),
  /** Thick and level. */
  firm: wisp('hair', 3.5, 9, -11, -3, -18, -19, -15),
  thick: wisp('hair', 4, 9, -9, -2, -20, -19, -17),
  angry: wisp('hair', 4.1, 10, -7, -2, -20, -19, -23),
  willow: wisp('hair', 1.4, 6, -13, -5, -21, -17, -12),
  tuft: wisp('hair', 3.2, 7, -11, -6, -18, -22, -3),
  /** Thick like a silkworm that lies there, and turned up at its end. */
  silkworm: flat(
    'hair',
    'M9,-8C10,-12 6,-14 2,-15C-5,-17 -9,-21 -15,-23C-19,-25 -24,-26 -27,-29C-27,-23 -24,-18 -18,-16C-11,-13 -4,-11 2,-8C5,-6 8,-6 9,-8Z',
  ),
  /** Bristles that stand up. */
  bushy: flat(
    'hair',
    'M11,-5C10,-9 8,-12 5,-14L4,-18L0,-16L-2,-21L-6,-18L-9,-24L-12,-20L-17,-26L-18,-21L-24,-23C-22,-17 -18,-14 -12,-13C-4,-12 4,-10 11,-5Z',
  ),
  /** High and round, as if surprised. */
  arched: wisp('hair', 2.2, 7, -13, -5, -27, -18, -13),
  /** The inner ends are drawn up. */
  worried: wisp('hair', 2, 7, -17, -4, -18, -17, -10),
  thin: wisp('hair', 1.3, 8, -10, -4, -18, -18, -17),
};

export const brow = (looks: Looks, x: number, y: number, width: number): Mark =>
  placed(x, y, width, 1, brows[looks.brows]);
