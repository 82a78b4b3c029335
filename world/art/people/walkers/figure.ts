/** Puts a walking person together, from the front, the side and the back. */
import { theme } from '../../../../src/engine/theme/theme';
import { veil } from '../../places/paint/colors';
import { block, fill, oval, type Pen } from '../../places/paint/paths';
import { Sketch } from '../../places/paint/Sketch';
import {
  drawArm,
  drawCape,
  drawFarArm,
  drawFrontBody,
  drawNearArm,
  drawShoulderPlate,
  drawSideBody,
  neckColor,
} from './clothes';
import { COVERS_EARS, COVERS_HAIR, hats } from './hats';
import { drawBeard, drawFace, drawHair, drawLooseHair } from './heads';
import { FACES_OUT, HELD_IN_FRONT, inHand, worn } from './things';
import type { View, Walker, WalkStep } from './Walker';

const SHOULDER = { x: -14, y: -61 };
/** Turn of the arms that swing with the feet, in degrees. */
const SWING = 11;

function drawScarf(sketch: Sketch, { scarf }: Walker, view: View, sway: WalkStep): void {
  if (!scarf) return;
  const ends = {
    front: [`-22,-58 -30,-40 -33,${-18 + sway * 2}`, `22,-58 31,-40 32,${-18 - sway * 2}`],
    side: [`-11,-58 -19,-44 -29,-30 -33,${-14 + sway * 2}`, `-6,-58 4,-50 12,-40 14,-22 12,${-12 - sway * 2}`],
    back: ['-24,-56 0,-44 24,-56'],
  };
  for (const end of ends[view]) sketch.rod(end, scarf, 4.8);
}

/** Draws the thing in a person's hand. It is on the viewer's left from the front, and mirrored from the back. */
function drawHeld(sketch: Sketch, { looks, wide }: Walker, sway: WalkStep, mirrored: boolean): void {
  const [x, y] = wide ? [-33, -45] : [-32, -47];
  const out = FACES_OUT.has(looks.weapon) ? -1 : 1;
  sketch.at(mirrored ? -x : x, y + sway, 0, () => inHand[looks.weapon]?.(sketch), mirrored ? -out : out, 1);
}

function front(sketch: Sketch, walker: Walker, sway: WalkStep): void {
  const { looks, dress, skin, wide } = walker;
  const holds = looks.weapon in inHand;
  const inFront = HELD_IN_FRONT.has(looks.weapon);
  const thing = worn[looks.weapon];
  if (thing?.back) thing.draw(sketch, 'front');
  drawCape(sketch, walker, 'front', sway);
  drawLooseHair(sketch, walker, 'front');
  drawFrontBody(sketch, walker, sway, false);
  if (thing && !thing.back) thing.draw(sketch, 'front');
  if (holds && !inFront) drawHeld(sketch, walker, sway, false);
  sketch.at(SHOULDER.x, SHOULDER.y + (holds ? sway * 1.5 : 0), holds ? 0 : 4 + sway * SWING, () =>
    drawArm(sketch, walker, holds),
  );
  if (inFront) {
    const [x, y] = wide ? [-33, -45] : [-32, -47];
    sketch.at(x + 2, y + sway, 2, () => inHand[looks.weapon]?.(sketch));
    sketch.part(oval(x + 1, y + sway, 4.4), skin);
  }
  sketch.at(
    0,
    0,
    0,
    () => sketch.at(SHOULDER.x, SHOULDER.y, 4 - sway * SWING, () => drawArm(sketch, walker, false)),
    -1,
  );
  drawScarf(sketch, walker, 'front', sway);
  if (dress === 'armour') sketch.both(() => sketch.at(-15, -62, 0, () => drawShoulderPlate(sketch, walker, false)));

  sketch.part(block(-6, -72, 12, 8, 3), neckColor(skin));
  sketch.both(() => sketch.part(oval(-22, -84, 3.6, 5), skin));
  drawFace(sketch, walker, 'front');
  drawBeard(sketch, walker, 'front');
  if (!COVERS_HAIR.has(looks.headgear)) drawHair(sketch, walker, 'front');
  hats[looks.headgear](sketch, walker, 'front');
}

