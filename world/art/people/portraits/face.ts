/** The face, turned a little to the right: its shape, eyes, brows, nose and mouth. */
import { chance } from '../../chance';
import type { Brows, Eyes, Face, Looks } from '../looks/Looks';
import type { Brush } from './Brush';
import { hairline, ladyHairline } from './hair';
import { at, flat, line, type Mark, paintAll, shaded, wisp } from './marks';

/** Half the width at the temples, at the jaw, then the height of jaw and chin. */
const shapes: Readonly<Record<Face, readonly [temples: number, jaw: number, jawY: number, chin: number]>> = {
  oval: [35, 30, 25, 50],
  square: [37, 34, 29, 50],
  long: [34, 29, 28, 55],
  lean: [33, 27, 22, 52],
  round: [38, 33, 25, 48],
  soft: [34, 30, 21, 45],
  heart: [34, 28, 21, 47],
};

interface EyeShape {
  /** Highest point of the upper lid, lowest of the lower one. */
  lid: number;
  lower: number;
  /** How much the inner corner lies above the outer one. */
  tilt: number;
  iris: number;
  lash: number;
  size: number;
}

const eyeShapes: Readonly<Record<Eyes, EyeShape>> = {
  calm: { lid: -7.6, lower: 4, tilt: -1, iris: 4, lash: 2.8, size: 1.12 },
  sharp: { lid: -6, lower: 3, tilt: -2.8, iris: 3.7, lash: 3.2, size: 1.14 },
  fierce: { lid: -8.8, lower: 4.6, tilt: -2, iris: 3.5, lash: 3.4, size: 1.16 },
  soft: { lid: -10, lower: 4.6, tilt: -1.6, iris: 5, lash: 3, size: 1.14 },
  kind: { lid: -4.8, lower: 2.4, tilt: 0.8, iris: 3.4, lash: 2.4, size: 1.1 },
};

type Arc = readonly [fromX: number, fromY: number, viaX: number, viaY: number, toX: number, toY: number];
const brows: Readonly<Record<Brows, readonly [weight: number, arc: Arc]>> = {
  sword: [4.4, [8, -10, -4, -19, -18, -19]],
  flat: [4, [8, -12, -4, -18, -17, -13]],
  thick: [6.6, [9, -9, -2, -21, -19, -18]],
  angry: [6.8, [10, -7, -2, -20, -19, -22]],
  willow: [2.2, [6, -13, -5, -20, -17, -12]],
  tuft: [5.4, [7, -11, -6, -18, -22, -3]],
};

/** Small differences between people of the same kind. */
const about = (looks: Looks, what: string, reach = 1) => (chance(looks.id, what) * 2 - 1) * reach;

function faceOutline(looks: Looks): { path: string; temples: number } {
  const [temples, jaw, jawY, chin] = shapes[looks.face].map((size, index) => size + about(looks, `face${index}`)) as [
    number,
    number,
    number,
    number,
  ];
  const path =
    `M${-temples},-16C${-temples - 1},0 ${-temples},14 ${-jaw},${jawY}C${-jaw + 4},${jawY + 12} -9,${chin} 5,${chin}` +
    `C17,${chin} ${jaw - 2},${jawY + 12} ${jaw},${jawY - 2}C${temples - 2},17 ${temples},11 ${temples - 1},4` +
    `C${temples - 2},-2 ${temples - 3},-5 ${temples - 2},-12C${temples},-30 ${temples - 8},-56 0,-57` +
    `C${-temples + 4},-57 ${-temples},-36 ${-temples},-16Z`;
  return { path, temples };
}

/** `far` is the eye on the side that is turned away. */
function eye(looks: Looks, x: number, y: number, far: boolean): Mark {
  const { lid, lower, tilt, iris, lash, size } = eyeShapes[looks.eyes];
  const white = `M-9.5,${tilt}Q-2,${lid} 8.5,1.6Q0,${lower + 1} -9.5,${tilt}Z`;
  const round = (cx: number, cy: number, r: number) =>
    `M${cx - r},${cy}a${r},${r} 0 1 0 ${2 * r},0a${r},${r} 0 1 0 ${-2 * r},0Z`;
  const marks: Mark[] = [
    flat('eyeWhite', white),
    (brush) =>
      brush.within(white, () => {
        brush.fill(round(far ? -1.4 : 0.4, -1, iris), 'ink');
        brush.fill(round(far ? 0 : -0.8, -2.4, 1.3), 'paper');
      }),
    flat('ink', `M-11.5,${tilt - 0.6}Q-2,${lid - lash} 9,2Q-1,${lid + lash * 0.7} -11.5,${tilt - 0.6}Z`),
    wisp('inkSoft', 0.5, -7, lower - 0.2, 0, lower + 1.8, 6, 2.8, 0.8),
  ];
  if (looks.eyes === 'soft') marks.push(wisp('ink', 1.2, -9, tilt - 1, -12, tilt - 3, -15, tilt - 4.5));
  if (looks.age === 'old') marks.push(wisp('skin--', 0.8, -8, lower + 3, 0, lower + 6, 7, lower + 2.4));
  return (brush) => {
    const { pen } = brush;
    pen.save();
    pen.translate(x, y);
    pen.scale(far ? size * -0.82 : size, size);
    paintAll(brush, marks);
    pen.restore();
  };
}

