/**
 * The activity window with its four tabs, or the gift window with only one. Its controller decides what a tab shows and
 * when the window closes.
 */
import { BaseLayer } from '../../../app/screens/BaseLayer';
import { playChoice } from '../../../app/sound/playChoice';
import type { Button } from '../../../engine/index';
import { services } from '../../../services';
import { Functions } from '../../../state/Functions';
import type { ActivityController } from './ActivityController';
import { UI_Task_Sign_ActivityUI } from './UI_Task_Sign_ActivityUI';

/** Tabs that realms with tactics rules don't have. */
const OF_THE_MAP = [1, 3];

export class ActivityBase extends BaseLayer {
  private readonly _node = this.addChild(new UI_Task_Sign_ActivityUI());
  private _menuArray: Button[] = [];
  private _selectedIndex = 0;

  constructor(
    protected readonly _controller: ActivityController,
    private readonly _isActivity: boolean,
    private readonly _closeCallback: () => void,
    private readonly _menuCallback: (index: number) => void,
  ) {
    super();
  }

  getNode(): UI_Task_Sign_ActivityUI {
    return this._node;
  }

  override onEnable(): void {
    const { _node: node } = this;
    for (const panel of [node.Panel_daily, node.Panel_sign, node.Panel_extension]) panel.visible = false;
    node.Button_guide_activity_close.onClick(this, this.closeLayer);
    this._menuArray = node.tabs.slice(0, this._isActivity ? node.tabs.length : 1);
    node.tabs.forEach((tab, index) => {
      tab.visible = index < this._menuArray.length;
      tab.disabled = OF_THE_MAP.includes(index) && !Functions.isRPG();
      tab.selected = index === this._selectedIndex;
      tab.onClick(this, this.clickMenu, index);
    });
    node.Button_activity_task.label = this._isActivity
      ? Functions.getMultilingualString(114, 1, '活\n动')
      : Functions.getMultilingualString(114, 2, '礼\n包');
    if (!this._isActivity) {
      node.image_title.text = '礼包';
      node.hostess.skin = 'image/activities/parcels/girl.png';
    }
    this.setBaseButtonRedPoint();
  }

  setBaseButtonRedPoint(): void {
    const store = services.ActivityRedPoint.getInstance();
    const lit = this._isActivity
      ? [store.getActivityRedPoint(), store.getEveryDayRedPoint(), store.getSignRedPoint()]
      : [store.getLibaoButtonRedPoint()];
    this._node.dots.forEach((dot, index) => {
      dot.visible = !!lit[index];
    });
  }

  clickMenu(index: number): void {
    playChoice();
    this._menuArray[this._selectedIndex]!.selected = false;
    this._selectedIndex = index;
    this._menuCallback(index);
    this._menuArray[index]!.selected = true;
    if (index !== 0) this._node.activity_merge_list.visible = false;
  }

  closeLayer(): void {
    this._closeCallback();
  }
  showRightView(): void {
    this._node.Panel_daily.visible = true;
  }
  hideRightView(): void {
    this._node.Panel_daily.visible = false;
  }
}
