/**
 * Layout of a hero's page: the other heroes at the left, his card with his equipment, and a sheet for the tabs. Each
 * tab hands its own panel to `open`.
 */
import { REG } from '../../../engine/base/registry';
import {
  area,
  Button,
  closeButton,
  column,
  DisplayNode,
  darkPanel,
  ground,
  header,
  headFrame,
  Image,
  itemFrame,
  Layout,
  label,
  list,
  onPage,
  paper,
  row,
  sideTab,
  theme,
  title,
} from '../../../engine/index';
import { addGlow } from '../../../things/addGlow';
import { armyBehind } from '../cards/armyBehind';
import { HeroCard } from '../cards/HeroCard';

const CARD = 400;
const SLOT = 118;
/** Sizes of the sheet beside the card, of its banner, and of the part that the tabs fill. */
const SHEET = { width: 980, height: 900 };
const BANNER = { width: 932, height: 150 };
export const PAGE = { width: 932, height: 690 };

/** A hero to whom the page can switch. */
export class HeadCell extends Layout {
  readonly image_hero = new Image();
  readonly image_herohead = headFrame({ icon: this.image_hero, size: 130 });
  private readonly chosen = new DisplayNode();

  constructor() {
    super({ width: 146, height: 146 });
    this.image_herohead.dot.name = 'Image_herohead_hint';
    this.chosen.graphics.drawRoundRect(0, 0, 146, 146, 14, theme.color.goldLight, theme.color.ink, 3);
    this.compose(this.chosen, this.image_herohead.at({ centerX: 0, centerY: 0 }));
  }

  set selected(selected: boolean) {
    this.chosen.visible = selected;
  }
}

/** A place for a piece of equipment, with its level. Places are counted from 1. */
const slot = (number: number) => {
  const frame = itemFrame({ size: SLOT });
  frame.name = `Image_equip_bg0${number}`;
  frame.picture.name = `image_weapon_0${number}`;
  frame.count.name = `Text_lv_weapon_0${number}`;
  addGlow(frame, SLOT / 2, SLOT / 2, SLOT / 132);
  return frame;
};

/** A picture on the card that opens another screen. */
const seal = (name: string) => {
  const button = new Button(`image/UI_Public2_PList.Dir/${name}.png`);
  button.setSize(100, 113);
  return button;
};

export class UI_Hero_infoUI extends Layout {
  readonly List_herohead = list(HeadCell, { rows: 6, rowGap: 2, height: 886, scroll: 'hidden', select: true });
  readonly card = new HeroCard(CARD);
  readonly Button_Grail = seal('grail_btn');
  readonly Button_PiFu = seal('pifuIcon');
  readonly slots = [1, 2, 3, 4, 5, 6].map(slot);
  readonly Panel_hero = area(
    { width: CARD, height: SHEET.height },
    darkPanel(
      { width: CARD, height: 322, padding: [24, 0], gap: 30 },
      row({ gap: 10 }, ...this.slots.slice(0, 3)),
      row({ gap: 10 }, ...this.slots.slice(3)),
    ).at({ left: 0, bottom: 0 }),
    this.card.at({ anchorX: 0.5, anchorY: 0.5, x: CARD / 2, y: this.card.height / 2 }),
    column({ gap: 6 }, this.Button_Grail, this.Button_PiFu).at({ right: 10, top: 16 }),
  );

  readonly Image_name_bg = new Image().at({ ...BANNER, left: 0, top: 0 });
  readonly Text_name = title({ size: 84, color: 'paper', outline: 6, fit: 340 });
  readonly Text_level = label({ size: 34, color: 'goldLight', outline: 4 });
  readonly Text_race = label({ size: 30, color: 'paper', outline: 4 });
  readonly Text_zhanli = label({ size: 52, color: 'goldLight', outline: 5 });
  readonly pages = area(PAGE);

  readonly Button_property = sideTab('属\n性');
  readonly Button_skill = sideTab('技\n能');
  readonly Button_advance = sideTab('升\n职');
  readonly Button_connection = sideTab('羁\n绊');
  readonly Button_shengjie = sideTab('升\n阶');
  readonly tabs = [
    this.Button_property,
    this.Button_skill,
    this.Button_advance,
    this.Button_connection,
    this.Button_shengjie,
  ];
  readonly Panel_btn = column({ gap: 12 }, ...this.tabs);
  readonly Button_hero_close = closeButton();

  constructor() {
    super();
    const banner = area(
      BANNER,
      this.Image_name_bg,
      row(
        { gap: 26 },
        this.Text_name,
        column(
          { gap: 4, align: 'start' },
          row({ gap: 10 }, label('等级', { size: 34, color: 'goldLight', outline: 4 }), this.Text_level),
          this.Text_race,
        ),
      ).at({
        left: 34,
        centerY: 0,
      }),
      row({ padding: [4, 18] }, ground('plate').at({ alpha: 0.6 }), this.Text_zhanli).at({ right: 30, centerY: 0 }),
    );
    const sheet = paper(
      { ...SHEET, padding: [24, 24, 20, 24], gap: 16 },
      banner,
      this.pages,
      this.Panel_btn.at({ right: -168, top: 60 }),
    );
    this.compose(
      armyBehind(),
      row({ gap: 40, align: 'start' }, this.List_herohead, this.Panel_hero, sheet).at(onPage(60, 146)),
      header('武 将', this.Button_hero_close),
    );
  }

  /** Shows the panel of a tab alone on the sheet. */
  open(panel: DisplayNode): void {
    this.hidePages();
    this.pages.addChild(panel);
    panel.visible = true;
  }
  hidePages(): void {
    for (const panel of this.pages.children) panel.visible = false;
  }
}

REG('ui.UI_Hero_infoUI', UI_Hero_infoUI);