const brow = (looks: Looks): Mark => {
  const [weight, arc] = brows[looks.brows];
  return wisp('hair', weight * 0.6, ...arc);
};

const womansFace: readonly Mark[] = [
  wisp('skin--', 1.1, 13, 11, 16.5, 17, 8, 19),
  flat('red', 'M0,30Q5,26 8,27.8Q11,26 15,30Q8,32 0,30Z'),
  flat('red+', 'M1.4,30.4Q8,38 14,30.4Q8,32 1.4,30.4Z'),
  wisp('ink', 0.5, -0.5, 30, 8, 32.4, 15.6, 29.6, 0.7),
];

const childsFace: readonly Mark[] = [
  wisp('skin--', 1.1, 13, 11, 16.5, 17, 8, 19),
  line('inkSoft', 1.8, 'M0,29Q8,35 16,28'),
];

const mansFace: readonly Mark[] = [
  flat('skin-', 'M12,-2C14,8 19,14 17,19C14,23 9,22 6,20C12,18 12,10 12,-2Z'),
  line('inkSoft', 1.8, 'M13,1C14,8 19,14 17,18C15,21 11,21 8,20'),
  wisp('ink', 1.2, -3, 32, 8, 34, 18, 31),
  wisp('skin--', 1, 3, 39, 8, 41, 13, 39, 0.9),
];

const wrinkles: readonly Mark[] = [
  wisp('skin--', 0.9, -7, 20, -11, 25, -12, 31),
  wisp('skin--', 0.8, 23, 20, 26, 24, 26, 29),
];

const specialMarks = {
  eyepatch: [line('ink', 3, 'M-38,-22L40,6'), shaded('darkWood', 'M12,-8H35V8C30,14 18,14 12,8Z', [-2, -2], 1.8)],
  scar: [line('red-', 1.8, 'M-24,7L-16,23M-24,15L-18,12M-21,21L-15,18', 0.7)],
  petal: [flat('red', 'M6,-29C9,-26 9,-22 6,-18C3,-22 3,-26 6,-29Z')],
} satisfies Record<string, readonly Mark[]>;

const UNDER_HEADGEAR = 'M-42,-6C-20,-26 20,-26 40,-8V-60H-42Z';
const BLUSH = { near: 'M-26,15a9,6 0 1 0 18,0a9,6 0 1 0 -18,0', far: 'M20,14a8,6 0 1 0 16,0a8,6 0 1 0 -16,0' };

export function paintFace(brush: Brush, looks: Looks, bareHead: boolean): void {
  const { woman, age, mark } = looks;
  const { path, temples } = faceOutline(looks);
  const smooth = age === 'child' || (woman && age !== 'old');
  const ear =
    `M${-temples + 3},-7C${-temples - 10},-14 ${-temples - 12},2 ${-temples - 7},12` +
    `C${-temples - 5},18 ${-temples + 1},18 ${-temples + 4},14Z`;
  paintAll(brush, [shaded('skin', ear, [-2, -2], 1.8), shaded('skin', path, [-5, -3], 0)]);
  brush.within(path, () => {
    if (smooth) for (const cheek of Object.values(BLUSH)) brush.fill(cheek, 'red', 0.16);
    const shadow: Mark = woman
      ? at([1, 5], flat('skin-', ladyHairline))
      : bareHead
        ? at([1, 5], flat('skin-', hairline))
        : flat('skin-', UNDER_HEADGEAR);
    shadow(brush);
  });
  brush.stroke(path, 'ink', 2.2);

  const [eyeY, gap, browY] = [about(looks, 'eyeY'), about(looks, 'eyeX'), about(looks, 'browY')];
  paintAll(brush, [
    eye(looks, -11 - gap, eyeY, false),
    eye(looks, 21.5 + gap * 0.4, eyeY, true),
    at([-11, browY], brow(looks)),
    (own) => {
      own.pen.save();
      own.pen.translate(22, browY);
      own.pen.scale(-0.78, 1);
      brow(looks)(own);
      own.pen.restore();
    },
    ...(age === 'child' ? childsFace : woman ? womansFace : mansFace),
    ...(age === 'old' || (age === 'adult' && !woman) ? wrinkles : []),
    ...(age === 'old' ? [wisp('skin--', 0.9, -28, 12, -24, 18, -25, 24)] : []),
    ...(mark ? specialMarks[mark] : []),
  ]);
}
