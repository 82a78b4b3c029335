/** The variables of scripts. One outside the list reads as 0, and writing to it does nothing. */
import { ruleVariables } from '../../data/ruleVariables';
import { SRPGApp } from '../../SRPGApp';

export const variable = (index: number): number => SRPGApp.history.var2[index] ?? 0;
export function setVariable(index: number, value: number): void {
  const { var2 } = SRPGApp.history;
  if (index in var2) var2[index] = value;
}
/** A variable of the third list, which scripts can only read. */
export const variable3 = (index: number): number => SRPGApp.history.var3[index] ?? 0;

// Some variables are rules that several commands use.

const AGAIN = 123;
const FURTHER = 100;
/**
 * Added to stages, battlefields and places when the campaign is told a second time, because it then has its own ones.
 */
export const secondSet = (): number => (variable(ruleVariables.toldAgain) === AGAIN ? FURTHER : 0);

/** Tells whether a new job changes the unit's abilities. */
export const jobRenewsAbilities = (): boolean => variable(ruleVariables.jobRenewsAbilities) !== 0;

/** Lowest level of enemies. It counts more than their highest level. */
export const lowestLevel = (): number => variable(ruleVariables.leastEnemyLevel);

const FLAGS_OF_BATTLE = 256;
/** Clears the flags that belong to one battle. */
export function clearFlagsOfBattle(): void {
  SRPGApp.history.var1.fill(0, 0, FLAGS_OF_BATTLE);
}
