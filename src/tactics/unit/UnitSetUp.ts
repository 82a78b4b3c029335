/** How a unit starts: from its row of the tables, at the end of a battle, and when it comes back to life. */
import { unbuilt } from '../unbuilt';

export const UnitSetUp = unbuilt<{
  init(row: number): void;
  recoverState(): void;
  InitAbilityForRevive(): void;
}>();
