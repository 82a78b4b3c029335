/** What an attack, a skill or goods do to one unit. Nothing is changed for good yet. */
import { CalcAttackSingleGain, GetJobPKHartnum, getBattleActorTurn, SideAttackStrongNum } from './attackOutcome';
import { CalcGoodSingleGain } from './goodOutcome';
import { CalcSkillSingleGain } from './skillOutcome';

export const BattleAIExt = {
  CalcAttackSingleGain,
  CalcSkillSingleGain,
  CalcGoodSingleGain,
  GetJobPKHartnum,
  SideAttackStrongNum,
  getBattleActorTurn,
};
