/**
 * The carts of the manor's mine mountain: their events, and the game variables that tell the map which of them work.
 */
import { DataController } from '../../../state/DataController';

const VARIABLES: ReadonlyMap<number, number> = new Map([
  [1, 1965],
  [2, 1963],
  [5, 1964],
  [6, 1967],
  [8, 1966],
]);

export const cartEvents: readonly number[] = [...VARIABLES.keys()];

/** Tells the map whether the cart of an event works. Events that are no cart are ignored. */
export function setCartWorking(eventId: number, works: boolean): void {
  const variable = VARIABLES.get(eventId);
  if (variable) DataController.setVariablesValue(variable, works ? 1 : 0);
}
