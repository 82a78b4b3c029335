/** The footsoldiers' shield, held before the body or seen from within. */
import { oval } from '../../places/paint/paths';
import type { Sketch } from '../../places/paint/Sketch';
import { dark, type Fighter, seal } from './Fighter';

/**
 * Called as a limb by the side view, where the third argument is the `far` flag; that is false for
 * the shield, so the front is drawn.
 */
export function drawShield(sketch: Sketch, { trim, trimLight, cloth, leather }: Fighter, inner = false): void {
  const face = inner ? leather : cloth;
  sketch
    .part('-19,-33 0,-40 19,-33 23,0 17,26 0,40 -17,26 -23,0', trim)
    .tone('-25,-40 -14,-30 -16,20 0,42 -30,42', dark(trim, 0.38))
    .part('-15,-28 0,-34 15,-28 18.4,0 13.4,22 0,34 -13.4,22 -18.4,0', face)
    .tone('-22,-34 -7,-30 -8,10 2,36 -24,34', dark(face, 0.34))
    .crease('-20,-16 20,-16', trim, 2.4)
    .crease('-20,16 20,16', trim, 2.4);
  // Seen from within, only rim, face and the two bands show; the boss and the four studs below
  // belong to the front.
  if (inner) return;
  sketch
    .part(oval(0, 0, 11), trimLight)
    .tone(oval(-3, 3, 10), trim)
    .part(oval(0, 0, 4.6), seal)
    .tone(oval(-2, 2, 4), dark(seal, 0.3));
  for (const [x, y] of [
    [-10, -24],
    [10, -24],
    [-9, 23],
    [9, 23],
  ] as const)
    sketch.part(oval(x, y, 1.9), trimLight, { edge: 0, outlined: false });
}
