/** Faces, hair and beards of the walking people. */

import { oval } from '../../places/paint/paths';
import type { Sketch } from '../../places/paint/Sketch';
import type { Brows } from '../looks/Looks';
import { dark, gold, ink, light, paper, seal, type View, type Walker } from './Walker';

/** Look of shapes that are painted on the face: they have no lines around them. */
const PAINTED = { edge: 0, outlined: false };

const FACE = {
  front: {
    outline: '0,-110 -19,-103 -23,-88 -19,-74 -9,-66 0,-64.5 9,-66 19,-74 23,-88 19,-103',
    shade: '14,-110* 30,-110* 30,-64* 0,-62* 12,-70 17,-84',
    cheeks: [oval(-14.5, -76, 4.5, 3), oval(14.5, -76, 4.5, 3)],
  },
  side: {
    outline: '2,-110 16,-103 21.5,-90 21,-79 15,-68.5 7,-64.5 -3,-67 -15,-74 -21,-88 -14,-104',
    shade: '-30,-110* -6,-110* -5,-84 -1,-70 8,-62* -30,-60*',
    cheeks: [oval(-0.5, -76, 4.2, 2.8), oval(19, -76, 2.6, 2.8)],
  },
};

const BROW_WIDTH: Readonly<Record<Brows, number>> = {
  willow: 1.5,
  thin: 1.5,
  worried: 1.6,
  arched: 1.8,
  flat: 1.8,
  sword: 2,
  tuft: 2.2,
  firm: 2.4,
  thick: 2.6,
  silkworm: 2.8,
  angry: 3,
  bushy: 3,
};

export function drawFace(sketch: Sketch, { looks, skin, blush }: Walker, view: 'front' | 'side'): void {
  const { outline, shade, cheeks } = FACE[view];
  sketch.part(outline, skin).tone(shade, shadeOf(skin));
  if (looks.beard === 'none') for (const cheek of cheeks) sketch.tone(cheek, blush);
  const child = looks.age === 'child';
  const soft = looks.woman || child;
  const middle = view === 'front' ? 0 : 10.4;
  drawEyes(sketch, soft, looks.woman, view);
  drawBrows(sketch, soft ? 1.5 : BROW_WIDTH[looks.brows], soft, view);
  if (looks.mark === 'eyepatch') drawPatch(sketch, view);
  if (looks.mark === 'petal')
    sketch.part(`${middle},-95* ${middle - 2},-92 ${middle},-90* ${middle + 2},-92`, seal, PAINTED);
  if (looks.beard === 'bristle') return;
  const [reach, color, width] = looks.woman && !child ? [2.5, seal, 2.6] : [3.2, dark(skin, 0.7), 1.5];
  sketch.rod(`${middle - reach},-72.6 ${middle},-71.4 ${middle + reach},-72.6`, color, width);
}

const shadeOf = (skin: string) => dark(skin, 0.09);

function drawEyes(sketch: Sketch, soft: boolean, lashes: boolean, view: 'front' | 'side'): void {
  const eyes =
    view === 'front'
      ? ([
          [-9, 2.5],
          [9, 2.5],
        ] as const)
      : ([
          [4, 2.5],
          [15.6, 2],
        ] as const);
  for (const [x, width] of eyes) {
    sketch.part(oval(x, -83.5, width, soft ? 4 : 3.6), ink, PAINTED);
    sketch.part(oval(x + 0.9, -85, 0.9, 1.1), paper, PAINTED);
  }
  if (!lashes) return;
  if (view === 'side') sketch.rod('2,-87 -1,-87.4', ink, 1.3);
  else sketch.both(() => sketch.rod('11,-87 14,-87.6', ink, 1.4));
}

function drawBrows(sketch: Sketch, width: number, soft: boolean, view: 'front' | 'side'): void {
  if (view === 'front') {
    const brow = soft ? '4.6,-94.6 9.6,-95.8 14.8,-93' : '4,-90.5 9,-93 15,-92.4';
    sketch.both(() => sketch.rod(brow, ink, width));
    return;
  }
  const brows = soft
    ? ['-1.5,-93.4 3.5,-95.8 8.5,-94.8', '13.4,-94.8 16,-95.6 18.6,-93.8']
    : ['-1.5,-92 4,-93 9,-90.4', '13,-90.4 16,-92.4 19.4,-91.6'];
  for (const brow of brows) sketch.rod(brow, ink, width);
}

