/** Players that the computer plays. They hold the ranks of the ladder until real players take them. */
import { heroNames } from '../../heroes/roster';
import { nickname } from '../../nicknames';
import { armIds, type Rank, soldierId } from './soldiers';

/** A legion as other players see it. */
export interface RivalLegion {
  hero: number;
  soldiers: { kind: number; count: number }[];
}

export interface LadderRival {
  name: string;
  portrait: number;
  /** Level of his generals. */
  level: number;
  legions: RivalLegion[];
}

export const LADDER_RIVALS = 5000;

const LEGIONS = 5;
const LEVELS = { first: 1, last: 95 };

/** Heroes who can lead a rival's legion: all but the player's own. */
const leaders = heroNames.map((_, index) => index + 1).slice(1);

/** Skill of the rival at a rank: 0 at the bottom of the ladder, 1 at its top. It rises fastest among the best. */
const skillAt = (rank: number) => 1 - Math.log(rank) / Math.log(LADDER_RIVALS);

/** Makes the rival at a rank. It is the same one each time, so that thousands of rivals need not be stored. */
export function ladderRival(rank: number): LadderRival {
  const skill = skillAt(rank);
  const best = Math.min(4, 1 + Math.floor(skill * 4)) as Rank;
  const legions = Array.from({ length: Math.min(LEGIONS, 1 + Math.floor(skill * 8)) }, (_, index): RivalLegion => {
    const arm = armIds[(rank + index) % armIds.length]!;
    const other = armIds[(rank * 3 + index + 1) % armIds.length]!;
    const count = Math.round(4 + 94 * skill * skill + ((rank * 7 + index * 5) % 3));
    return {
      hero: leaders[(rank * 11 + index * 17) % leaders.length]!,
      soldiers: [
        { kind: soldierId(arm, best), count },
        ...(skill > 0.3 && other !== arm ? [{ kind: soldierId(other, best), count: Math.round(count / 2) }] : []),
      ],
    };
  });
  return {
    name: nickname(rank),
    portrait: leaders[(rank * 5) % leaders.length]!,
    level: Math.round(LEVELS.first + (LEVELS.last - LEVELS.first) * skill),
    legions,
  };
}
