/** The face, turned a little to the right: its shape, and the places of eyes, nose and mouth in it. */
import { chance } from '../../chance';
import type { Face, FaceLine, Looks } from '../looks/Looks';
import type { Brush } from './Brush';
import { brow, eye } from './eyes';
import { faceLines, mouths, noses, paintedMouths } from './features';
import { hairline, ladyHairline } from './hair';
import { at, flat, line, type Mark, paintAll, shaded } from './marks';
import { postureOf } from './posture';

/**
 * Half the width at temples, cheek bones and jaw; the heights of jaw and chin; half the width of the flat part of the
 * chin.
 */
type Shape = readonly [temples: number, cheeks: number, jaw: number, jawY: number, chinY: number, chin: number];

const shapes: Readonly<Record<Face, Shape>> = {
  oval: [35, 35, 31, 25, 50, 2],
  square: [38, 38, 36, 30, 51, 10],
  long: [34, 34, 30, 32, 60, 5],
  lean: [34, 36, 27, 24, 54, 1],
  round: [38, 42, 37, 23, 47, 6],
  /** All jaw, like a leopard's. */
  broad: [38, 40, 40, 28, 53, 12],
  fat: [37, 43, 45, 28, 53, 11],
  /** Hollow cheeks above a pointed chin. */
  gaunt: [35, 36, 25, 24, 58, 1],
  soft: [34, 35, 30, 22, 46, 1],
  heart: [36, 36, 27, 21, 48, 0],
  slim: [33, 34, 28, 25, 52, 2],
  child: [36, 38, 35, 22, 44, 4],
};

/** A small difference between people of the same kind, up to `reach` in both directions. */
const about = (looks: Looks, what: string, reach = 1) => (chance(looks.id, what) * 2 - 1) * reach;

/** Shift of nose and mouth towards the middle of the face. With a large one, a person looks at the viewer. */
export const turnOf = ({ id }: Looks) => -5 * chance(id, 'turned to you');

/** Distance by which eyes, nose and mouth lie lower in a face that looks down. */
export const sinkOf = (looks: Looks) => postureOf(looks).nod * 0.3;

export const faceShape = (looks: Looks): Shape =>
  shapes[looks.face].map((size, index) => size + about(looks, `face${index}`, 0.8)) as [...Shape];

function faceOutline(looks: Looks): { path: string; side: number } {
  const [temples, cheeks, jaw, jawY, chinY, chin] = faceShape(looks);
  const middle = 5 + turnOf(looks) * 0.6;
  // A narrow jaw runs straight on to the chin, a broad one turns there.
  const inwards = 3 + (5 * (cheeks - jaw)) / (jawY - 9);
  const path =
    `M${-temples},-16C${-temples - 1},-6 ${-cheeks},0 ${-cheeks},9C${-cheeks},14 ${-jaw - inwards / 2},${jawY - 6} ${-jaw},${jawY}` +
    `C${-jaw + inwards},${jawY + 12} ${middle - chin - 13},${chinY} ${middle - chin},${chinY}H${middle + chin}` +
    `C${middle + chin + 11},${chinY} ${jaw - inwards + 1},${jawY + 10} ${jaw},${jawY - 2}` +
    `C${jaw + inwards / 2},${jawY - 8} ${cheeks},12 ${cheeks - 1},5C${cheeks - 2},-1 ${temples - 3},-5 ${temples - 2},-12` +
    `C${temples},-30 ${temples - 8},-56 0,-57C${-temples + 4},-57 ${-temples},-36 ${-temples},-16Z`;
  return { path, side: Math.max(temples, cheeks - 2) };
}

/** Lines that age alone leaves in a face. */
const LINES_OF_AGE: Readonly<Record<Looks['age'], readonly FaceLine[]>> = {
  child: [],
  young: [],
  adult: ['folds'],
  old: ['folds', 'crow', 'bags'],
};

