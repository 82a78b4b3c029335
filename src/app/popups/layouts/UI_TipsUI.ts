/** Layout of messages and dialogs: six panels on one background, of which one is visible. */
import { REG } from '../../../engine/base/registry';
import type { DisplayNode } from '../../../engine/display/DisplayNode';
import { stageSize } from '../../../engine/display/stageSize';
import {
  area,
  Box,
  button,
  caption,
  closeButton,
  darkPanel,
  frame,
  grid,
  Image,
  Layout,
  label,
  list,
  note,
  primaryButton,
  row,
  smallButton,
} from '../../../engine/index';
import { Skeleton } from '../../../engine/skeleton/Skeleton';
import { adviserPicture, QUESTION } from './shared';

const TOAST = { width: 1080, height: 132 };
/** Height of four lines. A longer toast can be scrolled. */
const HIGHEST_TOAST = 168;
/** Colour that dims what lies behind a panel. */
const SHADOW = 'rgba(13,12,12,0.5)';
const CELL = 132;
const WEEKDAYS = ['周一', '周二', '周三', '周四', '周五', '周六', '周日'];
const PUBLIC_PICTURES = 'image/UI_Public2_PList.Dir';

/** An item with frame, number, marks and names. `suffix` makes the names of its controls unique to a panel. */
export class TipsItemCell extends Layout {
  readonly Image_icon_bg = new Image('').at({ width: CELL, height: CELL });
  readonly Image_icon_bg2 = new Image('').at({ width: CELL, height: CELL });
  readonly image_item = new Image('').at({ width: 90, height: 90, x: 21, y: 21 });
  readonly Text_number_0 = label({ size: 24, color: 'paper', outline: 3 }).at({ right: 10, top: 98 });
  readonly Image_debris = new Image('').at({ x: 6, y: 6, visible: false });
  readonly Image_itemFragment = new Image('').at({ x: 6, y: 6, visible: false });
  readonly borereffect = new Skeleton().at({ x: CELL / 2, y: CELL / 2, visible: false });
  readonly shinestar = new Skeleton().at({ x: CELL / 2, y: CELL / 2, visible: false });
  readonly Text_name_item = caption({ color: 'paper' }).at({ centerX: 0, top: CELL + 6 });
  readonly Text_name_item_1 = caption({ color: 'goldLight' }).at({ centerX: 0, top: CELL + 36 });

  constructor(suffix = '') {
    super({ width: CELL, height: CELL + 66 });
    this.compose(
      this.Image_icon_bg,
      this.image_item,
      this.Image_icon_bg2,
      this.borereffect,
      this.shinestar,
      this.Image_debris,
      this.Image_itemFragment,
      this.Text_number_0,
      this.Text_name_item,
      this.Text_name_item_1,
    );
    const animated: DisplayNode[] = [this.borereffect, this.shinestar];
    if (suffix) for (const child of this.children) if (!animated.includes(child)) child.name += suffix;
    this.Text_name_item_1.name = `Text_name_item${suffix}_1`;
  }
}

class GainRow extends Layout {
  readonly List_small = list(TipsItemCell, { sideways: true, gap: 24, width: 1080, height: CELL + 66 });

  constructor() {
    super({ width: 1080, height: CELL + 66 });
    this.name = 'Box_1';
    this.compose(this.List_small);
  }
}

class HarvestRow extends Layout {
  readonly Text_listname = label({ color: 'goldLight' });
  readonly List_small_CropHarvest = list(() => new TipsItemCell('_CropHarvest'), { columns: 6, gap: 36, rowGap: 12 });

  constructor() {
    super({ width: 1080, height: CELL + 120 });
    this.name = 'Box_2';
    this.compose(this.Text_listname.at({ left: 0, top: 0 }), this.List_small_CropHarvest.at({ left: 0, top: 48 }));
  }
}

/** A row with an old and a new value. */
class UpgradeRow extends Layout {
  readonly Text_power = note({ color: 'mist' });
  readonly Text_atk = label({ color: 'paper' });
  readonly image_arrow = new Image(`${PUBLIC_PICTURES}/updates_arrow.png`);
  readonly Text_atk_0 = label({ color: 'jade' });

  constructor() {
    super({ width: 720, height: 54 });
    this.name = 'Box_upgrade';
    this.compose(
      this.Text_power.at({ left: 0, centerY: 0 }),
      this.Text_atk.at({ left: 240, centerY: 0 }),
      this.image_arrow.at({ left: 420, centerY: 0 }),
      this.Text_atk_0.at({ left: 510, centerY: 0 }),
    );
  }
}

class RankRow extends Layout {
  readonly Text_ranking_1 = label();
  readonly List_item = list(() => new TipsItemCell('_award'), { columns: 3, gap: 36 });

  constructor() {
    super({ width: 900, height: CELL + 66 });
    this.name = 'image_bg_list_1';
    this.compose(this.Text_ranking_1.at({ left: 24, centerY: 0 }), this.List_item.at({ right: 24, top: 0 }));
  }
}

