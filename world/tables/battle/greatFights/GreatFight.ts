/**
 * How the fight with a great opponent is written down: who stands where, what each of them does by himself, and what
 * happens meanwhile. He has rows of his own for it: whoever meets him elsewhere finds him as he always was.
 */
import type { EnemyRow, Trait, TroopPage } from '../../../../src/state/rows';
import { story } from '../../../maps/events/commands';
import { skillId } from '../skills';
import { type StateName, stateId } from '../states';

export interface Fighter {
  /** The hero or the kind of soldier whom he is made after. */
  like: string;
  /** What the others call him, where that is another name. */
  name?: string;
  /** How much more he has than those of his kind, as a share of theirs. */
  more?: Partial<Record<keyof typeof STATISTICS, number>>;
  traits?: readonly Trait[];
  /** The first that fits is what he does. When none does, he strikes as he thinks best. */
  does?: readonly Deed[];
}

/** Soldiers who fight as all of their kind are only named. Heroes strike from the front to the back. */
export interface GreatFight {
  front?: readonly (Fighter | string)[];
  middle?: Fighter | string;
  back?: readonly (Fighter | string)[];
  /** How far their gear is strengthened. */
  strengthening?: number;
  /** Nothing of it happens once the one after whom the fight is named has fallen. */
  happens: readonly TroopPage[];
}

const STATISTICS = { life: 0, attack: 2, defence: 3, wit: 4, will: 5, speed: 6 };
const PARAMETER = 21;
export const traitsOf = ({ more = {}, traits = [] }: Fighter): Trait[] => [
  ...Object.entries(more).map(([name, value]) => ({
    code: PARAMETER,
    dataId: STATISTICS[name as keyof typeof STATISTICS],
    value,
  })),
  ...traits,
];

// -------------------------------------------------------------- what he does

export type Deed = Omit<EnemyRow['actions'][number], 'rating'>;
const deed = (skill: string, conditionType: Deed['conditionType'], first = 0, second = 0): Deed => ({
  skillId: skillId(skill),
  conditionType,
  conditionParam1: first,
  conditionParam2: second,
});

/** In this round, and again after so many more. */
export const inRound = (first: number, every: number, skill: string): Deed => deed(skill, 1, first, every);
/** A state that he has when the round begins. */
export const whileIn = (state: StateName, skill: string): Deed => deed(skill, 4, stateId(state));

/** Others are out of the question when one is worth this much more. */
const RATING_SPAN = 3;
const BY_HIMSELF = 1;
export const actionsOf = ({ does = [] }: Fighter): EnemyRow['actions'] => [
  { skillId: 1, rating: BY_HIMSELF, conditionType: 0, conditionParam1: 0, conditionParam2: 0 },
  ...does.map((one, index) => ({ ...one, rating: BY_HIMSELF + (does.length - index) * RATING_SPAN })),
];

// -------------------------------------------------------------- what happens

const NEVER: TroopPage['conditions'] = {
  turnEnding: false,
  turnValid: false,
  turnA: 0,
  turnB: 0,
  enemyValid: false,
  enemyIndex: 0,
  enemyHp: 0,
  actorValid: false,
  actorId: 1,
  actorHp: 0,
  switchValid: false,
  switchId: 1,
};
const [ONCE, EACH_ROUND] = [0, 1] as const;

type Steps = Parameters<typeof story>;
const page = (conditions: Partial<TroopPage['conditions']>, span: TroopPage['span'], steps: Steps): TroopPage => ({
  conditions: { ...NEVER, ...conditions },
  span,
  list: [...story(...steps)],
});

/** As it begins: everybody has decided already what he will do in it. */
export const atRound = (round: number, ...steps: Steps): TroopPage =>
  page({ turnValid: true, turnA: round }, ONCE, steps);
/** In this round, and again after so many more. */
export const everyRounds = (first: number, every: number, ...steps: Steps): TroopPage =>
  page({ turnValid: true, turnA: first, turnB: every }, EACH_ROUND, steps);
/** When all have acted: what changes now counts for what they do in the next round. */
export const afterRounds = (first: number, every: number, ...steps: Steps): TroopPage =>
  page({ turnEnding: true, turnValid: true, turnA: first, turnB: every }, EACH_ROUND, steps);
/** As soon as he has only so much of his life left, in percent. */
export const belowLife = (percent: number, ...steps: Steps): TroopPage =>
  page({ enemyValid: true, enemyHp: percent }, ONCE, steps);
