/** Soldiers on a task: who they are, and how long they need. When they are done, the player receives what they bring. */
import { MessageHelper } from '../../../app/bus/MessageHelper';
import { NetMessageConst } from '../../../app/bus/NetMessageConst';
import { ViewConst } from '../../../app/bus/ViewConst';
import { toast } from '../../../app/popups/toast';
import { BaseView } from '../../../app/screens/BaseView';
import { registerView } from '../../../app/screens/RegClassController';
import { DateUtil } from '../../../app/util/DateUtil';
import { LanguageManager } from '../../../app/util/LanguageManager';
import { definePackage } from '../../../engine/component/packages';
import {
  Component,
  caption,
  closeButton,
  fillList,
  frame,
  list,
  primaryButton,
  rich,
  title,
} from '../../../engine/index';
import { timer } from '../../../engine/time/frames';
import type { DrillTask } from '../../../net/routes/drill';
import { services } from '../../../services';
import { Mission03SoldierCfg } from '../data/tables/Mission03SoldierCfg';
import { SoldierFace } from '../frame/SoldierFace';
import type { Reply } from '../hub/HubPage';
import { DRILL_PACKAGE } from '../hub/ManoeuvreUI';

class SentSoldiers extends Component {
  readonly face = new SoldierFace(116);
  readonly words = caption({ size: 25 }).at({ name: 'title' });

  constructor() {
    super({ width: 150, height: 156 });
    this.compose(this.face.at({ centerX: 0, top: 0 }), this.words.at({ centerX: 0, bottom: 0 }));
  }
}

class TaskInfoUI extends Component {
  readonly heading = title({ size: 56 }).at({ name: 'title' });
  readonly closeBtn = closeButton();
  readonly taskName = rich('', { size: 34 });
  readonly list = list(SentSoldiers, { columns: 5, gap: 8, fit: true });
  readonly countDown = rich('', { size: 32 });
  readonly receiveBtn = primaryButton('领 取', { width: 300, height: 84 });

  constructor() {
    super();
    this.compose(
      frame(
        this.heading,
        { width: 880, gap: 26, padding: [116, 36, 36, 36] },
        this.taskName,
        this.list,
        this.countDown,
        this.receiveBtn,
        this.closeBtn,
      ),
    );
  }
}

definePackage(DRILL_PACKAGE, { ManoeuvreTaskInfoView: TaskInfoUI });

const COMPLETE = NetMessageConst.MESSAGE_SOLIDER_COMPLETESOLIDERTASK;
const text = (key: string, values?: readonly unknown[]) =>
  LanguageManager.getlocal(`ManoeuvreTaskInfoView${key}`, values);

export class ManoeuvreTaskInfoView extends BaseView<DrillTask> {
  private ui!: TaskInfoUI;
  /** Counted apart from the hub's list. */
  private secondsLeft = 0;

  override getResourceList(): string[] {
    return [...super.getResourceList(), DRILL_PACKAGE];
  }

  override initView(): void {
    const { taskID, soliderID, soliderNumber, isOver, remindtime } = this.viewData;
    const ui = this.showInMiddle(this.createComponent<TaskInfoUI>(DRILL_PACKAGE, 'ManoeuvreTaskInfoView'));
    this.ui = ui;
    this.secondsLeft = isOver ? -1 : remindtime - 1;
    ui.heading.text = text('Title');
    ui.taskName.text = text('TaskName', [Mission03SoldierCfg.getInstance().getTaskCfgById(taskID)?.name ?? '']);
    fillList(ui.list, soliderID, (cell, kind, index) => {
      cell.face.show(kind);
      cell.title = text('SoldierCount', [soliderNumber[index]]);
    });
    ui.closeBtn.onClick(this, this.closeView);
    ui.receiveBtn.onClick(this, this.onReceiveBtnClick);
    MessageHelper.on(COMPLETE, this, this.completeSoliderTaskHandle);
    this.showTime(this.secondsLeft <= 0);
    if (this.secondsLeft > 0) timer.eachSecond(this, this.tick);
  }

  override dispose(): void {
    timer.clear(this, this.tick);
    MessageHelper.offAllCaller(this);
    this.secondsLeft = 0;
    super.dispose();
  }

  /** The last second is shown before it is over. */
  private tick(seconds: number): void {
    const isDone = this.secondsLeft <= 0;
    if (isDone) timer.clear(this, this.tick);
    else this.secondsLeft = Math.max(0, this.secondsLeft - seconds);
    this.showTime(isDone);
  }

  private showTime(isDone: boolean): void {
    this.ui.countDown.text = isDone
      ? text('TaskSunccess')
      : text('TaskCDTime', [DateUtil.getFormatBySecond(this.secondsLeft)]);
    this.ui.receiveBtn.enabled = isDone;
  }

  private onReceiveBtnClick(): void {
    if (this.secondsLeft > 0) toast(text('TaskTips'));
    else services.HttpManager.requst(COMPLETE, { taskIndex: this.viewData.taskIndex });
  }

  /** The hub shows what they bring, and tells of a refusal. */
  private completeSoliderTaskHandle({ state }: Reply): void {
    if (state === 0) this.closeView();
  }
}

declare module '../../../services' {
  interface Views {
    ManoeuvreTaskInfoView: ManoeuvreTaskInfoView;
  }
}
registerView(ViewConst.Popup.MANOEUVRETASKINFOVIEW, ManoeuvreTaskInfoView);
