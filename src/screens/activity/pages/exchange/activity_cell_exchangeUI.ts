/** An offer of the holiday stall: what it takes, how much of that the player has, what it gives, and how often. */

import { REG } from '../../../../engine/base/registry';
import { area, caption, Image, Layout, label, list, primaryButton } from '../../../../engine/index';
import { ThingCell } from '../../../../things/ThingCell';
import { RewardRow, rewardStrip, titleBar } from '../../layouts/RewardRow';

const HEIGHT = 200;
const ICON = 108;
const GAP = 14;
const PRICES = 3 * (ICON + GAP) - GAP;
const REWARDS = 4 * (ICON + GAP) - GAP;

/** A price, with the number that the player has above it. */
export class PriceCell extends Layout {
  readonly Text_consume = caption();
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
    super({ width: ICON, height: ICON + 32 });
    this.Text_consume.fit = ICON + GAP - 2;
    this.compose(this.Text_consume.at({ centerX: 0, top: 0 }), this.thing.at({ left: 0, bottom: 0 }));
  }
}

export class activity_cell_exchangeUI extends RewardRow {
  readonly Text_festervalExchange_title = label({ size: 30, color: 'goldLight', fit: 300 });
  readonly image_title_bg_5 = titleBar(this.Text_festervalExchange_title);
  readonly List_consume = list(PriceCell, { width: PRICES, height: ICON + 32, gap: GAP, scroll: 'off' });
  readonly List_award_7 = rewardStrip(
    { frame: 'image_award_bg_5', picture: 'image_item_6', count: 'Text_award_number', sign: 'image_debri_3' },
    REWARDS,
    GAP,
    ICON,
  );
  readonly Text_Process_Count_3 = label({ size: 30, color: 'inkSoft' });
  readonly Button_exchange = primaryButton('', { width: 230 });
  readonly Text_exchange = this.Button_exchange.labelNode.at({ name: 'Text_exchange' });
  protected readonly ends = [this.Button_exchange, this.List_award_7] as const;
  readonly image_box_bg_5 = area(
    { width: 1196, height: HEIGHT },
    this.back,
    this.image_title_bg_5.at({ left: 3, top: 3 }),
    this.List_consume.at({ left: 24, bottom: 10 }),
    new Image('image/activities/ranks/arrow.png').at({ left: 400, bottom: 36, width: 56, height: 56 }),
    this.List_award_7.at({ left: 474, bottom: 10 }),
    area({ width: 230, height: 40 }, this.Text_Process_Count_3.at({ centerX: 0, centerY: 0 })).at({
      right: 20,
      top: 42,
    }),
    this.Button_exchange.at({ right: 20, bottom: 34 }),
    this.stamp.at({ right: 30, bottom: 28 }),
  );

  constructor() {
    super(HEIGHT);
    this.compose(this.image_box_bg_5);
  }
}

REG('ui.activity_cell_exchangeUI', activity_cell_exchangeUI);
