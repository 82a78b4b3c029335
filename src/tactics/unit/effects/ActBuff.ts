/** A buff on a unit. A unit has at most one buff per type of effect. */
export class ActBuff {
  iBuffId = 0;
  iMaxRound = 0;
  /** Remaining rounds, or 0 if the buff has ended. */
  iCurRound = 0;
  iCasterActorId = 0;
  /** Animation to show: 1 for a buff that begins or continues, 2 for one that has ended. */
  iArmIndex = 0;
  /** Strength of the buff. With 0 the value of its effect is used. */
  iPercent = 0;
  iPercentNum = 0;
}
