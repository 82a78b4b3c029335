/** Layout of the month cards: a tab for each kind, its hero, and a scroll with what the card brings. */
import { REG } from '../../../../engine/base/registry';
import { area, ground, Image, Layout, label, rich, row, tab, title } from '../../../../engine/index';
import { PAGE } from '../../../../plans/activity';
import { longText, OfferScroll } from '../../layouts/OfferScroll';
import { HeroMoon, MOON } from './HeroMoon';

const TAB = { width: 409, gap: 8.5 };
const SKY = { width: PAGE.width, height: 808 };

class CardScroll extends OfferScroll {
  readonly Text_tips_4 = longText(140);
  readonly Text_tips_leftdays = rich('', { size: 30 });

  constructor() {
    super(736);
    this.Text_tips_leftdays.setSize(null, 50);
    this.section(54, '特权', this.Text_tips_4);
    this.section(276, '剩余天数', this.Text_tips_leftdays);
    this.section(408, '今日领取', this.List_award_4);
    this.compose(this.Button_get.at({ centerX: 0, bottom: 62 }));
  }
}

export class activity_cell_yuekaUI extends Layout {
  readonly Button_ranking = tab('超值月卡', TAB.width);
  readonly Button_award = tab('至尊月卡', TAB.width);
  readonly Button_season = tab('超值季卡', TAB.width);
  /** Tabs in the order of the cards' kinds. */
  readonly tabs = [this.Button_ranking, this.Button_award, this.Button_season];
  /** Heading, so narrow that its characters stand below each other. */
  readonly Text_tips_consumeRanking_1 = title({ size: 92, width: 96, leading: 4, outline: 6 });

  readonly sky = new Image();
  readonly Panel_Hero_item = new HeroMoon();
  readonly Text_myRanking = label({ size: 30, color: 'paper' });
  readonly promise = row({ height: 50, padding: [0, 26] }, ground('plate'), this.Text_myRanking);
  readonly scroll = new CardScroll();
  readonly Panel_consumeRanking_1 = area(
    SKY,
    this.sky.at({ left: 0, top: 0, ...SKY }),
    this.Panel_Hero_item.place(MOON.x - 290, MOON.y - 290),
    area({ width: 600, height: 50 }, this.promise.at({ centerX: 0, top: 0 })).place(MOON.x - 300, 708),
    this.scroll.at({ right: 22, top: 36 }),
  );

  constructor() {
    super(PAGE);
    this.tabs.forEach((button, index) => {
      button.place(index * (TAB.width + TAB.gap), 0);
    });
    this.compose(
      this.Panel_consumeRanking_1.at({ left: 0, bottom: 0 }),
      ...this.tabs,
      this.Text_tips_consumeRanking_1.at({ left: 24, top: 100 }),
    );
  }
}

REG('ui.activity_cell_yuekaUI', activity_cell_yuekaUI);
