/**
 * Shows what the chosen day offers: the groups of its tasks, the tasks of one group, and the pack at half its price.
 */
import { loadItem } from '../../../app/resources/addresses';
import { BaseLayer } from '../../../app/screens/BaseLayer';
import { playChoice } from '../../../app/sound/playChoice';
import { Common } from '../../../app/util/Common';
import { StringUtil } from '../../../app/util/StringUtil';
import type { OpeningRow } from '../../../net/routes/activities';
import { Functions } from '../../../state/Functions';
import { GameDataManager } from '../../../state/GameDataManager';
import { itemIds } from '../../../state/ids';
import { CLAIMED, HALF_PRICE, READY } from '../../../state/rewardStates';
import { fillThings } from '../../../things/ThingCell';
import { FADED } from '../../../things/withPrice';
import { fillRewards } from '../layouts/RewardRow';
import { QiTianLeRedPoint } from './QiTianLeRedPoint';
import type { DayEntry, DayTask, UI_QiTianLeUI } from './UI_QiTianLeUI';

/** Index of the pack in the day's menu. */
const PACK = 3;
export const [WITH_YUANBAO, WITH_ITEM] = [0, 1];

export type Claim = (
  id: number,
  day: number,
  index: number,
  type: number,
  payType: number,
  receiveCallback: (isReceive: boolean) => void,
) => void;

const text = (index: number, usual: string) => Functions.getMultilingualString(23, index, usual);
const short = StringUtil.getNumberFourByWan;

export class QiTianLeLayer extends BaseLayer {
  private _activityData: OpeningRow[][] = [];
  private _dayIndex = 0;
  private _menuData: OpeningRow[][] = [];
  private _selectedIndex = -1;

  constructor(
    private readonly _node: UI_QiTianLeUI,
    private readonly refreshDots: () => void,
    private readonly _receiveRewardsCallback: Claim,
  ) {
    super();
    _node.List_leftbtn.renderHandler = (cell, index) => this.onRenderMenu(cell, index);
    _node.List_leftbtn.selectHandler = (index) => this.onSelectMenu(index);
    _node.List_Content.renderHandler = (cell, index) => this.onRenderDetail(cell, index);
    this.turnTo(false);
  }

  isVisible(): boolean {
    return this._node.visible;
  }

  setActivityData(data: OpeningRow[][], dayIndex: number): void {
    this._activityData = data;
    this.setDay(dayIndex);
  }

  /** Takes new rows without leaving the entry that the player is looking at. */
  renewActivityData(data: OpeningRow[][]): void {
    this._activityData = data;
    this._menuData = this.getOneDayData(data, this._dayIndex);
    this._node.List_leftbtn.array = this._menuData;
    if (this.entry[0]?.reward.type === HALF_PRICE) this.showSuperGift();
    else this.showDetail();
  }

  setDay(index: number): void {
    this._dayIndex = index;
    this._selectedIndex = 0;
    this._menuData = this.getOneDayData(this._activityData, index);
    this._node.List_leftbtn.array = this._menuData;
    this.onSelectMenu(0);
  }

  /** Sorts a day's tasks by the entry of the menu that they belong to. */
  getOneDayData(data: OpeningRow[][], index: number): OpeningRow[][] {
    const entries: OpeningRow[][] = [];
    for (const row of data[index] ?? []) {
      const entry = row.reward.index;
      entries[entry] ??= [];
      entries[entry].push(row);
    }
    return entries.filter(Boolean);
  }

  private get entry(): OpeningRow[] {
    return this._menuData[this._selectedIndex] ?? [];
  }

  private turnTo(isPack: boolean): void {
    this._node.image_HalfDiscountBg.visible = isPack;
    this._node.List_Content.visible = !isPack;
  }

  // ---------------------------------------------------------------- entries

  onSelectMenu(index: number): void {
    const first = this._menuData[index]?.[0]?.reward;
    if (!first) return;
    playChoice();
    this._selectedIndex = index;
    if (first.type === HALF_PRICE) {
      QiTianLeRedPoint.getInstance().clearRedPoint(this._dayIndex, first.index, this.refreshDots);
      this.showSuperGift();
    } else this.showDetail();
    // Without a selection, a press on the same entry shows it anew.
    this._node.List_leftbtn.clearSelection();
    this.refreshRedPoint();
  }

