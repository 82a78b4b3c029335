/** Tasks for soldiers by the day, the week and the month, and the soldiers who are on one. */
import { NetMessageConst } from '../../../app/bus/NetMessageConst';
import { ViewConst } from '../../../app/bus/ViewConst';
import { toast } from '../../../app/popups/toast';
import { ViewController } from '../../../app/screens/ViewController';
import { DateUtil } from '../../../app/util/DateUtil';
import { LanguageManager } from '../../../app/util/LanguageManager';
import {
  Button,
  darkPanel,
  fillList,
  Image,
  label,
  list,
  primaryButton,
  refillList,
  row,
  shownOn,
  theme,
  title,
} from '../../../engine/index';
import type { DrillTask, TaskPlace } from '../../../net/routes/drill';
import { CLIPS, NOTICE } from '../../../plans/drill/hunt';
import { INTERIOR } from '../../../state/drill/techTrees';
import { ManoeuvreDataManage } from '../data/ManoeuvreDataManage';
import { openingTechnologies } from '../data/openers';
import { Mission03SoldierCfg } from '../data/tables/Mission03SoldierCfg';
import { SoliderCfg } from '../data/tables/SoliderCfg';
import { COVER, lockedCover } from '../frame/lockedCover';
import { HubPage, type Reply } from '../hub/HubPage';
import { AcceptedTask, OUT } from './AcceptedTask';
import { HuntGround } from './HuntGround';
import { TaskNotice } from './TaskNotice';

const {
  MESSAGE_SOLIDER_GETSOLIDERTASKDATA: TASKS,
  MESSAGE_SOLIDER_NEWSOLIDERTASKSTART: START,
  MESSAGE_SOLIDER_COMPLETESOLIDERTASK: COMPLETE,
} = NetMessageConst;

/** States of the page. It opens with a technology of the interior. */
const [SHUT, OPEN] = [0, 1];
const NOTICES = 4;

const text = (key: string, values?: readonly unknown[]) => LanguageManager.getlocal(`ManoeuvreView${key}`, values);
const drill = () => ManoeuvreDataManage.getInstance();
const open: ViewController['openView'] = (viewId, ...opening) =>
  ViewController.getInstance().openView(viewId, ...opening);
const time = (seconds: number) => DateUtil.getFormatBySecond(seconds);

function periodButton(sign: string): Button {
  const button = new Button('image/drill/period.png', 3).setSize(120, 90);
  const { goldLight, paper } = theme.color;
  button.labelLook = { font: theme.font.title, fontSize: 56, lift: 2, colors: [goldLight, goldLight, paper] };
  button.title = sign;
  return button;
}

export class TaskPage extends HubPage {
  readonly taskDayBtn = periodButton('日');
  readonly taskWeekBtn = periodButton('周');
  readonly taskMonthBtn = periodButton('月');
  readonly taskList = list(TaskNotice, { columns: NOTICES, gap: NOTICE.gap, scroll: 'hidden', sideways: true });
  readonly acceptTaskList = list(AcceptedTask, { columns: 3, gap: 24, scroll: 'hidden', sideways: true });
  readonly UnlockTaskTips = title({ size: 56, color: 'ink' });
  readonly goUnlockTaskBtn = primaryButton('', { width: 360, height: 92 });
  private readonly ground = new HuntGround();
  private readonly periods = row({ gap: 18 }, this.taskDayBtn, this.taskWeekBtn, this.taskMonthBtn);
  private readonly cover = lockedCover(
    'tasks',
    this.UnlockTaskTips,
    this.goUnlockTaskBtn,
    ...[CLIPS[0] + 36, COVER.width - CLIPS[0] - 36].map((clip) =>
      new Image('image/drill/clip.png').at({ left: clip - 9, top: -30 }),
    ),
  );
  readonly taskType = this.controller('taskType', 3).switchedBy(this.taskDayBtn, this.taskWeekBtn, this.taskMonthBtn);
  readonly lcokTask = this.controller(
    'lcokTask',
    2,
    shownOn(SHUT, this.cover),
    shownOn(OPEN, this.periods, this.taskList, this.acceptTaskList),
    (page) => {
      this.ground.isOpen.selectedIndex = page;
    },
  );

  override readonly hears = {
    [TASKS]: (reply: Reply) => this.getSoliderTaskDataHandel(reply),
    // The screen that sends soldiers shows its success itself.
    [START]: (reply: Reply) => this.onSuccess(reply),
    [COMPLETE]: (reply: Reply) => this.onSuccess(reply),
  };

