/** The mission book: the next step of the main story, the stories beside it, and the errand of the day. */
import { toast } from '../../../app/popups/toast';
import { BaseLayer } from '../../../app/screens/BaseLayer';
import { playChoice } from '../../../app/sound/playChoice';
import { findWayToStep } from '../../../map/missions/findWayToStep';
import { Functions } from '../../../state/Functions';
import { GameDataManager } from '../../../state/GameDataManager';
import type { RewardEntry, StoryStage, StoryTask } from '../../../state/rows';
import { fillThings } from '../../../things/ThingCell';
import type { MissionController } from './MissionController';
import type { MissionData } from './MissionData';
import { getCircleMissionText, getRichText } from './texts';
import { type MissionRow, UI_MissionUI } from './UI_MissionUI';

/** The step that the player has reached in a story. */
export interface Progress {
  missionId: number;
  stageId: number;
  type: number;
}

const [MAIN, BRANCH, DAILY] = [0, 1, 2];
const NOTHING_YET: Readonly<Record<number, string>> = {
  [MAIN]: '第一卷说完了，江湖还没有\n酒肆的说书先生，知道还有哪些去处',
  [BRANCH]: '眼下无人相托\n得空时，多与各地百姓聊聊',
  [DAILY]: '行侠驿的悬赏榜上，还有今日的差事',
};
const NOTHING_TODAY = '今日的榜文都已揭完，明日再来';
/** Configuration key of the errands. */
const ERRANDS = 'xingxiazhangyikaiqi';
const text = (index: number, usual: string) => Functions.getMultilingualString(88, index, usual);

export class MissionLayer extends BaseLayer {
  private readonly book = this.addChild(new UI_MissionUI());
  private readonly _menuArray = [
    this.book.Button_master,
    this.book.Button_branch,
    this.book.Button_daily,
    this.book.Button_festival,
  ];
  private _type = MAIN;
  private _missionData: MissionData | null = null;
  private _masterMissionInfo: Progress | null = null;
  private _branchMissionInfo: Progress[] = [];
  /** Place of the step that is shown, and the step to whose people the way leads. */
  private _location: StoryStage['Location'];
  private step: Progress | null = null;

  constructor(
    private readonly _controller: MissionController,
    private readonly _closedCallback: () => void,
  ) {
    super();
    const book = this.book;
    book.Button_daily.visible = !!Functions.getConfigValue(ERRANDS);
    book.Button_festival.visible = false;
    book.image_right.visible = false;
    book.Button_master.onClick(this, this.clickMaster);
    book.Button_branch.onClick(this, this.clickBranch);
    book.Button_daily.onClick(this, this.clickDaily);
    book.Button_1.onClick(this, this.clickFindWay);
    book.Button_close.onClick(this, this.clickClosedLayer);
    book.List_branch.renderHandler = (cell, index) => this.onRender(cell, index);
    book.List_branch.selectHandler = (index) => this.onSelect(index);
  }

  getVisible(): boolean {
    return this.book.visible;
  }

  setData(missionData: MissionData, master: Progress | null, branch: Progress[]): void {
    this._missionData = missionData;
    this._masterMissionInfo = master;
    this._branchMissionInfo = branch;
    this.show(this._type);
  }

  // ---------------------------------------------------------------- tabs

  private choose(): void {
    playChoice();
  }
  clickMaster(): void {
    this.choose();
    this.show(MAIN);
  }
  clickBranch(): void {
    this.choose();
    this.show(BRANCH);
  }
  clickDaily(): void {
    this.choose();
    const show = () => {
      if (!this.destroyed) this.show(DAILY);
    };
    this._controller.getCircleMissionData(false, () => {
      if (this._controller.hasTask()) show();
      else this._controller.getCanCircleMission(show);
    });
  }
  private show(type: number): void {
    this._type = type;
    this.updateMenuState(type);
    this.updateMissionView(type);
  }
  updateMenuState(type: number): void {
    this._menuArray.forEach((tab, index) => {
      tab.selected = index === type;
    });
  }
  updateMissionView(type: number): void {
    this.showLeftView(type);
    this.showRightDetailView(type, 0);
  }

