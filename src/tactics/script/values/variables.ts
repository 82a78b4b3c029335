/** The numbers that scripts keep. One outside its list reads as 0 and keeps nothing. */
import { SRPGApp } from '../../SRPGApp';

export const variable = (place: number): number => SRPGApp.history.var2[place] ?? 0;
export function setVariable(place: number, value: number): void {
  const { var2 } = SRPGApp.history;
  if (place in var2) var2[place] = value;
}
/** Those of the third list are only read. */
export const variable3 = (place: number): number => SRPGApp.history.var3[place] ?? 0;

// Some of them are rules that several commands go by.

const [TOLD_AGAIN, AGAIN, FURTHER] = [4071, 123, 100];
/** A campaign that is told a second time has stages, battlefields and places of its own, so many numbers further on. */
export const secondSet = (): number => (variable(TOLD_AGAIN) === AGAIN ? FURTHER : 0);

const NEW_ABILITIES = 4081;
/** Whether a new job works the abilities out again. */
export const jobRenewsAbilities = (): boolean => variable(NEW_ABILITIES) !== 0;

const LOWEST_LEVEL = 5033;
/** Of enemies; their highest one doesn't hold against it. */
export const lowestLevel = (): number => variable(LOWEST_LEVEL);

const FLAGS_OF_BATTLE = 256;
/** Flags up to there belong to one battle. */
export function clearFlagsOfBattle(): void {
  SRPGApp.history.var1.fill(0, 0, FLAGS_OF_BATTLE);
}
