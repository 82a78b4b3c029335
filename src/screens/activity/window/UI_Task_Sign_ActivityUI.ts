/**
 * The activity window: tabs at the left edge of a sheet, on it the menu of the activities and the page of the chosen
 * one. Activities of one group have tabs of their own above the page. Sign-in and referral take the whole sheet.
 */
import { REG } from '../../../engine/base/registry';
import {
  area,
  backdrop,
  closeButton,
  type DisplayNode,
  fadeAtEnd,
  ground,
  header,
  Image,
  Layout,
  leftTab,
  list,
  onPage,
  paper,
  part,
  rowButton,
  tab,
  theme,
  title,
} from '../../../engine/index';
import { BANNER, PAGE } from '../../../plans/activity';
import { PAGE_SHEET } from '../../../plans/page';
import type { ActivityPage } from '../pages/pageTable';
import { ExtensionPanel } from '../referral/ExtensionPanel';
import { ReferralCodePanel } from '../referral/ReferralCodePanel';
import { SignPanel } from '../sign/SignPanel';
import { ExplanationPanel } from './ExplanationPanel';

/** Distance from the edge of the sheet to its content. */
const MARGIN = 15;
const MENU = { left: 36, width: 344 };
const ENTRY = 92;
const HOSTESS = { width: 372, height: 434 };
const PAGE_LEFT = PAGE_SHEET.width - MENU.left - PAGE.width;
/** Width of the sheet's frame. */
const EDGE = 8;
const INSIDE = { width: PAGE_SHEET.width - 2 * EDGE, height: PAGE_SHEET.height - 2 * EDGE };

export class MenuEntry extends Layout {
  readonly Button_activities_1 = rowButton('', MENU.width);
  readonly Text_name_activities = this.Button_activities_1.labelNode.at({ name: 'Text_name_activities' });
  /** It lies within the entry, since the list cuts off what stands out of its first one. */
  readonly image_point_activities = part('dot').at({ right: 0, top: 0, visible: false });

  constructor() {
    super({ width: MENU.width, height: ENTRY });
    this.Button_activities_1.setSize(MENU.width, ENTRY);
    this.compose(this.Button_activities_1, this.image_point_activities);
  }
}

/** Tab above the page, for one activity of a group. */
export class GroupTab extends Layout {
  readonly activity_merge_item = tab('', 216);
  readonly merge_red_point = part('dot').at({ right: 0, top: -4, visible: false });

  constructor() {
    super({ width: 216, height: 56 });
    this.activity_merge_item.setSize(216, 56);
    this.compose(this.activity_merge_item, this.merge_red_point);
  }
}

export class UI_Task_Sign_ActivityUI extends Layout {
  /** The page that the player has turned to. All pages share the right-hand side. */
  page: ActivityPage | null = null;

  readonly image_title = title('活动');
  readonly Button_guide_activity_close = closeButton();

  readonly Button_activity_task = leftTab('活\n动');
  readonly Button_daily_task = leftTab('每\n日');
  readonly Button_sign_task = leftTab('签\n到');
  readonly Button_extension_task = leftTab('推\n广');
  readonly image_point_1 = part('dot');
  readonly image_point_2 = part('dot');
  readonly image_point_3 = part('dot');
  readonly image_point_4 = part('dot');
  readonly tabs = [
    this.Button_activity_task,
    this.Button_daily_task,
    this.Button_sign_task,
    this.Button_extension_task,
  ];
  readonly dots = [this.image_point_1, this.image_point_2, this.image_point_3, this.image_point_4];
  readonly Panel_btn = area(
    { width: 144, height: 860 },
    ...this.tabs.map((button, index) => button.place(138, index * 216)),
    ...this.dots.map((dot, index) => dot.place(108, index * 216 - 6)),
  );

  readonly List_btn_activities = list(MenuEntry, {
    width: MENU.width,
    // Height of eight entries; nothing of the ninth shows.
    height: 8 * ENTRY + 7 * 13,
    rowGap: 13,
    scroll: 'hidden',
    elastic: true,
    select: true,
  });
  /** Picture below a short menu. */
  readonly hostess = new Image().at({ mouseEnabled: false });
  readonly activity_merge_list = list(GroupTab, {
    width: PAGE.width,
    height: 56,
    gap: 8,
    sideways: true,
    scroll: 'hidden',
    elastic: true,
    select: true,
  });

  readonly bannerBG = new Image();
  readonly image_daily_bg = new Image();
  readonly List_daily = list<DisplayNode>(MenuEntry, {
    width: 1224,
    height: PAGE.height - BANNER.height - 12,
    select: true,
  });
  /** Fade at the lower end of the list. */
  readonly end = fadeAtEnd(this.List_daily, theme.color.paper, { width: 1204, height: 84 });
  readonly Panel_daily_list = area(
    { width: PAGE.width, height: PAGE.height - BANNER.height - 12 },
    this.image_daily_bg.at({ left: 0, right: 0, top: 0, bottom: 0 }),
    this.List_daily.at({ left: 0, top: 0 }),
  );
  /** Picture behind the whole page while the daily tasks are shown. */
  readonly Left_bg = new Image('image/activities/columns/street.jpg');
  readonly Panel_daily = area(
    PAGE,
    this.Left_bg.at({ left: EDGE - PAGE_LEFT, top: EDGE - MARGIN, ...INSIDE }),
    this.Panel_daily_list.at({ left: 0, bottom: 0 }),
    this.end.at({ left: 0, bottom: 0 }),
    this.bannerBG.at({ left: 0, top: 0, width: PAGE.width, height: BANNER.height }),
  );

  readonly Panel_sign = new SignPanel(PAGE_SHEET);
  readonly Panel_extension = new ExtensionPanel(PAGE_SHEET);
  readonly Panel_tips = new ReferralCodePanel();
  readonly Panel_tips2 = new ExplanationPanel('推广说明');
  readonly Panel_tips3 = new ExplanationPanel('活动说明');
  readonly note3 = this.Panel_tips3.words.at({ name: 'note3' });

  constructor() {
    super();
    const rim = ground('frame').at({ left: -EDGE, right: -EDGE, top: -EDGE, bottom: -EDGE });
    this.Left_bg.addChild(rim);
    const sheet = paper(
      { ...PAGE_SHEET, padding: 0 },
      this.hostess.at({ left: 22, bottom: EDGE, ...HOSTESS }),
      this.List_btn_activities.at({ left: MENU.left, top: MARGIN + 13 }),
      this.Panel_daily.at({ right: 36, top: MARGIN }),
      this.Panel_sign.at({ left: 0, top: 0 }),
      this.Panel_extension.at({ left: 0, top: 0 }),
    );
    this.compose(
      backdrop('market'),
      this.Panel_btn.at(onPage(42, 186)),
      this.activity_merge_list.at(onPage(592, 116)),
      sheet.at(onPage(180, 166)),
      header(this.image_title, this.Button_guide_activity_close),
      this.Panel_tips,
      this.Panel_tips2,
      this.Panel_tips3,
    );
  }
}

REG('ui.UI_Task_Sign_ActivityUI', UI_Task_Sign_ActivityUI);
