/**
 * Layout of an offer of the holiday stall: what it takes, how much of that the player has, what it gives, and how
 * often.
 */
import { REG } from '../../../../engine/base/registry';
import { area, Image, Layout, label, list, primaryButton } from '../../../../engine/index';
import { ThingCell } from '../../../../things/ThingCell';
import { RewardRow, rewardStrip, wishPicture } from '../../layouts/RewardRow';

const HEIGHT = 178;
const ICON = 120;
const GAP = 12;
/** Width of a price, and height of the words above it. */
const PRICE = 146;
const WORDS = 36;
const PRICES = 3;
/** Left edge of the prices; an arrow and the rewards follow them. */
const LEFT = 332;
const ARROW = 52;
const FOOT = 12;
const REWARDS = 2 * (ICON + GAP) - GAP;

/** A price; above it stands how much of it the player has. */
export class ExchangePrice extends Layout {
  readonly Text_consume = label({ size: 24 });
  readonly thing = new ThingCell({
    size: ICON,
    name: false,
    glow: true,
    names: {
      frame: 'image_consume',
      picture: 'image_consume_item',
      count: 'Text_consume_number',
      sign: 'image_debri_4',
    },
  });

  constructor() {
    super({ width: PRICE, height: ICON + WORDS });
    this.Text_consume.fit = PRICE - 8;
    this.compose(this.Text_consume.at({ centerX: 0, top: 0 }), this.thing.at({ centerX: 0, bottom: 0 }));
  }
}

export class activity_cell_exchangeUI extends RewardRow {
  private readonly wish = new Image().at({ left: 0, top: 0, width: 322, height: HEIGHT });
  readonly Text_festervalExchange_title = label({ size: 30, color: 'goldLight', fit: 270 });
  readonly Text_Process_Count_3 = label({ size: 38, color: 'paper', outline: 4, fit: 150 });
  readonly List_consume = list(ExchangePrice, { width: PRICES * PRICE, height: ICON + WORDS, gap: 0, scroll: 'off' });
  private readonly arrow = new Image('image/activities/ranks/arrow.png').at({
    bottom: FOOT + (ICON - ARROW) / 2,
    width: ARROW,
    height: ARROW,
  });
  readonly List_award_7 = rewardStrip(
    { frame: 'image_award_bg_5', picture: 'image_item_6', count: 'Text_award_number', sign: 'image_debri_3' },
    REWARDS,
    GAP,
    ICON,
  );
  readonly Button_exchange = primaryButton('', { width: 180, height: 84 });
  readonly Text_exchange = this.Button_exchange.labelNode.at({ name: 'Text_exchange' });
  protected readonly rewards = this.List_award_7;
  readonly image_box_bg_5 = area(
    { width: 1196, height: HEIGHT },
    this.back,
    this.wish,
    this.Text_festervalExchange_title.at({ left: 18, top: 8 }),
    this.Text_Process_Count_3.at({ left: 18, top: 78 }),
    this.List_consume.at({ left: LEFT, bottom: FOOT }),
    this.arrow,
    this.List_award_7.at({ bottom: FOOT }),
    this.Button_exchange.at({ right: 18, centerY: 2 }),
  );

  constructor() {
    super(HEIGHT);
    this.compose(this.image_box_bg_5);
  }

  /** Puts arrow and rewards behind the last price. `share` is the offer's place in the list, from 0 to 1. */
  showOffer(prices: number, share: number): void {
    this.wish.skin = wishPicture('holidayExchange', share);
    this.List_consume.repeatX = prices;
    const right = LEFT + Math.min(prices, PRICES) * PRICE;
    this.arrow.at({ left: right });
    this.List_award_7.at({ left: right + ARROW + 14 });
  }
}

REG('ui.activity_cell_exchangeUI', activity_cell_exchangeUI);
