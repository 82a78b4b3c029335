/** Draws the people of a scene: as the maps show them, or as fighters on foot, seen from the side. */
import type { Pen } from '../canvas';
import { paintFigure } from '../people/battlers/drawing';
import { type Moment, poseOf } from '../people/battlers/poses';
import { sideFigure } from '../people/battlers/side';
import { wearOf } from '../people/battlers/wearOf';
import { looksOfHero } from '../people/officers';
import { looksOfFolk } from '../people/townsfolk';
import { drawWalker } from '../people/walkers/figure';
import { type View, walkerOf } from '../people/walkers/Walker';
import { ink, veil } from '../places/paint/colors';
import { fill, oval, placed } from '../places/paint/paths';

const LINE = 1.8;
const looksOf = (name: string) => looksOfFolk(name) ?? looksOfHero(name);

/** Draws a person whose feet are at x, y. With step 1, the person walks. */
export function person(
  pen: Pen,
  name: string,
  x: number,
  y: number,
  size: number,
  view: View = 'front',
  step: 0 | 1 = 0,
): void {
  fill(pen, oval(x, y, 34 * size, 9 * size), veil(ink, 0.24));
  placed(pen, x, y, size, () => drawWalker(pen, walkerOf(looksOf(name)), view, step));
}

/** Draws a fighter, who looks to the left if `size` is below 0. */
export function fighter(pen: Pen, name: string, moment: Moment, x: number, y: number, size: number): void {
  const wear = { ...wearOf(looksOf(name)), horse: undefined };
  const reach = Math.abs(size);
  fill(pen, oval(x, y, 62 * reach, 13 * reach), veil(ink, 0.3));
  placed(pen, x, y, size, () => paintFigure(pen, sideFigure(wear, poseOf(wear, moment)), LINE), reach);
}
