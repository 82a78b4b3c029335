/** Layout of the arena's rewards: a plate for each day, its tiers, and what the player's own rank earns. */
import { REG } from '../../../engine/base/registry';
import { area, backdrop, closeButton, header, Image, Layout, label, onPage, title } from '../../../engine/index';
import { PAGE_SHEET, PLATE } from '../../../plans/page';
import { Plate } from '../plates';
import { noRank, ownReward, ownThings, tierList } from './TierCell';

const WIDTH = 1000;

export class UI_PvpRewardsUI extends Layout {
  readonly Button_1 = new Plate('周一');
  readonly Button_2 = new Plate('周二');
  readonly Button_3 = new Plate('周三');
  readonly Button_4 = new Plate('周四');
  readonly Button_5 = new Plate('周五');
  readonly Button_6 = new Plate('周六');
  readonly Button_7 = new Plate('周日');
  readonly days = [
    this.Button_1,
    this.Button_2,
    this.Button_3,
    this.Button_4,
    this.Button_5,
    this.Button_6,
    this.Button_7,
  ];
  readonly List_award = tierList(WIDTH, 'hidden');
  readonly Text_myRanking_1 = label({ size: 44, color: 'goldLight', fit: 330 });
  readonly List_item_mine = ownThings();
  readonly Text_none = noRank();
  readonly Panel_mine = ownReward(WIDTH, 164, this.Text_myRanking_1, this.List_item_mine, this.Text_none);
  readonly Text_name_1 = title('奖励预览');
  readonly Button_close_1 = closeButton();
  readonly image_award = area(
    PAGE_SHEET,
    new Image('image/menu/arena.jpg').at({ left: 0, top: 0, solid: true }),
    ...this.days.map((day, index) => {
      day.labelNode.name = `Text_${index + 1}`;
      return day.at({ left: 32, top: 36 + index * (PLATE.height + 3) });
    }),
    this.List_award.at({ left: 356, top: 36 }),
    this.Panel_mine.at({ left: 356, top: 700 }),
  );

  constructor() {
    super();
    this.compose(
      backdrop('rampart'),
      this.image_award.at(onPage(114, 144)),
      header(this.Text_name_1, this.Button_close_1),
    );
  }
}

REG('ui.UI_PvpRewardsUI', UI_PvpRewardsUI);
