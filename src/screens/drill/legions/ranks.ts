/** Arranges a legion's soldiers on the field, kind by kind in ranks. More men fill more of them. */
import { REVIEW } from '../../../plans/drill/muster';
import { isLarge } from '../../../plans/drill/troops';
import type { CustomLegionSoliderData } from '../data/legions/CustomLegionSoliderData';

/** Ranks from the first to the last: how far down the feet stand, and how large soldiers are there. */
const RANKS = [
  { y: 560, size: 0.88 },
  { y: 504, size: 0.78 },
  { y: 455, size: 0.68 },
  { y: 412, size: 0.59 },
  { y: 376, size: 0.52 },
] as const;
const ROOM = { foot: 142, large: 216 };
/** Number of soldiers for each figure. */
const MEN = 8;
/** Order of the kinds from front to back: close fighters stand in front, and engines tower behind all others. */
const ORDER = ['INF', 'SOL', 'CAV', 'ARC', 'APP'];

interface Standing {
  face: string;
  x: number;
  y: number;
  size: number;
}

type Soldiers = Pick<CustomLegionSoliderData, 'faceName' | 'count'>;

const orderOf = ({ faceName }: Soldiers) => ORDER.indexOf(faceName.slice(0, 3));

/** Places where nothing hides a soldier: left of the flag, and right of the general. */
const IN_VIEW = [140, 850];
const distanceFromView = (x: number) => Math.min(...IN_VIEW.map((place) => Math.abs(x - place)));

/** Places of a full rank. The places in full view come first. */
function placesInRank(apart: number, shift: number): number[] {
  const count = Math.floor(REVIEW.width / apart) + 1;
  const first = REVIEW.width / 2 + shift - ((count - 1) / 2) * apart;
  return Array.from({ length: count }, (_, index) => first + index * apart).sort(
    (one, other) => distanceFromView(one) - distanceFromView(other),
  );
}

/** Places for a legion's soldiers. The ranks at the back come first, since the front ones cover them. */
export function standInRanks(soldiers: readonly Soldiers[]): Standing[] {
  const kinds = soldiers.filter(({ count }) => count > 0).sort((one, other) => orderOf(one) - orderOf(other));
  const ranks: Standing[][] = [];
  for (const [index, { faceName: face, count }] of kinds.entries()) {
    let remaining = Math.ceil(count / MEN);
    const kindsAfter = kinds.length - 1 - index;
    do {
      const rank = RANKS[ranks.length];
      if (!rank) break;
      const apart = (isLarge(face) ? ROOM.large : ROOM.foot) * rank.size;
      const stand = placesInRank(apart, ranks.length % 2 ? apart / 4 : 0).slice(0, remaining);
      ranks.push(stand.map((x) => ({ face, x, ...rank })));
      remaining -= stand.length;
    } while (remaining > 0 && RANKS.length - ranks.length > kindsAfter);
  }
  return ranks.reverse().flat();
}
