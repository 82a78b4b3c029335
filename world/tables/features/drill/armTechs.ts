/** Technologies of the four arms. Each rank has one for its soldier, and three around it that make him stronger. */
import type { TechRow } from '../../../../src/state/rows';
import { chineseNumber } from '../../build';
import { arms, type LearnedArm, RANKS, type Rank, soldierId } from './soldiers';
import { costs, HOUR, rising, standsAt, type Tech } from './tech';

/**
 * Name of the condition field for each arm. An arm's technologies fill only the field of their own
 * tree.
 */
const AHEAD: Readonly<Record<LearnedArm, keyof NonNullable<TechRow['ahead']>>> = {
  1: 'techarcherid',
  2: 'techinfantryid',
  3: 'techcavalryid',
  4: 'techapparatusid',
};

/**
 * Flat points for each level, not shares, listed by rank. The keys are the bonus members and must
 * match those of PLACES.
 */
const GAINS = {
  forceup: { name: '勇武', values: [1, 1, 2, 2] },
  moraleup: { name: '士气', values: [2, 3, 4, 5] },
  organizingup: { name: '组织', values: [1, 1, 2, 2] },
} as const;

/**
 * The needs are ids within the same tree, and all of them are listed, as with number 11, which
 * needs both 9 and 8.
 */
type Place = readonly [id: number, column: number, needs: readonly number[]];

/** Number, column and conditions of each technology, by rank. */
const PLACES: Readonly<Record<Rank, Readonly<Record<'soldier' | keyof typeof GAINS, Place>>>> = {
  1: { soldier: [1, 2, []], forceup: [2, 1, [1]], moraleup: [3, 3, [1]], organizingup: [4, 0, [2]] },
  2: { soldier: [5, 2, [1]], forceup: [6, 1, [5]], moraleup: [7, 3, [5]], organizingup: [8, 4, [7]] },
  3: { soldier: [9, 2, [5]], forceup: [10, 1, [9]], moraleup: [11, 3, [9, 8]], organizingup: [12, 0, [10]] },
  4: { soldier: [13, 2, [9]], forceup: [14, 1, [13]], moraleup: [15, 3, [13]], organizingup: [16, 0, [14, 12]] },
};

/** Research times by rank: for the soldier, and for the first level of a gain. */
const MINUTES = { soldier: [10, 2 * HOUR, 10 * HOUR, 30 * HOUR], gain: [10, 40, 2 * HOUR, 5 * HOUR] } as const;

/**
 * Ids come from PLACES, not from the order of the result. At rank 3, for example, morale is number
 * 11, gives 4 points a level and starts from a research time of two hours.
 */
export const armTree = (arm: LearnedArm): Tech[] =>
  RANKS.flatMap((rank, row) => {
    const { name, soldiers, picture } = arms[arm];
    const [soldier, , skill] = soldiers[row]!;
    // Parts the soldier from the three gains, so that the loop below runs over the gains alone.
    const { soldier: middle, ...around } = PLACES[rank];
    // The column test is true only for the soldier, as no gain shares his column within a rank.
    // With no needs, the length 0 is spread, which adds nothing, so the row has no ahead field.
    const common = ([id, column, needs]: Place) => ({
      id,
      rank,
      ...standsAt(column, row, rank),
      ...costs(rank, column === middle[1]),
      hidetype: 0 as const,
      ...(needs.length && { ahead: { [AHEAD[arm]]: [...needs] } }),
    });
    // The soldier has a single research time, while a gain gets a list built by rising from its
    // first level.
    return [
      {
        ...common(middle),
        name: soldier,
        explain: `可操练${soldier}。${skill}`,
        techface: `${picture}_${rank}`,
        plan: { member: 'soldier', value: soldierId(arm, rank), minutes: [MINUTES.soldier[row]!] },
      },
      ...Object.entries(around).map(([member, place]) => {
        // Object.entries gives its keys as plain strings, hence the cast. It holds because PLACES
        // allows no other keys besides soldier.
        const gain = GAINS[member as keyof typeof GAINS];
        return {
          ...common(place),
          name: `${name}${gain.name}·${chineseNumber(rank)}`,
          explain: `每级使${name}${gain.name}提高${gain.values[row]}点。`,
          techface: member,
          plan: { member, value: gain.values[row]!, minutes: rising(MINUTES.gain[row]!) },
        };
      }),
    ];
  });