function back(sketch: Sketch, walker: Walker, sway: WalkStep): void {
  const { looks, dress, skin } = walker;
  const holds = looks.weapon in inHand;
  const thing = worn[looks.weapon];
  if (holds) drawHeld(sketch, walker, sway, true);
  drawFrontBody(sketch, walker, sway, true);
  if (thing && !thing.back) thing.draw(sketch, 'back');
  sketch.at(SHOULDER.x, SHOULDER.y, 4 - sway * SWING, () => drawArm(sketch, walker, false));
  const arm = () =>
    sketch.at(SHOULDER.x, SHOULDER.y + (holds ? sway : 0), holds ? 0 : 4 + sway * SWING, () =>
      drawArm(sketch, walker, holds),
    );
  sketch.at(0, 0, 0, arm, -1);
  if (dress === 'armour') sketch.both(() => sketch.at(-15, -62, 0, () => drawShoulderPlate(sketch, walker, false)));
  drawCape(sketch, walker, 'back', sway);
  drawScarf(sketch, walker, 'back', sway);
  if (thing?.back) thing.draw(sketch, 'back');
  sketch.both(() => sketch.part(oval(-23, -84, 3.4, 5), skin));
  if (!COVERS_HAIR.has(looks.headgear)) {
    drawHair(sketch, walker, 'back');
    drawLooseHair(sketch, walker, 'back');
  }
  hats[looks.headgear](sketch, walker, 'back');
}

function side(sketch: Sketch, walker: Walker, sway: WalkStep): void {
  const { looks, dress, skin } = walker;
  const holds = looks.weapon in inHand;
  const thing = worn[looks.weapon];
  sketch.at(5, -60, -sway * 20, () => drawFarArm(sketch, walker));
  drawCape(sketch, walker, 'side', sway);
  if (!COVERS_HAIR.has(looks.headgear)) drawLooseHair(sketch, walker, 'side');
  if (thing?.back) thing.draw(sketch, 'side');
  drawSideBody(sketch, walker, sway);
  if (thing && !thing.back) thing.draw(sketch, 'side');

  sketch.part(block(-6, -72, 11, 8, 3), neckColor(skin));
  drawFace(sketch, walker, 'side');
  if (!COVERS_HAIR.has(looks.headgear)) drawHair(sketch, walker, 'side');
  if (!COVERS_EARS.has(looks.headgear)) sketch.part(oval(-10, -82, 3.5, 4.8), skin);
  drawBeard(sketch, walker, 'side');
  hats[looks.headgear](sketch, walker, 'side');

  if (holds) {
    const hand = { x: 27, y: -43 };
    const lean = HELD_IN_FRONT.has(looks.weapon) ? 20 : 0;
    const draw = inHand[looks.weapon]!;
    sketch.at(hand.x, hand.y + sway, lean, () => draw(sketch), looks.weapon === 'hoe' ? -1 : 1, 1);
    sketch.at(0, sway, 0, () => {
      drawNearArm(sketch, walker, true);
      sketch.part(oval(hand.x, hand.y, 4.8), skin);
    });
  } else sketch.at(-1, -61, sway * 22, () => drawNearArm(sketch, walker, false));
  drawScarf(sketch, walker, 'side', sway);
  if (dress === 'armour') sketch.at(1, -62, 0, () => drawShoulderPlate(sketch, walker, true));
}

const views = { front, side, back };

const CHILD_SIZE = 0.76;
const { ink } = theme.color;

/** Draws a person whose feet stand at 0, 0. */
export function drawWalker(pen: Pen, walker: Walker, view: View, step: WalkStep, shadow = true): void {
  const size = walker.looks.age === 'child' ? CHILD_SIZE : 1;
  if (shadow) fill(pen, oval(4 * size, 0, 28 * size, 8.5 * size), veil(ink, 0.26));
  const sketch = new Sketch(0, step ? -1.6 : 0, size * walker.looks.build, size);
  views[view](sketch, walker, step);
  sketch.draw(pen, { outer: 1.9, inner: 1 });
}
