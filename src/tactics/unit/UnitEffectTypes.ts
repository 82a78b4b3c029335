/** What each type of special effect does to a unit. */
import { unbuilt } from '../unbuilt';

export const UnitEffectTypes = unbuilt<{
  AddSpecialEffect(seid: number, type?: number, baseLevel?: number): void;
}>();
