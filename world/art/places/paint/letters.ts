/** Boards with written characters: signs of shops, names of gates. */
import { write } from '../../canvas';
import { gold, goldLight, lacquer } from './colors';
import { block, type Pen, stroke } from './paths';
import { boxed } from './things';

/** A lacquer board with a gold border. x, y is its middle. */
export function signboard(pen: Pen, text: string, x: number, y: number, size = 26): void {
  const [width, height] = [text.length * size + 24, size + 14];
  boxed(pen, x - width / 2, y - height / 2, width, height, lacquer, 2.4, 3);
  stroke(pen, block(x - width / 2 + 3.5, y - height / 2 + 3.5, width - 7, height - 7, 1), gold, 1.5);
  write(pen, text, x, y + 1, size, goldLight);
}
