/** The land on which camps and battles of the drill lie. */
import type { Pen } from '../canvas';
import { drawBackdrop } from '../places/backdrops/picture';
import { scenes } from '../places/backdrops/scenes';

const HORIZON = 678;

/** The grassland with its mountains, its horizon at a height. */
export function plain(pen: Pen, left: number, horizon: number, scale: number): void {
  const picture = drawBackdrop(scenes.Grassland);
  pen.drawImage(picture, left, horizon - HORIZON * scale, picture.width * scale, picture.height * scale);
}
