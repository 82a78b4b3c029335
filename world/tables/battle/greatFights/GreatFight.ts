/**
 * Short form for the fight with a great opponent: who stands where, what each fighter does by himself, and what
 * happens meanwhile. Its fighters have rows of their own, so that the same people are unchanged elsewhere.
 */
import type { EnemyRow, Trait, TroopPage } from '../../../../src/state/rows';
import { isOn, owns, type Story, script, story, turnOff, when } from '../../../maps/events/commands';
import { switches } from '../../../maps/events/variables';
import { skillId } from '../skills';
import { type StateName, stateId } from '../states';
import { ATK, about, BURST, DEF, HP, INTS, INTSDEF, trait } from '../traits';

export interface Fighter {
  /** The hero or the kind of soldier that he is based on. */
  like: string;
  /** His name, if it is another one. */
  name?: string;
  /** Extra statistics, as shares of the usual ones. */
  more?: Partial<Record<keyof typeof STATISTICS, number>>;
  traits?: readonly Trait[];
  /** Things that he does. The first one whose condition holds is chosen. If none does, he makes a plain attack. */
  does?: readonly Deed[];
}

/** The people in a great fight. A name alone stands for a soldier like all others of his kind. */
export interface GreatFight {
  front?: readonly (Fighter | string)[];
  middle?: Fighter | string;
  back?: readonly (Fighter | string)[];
  /** Level to which their gear is strengthened. */
  strengthening?: number;
  /** Things that happen while the opponent after whom the fight is named is still standing. */
  happens: readonly TroopPage[];
  /** Id of the thing that people give to the player against him. */
  remedy?: number;
  /** True if he is outwitted before the fight. Then even a player who knows how needs no orders in it. */
  isOutwittedBefore?: true;
  /** What is told when he has fallen and his last men run away. Without it they fight on. */
  lastMenFlee?: Story;
}

const STATISTICS = { life: HP, attack: ATK, defence: DEF, wit: INTS, will: INTSDEF, speed: BURST };
export const traitsOf = ({ more = {}, traits = [] }: Fighter): Trait[] => [
  ...Object.entries(more).map(([name, value]) =>
    trait(about.statistic(STATISTICS[name as keyof typeof STATISTICS]), value),
  ),
  ...traits,
];

// -------------------------------------------------------------- what he does

type Deed = Omit<EnemyRow['actions'][number], 'rating'>;
const deed = (skill: string, conditionType: Deed['conditionType'], first = 0, second = 0): Deed => ({
  skillId: skillId(skill),
  conditionType,
  conditionParam1: first,
  conditionParam2: second,
});

/** Uses a skill in round `first`, and then every so many rounds. */
export const inRound = (first: number, every: number, skill: string): Deed => deed(skill, 1, first, every);
/** Uses a skill if he has this state when the round begins. */
export const whileIn = (state: StateName, skill: string): Deed => deed(skill, 4, stateId(state));

/** Difference in rating from which on an enemy never chooses the lesser action. */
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
const [ONCE, EACH_ROUND, EACH_TIME] = [0, 1, 2] as const;

type Steps = Parameters<typeof story>;
const page = (conditions: Partial<TroopPage['conditions']>, span: TroopPage['span'], steps: Steps): TroopPage => ({
  conditions: { ...NEVER, ...conditions },
  span,
  list: [...story(...steps)],
});

/** Happens when a round begins. Everybody has chosen his action for it by then. */
export const atRound = (round: number, ...steps: Steps): TroopPage =>
  page({ turnValid: true, turnA: round }, ONCE, steps);
/** Happens in round `first`, and then every so many rounds. */
export const everyRounds = (first: number, every: number, ...steps: Steps): TroopPage =>
  page({ turnValid: true, turnA: first, turnB: every }, EACH_ROUND, steps);
/** Happens at the end of a round, so that changes count for the actions of the next one. */
export const afterRounds = (first: number, every: number, ...steps: Steps): TroopPage =>
  page({ turnEnding: true, turnValid: true, turnA: first, turnB: every }, EACH_ROUND, steps);
/** Happens as soon as the opponent has no more than this percentage of his health. */
export const belowLife = (percent: number, ...steps: Steps): TroopPage =>
  page({ enemyValid: true, enemyHp: percent }, ONCE, steps);
/** Happens right after a hero has thrown one of the `ruses`. */
export const afterThrow = (...steps: Steps): TroopPage =>
  page({ switchValid: true, switchId: switches.hasThrown }, EACH_TIME, [turnOff(switches.hasThrown), ...steps]);

const asksForOrders = (tip: string) =>
  script(`BattleManager.isAutoAttack() && ScreenManager.displayTips(${tip})`, 'BattleManager.setAutoAttack(false)');

/**
 * A player who knows what helps gives the orders himself: on automatic, the heroes only strike. His own choice is kept,
 * and counts again in the next battle. If he carries the remedy, he reads where it is.
 */
export function asksWhoKnows({ remedy }: GreatFight): TroopPage {
  const usual = asksForOrders(`'心里有数，自己下令！'`);
  const namesRemedy = asksForOrders(`GameDataManager.$dataItems[${remedy}].name + '在「道具」里，自己下令！'`);
  return atRound(1, when(isOn(switches.knowsAnswer), remedy ? when(owns(remedy), namesRemedy, usual) : usual));
}
