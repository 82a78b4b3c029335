/** The numbers that scripts keep. One outside its list reads as 0 and keeps nothing. */
import { SRPGApp } from '../../SRPGApp';

export const variable = (place: number): number => SRPGApp.history.var2[place] ?? 0;
export function setVariable(place: number, value: number): void {
  const { var2 } = SRPGApp.history;
  if (place in var2) var2[place] = value;
}
/** Those of the third list are only read. */
export const variable3 = (place: number): number => SRPGApp.history.var3[place] ?? 0;