  // ---------------------------------------------------------------- the left page

  showLeftView(type: number): void {
    const { image_master, road, List_branch, nothingYet } = this.book;
    const master = this._missionData?._masterMission;
    const isTold = type === MAIN && !!master;
    image_master.visible = isTold;
    road.visible = !isTold;
    List_branch.visible = !isTold;
    if (isTold) {
      image_master.skin = `image/NewUI_Mission_PList.Dir/chapter${Number(master.data.chapter) - 1}.png`;
      return;
    }
    nothingYet.text = type === DAILY && !this._controller.canCircle() ? NOTHING_TODAY : (NOTHING_YET[type] ?? '');
    const hasErrand = type === DAILY && !!this._missionData?.getCircleData();
    List_branch.array = type === BRANCH ? this._branchMissionInfo : hasErrand ? [DAILY] : [];
    List_branch.selectSilently(0);
  }

  private onRender(cell: MissionRow, index: number): void {
    const entry = this._type === BRANCH ? this._branchMissionInfo[index] : undefined;
    const story = entry && this._missionData?.getCurrentMission(entry.missionId, entry.type)?.data.name;
    cell.Text_name_01.text = this._type === DAILY ? text(1, '行侠仗义') : (story ?? '');
    cell.Text_name_02.text = '';
    cell.chosen = index === this.book.List_branch.selectedIndex;
  }

  private onSelect(index: number): void {
    this.showRightDetailView(this._type, index);
  }

  // ---------------------------------------------------------------- the right page

  showRightDetailView(type: number, index: number): void {
    this.book.Button_1.visible = false;
    this.book.image_right.visible = type === DAILY ? this.showErrand() : this.showStage(type, index);
  }

  findStageInMission(record: StoryTask | null | undefined, stageId: number): StoryStage | undefined {
    return record?.data.stage.find(({ id }) => id == stageId);
  }

  /** Shows the step that the player has reached in a story; false when there is none. */
  private showStage(type: number, index: number): boolean {
    const entry = type === MAIN ? this._masterMissionInfo : this._branchMissionInfo[index];
    const record = entry && this._missionData?.getCurrentMission(entry.missionId, entry.type);
    const stage = entry && this.findStageInMission(record, entry.stageId);
    if (!entry || !record || !stage) return false;
    const book = this.book;
    const { name, shortmessage, info, Explain, NowRate, AllRate, taskInfo } = stage;
    book.Text_name_1.text = name;
    book.Text_name_2.text = shortmessage;
    book.showsSteps('步骤', entry.stageId, record.data.stage.length);
    book.showsCounter(!!AllRate);
    const counted = GameDataManager.gameVariables.value(NowRate) || 0;
    book.rich_Text1.text = AllRate ? getRichText(`${Explain}(${counted}/${AllRate})`) : '';
    book.rich_Text.text = getRichText(info);
    this.showRewardsView(Functions.getRewardItems(taskInfo));
    this._location = stage.Location;
    this.step = stage.follows ?? entry;
    book.Button_1.visible = !!stage.Location?.length;
    return true;
  }

  private showErrand(): boolean {
    const errand = this._missionData?.getCircleData();
    const task = errand?.data[0];
    if (!task) return false;
    const { title1, title2, title3 } = task.taskInfo;
    const book = this.book;
    book.Text_name_1.text = text(2, '行侠仗义');
    book.Text_name_2.text = [title1, title2][task.missionType] ?? title3;
    book.showsSteps('今日', errand.currentIndex, errand.maxCount);
    book.showsCounter(false);
    book.rich_Text.text = getCircleMissionText(task);
    this.showRewardsView(Functions.getRewardItems(task.taskInfo));
    return true;
  }

  showRewardsView(rewards: RewardEntry[]): void {
    fillThings(this.book.List_award, rewards);
  }

  // ---------------------------------------------------------------- travelling to a step

  clickFindWay(): void {
    if (!this._location?.length || !this.step) {
      toast(text(17, '寻路目标地址不对'));
      return;
    }
    this._closedCallback();
    findWayToStep(this.step, this._location);
  }

  clickClosedLayer(): void {
    this._closedCallback();
  }
}
