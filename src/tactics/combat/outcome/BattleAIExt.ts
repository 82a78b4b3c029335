/**
 * The results of an attack, a skill or goods for one unit. They are only calculated; the unit is not changed. The rules
 * call these operations directly; here they stand under their given name.
 */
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
