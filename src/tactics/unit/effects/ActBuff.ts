/** A buff on a unit. There is one for each type of effect. */
export class ActBuff {
  iBuffId = 0;
  iMaxRound = 0;
  /** Rounds left; 0 if the buff has ended. */
  iCurRound = 0;
  iCasterActorId = 0;
  /** Animation to show: 1 for a buff that begins or goes on, 2 for one that has ended. */
  iArmIndex = 0;
  /** Strength of the buff; 0 uses the value of its effect. */
  iPercent = 0;
  iPercentNum = 0;
}
