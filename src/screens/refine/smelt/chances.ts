/** Works out the chance that smelting succeeds, from the number of pieces and coins. */
import type { SmeltRow } from '../../../state/rows';

type Rates = Pick<SmeltRow, 'everyequipsuccessrate' | 'everydragonsoulcoinsuccessrate'>;

export const chanceOf = (
  { everyequipsuccessrate, everydragonsoulcoinsuccessrate }: Rates,
  pieces: number,
  coins: number,
): number => pieces * everyequipsuccessrate + coins * everydragonsoulcoinsuccessrate;

/** Number of coins that are of use: none beyond those that make success certain. */
export function neededCoins(rates: Rates, pieces: number, coins: number): number {
  if (chanceOf(rates, pieces, coins) <= 1) return coins;
  let needed = 0;
  while (needed < coins && chanceOf(rates, pieces, needed) < 1) needed++;
  return needed;
}
