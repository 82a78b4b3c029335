/** Steps of a story that only exist in fights. They name the fighters; `inPlaces` puts in their places in the troop. */
import { Code, Question } from '../../../../src/state/commandCodes';
import type { EventCommand } from '../../../../src/state/rows';
import { type Condition, command, type Speaker, type Story } from '../../../maps/events/commands';
import { heroId, heroNames } from '../../heroes/roster';
import { type AnimationName, animationId } from '../animations';
import { commonFigure } from '../commonEnemies';
import { type StateName, stateId } from '../states';

/** A person who speaks in a fight: a hero, or a common soldier of this kind. */
export const speaker = (like: string, name = like): Speaker => ({
  name,
  face: String(heroNames.includes(like) ? heroId(like) : commonFigure(like).number),
});

/** A fighter by his name or, where the troop is not known, by his place in it. */
type Who = string | number;
/** Place that stands for all enemies. */
export const ALL_ENEMIES = -1;

const [ADDS, REMOVES] = [0, 1];
export const gets = (who: Who, state: StateName): EventCommand => command(Code.ENEMY_STATE, who, ADDS, stateId(state));
/** Takes all enemies out of the fight who are still standing. */
export const allLeave: EventCommand = gets(ALL_ENEMIES, '阵亡');
export const loses = (who: Who, state: StateName): EventCommand =>
  command(Code.ENEMY_STATE, who, REMOVES, stateId(state));
/**
 * Turns a fighter into the one whose row this is. Whoever is transformed chooses his action again, even if he stays who
 * he was.
 */
export const becomes = (who: string, enemyId: number): EventCommand => command(Code.TRANSFORM_ENEMY, who, enemyId);
export const shows = (who: Who, look: AnimationName): EventCommand =>
  command(Code.ANIMATE_ENEMY, who, animationId(look), false);

const [LIVES, HAS_STATE] = [0, 1];
export const stands = (who: string): Condition => [Question.ENEMY, who, LIVES];
export const isIn = (who: Who, state: StateName): Condition => [Question.ENEMY, who, HAS_STATE, stateId(state)];

/** Commands that name a fighter, with the place of the name among their parameters. */
const NAMES_AT: Readonly<Record<number, number>> = {
  [Code.IF]: 1,
  [Code.ENEMY_STATE]: 0,
  [Code.TRANSFORM_ENEMY]: 0,
  [Code.ANIMATE_ENEMY]: 0,
};

/** Replaces names by places in the troop. If several fighters have the same name, each gets a command of his own. */
export const inPlaces = (steps: Story, placesOf: (name: string) => readonly number[]): EventCommand[] =>
  steps.flatMap((step) => {
    const at = NAMES_AT[step.code];
    const isOther = step.code === Code.IF && step.parameters[0] !== Question.ENEMY;
    const name = at === undefined || isOther ? undefined : step.parameters[at];
    if (typeof name !== 'string') return [step];
    const places = step.code === Code.IF ? placesOf(name).slice(0, 1) : placesOf(name);
    return places.map((place) => ({ ...step, parameters: step.parameters.with(at!, place) }));
  });
