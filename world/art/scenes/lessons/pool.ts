/** A giant spirit rises from a pool, and heroes fight him together. */
import type { Pen } from '../../canvas';
import { ink, mix, night, veil, waterDark, waterLight } from '../../places/paint/colors';
import { fill, oval, stroke } from '../../places/paint/paths';
import { fighter } from '../people';
import { ghost, plainByNight } from './spirits';

export function drawPool(pen: Pen): void {
  const [x, y] = [448, 326];
  plainByNight(pen);
  fill(pen, oval(x, y, 184, 48), mix(waterDark, night, 0.4));
  stroke(pen, oval(x, y, 184, 48), veil(ink, 0.6), 3);
  ghost(pen, (own) => fighter(own, '张角', 'stand', x, y + 8, -1.54), [x, 200, 250]);
  for (const reach of [100, 144]) stroke(pen, oval(x, y + 4, reach, reach * 0.24), veil(waterLight, 0.8), 3);
  fighter(pen, '黄忠', 'attack', 92, 350, 1);
  fighter(pen, '赵云', 'attack', 220, 372, 1);
  fighter(pen, '关羽', 'attack', 694, 368, -1);
}
