/** The abilities that count in battle, with everything that raises and lowers them. */
import { unbuilt } from '../unbuilt';

export const UnitAbility = unbuilt<{
  getRealAbility(abilityCase: number, includeState?: boolean): number;
  addRealAbility(abilityCase: number, ability: number): number;
}>();
