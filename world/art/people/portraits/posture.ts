/** How people hold head and shoulders. */
import { chance } from '../../chance';
import type { Bearing, Looks } from '../looks/Looks';

interface Posture {
  /** Degrees by which the head sinks forward; below 0 it is thrown back. */
  nod: number;
  /** Distance by which the shoulders lie lower than usual. */
  neck: number;
  /** Width of the shoulders, as a share of the usual. */
  width: number;
  /** Rise of the shoulder to which the face looks, for each pixel from the neck. */
  slant: number;
}

const postures: Readonly<Record<Bearing, Posture>> = {
  upright: { nod: 0, neck: 0, width: 1, slant: 0 },
  proud: { nod: -6, neck: 3, width: 1, slant: 0.02 },
  brooding: { nod: 7, neck: -6, width: 1, slant: 0 },
  hunched: { nod: 7, neck: -12, width: 0.96, slant: -0.03 },
  mighty: { nod: 3, neck: -10, width: 1.04, slant: 0 },
  slight: { nod: 2, neck: 5, width: 0.9, slant: 0 },
  easy: { nod: -4, neck: 0, width: 1, slant: 0.05 },
  graceful: { nod: 6, neck: 3, width: 0.95, slant: -0.04 },
};

/** Somebody's posture: that of his bearing, and a little of his own. */
export function postureOf({ id, bearing }: Looks): Posture {
  const { nod, neck, width, slant } = postures[bearing];
  const own = (question: string, reach: number) => (chance(id, question) * 2 - 1) * reach;
  return {
    nod: nod + own('nod', 3.5),
    neck: neck + own('neck', 2.5),
    width: width + own('width', 0.03),
    slant: slant + own('slant', 0.02),
  };
}
