/**
 * Opens the activity window or the gift window, asks the server which activities run, and shows the page that the
 * player chooses. `pages/pageTable.ts` tells how a page is added.
 */
import { toast } from '../../../app/popups/toast';
import { actorImgClear } from '../../../app/resources/preload';
import { showScreen } from '../../../app/screens/openScreens';
import { playChoice, playClose } from '../../../app/sound/playChoice';
import { pointer } from '../../../engine/index';
import {
  type ActivityEntry,
  type ActivityGroup,
  type ActivityType,
  activityGroups,
} from '../../../net/routes/activities';
import { services } from '../../../services';
import { perLogin } from '../../../state/login';
import { CLAIMED } from '../../../state/rewardStates';
import { fundRows, leaderLevel } from '../pages/fund/fundRows';
import { type ActivityPage, makePage } from '../pages/pageTable';
import { ActivityBase } from './ActivityBase';
import { ActivityMenuLayer } from './ActivityMenuLayer';
import type { UI_Task_Sign_ActivityUI } from './UI_Task_Sign_ActivityUI';

/** An entry of the menu, or a tab of a group. */
export interface MenuData {
  name: string;
  controller: ActivityPage;
  activityType?: string;
}

type Running = Record<'normalState' | ActivityGroup, ActivityEntry[]>;

const groupNames = Object.keys(activityGroups) as ActivityGroup[];

const FIRST = 'vipReward';
const GIFTS = 'tehuilibao';
const FUND = 'growGift';
const [ACTIVITIES, DAILY, SIGN, REFERRAL] = [0, 1, 2, 3];

export class ActivityController {
  static readonly getInstance = perLogin(() => new ActivityController());
  private _activityLayer: ActivityBase | null = null;
  private _activityMenu: ActivityMenuLayer | null = null;
  private _pageIndex = ACTIVITIES;
  private _activityMenuData0: MenuData[] = [];
  private _activityMenuData1: MenuData[] = [];
  private _activityState: ActivityEntry[] = [];
  private groups: Partial<Record<ActivityGroup, ActivityEntry[]>> = {};
  /** Pages of each group, made when the group is first shown. */
  private groupPages: Partial<Record<ActivityGroup, MenuData[]>> = {};
  private readonly _receiveActivityState = new Map<string, { isOver: boolean; redPoint: boolean }>();
  private _specialActivityType = '';
  private _activityMenuIndex = 0;

  // ---------------------------------------------------------------- opening and closing

  show(): void {
    if (!this.open(true)) return;
    this.getActivityStateNew((data) => this.fill(this.listed(data)));
  }

  showLiBao(): void {
    if (!this.open(false)) return;
    this.getActivityState((data) => this.fill(data.filter((entry) => entry?.type === GIFTS)));
  }

  private open(isActivity: boolean): boolean {
    if (this._activityLayer) return false;
    const layer = new ActivityBase(
      this,
      isActivity,
      () => this.remove(),
      (index) => this.clickPage(index),
    );
    this._activityLayer = showScreen(layer, () => this.remove());
    this._activityMenu = new ActivityMenuLayer(this, layer.getNode(), (index) => this.clickActivityMenu(index));
    return true;
  }

  private fill(activities: ActivityEntry[]): void {
    this._activityState = activities;
    this._activityMenuData0 = this.getMenuData0();
    this._activityMenuData1 = this.getMenuData1();
    this._activityMenuIndex = Math.max(0, this.getYueKaAcitivityIndex());
    // The player may have chosen another tab while the list was loading.
    this.clickPage(this._pageIndex);
  }

  remove(): void {
    if (!this._activityLayer) return;
    playClose();
    // Answers that are still on their way must not be drawn.
    services.SignController?.getInstance().hideSign();
    services.ExtensionController?.getInstance().hideExtension();
    this._activityLayer.destroy();
    this._activityLayer = null;
    this._activityMenu = null;
    this._activityMenuData0 = [];
    this._activityMenuData1 = [];
    this.groupPages = {};
    this._specialActivityType = '';
    this._activityMenuIndex = 0;
    this._pageIndex = ACTIVITIES;
    pointer.multiTouch = true;
    actorImgClear();
  }

  isVisible(): boolean {
    return !!this._activityMenu?.isVisible();
  }

  private get _node(): UI_Task_Sign_ActivityUI {
    return this._activityLayer!.getNode();
  }

  // ---------------------------------------------------------------- running activities

  /** Hands on the data of an answer, unless the window has closed meanwhile. */
  private async ask<Data>(
    request: Promise<{ state: 0; data: Data } | { state: number; data: unknown }>,
    callback: (data: Data) => void,
  ): Promise<void> {
    const window = this._activityLayer;
    const { state, data } = await request;
    if (window !== this._activityLayer) return;
    if (state === 0) callback(data as Data);
    else toast(data);
  }
  getActivityStateNew(callback: (data: Running) => void): void {
    void this.ask(services.HttpManager.allactivitystateNew(), callback);
  }
  getActivityState(callback: (data: ActivityEntry[]) => void): void {
    void this.ask(services.HttpManager.allactivitystate(), callback);
  }

  /**
   * Order of the menu: VIP levels, the first activity of each group, then the others. If the server's list doesn't
   * begin with the VIP levels, its first entry is left out.
   */
  private listed({ normalState = [], ...groups }: Partial<Running>): ActivityEntry[] {
    this.groups = groups;
    const [first, ...rest] = normalState.filter((entry) => entry && entry.type !== GIFTS);
    const firsts = groupNames.flatMap((name) => groups[name]?.[0] ?? []);
    return [...(first?.type === FIRST ? [first] : []), ...firsts, ...rest];
  }

