/** Where to go when nobody is within reach. */
import { unbuilt } from '../unbuilt';

export const Approach = unbuilt<{
  GenerateMostNearNoPos(): void;
  GenerateMostNearPos(x: number, y: number): number | undefined;
}>();
