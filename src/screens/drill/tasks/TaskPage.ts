/** Tasks for soldiers by the day, the week and the month. */
import { ManoeuvreDataManage } from '../data/ManoeuvreDataManage';
import { HubPage } from '../hub/HubPage';

export class TaskPage extends HubPage {
  /** Places that rest and soldiers on their way come a second closer. */
  override tick(): void {
    const drill = ManoeuvreDataManage.getInstance();
    drill.setRemindTime();
    for (const mission of drill.getMissionData()) {
      if (!mission.isOver || mission.remindtime >= 0) mission.remindtime -= 1;
    }
  }
}
