/** The row of the seven days, with the time that is left. */
import { BaseLayer } from '../../../app/screens/BaseLayer';
import { playChoice } from '../../../app/sound/playChoice';
import { host } from '../../../engine/host/host';
import { timer } from '../../../engine/time/frames';
import { SECOND } from '../../../engine/time/units';
import type { OpeningRow } from '../../../net/routes/activities';
import { Functions } from '../../../state/Functions';
import { HALF_PRICE } from '../../../state/rewardStates';
import type { DayBeacon } from './DayBeacon';
import { QiTianLeRedPoint } from './QiTianLeRedPoint';
import { UI_QiTianLeUI } from './UI_QiTianLeUI';

const MINUTE = 60;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

const text = (index: number, usual: string) => Functions.getMultilingualString(24, index, usual);

export class QiTianLeMenu extends BaseLayer {
  private _selectedIndex = 0;
  private _listData: OpeningRow[][] = [];
  private _dayIndex = -1;
  /** End of the seven days, by the device's clock. */
  private endsAt = 0;
  private readonly _node = this.addChild(new UI_QiTianLeUI());

  constructor(
    private readonly _closedCallback: () => void,
    private readonly _menuCallback: (day: number, isOpen: boolean) => void,
  ) {
    super();
  }

  getNode(): UI_QiTianLeUI {
    return this._node;
  }

  override onEnable(): void {
    const { button_panelClose, List_btn, Text_time } = this._node;
    button_panelClose.onClick(this, this.closeLayer);
    List_btn.renderHandler = (cell, index) => this.onRender(cell, index);
    List_btn.selectHandler = (index) => this.onSelect(index);
    List_btn.array = this._listData;
    Text_time.text = '';
    timer.loop(MINUTE * SECOND, this, this.updateTimer);
  }
  override onDisable(): void {
    timer.clearAll(this);
  }

  setActivityData(
    data: OpeningRow[][],
    dayIndex: number,
    _beginTime: number,
    endTime: number,
    localDateStamp: number,
  ): void {
    this._listData = data;
    this._dayIndex = this._selectedIndex = dayIndex;
    this.endsAt = host.now() + endTime - localDateStamp;
    this._node.List_btn.selectSilently(dayIndex);
    this._node.List_btn.array = data;
    this.updateTimer();
  }

  /** Selects the open day again, after a look at a day that is still to come. */
  resetSelectedMenu(): void {
    this._node.List_btn.selectedIndex = this._selectedIndex;
  }

  closeLayer(): void {
    this._closedCallback();
    timer.clearAll(this);
  }

  onSelect(index: number): void {
    playChoice();
    const isOpen = index <= this._dayIndex;
    if (isOpen) this._selectedIndex = index;
    this._menuCallback(index, isOpen);
  }

  onRender(cell: DayBeacon, index: number): void {
    const rows = this._listData[index] ?? [];
    const recommended = rows[0]?.reward.recommend[0];
    const pack = rows.find(({ reward }) => reward.type === HALF_PRICE);
    const isOnSale = Functions.getRewardItems(pack?.reward).some(
      ({ itemID, type }) => itemID === recommended?.id && type === recommended?.type,
    );
    const thing = recommended ? { itemID: recommended.id, type: recommended.type } : null;
    const name = recommended ? Functions.getItemName(recommended.id, recommended.type) : '';
    cell.show(thing, name, { isOpen: index <= this._dayIndex, isChosen: index === this._selectedIndex, isOnSale });
    cell.Image_hint.visible = QiTianLeRedPoint.getInstance().hasRedPointInDay(index);
    cell.Label_day.text = `${text(1, '第\n')}${this.getDayString(index)}${text(2, '\n天')}`;
  }

  refreshBtnRedPoint(): void {
    const { List_btn } = this._node;
    for (const cell of List_btn.cells)
      cell.Image_hint.visible = QiTianLeRedPoint.getInstance().hasRedPointInDay(List_btn.indexOf(cell));
  }

  getDayString(index: number): string {
    const usual = '一二三四五六七'[index];
    return usual ? text(3 + index, usual) : '?';
  }

  updateTimer(): void {
    // The running minute is not counted.
    const remaining = Math.round((this.endsAt - host.now()) / SECOND) - MINUTE;
    const isOver = remaining < MINUTE;
    const parts = isOver
      ? [0, 0, 0]
      : [remaining / DAY, (remaining % DAY) / HOUR, (remaining % HOUR) / MINUTE].map(Math.floor);
    const units = ['天', '小时', '分'].map((unit, index) => text((isOver ? 10 : 13) + index, unit));
    this._node.Text_time.text = parts.map((part, index) => `${part}${units[index]}`).join('');
  }
}