  onRenderMenu(cell: DayEntry, index: number): void {
    const { index: entry, indexname } = this._menuData[index]![0]!.reward;
    cell.Image_hint_1.visible = QiTianLeRedPoint.getInstance().getRedPoint(this._dayIndex, entry);
    cell.Text_btnname.text = indexname;
    cell.Button_left.selected = index === this._selectedIndex;
  }

  refreshRedPoint(): void {
    this._node.List_leftbtn.refresh();
  }

  // ---------------------------------------------------------------- tasks

  showDetail(): void {
    this.turnTo(false);
    this.entry.sort(Common.compareState());
    this._node.List_Content.array = this.entry;
  }

  onRenderDetail(cell: DayTask, index: number): void {
    const { reward, state, value } = this.entry[index]!;
    const isPack = reward.type === HALF_PRICE;
    const [take, taken] = isPack ? [text(4, '购买'), text(5, '已购买')] : [text(7, '领取'), text(8, '已领取')];
    const amount = isPack ? `${reward.number}${text(6, '元宝)')}` : `${short(value)}/${short(reward.number)})`;
    cell.Text_Title.text = `${reward.name}(${amount}`;
    cell.Text_Title_1.text = reward.note;
    cell.Text_growthFund_get.text = state === CLAIMED ? taken : take;
    cell.Button_growthFund_get.disabled = state !== READY;
    cell.Button_growthFund_get.onClick(null, () => this.clickReceiveRewardsButton(index));
    fillRewards(cell.List_award_8, reward, { onlyShards: true });
    cell.state = state;
  }

  // ---------------------------------------------------------------- the pack of the day

  showSuperGift(): void {
    const node = this._node;
    const pack = this._menuData[PACK]?.[0];
    this.turnTo(true);
    if (!pack) return;
    const { number, number2 = 0, number2item = 0 } = pack.reward;
    const price = text(1, '现价：');
    node.image_yuanbao.skin = Functions.getItemImage(itemIds.yuanbao, 'item');
    node.Text_Current.text = `${price}${number}`;
    node.before.text = `原价：${number * 2}元宝`;
    node.image_yuanbao_daibi.skin = loadItem(GameDataManager.getItemData(number2item)?.imageid ?? '');
    node.Text_Current_daibi.text = `${price}${number2}`;
    node.otherCoin.text = `或用${GameDataManager.getItemData(number2item)?.name ?? ''}购买`;
    for (const [buy, words, cost, press] of [
      [node.Button_buy, node.Text_buy, node.Text_Current, () => this.clickReceiveRewardsButton(0)],
      [
        node.Button_buy_daibi,
        node.Text_buy_daibi,
        node.Text_Current_daibi,
        () => this.clickReceiveRewardsButton_Daibi(0),
      ],
    ] as const) {
      words.text = pack.state === CLAIMED ? text(3, '已购买') : text(2, '购买');
      buy.disabled = pack.state !== READY;
      cost.alpha = buy.disabled ? FADED : 1;
      buy.onClick(null, press);
    }
    fillThings(node.List_goods, Functions.getRewardItems(pack.reward));
  }

  // ---------------------------------------------------------------- claims

  clickReceiveRewardsButton(rewardsIndex: number): void {
    this.ask(rewardsIndex, WITH_YUANBAO);
  }
  clickReceiveRewardsButton_Daibi(rewardsIndex: number): void {
    this.ask(rewardsIndex, WITH_ITEM);
  }

  private ask(rewardsIndex: number, payType: number): void {
    const row = this.entry[rewardsIndex];
    if (!row) return;
    const { id, day, index, type } = row.reward;
    playChoice();
    this._receiveRewardsCallback(id, day, index, type, payType, (isReceive) => this.setRewardsData(row, isReceive));
  }

  setRewardsData(row: OpeningRow, isReceive: boolean): void {
    if (!isReceive) return;
    row.state = CLAIMED;
    if (this._selectedIndex === PACK) this.onSelectMenu(PACK);
    else this.showDetail();
  }
}
