/** What the computer does with a unit, by its way of fighting. */
import { unbuilt } from '../unbuilt';

export const ActionChoice = unbuilt<{
  GenerateMostGain(): void;
}>();
