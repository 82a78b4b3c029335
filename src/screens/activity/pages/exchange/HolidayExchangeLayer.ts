/** Draws the offers of the holiday stall, and takes what was paid out of the bag. */
import { Common } from '../../../../app/util/Common';
import { StringUtil } from '../../../../app/util/StringUtil';
import { theme } from '../../../../engine/index';
import type { ReplyOf } from '../../../../net/routes';
import { Functions } from '../../../../state/Functions';
import { GameDataManager } from '../../../../state/GameDataManager';
import { ObjectManager } from '../../../../state/ObjectManager';
import { ownedOf, type Thing } from '../../../../things/thing';
import { activity_banner1UI } from '../../layouts/activity_banner1UI';
import { fillRewards } from '../../layouts/RewardRow';
import type { UI_Task_Sign_ActivityUI } from '../../window/UI_Task_Sign_ActivityUI';
import { RowsLayer } from '../RowsLayer';
import { activity_cell_exchangeUI, type ExchangePrice } from './activity_cell_exchangeUI';

type Page = Extract<ReplyOf<'activity/getsugarexchangedata'>, { state: 0 }>;
export type Offer = Page['data'][number];
export type OfferRow = Offer & { state: number };
type Price = Offer['data']['price'][number];

const [OPEN, USED_UP] = [1, 2];
export const stateOf = ({ buyCount, data }: Offer): number => (buyCount >= data.maxcount ? USED_UP : OPEN);

const text = (index: number, usual: string) => Functions.getMultilingualString(17, index, usual);

const thingOf = ({ type = 'item', id, count }: Price): Thing => ({ type, itemID: id, count, fragmentImage: '' });

function pay({ type = 'item', id, count }: Price): void {
  const party = ObjectManager.$gameParty;
  if (type === 'item') party.loseUserItem(GameDataManager.$dataItems[id], count);
  else if (type === 'soul') party.reduceSoul({ id }, count);
  else party.deleteItemByItemId(type, id);
}

export class HolidayExchangeLayer extends RowsLayer<OfferRow, activity_cell_exchangeUI> {
  protected readonly cell = activity_cell_exchangeUI;
  protected override readonly compare = Common.compareStateExchangeActivity();

  constructor(
    node: UI_Task_Sign_ActivityUI,
    activityType: string,
    private readonly receive: (row: OfferRow, index: number) => void,
  ) {
    super(node, activityType);
  }

  setActivityData(rows: readonly OfferRow[], des: string, timeString: string): void {
    const banner = this.showBanner(new activity_banner1UI());
    banner.Text_tips_3.text = des;
    banner.Text_tips_4.text = timeString;
    this.initListView(rows);
  }

  /** Books an exchange. The list stays where the player has scrolled it. */
  override setActivityDataState(index: number): void {
    const row = this._activityData[index];
    if (!row) return;
    for (const price of row.data.price) pay(price);
    row.buyCount += 1;
    row.state = stateOf(row);
    this.sortRows();
  }

  protected override onRender(cell: activity_cell_exchangeUI, row: OfferRow, index: number): void {
    const { buyCount, state, data } = row;
    const reward = { ...data, addyuanbao: data.yuanbao ?? 0 };
    cell.Text_festervalExchange_title.text = Functions.getRewardItems(reward)[0]?.name ?? '';
    cell.Text_Process_Count_3.text = [buyCount, data.maxcount].map(StringUtil.getNumberFourByWan).join('/');
    cell.Text_exchange.text = state === USED_UP ? text(1, '兑完') : text(2, '兑换');
    cell.Button_exchange.disabled = state !== OPEN;
    cell.Button_exchange.onClick(null, () => this.receive(row, index));
    fillRewards(cell.List_award_7, reward);
    cell.showOffer(data.price.length, this.shareOf(row));
    Functions.setSlideList(cell.List_consume, data.price);
    cell.List_consume.renderHandler = (node, index) => this.drawPrice(node, data.price[index]);
    cell.List_consume.array = data.price;
    cell.state = state === USED_UP ? USED_UP : 0;
  }

  private drawPrice({ thing, Text_consume }: ExchangePrice, price?: Price): void {
    if (!price) return;
    const owned = ownedOf(thingOf(price));
    thing.show(thingOf(price));
    Text_consume.text = text(3, '拥有：') + StringUtil.getNumberFourByWan(owned);
    Text_consume.color = owned < price.count ? theme.color.seal : theme.color.inkSoft;
  }
}
