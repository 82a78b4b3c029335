/** Shows the hero of another player as that player has him. The hero is a copy, made only for this view. */
import { Game_Actor } from '../../../party/heroes/Game_Actor';
import { services } from '../../../services';

const atLeastOne = (value: number) => Math.max(value, 1);

export function showRankedHero(uid: number, actorID: number): void {
  services.HttpManager.playeractordetail(uid, actorID, (reply) => {
    if (reply.state !== 0) return;
    const record = reply.data;
    const hero = new Game_Actor(record.actorID, record.classID);
    hero.setGrailData(record.grailAddAttr);
    hero.changeClass(record.classID, true);
    hero.setLevel(record.lv);
    hero.resetEXP(record.exp);
    hero.resetPluseAttribute(record.plusAttribute);
    hero.resetPluseAttributeStandard(record.plusAttributeStandard);
    if (record.plusAttributeGrade) hero.resetPluseAttributeGrade(record.plusAttributeGrade);
    hero.resetEquips(record.equips);
    hero.initSkills();
    hero.isRankActor = true;
    hero.RankActorAllTraits = reply.allTrailts ?? [];
    hero.setQuality(record.qualityLV);
    hero.setGradeLv(record.gradeLV);
    if (record.resetClassTimes) hero.setResetTimes(record.resetClassTimes);
    hero.setHp(atLeastOne(record.hp));
    hero.setMp(atLeastOne(record.mp));
    if (record.isHealthy) {
      hero.setHealthy(true);
      hero.gainHp(hero.mhp);
      hero.gainMp(hero.mmp);
    }
    services.HeroInfoController?.getInstance().showActorInfo(hero, true, false, true);
  });
}