const specialMarks = {
  /** Long ears need no mark: `earOf` draws them. */
  longEars: [],
  eyepatch: [line('ink', 3, 'M-38,-22L40,6'), shaded('darkWood', 'M12,-8H35V8C30,14 18,14 12,8Z', [-2, -2], 1.8)],
  scar: [line('red-', 1.8, 'M-24,7L-16,23M-24,15L-18,12M-21,21L-15,18', 0.7)],
  petal: [flat('red', 'M6,-29C9,-26 9,-22 6,-18C3,-22 3,-26 6,-29Z')],
} satisfies Record<string, readonly Mark[]>;

/** Area of the face that stubble darkens. */
const STUBBLE = 'M-46,10C-34,24 -22,27 -12,24C-5,21 1,25 7,25C13,25 18,21 24,24C30,25 36,20 46,10V70H-46Z';

const UNDER_HEADGEAR = 'M-42,-6C-20,-26 20,-26 40,-8V-60H-42Z';
const BLUSH = { near: 'M-26,15a9,6 0 1 0 18,0a9,6 0 1 0 -18,0', far: 'M20,14a8,6 0 1 0 16,0a8,6 0 1 0 -16,0' };

/** Distance by which the eyes of children lie lower. */
const CHILDS_EYES = 4;

const isSmooth = ({ woman, age }: Looks) => age === 'child' || (woman && age !== 'old');

/** Nose, mouth, and the lines around them. */
function middleOf(looks: Looks): Mark {
  const { age, nose, lines } = looks;
  const written = new Set([...(isSmooth(looks) ? [] : LINES_OF_AGE[age]), ...lines]);
  const marks = [...[...written].flatMap((name) => faceLines[name]), ...noses[nose]];
  return at([turnOf(looks), sinkOf(looks)], ...marks, ...(isOpen(looks) ? [] : lipsOf(looks)));
}

export const isOpen = ({ mouth }: Looks) => mouth === 'laugh' || mouth === 'shout' || mouth === 'clenched';

export const lipsOf = ({ woman, age, mouth }: Looks): readonly Mark[] =>
  (woman && (age === 'young' || age === 'adult') ? paintedMouths : mouths)[mouth];

/** Both eyes and their brows. The more a face is turned away, the narrower its far eye is. */
function gazeOf(looks: Looks): { eyes: Mark[]; brows: Mark[] } {
  const turn = turnOf(looks);
  const gap = about(looks, 'eyeX');
  const y = about(looks, 'eyeY') + sinkOf(looks) + (looks.age === 'child' ? CHILDS_EYES : 0);
  const browY = y + about(looks, 'browY');
  const [near, far, narrow] = [-11 - gap + turn * 0.8, 21.5 + gap * 0.4 + turn * 0.9, -0.82 + turn * 0.026];
  return {
    eyes: [eye(looks, near, y, 1), eye(looks, far, y, narrow)],
    brows: [brow(looks, near, browY, 1), brow(looks, far + 0.5, browY, narrow)],
  };
}

function earOf({ mark }: Looks, side: number): Mark {
  const lobe = mark === 'longEars' ? 28 : 18;
  const path =
    `M${-side + 3},-7C${-side - 10},-14 ${-side - 12},2 ${-side - 7},${lobe - 6}` +
    `C${-side - 5},${lobe} ${-side + 1},${lobe} ${-side + 4},14Z`;
  return shaded('skin', path, [-2, -2], 1.8);
}

export function paintFace(brush: Brush, looks: Looks, bareHead: boolean): void {
  const { woman, mark } = looks;
  const { path, side } = faceOutline(looks);
  const { eyes, brows } = gazeOf(looks);
  paintAll(brush, [earOf(looks, side), shaded('skin', path, [-5, -3], 0)]);
  brush.within(path, () => {
    if (isSmooth(looks)) for (const cheek of Object.values(BLUSH)) brush.fill(cheek, 'red', 0.16);
    const shadow: Mark = woman
      ? at([1, 5], flat('skin-', ladyHairline))
      : bareHead
        ? at([1, 5], flat('skin-', hairline))
        : flat('skin-', UNDER_HEADGEAR);
    shadow(brush);
    if (looks.beard === 'stubble') brush.fill(STUBBLE, 'hair', 0.2);
    paintAll(brush, [middleOf(looks), ...eyes]);
  });
  brush.stroke(path, 'ink', 2.2);
  paintAll(brush, [...brows, ...(mark ? specialMarks[mark] : [])]);
}