function drawPatch(sketch: Sketch, view: 'front' | 'side'): void {
  const x = view === 'front' ? 9 : 15;
  sketch.part(oval(x, -83.5, 5, 4.6), ink, PAINTED);
  sketch.rod(view === 'front' ? '-21,-93 20,-80' : '-14,-94 20,-81', ink, 1.3);
}

/** Hair as it shows from each side. */
const HAIR: Readonly<Record<View, { outline: string; strands: readonly string[] }>> = {
  front: {
    outline: '-22,-80* -25,-95 -16,-109 0,-113 16,-109 25,-95 22,-80* 19.5,-92 11,-99 0,-96* -11,-99 -19.5,-92',
    strands: ['-12,-108 -4,-106 0,-98', '12,-108 5,-106 1,-98'],
  },
  back: {
    outline: '-24,-78 -25,-95 -16,-109 0,-113 16,-109 25,-95 24,-78 13,-67 0,-65 -13,-67',
    strands: ['-7,-110 -15,-92 -14,-70', '-2,-110 -5,-92 -5,-70', '2,-110 5,-92 5,-70', '7,-110 15,-92 14,-70'],
  },
  side: {
    outline:
      '22,-90* 19,-102 9,-111 -2,-113 -15,-109 -24,-96 -24,-80 -17,-68 -9,-67* -9,-76 -9,-86 -5,-94 4,-98.5 10,-96* 17,-98',
    strands: ['2,-110 -10,-104 -17,-90', '6,-106 -4,-98 -12,-82'],
  },
};

export function drawHair(sketch: Sketch, { hair }: Walker, view: View): void {
  const { outline, strands } = HAIR[view];
  sketch.part(outline, hair);
  for (const strand of strands) sketch.crease(strand, light(hair, 0.2), 1.2);
}

/** Draws the bun of an old woman, low on the neck and wound round a pin. */
function drawBun(sketch: Sketch, hair: string, view: View): void {
  if (view === 'front') return;
  const [x, half, side] = view === 'back' ? [0, 13, 1] : [-22, 9, -1];
  if (view === 'back')
    for (const strand of [
      '-20,-88 -14,-79 -8,-75',
      '-10,-94 -7,-85 -4,-78',
      '10,-94 7,-85 4,-78',
      '20,-88 14,-79 8,-75',
    ])
      sketch.crease(strand, dark(hair, 0.3), 1.3);
  sketch.at(x, -71, 0, () =>
    sketch
      .rod(`${side * (half + 7)},-7 ${side * (-half - 6)},6`, gold, 2.6)
      .part(oval(side * (half + 7), -7, 3.4), seal)
      .part(oval(0, 0, half, 10), hair)
      .crease(`${-half + 4},1 -3,-6 ${half - 5},-3 ${half - 5},4 0,5 -3,1`, dark(hair, 0.35), 1.3),
  );
}

/** Hair that falls on shoulders and back. */
export function drawLooseHair(sketch: Sketch, { hair, looks }: Walker, view: View): void {
  if (!looks.woman && !looks.loose) return;
  if (looks.woman && looks.age === 'old') return drawBun(sketch, hair, view);
  if (view === 'front') sketch.part('-21,-98 -25,-74 -21,-46 0,-40 21,-46 25,-74 21,-98', hair);
  else if (view === 'side') sketch.part('-8,-96 -22,-84 -25,-62 -20,-40 -12,-28* -6,-44 -3,-70', hair);
  else {
    sketch.part('-20,-88 -22,-66 -15,-42 -6,-28 0,-22* 6,-28 15,-42 22,-66 20,-88', hair);
    for (const x of [-10, 0, 10]) sketch.crease(`${x},-86 ${x * 0.9},-56 ${x * 0.3},-34`, light(hair, 0.18), 1.2);
    if (looks.woman) sketch.part('-13,-50 0,-47 13,-50 12,-45 0,-42 -12,-45', seal);
  }
}

