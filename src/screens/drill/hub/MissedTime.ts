/**
 * The drill counts its seconds with the frames of the open hub, and none are drawn while the page is hidden or the device
 * sleeps. Whoever comes back then finds everything as far as it is by now.
 */
import { host } from '../../../engine/host/host';
import { SECOND } from '../../../engine/time/units';
import { ManoeuvreDataBranchManage } from '../data/ManoeuvreDataBranchManage';
import { ManoeuvreDataManage } from '../data/ManoeuvreDataManage';

export class MissedTime {
  private readonly since = host.now();
  private counted = 0;

  /** Called for every second that is counted; those that were missed before it pass at once. */
  makeUp(): void {
    this.counted += 1;
    const missed = Math.floor((host.now() - this.since) / SECOND) - this.counted;
    if (missed <= 0) return;
    this.counted += missed;
    letPass(missed);
  }
}

/** Nothing goes below 0: the pages notice by themselves what is due. */
function letPass(seconds: number): void {
  const [drill, others] = [ManoeuvreDataManage.getInstance(), ManoeuvreDataBranchManage.getInstance()];
  const less = (left: number) => (left > 0 ? Math.max(0, left - seconds) : left);
  others.gameServerTime += seconds * SECOND;
  for (const tech of drill.soldierTechData) tech.remindTime = less(tech.remindTime);
  for (const recruits of drill.getSoliderTraningData()) recruits.remindTime = less(recruits.remindTime);
  for (const mission of drill.getMissionData()) mission.remindtime = less(mission.remindtime);
  for (const place of drill._taskPositionData.flatMap(({ taskData }) => taskData)) {
    place.RemindTime = less(place.RemindTime);
  }
  for (const bed of others.getMedicalPositionData()) bed.RemindTime = less(bed.RemindTime);
}
