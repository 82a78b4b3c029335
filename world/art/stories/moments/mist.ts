/** Mist over the great river: a veil that doesn't move, and banks of mist that drift through it. */
import { drawing } from '../../canvas';
import { chances } from '../../places/paint/chance';
import * as C from '../../places/paint/colors';
import { mix, veil } from '../../places/paint/colors';

import { glow, H, type Layer, W } from './brushes';

const MIST = mix(C.mist, C.paper, 0.45);

export const mist: readonly Layer[] = [
  {
    name: 'veil',
    draw: (pen) => {
      pen.fillStyle = veil(MIST, 0.42);
      pen.fillRect(0, 0, W, H);
    },
  },
  {
    name: 'banks',
    draw: (pen) => {
      const next = chances(11);
      const banks = drawing(W, H, (own) => {
        for (let bank = 0; bank < 30; bank++) glow(own, next() * W, next() * H, 260 + next() * 420, MIST, 0.26, 0.26);
        // The sides are thin, because they come into the picture while the mist drifts.
        own.globalCompositeOperation = 'destination-in';
        const thin = own.createLinearGradient(0, 0, W, 0);
        for (const [at, share] of [
          [0, 0],
          [0.2, 1],
          [0.8, 1],
          [1, 0],
        ] as const)
          thin.addColorStop(at, veil(MIST, share));
        own.fillStyle = thin;
        own.fillRect(0, 0, W, H);
      });
      pen.drawImage(banks, 0, 0);
    },
  },
];
