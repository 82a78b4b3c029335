/** The menu of the activity window, and the tabs of the group to which the shown activity belongs. */
import { BaseLayer } from '../../../app/screens/BaseLayer';
import { type DisplayNode, pointer } from '../../../engine/index';
import { services } from '../../../services';
import type { ActivityController, MenuData } from './ActivityController';
import type { GroupTab, MenuEntry, UI_Task_Sign_ActivityUI } from './UI_Task_Sign_ActivityUI';

/** Entry without a menu, since it is the only one of its tab. */
const DAILY = '每日活动';
/** Entry whose page covers the banner. */
const WITHOUT_BANNER = '折扣商店';

const isLit = ({ _activityType, _activityID }: MenuData['controller']) =>
  services.ActivityRedPoint.getInstance().getRedPoint(_activityType, _activityID);

export class ActivityMenuLayer extends BaseLayer {
  private _selectedIndex = -1;
  private _menuData: readonly MenuData[] = [];
  private _activityMerge: readonly MenuData[] = [];

  constructor(
    private readonly _controller: ActivityController,
    private readonly _node: UI_Task_Sign_ActivityUI,
    private readonly _menuCallback: (index: number) => void,
  ) {
    super();
    const { List_btn_activities: menu, activity_merge_list: strip } = _node;
    menu.renderHandler = (cell, index) => this.onRender(cell, index);
    menu.clickHandler = (index) => this.onSelect(index);
    strip.renderHandler = (item, index) => this.activityMergeRender(item, index);
    strip.clickHandler = (index) => this.activityMergeItemClick(index);
    pointer.multiTouch = false;
  }

  setMenuData(entries: readonly MenuData[]): void {
    this._menuData = entries;
    this._selectedIndex = -1;
    this._node.List_btn_activities.array = entries;
  }

  showMenu(index = 0): void {
    const { List_btn_activities: menu, Left_bg } = this._node;
    menu.visible = true;
    this.onSelect(index);
    const [first] = this._menuData;
    if (!first) return;
    menu.scrollToView(index);
    Left_bg.visible = first.name === DAILY;
    menu.visible = !Left_bg.visible;
  }
  hideMenu(): void {
    this._node.List_btn_activities.visible = false;
  }

  onSelect(index: number): void {
    if (!this._menuData[index]) return;
    this._selectedIndex = index;
    this.clickMenu(index);
    this._node.List_btn_activities.refresh();
  }
  clickMenu(index: number): void {
    this._menuCallback(index);
    const { activity_merge_list: strip } = this._node;
    this._activityMerge = this._controller.getActivityMergeData(this._menuData[index]!.activityType);
    strip.selectSilently(0);
    strip.array = this._activityMerge;
    strip.visible = true;
  }

  onRender({ Text_name_activities, Button_activities_1, image_point_activities }: MenuEntry, index: number): void {
    const entry = this._menuData[index];
    if (!entry) return;
    Text_name_activities.text = entry.name;
    image_point_activities.visible = isLit(entry.controller);
    this.setActivityRedPoint(entry.activityType, image_point_activities);
    Button_activities_1.selected = index === this._selectedIndex;
  }

  /** Lights the dot of an entry when any activity of its group has one. */
  setActivityRedPoint(activityType: string | undefined, dot: DisplayNode): void {
    const store = services.ActivityRedPoint.getInstance();
    const group = this._controller.getGroup(activityType);
    if (group.some(({ type, activityID }) => store.getRedPoint(type, activityID))) dot.visible = true;
  }

  refreshCurrentRedPoint(): void {
    this._node.List_btn_activities.refresh();
    this._node.activity_merge_list.refresh();
  }

  activityMergeRender({ activity_merge_item: item, merge_red_point }: GroupTab, index: number): void {
    const member = this._activityMerge[index];
    if (!member) return;
    item.label = member.name;
    item.selected = index === this._node.activity_merge_list.selectedIndex;
    merge_red_point.visible = isLit(member.controller);
  }
  activityMergeItemClick(index: number): void {
    const member = this._activityMerge[index];
    if (member) this._controller.turnTo(member.controller);
  }

  changeBanner(name: string): void {
    if (name === WITHOUT_BANNER) this._node.bannerBG.skin = '';
  }
  isVisible(): boolean {
    return this._node.visible;
  }
}