  private getMenuData0(): MenuData[] {
    const open = this._activityState.filter(({ type, isOver }) => !isOver && !this.getReceiveIsOver(type));
    return open.flatMap((activity) => this.createActivity(activity));
  }
  private getMenuData1(): MenuData[] {
    const EveryDayController = services.EveryDayController;
    if (!EveryDayController) return [];
    return [{ name: '每日活动', controller: new EveryDayController(this._node, '每日活动') }];
  }
  createActivity(activity: ActivityEntry): MenuData[] {
    const controller = makePage(this._node, activity);
    return controller ? [{ name: activity.name, controller, activityType: activity.type }] : [];
  }

  private groupOf(activityType?: string): ActivityGroup | undefined {
    return groupNames.find((name) => activityGroups[name].includes(activityType as ActivityType));
  }
  /** The activities that share an entry of the menu with this type. */
  getGroup(activityType?: string): ActivityEntry[] {
    const group = this.groupOf(activityType);
    if (!group) return [];
    return (this.groups[group] ?? []).filter(({ type }) => activityGroups[group].includes(type));
  }
  getActivityMergeData(activityType?: string): MenuData[] {
    const group = this.groupOf(activityType);
    if (!group) return [];
    this.groupPages[group] ??= this.getGroup(activityType).flatMap((activity) => this.createActivity(activity));
    return this.groupPages[group];
  }

  // ---------------------------------------------------------------- tabs and entries

  /** Names the entry on which the window opens next time. */
  getSpecialActivityType(name: string): void {
    this._specialActivityType = name;
  }
  private getYueKaAcitivityIndex(): number {
    return this._activityMenuData0.findIndex(({ name }) => name === this._specialActivityType);
  }

  clickPage(index: number): void {
    const [layer, menu] = [this._activityLayer, this._activityMenu];
    if (!layer || !menu) return;
    this._pageIndex = index;
    const sign = services.SignController?.getInstance();
    const referral = services.ExtensionController?.getInstance();
    if (index !== SIGN) sign?.hideSign();
    if (index !== REFERRAL) referral?.hideExtension();
    if (index === ACTIVITIES || index === DAILY) {
      menu.setMenuData(index === DAILY ? this._activityMenuData1 : this._activityMenuData0);
      menu.showMenu(index === DAILY ? 0 : this._activityMenuIndex);
      return layer.showRightView();
    }
    menu.hideMenu();
    layer.hideRightView();
    if (index === SIGN) {
      sign?.init(this._node);
      void sign?.displaySignActivity();
    } else {
      referral?.init(this._node);
      referral?.displayExtensionActivity();
    }
  }

  getController(pageIndex: number, menuIndex: number): ActivityPage | undefined {
    playChoice();
    return this.entryAt(pageIndex, menuIndex)?.controller;
  }
  private entryAt(pageIndex: number, menuIndex: number): MenuData | undefined {
    return (pageIndex === ACTIVITIES ? this._activityMenuData0 : this._activityMenuData1)[menuIndex];
  }

  clickActivityMenu(index: number): void {
    const page = this.getController(this._pageIndex, index);
    if (!page) return;
    if (this._pageIndex === ACTIVITIES) this._activityMenu?.changeBanner(this._activityMenuData0[index]!.name);
    this.turnTo(page);
  }

  turnTo(page: ActivityPage): void {
    this._node.page = page;
    page.show();
  }

  // ---------------------------------------------------------------- activities without further rewards

  setReceiveState(name: string, isOver = false, redPoint = false): void {
    this._receiveActivityState.set(name, { isOver, redPoint });
  }
  getReceiveState(name: string) {
    return this._receiveActivityState.get(name);
  }
  getReceiveIsOver(name: string): boolean {
    return !!this.getReceiveState(name)?.isOver;
  }
  getReceiveRedPoint(name: string): boolean {
    return !!this.getReceiveState(name)?.redPoint;
  }

  /** Called at log-in: learns whether the growth fund still has something to give. */
  async getActivityData(): Promise<void> {
    const reply = await services.HttpManager.getGrowGiftData();
    if (reply.state !== 0) this.setReceiveState(FUND, true);
    else this.setGrowGiftState({ isBuy: reply.data.isBuy, rewardsData: fundRows(reply.data) });
  }
  setGrowGiftState({ isBuy, rewardsData }: { isBuy: boolean; rewardsData: { state: number; number: number }[] }): void {
    const unclaimed = rewardsData.filter((row) => row && row.state !== CLAIMED);
    const level = leaderLevel();
    if (isBuy)
      this.setReceiveState(
        FUND,
        !unclaimed.length,
        unclaimed.some(({ number }) => number <= level),
      );
    else this.setReceiveState(FUND, false, true);
  }

  // ---------------------------------------------------------------- dots

  refreshRedPoint(): void {
    if (!this._activityLayer) return;
    this._activityMenu?.refreshCurrentRedPoint();
    this._activityLayer.setBaseButtonRedPoint();
    const menu = services.MainMenuController.getInstance();
    menu.showActivityRedPoint();
    menu.showLiBaoRedPoint();
  }
}

declare module '../../../services' {
  interface Services {
    ActivityController: typeof ActivityController;
  }
}
services.ActivityController = ActivityController;
