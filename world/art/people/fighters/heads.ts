/** Heads in a fight, with their middle at 0, 0: from the side they look to the right. */
import { mix } from '../../../../src/engine/theme/mix';
import { oval } from '../../places/paint/paths';
import type { Sketch } from '../../places/paint/Sketch';
import type { Beard } from '../looks/Looks';
import { drawLooseHair } from '../walkers/heads';
import type { View } from '../walkers/Walker';
import { limb, symmetric } from './bones';
import { dark, type Fighter, ink, lacquer, paper, seal } from './Fighter';
import { drawHeadgear, drawHeadgearBehind, hidesEar, isHelmet, onMapHead } from './headgear';

/**
 * `pain` changes eyes and mouth, `asleep` only the eyes, `fierce` brows and mouth. `calm` has no
 * case of its own: it is what remains when none of the others applies.
 */
export type Mood = 'calm' | 'fierce' | 'pain' | 'asleep';

/** Painted on the skin. */
const PAINTED = { edge: 0, outlined: false };
const THIN = { edge: 1 };

const WIDE_EYES = { front: [-8, 8], side: [1.5, 13.5] } as const;

function drawEyes(sketch: Sketch, soft: boolean, view: 'front' | 'side', mood: Mood): void {
  if (mood === 'pain') {
    const lids =
      view === 'front' ? 'M-12 0.5L-5.5 3L-12 6M12 0.5L5.5 3L12 6' : 'M-2.5 0.5L3.5 3L-2 6M17 0.5L11.5 3L16.5 6';
    sketch.crease(lids, ink, 2);
    return;
  }
  for (const [index, x] of WIDE_EYES[view].entries()) {
    // From the side the second eye is the far one and is drawn narrower: its white has a half
    // width of 3.7 * 0.82, about 3. The pupils also move 0.7 to the right, where the head looks.
    // From the front both eyes are equal and look straight ahead.
    const size = view === 'side' && index ? 0.82 : 1;
    const look = view === 'side' ? 0.7 : 0;
    if (mood === 'asleep') {
      sketch.crease(`${x - 4.6 * size},3 ${x},5.6 ${x + 4.6 * size},3`, ink, 1.9);
      continue;
    }
    const height = soft ? 3.5 : 2.7;
    // White, pupil, glint and lid lie on one another in this order; the lid comes last to cover
    // the upper edge of the eye.
    sketch
      .tone(oval(x, 3.6, 3.7 * size, height), paper)
      .tone(oval(x + look, 3.7, (soft ? 2.6 : 2.2) * size, height), ink)
      .tone(oval(x + look + 0.7, 2.6, 0.7, 0.8), paper)
      .crease(`${x - 4.7 * size},2.6 ${x},${soft ? -0.4 : 0.4} ${x + 4.7 * size},2.4`, ink, 1.9);
  }
}

function drawBrows(sketch: Sketch, { looks, hair }: Fighter, view: 'front' | 'side', mood: Mood): void {
  // Sternness lowers the inner end of a brow and lifts the outer one. With 2.3 the inner end goes
  // from -3 to -1.85 and the outer from -3.6 to -4.52, so the brow slopes down to the nose.
  const stern = mood === 'fierce' || looks.eyes === 'fierce' ? 2.3 : 0;
  // A woman's brows stay thin whatever `brows` says, because that is asked first.
  const thick = looks.woman ? 0.5 : looks.brows === 'thick' || looks.brows === 'angry' ? 1.3 : 1;
  // `inner` is the end at the nose. The order of the two ends gives the direction, so -3, -14 and
  // 3, 14 make mirrored brows from one formula.
  const brow = (inner: number, outer: number) => {
    const side = Math.sign(outer - inner);
    const middle = (inner + outer) / 2;
    sketch.tone(
      `${inner},${-3 + stern * 0.5}* ${middle},${-4.6 - 2 * thick} ${outer},${-3.6 - stern * 0.4}* ${middle + side * 0.2},${-4.2 + thick * 0.2}`,
      hair,
    );
  };
  if (view === 'front') {
    brow(-3, -14);
    brow(3, 14);
  } else {
    brow(7.4, -5);
    brow(10.2, 18.4);
  }
}

