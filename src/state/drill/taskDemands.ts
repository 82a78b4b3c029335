/** Demands of a task on number and strength of the soldiers. The server uses the same rule. */
import type { SoldierTaskRow } from '../rows';

export type Bound = 'Min' | 'Max';

/** Bounds by `misstype`: whether the limits for number and strength are minima or maxima. */
const DEMANDS: Readonly<Record<string, { count?: Bound; strength?: Bound }>> = {
  1: { count: 'Min', strength: 'Min' },
  2: { count: 'Max', strength: 'Min' },
  3: { count: 'Min', strength: 'Max' },
  4: { count: 'Min' },
  5: { strength: 'Min' },
};

export const demandsOf = ({ misstype }: SoldierTaskRow['limit']) => DEMANDS[misstype] ?? {};

const meets = (bound: Bound | undefined, value: number, limit: number): boolean =>
  !bound || (bound === 'Min' ? value >= limit : value <= limit);

export function meetsDemands(limit: SoldierTaskRow['limit'], men: number, strength: number): boolean {
  const demands = demandsOf(limit);
  return meets(demands.count, men, limit.solidernumber) && meets(demands.strength, strength, limit.soliderstrength);
}

/** True when soldiers of this arm and rank can be sent at all. */
export const maySend = ({ solidertypeid, soliderquality }: SoldierTaskRow['limit'], arm: number, rank: number) =>
  String(solidertypeid).includes(String(arm)) && Number(soliderquality) <= rank;
