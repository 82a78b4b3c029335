/** Mist over the great river: two banks of it, which pass each other. */
import { chances } from '../../places/paint/chance';
import * as C from '../../places/paint/colors';
import { mix, veil } from '../../places/paint/colors';

import { glow, H, type Layer, W } from './brushes';

const MIST = mix(C.mist, C.paper, 0.45);

const bank = (name: string, seed: number, share: number): Layer => ({
  name,
  draw: (pen) => {
    const next = chances(seed);
    pen.fillStyle = veil(MIST, share * 0.9);
    pen.fillRect(0, 0, W, H);
    for (let cloud = 0; cloud < 26; cloud++) glow(pen, next() * W, next() * H, 260 + next() * 420, MIST, share, 0.3);
  },
});

export const mist: readonly Layer[] = [bank('far', 5, 0.36), bank('near', 11, 0.3)];