  constructor() {
    super();
    this.acceptTaskList.placeholder = darkPanel(
      { height: 76, padding: [0, 44], justify: 'center' },
      label('无人出征。点一张告示，派士卒前去。', { size: 30, color: 'paper' }),
    );
    this.compose(
      this.ground,
      this.periods.at({ left: NOTICE.left, top: 36 }),
      this.taskList.at({ left: NOTICE.left, top: NOTICE.top }),
      this.acceptTaskList.at({ left: NOTICE.left, top: 900 - OUT.height - 38 }),
      this.cover.at({ centerX: 0, top: 326 }),
    );
  }

  override opened(): void {
    this.UnlockTaskTips.text = text('dUnlockTaskTips');
    this.goUnlockTaskBtn.title = text('dGoUnlockTaskBtn');
    this.goUnlockTaskBtn.onClick(this, () => this.hub.openTasks());
    for (const button of [this.taskDayBtn, this.taskWeekBtn, this.taskMonthBtn]) {
      button.onClick(this, this.onChangeTaskClick);
    }
    this.taskList.itemClick = (notice) => this.onTaskListItemClick(notice.data as TaskPlace | null);
    this.acceptTaskList.itemClick = ({ data }) => open(ViewConst.Popup.MANOEUVRETASKINFOVIEW, data as DrillTask);
    // The technology's level decides until the server's first reply.
    const { level = 0 } = drill().getTechStateByTypeAndId(INTERIOR, openingTechnologies.tasks) ?? {};
    this.lcokTask.selectedIndex = level > 0 ? OPEN : SHUT;
    this.onChangeTaskClick();
  }

  /** Counts down the resting places and the tasks that run. */
  override tick(seconds: number): void {
    drill().setRemindTime(seconds);
    for (const mission of drill().getMissionData()) {
      if (!mission.isOver || mission.remindtime >= 0) mission.remindtime -= seconds;
    }
    if (!this.visible) return;
    // The entries are the same, with other times. A new listing would scroll back to the first one.
    this.taskList.refresh();
    this.acceptTaskList.array = drill().getMissionData();
  }

  // ---------------------------------------------------------------- the lists

  private places(): TaskPlace[] {
    return drill().getTaskPositionDataByType(this.taskType.selectedIndex + 1);
  }

  onChangeTaskClick(): void {
    const levels = drill().getUnlockPosByType(this.taskType.selectedIndex + 1);
    fillList(this.taskList, [...this.places(), ...levels], (notice, entry) => {
      if (typeof entry === 'number') {
        notice.data = null;
        notice.isLock.selectedIndex = 0;
        notice.unLockCondition.text = text('dTaskUnlockPos', [entry]);
      } else this.showPlace(notice, entry);
    });
    refillList(this.acceptTaskList, drill().getMissionData(), (cell, mission) => this.showMission(cell, mission));
  }

  private showPlace(notice: TaskNotice, place: TaskPlace): void {
    const { isWaitting, RemindTime, taskID, needTime } = place;
    notice.data = place;
    notice.isLock.selectedIndex = 1;
    notice.isCooling.selectedIndex = isWaitting ? 1 : 0;
    if (isWaitting) {
      notice.title = text('dTaskCDTitle');
      notice.taskRefreshTxt.text = text('dTaskCDInfo');
      notice.taskRefreshCDTxt.text = time(RemindTime);
      return;
    }
    const tasks = Mission03SoldierCfg.getInstance();
    const task = tasks.getTaskCfgById(taskID);
    notice.title = task?.name ?? '';
    notice.soldierTypeTitle.text = text('TaskPageTaskDemand');
    const arms = SoliderCfg.getInstance().getSoliderClassTypeNameByStringId(task?.limit.solidertypeid ?? '');
    notice.soldierType.text = arms.trim();
    notice.showRewards(tasks.getTaskRewardCfgById(taskID));
    notice.countDown.text = text('dCountDown', [time(needTime)]);
  }

  private showMission(cell: AcceptedTask, mission: DrillTask): void {
    const isDone = mission.isOver || mission.remindtime <= 0;
    cell.data = mission;
    cell.done = isDone;
    cell.title = Mission03SoldierCfg.getInstance().getTaskCfgById(mission.taskID)?.name ?? '';
    cell.countDown.text = isDone ? text('dTaskSuccess') : time(mission.remindtime);
    fillList(cell.list, mission.soliderID, (face, kind) => face.show(kind));
  }

  private onTaskListItemClick(place: TaskPlace | null): void {
    if (!place) toast(text('dTaskTips2'));
    else if (place.isWaitting) toast(text('dTaskTips'));
    else open(ViewConst.Common.MANOEUVREACCEPTTASKVIEW, { taskId: place.taskID });
  }

  // ---------------------------------------------------------------- replies

  private getSoliderTaskDataHandel(reply: Reply): void {
    this.lcokTask.selectedIndex = reply.state === 0 ? OPEN : SHUT;
    this.onSuccess(reply);
  }

  private onSuccess({ state, data }: Reply): void {
    if (state === 0) this.onChangeTaskClick();
    else toast(data);
  }
}