interface BeardShape {
  outline: string;
  strands?: readonly string[];
  /** Place of the mouth, drawn again over a thick beard that hides it. */
  mouth?: readonly [x: number, y: number];
}

const MOUSTACHE = {
  front: '0,-76 -6,-75.5 -12,-70* -6,-72 0,-73.6 6,-72 12,-70* 6,-75.5',
  side: '11,-76 5,-75.5 -0.5,-70* 5,-72 11,-73.6 16,-72 20.5,-70.5* 17,-75.5',
};

const BEARDS: Readonly<
  Record<'long' | 'short' | 'goatee' | 'bristle', Readonly<Record<'front' | 'side', BeardShape>>>
> = {
  long: {
    front: {
      outline: '-16,-79 -16,-66 -11,-48 -5,-36 0,-29 5,-36 11,-48 16,-66 16,-79 8,-73 0,-74.5 -8,-73',
      strands: ['-6,-72 -5,-55 -2,-36', '0,-72 0,-36', '6,-72 5,-55 2,-36'],
    },
    side: {
      outline: '-3,-79 -3,-65 2,-48 9,-31* 17,-46 21,-64 20.5,-79 16,-73.5 10,-75 3,-73.5',
      strands: ['5,-71 7,-55 8,-40', '14,-71 14,-56 11,-42'],
    },
  },
  short: {
    front: {
      outline: '-17,-80 -16,-68 -9,-59 0,-55 9,-59 16,-68 17,-80 9,-73 0,-74.5 -9,-73',
      strands: ['-5,-71 -3,-60', '5,-71 3,-60'],
    },
    side: {
      outline: '-5,-80 -4,-67 3,-58 11,-54* 18,-59 21,-70 20.5,-79 16,-73.5 10,-75 3,-73.5',
      strands: ['5,-71 8,-60', '14,-71 13,-60'],
    },
  },
  goatee: {
    front: { outline: '-4,-69 -3,-62 0,-54* 3,-62 4,-69 0,-68' },
    side: { outline: '7,-69 8,-61 12,-53* 14.5,-61 15,-69 11,-68' },
  },
  bristle: {
    front: {
      outline:
        '-22,-90 -27,-79* -23,-74 -26,-66* -18,-64 -18,-55* -9,-59 0,-51* 9,-59 18,-55* 18,-64 26,-66* 23,-74 27,-79* 22,-90 17,-78 9,-76 0,-78 -9,-76 -17,-78',
      strands: ['-13,-73 -15,-62', '-5,-73 -6,-62', '5,-73 6,-62', '13,-73 15,-62'],
      mouth: [0, -72.5],
    },
    side: {
      outline:
        '-9,-90 -13,-78* -10,-72 -13,-64* -5,-63 -4,-54* 4,-58 11,-50* 16,-59 24,-61* 22,-70 25,-78* 21,-88 18,-78 11,-76 2,-78 -5,-77',
      strands: ['-2,-73 -1,-62', '6,-73 7,-62', '14,-73 15,-62'],
      mouth: [11, -72.5],
    },
  },
};

export function drawBeard(sketch: Sketch, { looks, hair, skin }: Walker, view: 'front' | 'side'): void {
  const { beard } = looks;
  if (beard === 'none') return;
  if (beard === 'stubble') {
    const jaw =
      view === 'front'
        ? '-18,-78 -15,-69 0,-64 15,-69 18,-78 9,-75 0,-76 -9,-75'
        : '-8,-78 -4,-68 7,-64.5 15,-68.5 20.5,-77 12,-75';
    sketch.part(jaw, dark(skin, 0.22), PAINTED);
    return;
  }
  if (beard !== 'moustache') {
    // At this size, thin beards look the same as pointed ones.
    const kind = beard === 'thin' || beard === 'strands' ? 'goatee' : beard;
    const { outline, strands = [], mouth } = BEARDS[kind][view];
    sketch.part(outline, hair);
    for (const strand of strands) sketch.crease(strand, light(hair, 0.22), 1.1);
    if (mouth) sketch.part(oval(...mouth, 3.5, 1.5), dark(seal, 0.3), PAINTED);
  }
  if (beard !== 'bristle') sketch.part(MOUSTACHE[view], hair, { edge: 0.6 });
}