function drawMouth(sketch: Sketch, soft: boolean, view: 'front' | 'side', mood: Mood): void {
  const x = view === 'front' ? 0 : 8;
  if (mood === 'pain') sketch.part(oval(x, 15.2, 3.5, 2.6), lacquer, PAINTED);
  else if (mood === 'fierce') sketch.part(`${x - 5},13* ${x + 5},12.7* ${x + 3},17 ${x - 3},17`, lacquer, PAINTED);
  else sketch.rod(`${x - 3.8},14.8 ${x},15.8 ${x + 3.8},14.6`, soft ? seal : mix(seal, ink, 0.45), soft ? 2.4 : 1.6);
}

interface BeardShape {
  outline: string;
  lights?: readonly string[];
}

/**
 * Beards without an outline, such as `moustache` and `stubble`, are missing on purpose of the
 * type: `drawBeard` finds no shape for them and passes on to the strokes, while stubble is a mere
 * tone that `drawFace` lays on the skin.
 */
const beards: Readonly<Record<'front' | 'side', Partial<Record<Beard, BeardShape>>>> = {
  front: {
    short: { outline: symmetric('0,11.4 -8,11 -17,5 -15,17 -6,24 0,31*') },
    bristle: {
      outline: '-18,0 -9,9 0,11 9,9 18,0 25,14* 18,18 20,28* 11,27 7,36* 0,30 -7,36* -11,27 -20,28* -18,18 -25,14*',
    },
    goatee: { outline: symmetric('0,18 -4,19* -4,30 0,40*') },
    long: { outline: symmetric('0,11.6 -8,11 -18,2 -16,22 -12,46 -5,64 0,72*'), lights: ['-4,16 0,16 1,66 -4,50'] },
  },
  side: {
    short: { outline: '-13,4 -8,9 1,13 8,11 17,10 14,19 7,30* 0,24 -8,20', lights: ['0,13 3,24 7,30 8,16'] },
    bristle: {
      outline: '-16,0 -9,7 0,11.4 8,9.6 18,8 24,14* 19,18 22,26* 14,26 12,35* 5,30 -2,36* -5,28 -14,30* -12,20 -20,18*',
      lights: ['-6,12 -4,24 2,30 4,14', '10,12 11,22 15,24 14,11'],
    },
    goatee: { outline: '4,19* 9,18.6 12,20* 10,30 6,40* 4,30' },
    long: {
      outline: '-15,0 -9,8 0,12 8,10.2 18,8 17,20 15,40 10,62 4,74* -2,60 -6,40 -10,22',
      lights: ['0,14 -1,36 4,66 4,40 5,16', '11,12 11,34 8,54 13,34 15,12'],
    },
  },
};

const STUBBLE = {
  front: symmetric('0,11.4 -8,11 -17,8 -14,17 0,23'),
  side: '-14,8 -8,10 0,13 7,11.6 16,10 13,18.5 5,23.5 -7,20',
};
const MOUSTACHES = {
  front: ['0,11.6 -5,12.4 -9,19', '0,11.6 5,12.4 9,19'],
  side: ['8,11.6 4,12.6 0,17 -1,21', '9,11.6 13,12 16,15.4 16.6,20'],
};

function drawBeard(sketch: Sketch, { looks, hair, hairLight }: Fighter, view: 'front' | 'side'): void {
  const shape = beards[view][looks.beard];
  if (shape) {
    sketch.part(shape.outline, hair, THIN);
    for (const tone of shape.lights ?? []) sketch.tone(tone, hairLight);
  }
  // A goatee consists of both parts, the outline at the chin and these two strokes above the
  // mouth, so it is named here as well as in `beards`.
  if (looks.beard === 'moustache' || looks.beard === 'goatee')
    for (const half of MOUSTACHES[view]) sketch.rod(half, hair, 2);
}

