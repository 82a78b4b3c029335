/** Sounds of materials: how each of them rings or rustles. */
import type { Rustle, Struck } from '../synth/struck';

export const blade: Struck = {
  tones: [
    [1, 0.8, 0.55],
    [1.58, 0.6, 0.42],
    [2.34, 0.45, 0.3],
    [3.12, 0.3, 0.22],
  ],
  rustles: [{ from: 5200, q: 0.8, level: 0.5, ring: 0.03 }],
};
export const iron: Struck = {
  tones: [
    [1, 1, 0.3],
    [1.43, 0.7, 0.24],
    [2.1, 0.5, 0.18],
    [2.9, 0.3, 0.12],
  ],
  rustles: [{ from: 2400, q: 0.7, level: 0.7, ring: 0.04 }],
};
export const anvil: Struck = {
  tones: [
    [1, 1, 0.8],
    [2.76, 0.5, 0.5],
    [5.4, 0.2, 0.25],
  ],
  rustles: [{ from: 3000, q: 0.8, level: 0.4, ring: 0.02 }],
};
export const coin: Struck = {
  tones: [
    [1, 0.9, 0.26],
    [1.47, 0.5, 0.22],
    [2.09, 0.3, 0.14],
  ],
};
export const wood: Struck = {
  tones: [
    [1, 1, 0.07],
    [2.3, 0.4, 0.04],
    [3.9, 0.12, 0.02],
  ],
  rustles: [{ from: 1600, q: 0.8, level: 0.3, ring: 0.012 }],
};
export const board: Struck = {
  tones: [
    [1, 1, 0.16],
    [1.8, 0.5, 0.1],
    [3.1, 0.25, 0.06],
  ],
  rustles: [{ from: 700, q: 0.7, level: 0.5, ring: 0.04 }],
};
export const body: Struck = {
  tones: [
    [1, 1, 0.2],
    [1.7, 0.4, 0.1],
  ],
  drop: [8, 0.06],
  rustles: [
    { from: 420, q: 0.7, level: 0.9, ring: 0.08 },
    { from: 1700, q: 0.7, level: 0.25, ring: 0.03 },
  ],
};
export const stone: Struck = {
  tones: [
    [1, 0.6, 0.09],
    [2.37, 0.4, 0.06],
    [4.1, 0.2, 0.03],
  ],
  rustles: [
    { from: 380, q: 0.6, level: 0.9, ring: 0.1 },
    { from: 1500, q: 0.8, level: 0.3, ring: 0.05 },
  ],
};
export const glass: Struck = {
  tones: [
    [1, 0.8, 0.5],
    [1.92, 0.5, 0.35],
    [3.3, 0.25, 0.2],
  ],
};
export const drop: Struck = { tones: [[1, 1, 0.09]], drop: [-9, 0.05] };

/** Sound of a blade, an arrow or a sleeve that cuts through the air. */
export const swish = (from: number, to: number, ring: number, level = 1): Rustle => ({
  from,
  to,
  q: 1.6,
  level,
  ring,
  rise: ring * 0.45,
});
/** Sound of something large that rolls, burns or blows. */
export const rumble = (from: number, ring: number, level = 1, rise = 0.1): Rustle => ({
  from,
  q: 0.7,
  level,
  ring,
  rise,
});
/** Sound of cloth, of a page, or of a foot in grass. */
export const rub = (from: number, ring: number, level = 0.6): Rustle => ({
  from,
  q: 0.9,
  level,
  ring,
  rise: ring * 0.3,
});
