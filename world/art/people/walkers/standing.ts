/** Draws one of the townsfolk, standing, into a larger picture. */
import type { Pen } from '../../canvas';
import { placed } from '../../places/paint/paths';
import { type FolkName, looksOfFolk } from '../townsfolk';
import { drawWalker } from './figure';
import { type View, walkerOf } from './Walker';

/** Draws a person whose feet stand at x, y. */
export function drawFolk(pen: Pen, name: FolkName, x: number, y: number, size: number, view: View = 'front'): void {
  const looks = looksOfFolk(name)!;
  placed(pen, x, y, size, () => drawWalker(pen, walkerOf(looks), view, 0), Math.abs(size));
}
