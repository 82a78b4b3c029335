/** A buff that sits on a unit, one for each kind of effect. */
export class ActBuff {
  iBuffId = 0;
  iMaxRound = 0;
  /** Rounds left; 0 is a free place. */
  iCurRound = 0;
  iCasterActorId = 0;
  /** To be shown: 1 it came or goes on, 2 it ended. */
  iArmIndex = 0;
  /** Strength, where it took an earlier one's place; 0 for its effect's own value. */
  iPercent = 0;
  iPercentNum = 0;
}
