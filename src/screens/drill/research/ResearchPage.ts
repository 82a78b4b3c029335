/** Research of technologies, and how far the running one is. */
import { NetMessageConst } from '../../../app/bus/NetMessageConst';
import { DateUtil } from '../../../app/util/DateUtil';
import { LanguageManager } from '../../../app/util/LanguageManager';
import { label, progress } from '../../../engine/index';
import { services } from '../../../services';
import { ManoeuvreDataManage } from '../data/ManoeuvreDataManage';
import { HubPage } from '../hub/HubPage';

export class ResearchPage extends HubPage {
  readonly studyCountDown = label({ size: 26, width: 330, leading: 12 });
  readonly studyTimeProgress = progress('green', { width: 412, height: 36 });

  constructor() {
    super();
    this.compose(
      this.studyCountDown.at({ right: 140, bottom: 98 }),
      this.studyTimeProgress.at({ right: 34, bottom: 30 }),
    );
  }

  /** Shows the time that is left, and asks the server once when it is over. */
  override tick(): void {
    const drill = ManoeuvreDataManage.getInstance();
    const running = drill.getTechSoldier();
    if (!running) {
      this.studyCountDown.text = LanguageManager.getlocal('ManoeuvreViewStudyNotUse');
      return;
    }
    running.amountTime = Math.ceil(running.amountTime);
    running.remindTime = Math.ceil(running.remindTime);
    const { techTypeID, techID, amountTime, remindTime } = running;
    const name = drill.getTechItemCfgByTechTypeAndId(techTypeID, techID)?.name ?? '';
    const left = DateUtil.getFormatBySecond(remindTime);
    this.studyCountDown.text = LanguageManager.getlocal('ManoeuvreViewStudyCountDown', [name, left]);
    this.studyTimeProgress.value = amountTime > 0 ? (amountTime - remindTime) / amountTime : 1;
    if (remindTime === 0) services.HttpManager.requst(NetMessageConst.MESSAGE_TECH_GETTECHDATA, {});
    running.remindTime -= 1;
  }
}
