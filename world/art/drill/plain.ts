/** The land under the camps and battles of the drill. */
import type { Pen } from '../canvas';
import { drawBackdrop } from '../places/backdrops/picture';
import { scenes } from '../places/backdrops/scenes';

const HORIZON = 678;

/** Paints a land with its mountains. `horizon` is the height at which the plain begins. */
export function plain(pen: Pen, left: number, horizon: number, scale: number, land = scenes.Grassland): void {
  const picture = drawBackdrop(land);
  pen.drawImage(picture, left, horizon - HORIZON * scale, picture.width * scale, picture.height * scale);
}
