/** Strength of the ailments that units cause on a tile near them. */
export class StateRangeEffects {
  blind = 0;
  puzzle = 0;
  poison = 0;
  palsy = 0;
  stun = 0;
  obfuscation = 0;
}
