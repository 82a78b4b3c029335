/** Gives a unit another job with its skills. The unit also gets the job's pictures, unless it has its own. */
import { SRPGApp } from '../../../SRPGApp';
import { codes } from '../../codes';
import { Script } from '../../Script';
import { jobRenewsAbilities } from '../../variables';

export class Script82_52_ChangeActorOccu extends Script {
  actor_id = 0;
  occu_id = 0;

  constructor() {
    super(codes.CMD_CHANGE_ACTOR_OCCU);
  }

  override HandleScript(): number {
    const { history, trData } = SRPGApp;
    const unit = history.actors[this.actor_id];
    if (!unit || !trData.occupations[this.occu_id]) return 0;
    unit.dressForJob(this.occu_id);
    unit.takeJob(this.occu_id);
    unit.UpdateSkills();
    unit.UpdataGoodEffect();
    history.LoadBattleActorImage(unit.actor_id);
    if (jobRenewsAbilities()) unit.InitFiveBaseAbility();
    return 0;
  }
}