const heading = (picture: string) => new Image(`${PUBLIC_PICTURES}/${picture}`);

export class UI_TipsUI extends Layout {
  readonly Panel_shadow = new Box().at({
    width: Math.max(2400, stageSize.width),
    height: Math.max(1710, stageSize.height),
    centerX: 0,
    centerY: 0,
  });

  // 0: a toast
  readonly Text_tips = label({ size: 35, color: 'paper', align: 'center', width: 900 });
  readonly image_bg = new Image(`${PUBLIC_PICTURES}/Tips_BG_New.png`).at({ ...TOAST, centerX: 0, centerY: 0 });

  // 1: a question or a notice
  readonly Text_tipsWithConfirm = label({ size: 36, align: 'center', width: 780 });
  readonly Button_321 = primaryButton('确定');
  readonly Button_Determine = primaryButton('确定');
  readonly Button_123 = button('取消');
  readonly image_TipsWithConfirm = frame(
    '提示',
    QUESTION,
    this.Text_tipsWithConfirm,
    row({ gap: 60 }, this.Button_321, this.Button_Determine, this.Button_123),
    adviserPicture(),
  );

  // 2: items gained
  readonly Image_title = heading('updates_title_gongxihuode.png');
  readonly List_big = list(GainRow, { rows: 3, gap: 12 });
  readonly image_GetItemTips = darkPanel({ width: 1200 }, this.Image_title, this.List_big);

  // 3: a harvest
  readonly Image_title_CropHarvest = heading('updates_title_zuowuhuode.png');
  readonly List_big_CropHarvest = list(HarvestRow, { rows: 3, gap: 12 });
  readonly image_CropHarvest = darkPanel({ width: 1200 }, this.Image_title_CropHarvest, this.List_big_CropHarvest);

  // 4: a higher grade
  readonly Image_title_GearUpgrades = heading('updates_title_dangweisengji.png');
  readonly List_upgrade = list(UpgradeRow, { rows: 3, gap: 12 });
  readonly image_GearUpgrades = darkPanel({ width: 840 }, this.Image_title_GearUpgrades, this.List_upgrade);

  // 6: rewards for the ranks of a week
  readonly days = WEEKDAYS.map((day, index) => Object.assign(smallButton(day), { name: `Button_${index + 1}` }));
  readonly List_award = list(RankRow, { rows: 3, gap: 6, rowGap: 12 });
  readonly Text_myRanking_1 = label();
  readonly List_item_mine = list(() => new TipsItemCell('_mine'), { columns: 3, gap: 36 });
  readonly Button_close_1 = closeButton();
  readonly image_award = frame(
    '奖励预览',
    { width: 1020 },
    grid({ columns: 7 }, ...this.days),
    this.List_award,
    row({ gap: 60 }, this.Text_myRanking_1, this.List_item_mine),
    this.Button_close_1,
  );

  readonly Panel_1 = area(
    {},
    this.Panel_shadow,
    this.image_bg,
    this.image_TipsWithConfirm.at({ centerX: 0, centerY: 0 }),
    this.image_GetItemTips.at({ centerX: 0, centerY: 0 }),
    this.image_CropHarvest.at({ centerX: 0, centerY: 0 }),
    this.image_GearUpgrades.at({ centerX: 0, centerY: 0 }),
    this.image_award.at({ centerX: 0, centerY: 0 }),
  );

  /** The panels by number. Number 5, a hero's new level, is a page of its own: `HeroUpgradeLayer`. */
  private readonly panels: Readonly<Record<number, DisplayNode>> = {
    0: this.image_bg,
    1: this.image_TipsWithConfirm,
    2: this.image_GetItemTips,
    3: this.image_CropHarvest,
    4: this.image_GearUpgrades,
    6: this.image_award,
  };

  constructor() {
    super();
    this.Text_tips.valign = 'middle';
    this.Text_tips.overflow = 'scroll';
    this.image_bg.addChild(this.Text_tips.at({ centerX: 0, top: 0 }));
    this.Panel_1.solid = true;
    this.image_bg.solid = true;
    this.Panel_shadow.fill = SHADOW;
    this.compose(this.Panel_1);
    for (const { name, labelNode } of [this.Button_321, this.Button_Determine, this.Button_123, ...this.days]) {
      labelNode.name = name.replace('Button', 'Text');
    }
  }

  writeToast(text: string, color: string): void {
    const { Text_tips, image_bg } = this;
    Text_tips.set({ text, color });
    Text_tips.height = Math.min(Text_tips.textHeight, HIGHEST_TOAST);
    Text_tips.scrollY = 0;
    image_bg.height = Math.max(TOAST.height, Text_tips.height + 48);
    Text_tips.top = (image_bg.height - Text_tips.height) / 2;
  }

  showPanel(index: number): void {
    // Toasts don't dim the background.
    this.Panel_shadow.visible = index > 0;
    for (const [number, panel] of Object.entries(this.panels)) panel.visible = Number(number) === index;
  }
}

REG('ui.UI_TipsUI', UI_TipsUI);
