/**
 * Layout of the referral page: for a newcomer his gift, for a promoter the rewards that his friends have brought him.
 */
import {
  area,
  Box,
  type Button,
  column,
  fadeAtEnd,
  Image,
  Layout,
  label,
  list,
  note,
  primaryButton,
  rim,
  tab,
  theme,
  title,
} from '../../../engine/index';
import { BANNER, PAGE } from '../../../plans/activity';
import { bannerPicture, infoButton } from '../layouts/Banner';
import { NewcomerGift } from './NewcomerGift';
import { ReferralRow } from './ReferralRow';

const MARGIN = 15;
const ROOM = { width: PAGE.width, height: PAGE.height - BANNER.height - 12 };
const COLUMN = { width: 396, height: 884 };

/** Places of the tabs, above the sheet as on the other pages. */
const TABS = { left: 412, top: -50, apart: 224 };
const typeTab = (text: string, index: number): Button =>
  tab(text, 216).at({ left: TABS.left + index * TABS.apart, top: TABS.top, height: 56 });

export class ExtensionPanel extends Layout {
  readonly Text_tips_3 = title('新人专属福利', { size: 68, outline: 4 });
  readonly Text_tips_4 = label('明月40级前使用获得的推广码可领取新手大礼包', { size: 30, color: 'paper', outline: 3 });
  readonly Button_info_1 = infoButton();

  readonly Text_tips_1 = label({ size: 42, color: 'goldLight', outline: 4 });
  readonly Text_tips_2 = note('邀请小伙伴一起玩游戏，双方都可以领取海量福利！ 伙伴越多，福利越多！', {
    size: 28,
    color: 'paper',
    // With this width the second sentence begins a new line.
    width: 660,
    leading: 6,
    outline: 3,
  });
  readonly Button_normal = typeTab('等级礼包', 0);
  readonly Button_special = typeTab('充值礼包', 1);
  readonly Button_extension = primaryButton('我要推广', { width: 250, height: 84 });
  readonly Text_extension = this.Button_extension.labelNode.at({ name: 'Text_extension' });

  readonly Panel_newPlayerExtension = new NewcomerGift(ROOM);
  readonly List_oldPlayerReward = list(ReferralRow, { ...ROOM, width: 1224 });
  private readonly sheet = new Box().at({ left: -12, right: -28, top: -12, bottom: -7 });
  readonly Panel_oldPlayerExtension = area(
    ROOM,
    this.sheet,
    this.List_oldPlayerReward.at({ left: 0, top: 0 }),
    fadeAtEnd(this.List_oldPlayerReward, theme.color.paper, { width: 1204, height: 84 }).at({ left: 0, bottom: 0 }),
  );

  constructor(size: { width: number; height: number }) {
    super(size);
    const banner = new Image(bannerPicture('referral')).at({ name: 'bannerBG', ...BANNER });
    banner.addChildren(
      this.Text_tips_3.at({ left: 40, top: 22 }),
      this.Text_tips_4.at({ left: 44, bottom: 32 }),
      this.Button_info_1.at({ left: 692, bottom: 24 }),
      column({ gap: 12, align: 'start' }, this.Text_tips_1, this.Text_tips_2).at({ left: 40, centerY: 0 }),
      this.Button_extension.at({ left: 716, centerY: 0 }),
    );
    const rooms = { left: size.width - 36 - PAGE.width, top: MARGIN + BANNER.height + 12 };
    const wall = new Box().at({ left: 8, right: 8, top: 8, bottom: 8 });
    wall.fill = theme.color.lacquer;
    this.sheet.fill = theme.color.paper;
    this.compose(
      wall,
      new Image('image/activities/columns/oath.jpg').at({ left: 8, top: 8, ...COLUMN }),
      banner.at({ right: 36, top: MARGIN }),
      this.Button_normal,
      this.Button_special,
      this.Panel_newPlayerExtension.at(rooms),
      this.Panel_oldPlayerExtension.at(rooms),
      rim(),
    );
  }

  /** Shows the parts for newcomers or those for promoters. */
  show(isNewcomer: boolean): void {
    const ofNewcomer = [this.Panel_newPlayerExtension, this.Text_tips_3, this.Text_tips_4, this.Button_info_1];
    const ofPromoter = [
      this.Panel_oldPlayerExtension,
      this.Button_normal,
      this.Button_special,
      this.Text_tips_1,
      this.Text_tips_2,
      this.Button_extension,
    ];
    for (const node of ofNewcomer) node.visible = isNewcomer;
    for (const node of ofPromoter) node.visible = !isNewcomer;
    this.askForCode(false);
  }

  askForCode(isAsked: boolean): void {
    this.Panel_newPlayerExtension.image_bg_1.visible = !isAsked;
    this.Panel_newPlayerExtension.image_getGift_bg.visible = isAsked;
  }
}
