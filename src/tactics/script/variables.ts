/** The variables of scripts. A variable beyond the end of its list is 0, and writing to it has no effect. */
import { ruleVariables } from '../data/ruleVariables';
import { SRPGApp } from '../SRPGApp';

export const variable = (index: number): number => SRPGApp.history.var2[index] ?? 0;
export function setVariable(index: number, value: number): void {
  const { var2 } = SRPGApp.history;
  if (index in var2) var2[index] = value;
}
/** A variable of the third list, which scripts can't write. */
export const variable3 = (index: number): number => SRPGApp.history.var3[index] ?? 0;

// Some variables are rules for several commands.

const AGAIN = 123;
const FURTHER = 100;
/**
 * Added to the numbers of stages, battlefields and places when the campaign is played a second time, because it has
 * others then.
 */
export const secondSet = (): number => (variable(ruleVariables.toldAgain) === AGAIN ? FURTHER : 0);

/** Tells whether a new job changes the unit's abilities. */
export const jobRenewsAbilities = (): boolean => variable(ruleVariables.jobRenewsAbilities) !== 0;

/** Minimum level of enemies. It has priority over their maximum level. */
export const lowestLevel = (): number => variable(ruleVariables.leastEnemyLevel);

const FLAGS_OF_BATTLE = 256;
/** Clears the flags that apply to a single battle. */
export function clearFlagsOfBattle(): void {
  SRPGApp.history.var1.fill(0, 0, FLAGS_OF_BATTLE);
}
