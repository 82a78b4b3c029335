/** The chance that smelting succeeds, from the pieces and the coins that are put in. */
import type { SmeltRow } from '../../../state/rows';

type Rates = Pick<SmeltRow, 'everyequipsuccessrate' | 'everydragonsoulcoinsuccessrate'>;

export const chanceOf = (
  { everyequipsuccessrate, everydragonsoulcoinsuccessrate }: Rates,
  pieces: number,
  coins: number,
): number => pieces * everyequipsuccessrate + coins * everydragonsoulcoinsuccessrate;

/** No more coins than certainty takes. */
export function neededCoins(rates: Rates, pieces: number, coins: number): number {
  if (chanceOf(rates, pieces, coins) <= 1) return coins;
  let needed = 0;
  while (needed < coins && chanceOf(rates, pieces, needed) < 1) needed++;
  return needed;
}
