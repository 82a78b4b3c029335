/**
 * Soldiers on a task: their kinds, and the time that they need. When they are done, the player receives their reward.
 */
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
  area,
  Component,
  closeButton,
  fillList,
  frame,
  ground,
  Image,
  label,
  list,
  primaryButton,
  row,
  title,
} from '../../../engine/index';
import { timer } from '../../../engine/time/frames';
import type { DrillTask } from '../../../net/routes/drill';
import { services } from '../../../services';
import { Fact } from '../../../things/Fact';
import { Mission03SoldierCfg } from '../data/tables/Mission03SoldierCfg';
import { BELOW_TITLE } from '../frame/parts';
import { SoldierFace } from '../frame/SoldierFace';
import { Trio } from '../frame/Trio';
import { Trooper } from '../frame/Trooper';
import type { Reply } from '../hub/HubPage';
import { DRILL_PACKAGE } from '../hub/ManoeuvreUI';
import { deer, leap, showQuarry } from './HuntGround';

const CELL = { width: 172, height: 256 };
const FACE = 48;

/** Soldiers of one kind on a task, and how many there are. */
class SentSoldiers extends Component {
  readonly face = new SoldierFace(FACE);
  readonly words = label({ size: 25, color: 'paper', fit: CELL.width - FACE - 28 }).at({ name: 'title' });
  private readonly soldiers = new Trio().place(CELL.width / 2, CELL.height - 60);

  constructor() {
    super(CELL);
    const tag = row({ gap: 8, padding: [0, 12, 0, 0] }, ground('plate'), this.face, this.words);
    this.compose(this.soldiers, tag.at({ centerX: 0, bottom: 0 }));
  }

  show(kind: number): void {
    this.face.show(kind);
    this.soldiers.show(kind);
  }
}

/** Places and sizes of the deer that the soldiers hunt. Others who flee from them run there, too. */
const HERD = [
  ['doe', 640, 268, 0.8],
  ['fawn', 770, 250, 0.64],
  ['buck', 890, 286, 1],
] as const;
/** Battle pictures of the people who flee, by a character in the task's name. On all other tasks there are none. */
const FOES = [
  [/狼/, '$2005_1', 1],
  [/袭|匪|叛/, '$2004_1', 0.9],
] as const;
const BAND = 132;
/** The part of the ground that shows. */
const VIEW = { width: 1064, height: 440, left: 217 };

class TaskInfoUI extends Component {
  readonly heading = title({ size: 56 }).at({ name: 'title' });
  readonly closeBtn = closeButton();
  readonly taskName = new Fact({ size: 52 });
  readonly list = list(SentSoldiers, { columns: 5, gap: 4, fit: true });
  readonly countDown = new Fact({ size: 52 });
  readonly receiveBtn = primaryButton('领 取', { width: 300, height: 84 });

  private readonly herd = HERD.map(deer);
  private readonly foes = HERD.map(([, x, y]) => new Trooper().place(x, y));

  constructor() {
    super();
    const { width, height } = VIEW;
    const field = area(
      VIEW,
      new Image('image/drill/hunt_trail.jpg').at({ x: -VIEW.left }),
      ...this.herd,
      ...this.foes,
      this.list.at({ left: 84, bottom: 20 }),
    );
    this.compose(
      frame(
        this.heading,
        { width: width + 16, height: BELOW_TITLE.top + height + BAND + BELOW_TITLE.left, padding: 0 },
        field.at({ ...BELOW_TITLE, clip: true }),
        area(
          { width, height: BAND },
          this.taskName.at({ left: 44, centerY: 0 }),
          this.countDown.at({ left: 380, centerY: 0 }),
          this.receiveBtn.at({ right: 34, centerY: 0 }),
        ).at({ left: BELOW_TITLE.left, top: BELOW_TITLE.top + height }),
        this.closeBtn,
      ),
    );
  }

  /** Shows whom the soldiers chase on this task: deer, foxes or people. */
  chase(task: string): void {
    for (const image of this.herd) image.visible = /[鹿狐]/.test(task);
    showQuarry(this.herd, task);
    const [, sheet, size] = FOES.find(([sign]) => sign.test(task)) ?? [];
    for (const foe of this.foes) {
      foe.visible = !!sheet;
      if (sheet) foe.lead(sheet).scale(size).march();
    }
  }

  override onUpdate(): void {
    leap(this.herd, HERD);
  }
}

definePackage(DRILL_PACKAGE, { ManoeuvreTaskInfoView: TaskInfoUI });

const COMPLETE = NetMessageConst.MESSAGE_SOLIDER_COMPLETESOLIDERTASK;
const text = (key: string, values?: readonly unknown[]) =>
  LanguageManager.getlocal(`ManoeuvreTaskInfoView${key}`, values);

export class ManoeuvreTaskInfoView extends BaseView<DrillTask> {
  private ui!: TaskInfoUI;
  /** Seconds that are left. They are counted apart from the hub's list. */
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
    const task = Mission03SoldierCfg.getInstance().getTaskCfgById(taskID)?.name ?? '';
    ui.taskName.text = text('TaskName', [task]);
    ui.chase(task);
    fillList(ui.list, soliderID, (cell, kind, index) => {
      cell.show(kind);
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

  /** Counts down. The last second shows before the task is over. */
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

  /** Closes the popup. `takeReplies` shows the reward, and the hub a refusal. */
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
