/** Chooses soldiers for a task and sends them. Up to five kinds together must meet its demands. */
import { MessageConst } from '../../../app/bus/MessageConst';
import { MessageHelper } from '../../../app/bus/MessageHelper';
import { NetMessageConst } from '../../../app/bus/NetMessageConst';
import { ViewConst } from '../../../app/bus/ViewConst';
import { toast } from '../../../app/popups/toast';
import { BaseView } from '../../../app/screens/BaseView';
import { registerView } from '../../../app/screens/RegClassController';
import { ViewController } from '../../../app/screens/ViewController';
import { LanguageManager } from '../../../app/util/LanguageManager';
import { fillList, refillList, theme } from '../../../engine/index';
import { services } from '../../../services';
import { maySend } from '../../../state/drill/taskDemands';
import { ManoeuvreDataManage } from '../data/ManoeuvreDataManage';
import type { CustomTaskSoldierData } from '../data/records';
import { Mission03SoldierCfg, type Mission03SoldierItemCfg } from '../data/tables/Mission03SoldierCfg';
import { soldierPower } from '../frame/SoldierCard';
import type { Reply } from '../hub/HubPage';
import { DRILL_PACKAGE } from '../hub/ManoeuvreUI';
import { type AcceptTaskUI, MOST_KINDS } from './AcceptTaskUI';
import { showQuarry } from './HuntGround';
import './AcceptTaskUI'; // registers the layout

const START = NetMessageConst.MESSAGE_SOLIDER_NEWSOLIDERTASKSTART;
const text = (key: string, values?: readonly unknown[]) =>
  LanguageManager.getlocal(`ManoeuvreAcceptTaskView${key}`, values);
const drill = () => ManoeuvreDataManage.getInstance();
const sum = (numbers: readonly number[]) => numbers.reduce((total, number) => total + number, 0);

export class ManoeuvreAcceptTaskView extends BaseView<{ taskId: number }> {
  private ui!: AcceptTaskUI;
  private task!: Mission03SoldierItemCfg;
  /** The chosen soldiers, in the order in which their kinds were first chosen. */
  private chosen: CustomTaskSoldierData[] = [];

  override getResourceList(): string[] {
    return [...super.getResourceList(), DRILL_PACKAGE];
  }

  override initView(): void {
    const tasks = Mission03SoldierCfg.getInstance();
    const { taskId } = this.viewData;
    const task = tasks.getTaskCfgById(taskId);
    if (!task) throw new Error(`There is no task ${taskId}`);
    this.task = task;
    const ui = this.showInMiddle(this.createComponent<AcceptTaskUI>(DRILL_PACKAGE, 'ManoeuvreAcceptTaskView'));
    this.ui = ui;
    ui.heading.text = task.name;
    showQuarry(ui.herd, task.name);
    ui.limit.text = task.getTaskLimit();
    fillList(ui.rewards, tasks.getTaskRewardCfgById(taskId), (cell, { itemCfg, itemCount }) =>
      cell.show({ itemID: itemCfg.id, type: 'item', count: itemCount }),
    );
    ui.closeBtn.onClick(this, this.closeView);
    ui.acceptBtn.onClick(this, this.onAcceptBtnClick);
    ui.list.itemClick = ({ data }) => this.pick(data as CustomTaskSoldierData);
    ui.selectList.itemClick = ({ data }) => this.pick(data as CustomTaskSoldierData);
    MessageHelper.on(MessageConst.MASSAGE_MANOEUVRE_CHANGE_SOLDIER, this, this.changeSoldier);
    MessageHelper.on(START, this, this.newSoliderTaskStartHandle);
    this.refresh();
  }

  override dispose(): void {
    MessageHelper.offAllCaller(this);
    this.chosen = [];
    super.dispose();
  }

  private pick(data?: CustomTaskSoldierData): void {
    if (data) ViewController.getInstance().openView(ViewConst.Popup.MANOEUVRECHANGESOLDIERVIEW, { data });
  }

  private refresh(): void {
    const { ui, chosen } = this;
    const available = drill().getTaskSoldierData(this.task);
    refillList(ui.list, available, (card, entry) => {
      const { id } = entry.soldierCfg;
      const useCount = entry.count - (chosen.find(({ soldierCfg }) => soldierCfg.id === id)?.count ?? 0);
      card.show(entry, useCount).data = { ...entry, useCount, selectsoldierData: chosen };
    });
    const places = chosen.length < MOST_KINDS ? [...chosen, null] : chosen;
    fillList(ui.selectList, places, (card, entry) => {
      card.show(entry, entry?.count).data = entry;
    });
    ui.lineUp(
      chosen.map(({ soldierCfg }) => soldierCfg.id),
      available.length > 0,
    );
    const { men, strength } = this.totals();
    const color = theme.color[this.task.isAcceptTask(men, strength) ? 'jadeLight' : 'sealLight'];
    ui.totals.text = `${text('Count', [men])}　<font color='${color}'>${text('Fight', [strength])}</font>`;
  }

  private totals(): { men: number; strength: number } {
    return {
      men: sum(this.chosen.map(({ count }) => count)),
      strength: sum(this.chosen.map(({ soldierCfg, count }) => soldierPower(soldierCfg.id, count))),
    };
  }

  /** Takes over a picked number of soldiers. It joins the chosen ones of their kind, or replaces their number. */
  private changeSoldier(picked: CustomTaskSoldierData): void {
    const { count, isAdd } = picked;
    const index = this.chosen.findIndex(({ soldierCfg }) => soldierCfg.id === picked.soldierCfg.id);
    const current = this.chosen[index];
    if (current) {
      if (count > 0) this.chosen[index] = { ...picked, isAdd: false, count: isAdd ? current.count + count : count };
      else if (!isAdd) this.chosen.splice(index, 1);
    } else if (this.chosen.length >= MOST_KINDS) return toast(text('Tips'));
    else if (count > 0) this.chosen.push({ ...picked, isAdd: false });
    this.refresh();
  }

  private onAcceptBtnClick(): void {
    const { type, missionid, limit } = this.task;
    const { men, strength } = this.totals();
    const place = drill().getTaskPositionDataById(type, missionid);
    const fit = this.chosen.every(({ soldierCfg, soldierTrainItemData }) =>
      maySend(limit, soldierCfg.typeId, soldierTrainItemData.quality),
    );
    if (!place || !this.chosen.length || !fit || !this.task.isAcceptTask(men, strength)) return toast(text('Tips2'));
    services.HttpManager.requst(START, {
      taskTypeID: place.taskTypeID,
      positionID: place.positionID,
      soliderID: this.chosen.map(({ soldierCfg }) => soldierCfg.id),
      soliderNum: this.chosen.map(({ count }) => count),
    });
  }

  /** Closes the screen when the soldiers are off. A refusal is shown by the hub. */
  private newSoliderTaskStartHandle({ state }: Reply): void {
    if (state !== 0) return;
    toast(text('AcceptTaskSuccess'));
    this.closeView();
  }
}

declare module '../../../services' {
  interface Views {
    ManoeuvreAcceptTaskView: ManoeuvreAcceptTaskView;
  }
}
registerView(ViewConst.Common.MANOEUVREACCEPTTASKVIEW, ManoeuvreAcceptTaskView);