/**
 * The back view borrows the front outline and its first shade, the one down the left side, so the
 * order in `shades` matters. The second shade is the shadow that hair or headgear throws on the
 * brow.
 */
const FACES = {
  front: {
    outline: symmetric('0,-23 -15,-16 -20,-2 -17,11 -8,20 0,22'),
    shades: ['-24,-24 -12,-14 -12,8 -4,18 -2,26 -24,26', '-24,-26 24,-26 24,-7 0,-5 -24,-7'],
    neck: limb([
      [0, 12, 9],
      [0, 27, 9.5],
    ]),
  },
  side: {
    outline: '-17,-12 0,-23 14,-17 19.5,-4 18.5,8 12,18 5,22.5 -6,19 -14,9',
    shades: ['-20,-16 -9,-6 -9,10 0,19 8,24 -20,26', '-20,-26 24,-26 22,-8 4,-6 -16,-7'],
    neck: limb([
      [-3, 12, 8.5],
      [-3, 27, 9],
    ]),
  },
};

function drawFace(sketch: Sketch, fighter: Fighter, view: 'front' | 'side', mood: Mood): void {
  const { looks, skin, skinDark } = fighter;
  const { outline, shades, neck } = FACES[view];
  // The neck goes first and in the dark skin tone, so that the chin overlaps it and stands out.
  sketch.part(neck, skinDark).part(outline, skin);
  for (const shade of shades) sketch.tone(shade, skinDark);
  if (looks.beard === 'stubble') sketch.tone(STUBBLE[view], mix(skinDark, fighter.hair, 0.3));
  drawEyes(sketch, looks.woman, view, mood);
  drawBrows(sketch, fighter, view, mood);
  sketch.crease(view === 'front' ? '0,5 0,9.4' : '9,3 11.4,8.4 8.4,9.6', dark(skinDark), 1.4);
  // Comes after the eyes to cover one of them: -8 is the left eye from the front, and 2 lies over
  // the near eye at 1.5 from the side.
  if (looks.mark === 'eyepatch') {
    const x = view === 'front' ? -8 : 2;
    sketch.tone(oval(x, 3.2, 5.6, 5), ink).crease('-19,-7 19,-1', ink, 1.8);
  }
  if (looks.mark === 'scar') sketch.crease('-9,6 -3,14', seal, 1.6);
  if (looks.mark === 'petal') sketch.tone(oval(view === 'front' ? 0 : 7, -10, 1.8, 3), seal);
  // The beard precedes the mouth, because full beards start at about 11 and would bury the lips at
  // about 15.
  drawBeard(sketch, fighter, view);
  drawMouth(sketch, looks.woman, view, mood);
  if (view === 'side' && !hidesEar(looks.headgear))
    sketch.part(oval(-11.5, 5, 3.6, 5), skin, PAINTED).crease('-10,0.4 -14,1 -15,6 -11.5,10', dark(skinDark, 0.5));
}

export function drawHead(sketch: Sketch, fighter: Fighter, view: View, mood: Mood): void {
  const { looks, hair, plate } = fighter;
  drawHeadgearBehind(sketch, fighter, view);
  // Kept as a function because its turn depends on the view: loose hair lies over the head from
  // behind, but under the face otherwise.
  const loose = () => onMapHead(sketch, view, () => drawLooseHair(sketch, fighter.head, view));
  if (view === 'back') {
    sketch
      .part(FACES.front.outline, isHelmet(looks.headgear) ? dark(plate) : hair)
      .tone(FACES.front.shades[0]!, dark(isHelmet(looks.headgear) ? dark(plate) : hair, 0.3));
    loose();
  } else {
    loose();
    drawFace(sketch, fighter, view, mood);
  }
  drawHeadgear(sketch, fighter, view);
}
