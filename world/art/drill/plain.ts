/** The land on which camps and battles of the drill lie. */
import type { Pen } from '../canvas';
import { drawBackdrop } from '../places/backdrops/picture';
import { scenes } from '../places/backdrops/scenes';

const HORIZON = 678;

/** A land with its mountains, grassland unless it is told another one. `horizon`: the height at which the plain begins. */
export function plain(pen: Pen, left: number, horizon: number, scale: number, land = scenes.Grassland): void {
  const picture = drawBackdrop(land);
  pen.drawImage(picture, left, horizon - HORIZON * scale, picture.width * scale, picture.height * scale);
}
