/**
 * Layout of the older bag: four tabs, each with its goods at the left, and a description of one of them at the right.
 */
import { REG } from '../../../engine/base/registry';
import {
  area,
  type Button,
  backdrop,
  button,
  closeButton,
  type DisplayNode,
  header,
  Layout,
  leftTab,
  leftTabs,
  list,
  onPage,
  paper,
  primaryButton,
  row,
  title,
} from '../../../engine/index';
import { PAGE_SHEET } from '../../../plans/page';
import { BagCell } from '../../../things/shelves/BagCell';
import { bareShelves, CABINET, Cabinet } from '../../../things/shelves/Cabinet';
import { Filter } from '../../bag/pages/Filter';
import { GoodsPane, PiecePane } from './panes';

const SHEET = { left: 180, top: 144, ...PAGE_SHEET };
const LIST = { columns: CABINET.columns, gap: 0, select: true } as const;
const LEFT = 36;
/** Top edge of the shelves below the filters and without them, and their lower edge. */
const SHELVES = { filtered: 104, free: 35, bottom: 864 };
const PANE = { left: 1070, top: 28 };
const BETWEEN = 12;
/** Width of a filter, when the three filters take the whole width of the shelves. */
const WIDE_FILTER = 327;

/** Makes a tab with upright words: two characters below each other, or four in two lines. */
function uprightTab(words: string) {
  if (words.length <= 2) return leftTab([...words].join('\n'));
  const button = leftTab(`${words.slice(0, 2)}\n${words.slice(2)}`);
  button.labelLook = { ...button.labelLook, fontSize: 40 };
  return button;
}

const sheet = (...parts: readonly DisplayNode[]) => paper({ ...SHEET, padding: 0 }, ...parts).at({ left: 0, top: 0 });

export class EquipPanel extends Layout {
  readonly menus = { state: new Filter(), type: new Filter(), quality: new Filter() };
  readonly Panel_sort = row({ gap: BETWEEN }, ...Object.values(this.menus));
  readonly ListView_parent = list(BagCell, LIST);
  readonly Button_allsell = button('批量', { width: 200, height: 78 });
  readonly details = new PiecePane();
  private readonly cabinet = new Cabinet(this.ListView_parent).stand(SHELVES.filtered, SHELVES.bottom);

  constructor() {
    super(SHEET);
    this.ListView_parent.placeholder = bareShelves();
    this.compose(
      sheet(
        this.Panel_sort.at({ left: LEFT, top: 26 }),
        this.Button_allsell.at({ left: 840, top: 18 }),
        this.cabinet.at({ left: LEFT }),
        this.details.at(PANE),
      ),
    );
  }

  /** Prepares the panel for a sale. No button for many at once is needed, so the filters take its place. */
  showSale(sell: Button): void {
    this.cabinet.lower();
    this.details.goesOnSale(sell);
    for (const menu of Object.values(this.menus)) menu.widen(WIDE_FILTER);
  }
}

export class PropPanel extends Layout {
  readonly ListView_parent_prop = list(BagCell, LIST);
  readonly details = new GoodsPane();

  constructor() {
    super(SHEET);
    this.ListView_parent_prop.placeholder = bareShelves();
    const cabinet = new Cabinet(this.ListView_parent_prop).stand(SHELVES.free, SHELVES.bottom);
    this.compose(sheet(cabinet.at({ left: LEFT }), this.details.at(PANE)));
  }
}

export class UI_EquipUI extends Layout {
  readonly Panel_equip = new EquipPanel();
  readonly Panel_prop = new PropPanel();
  readonly Button_equip = uprightTab('装备');
  readonly Button_prop = uprightTab('道具');
  readonly Button_hero_fragment = uprightTab('角色将魂');
  readonly Button_synthesis = uprightTab('装备碎片');
  readonly tabs = [this.Button_equip, this.Button_prop, this.Button_hero_fragment, this.Button_synthesis];
  readonly Panel_btn = leftTabs(...this.tabs);
  readonly Button_click = primaryButton('出 售', { width: 264, height: 88 });
  readonly Button_guide_equipmenu_close = closeButton();
  readonly heading = title('背 包');
  /** All parts below the header. */
  readonly body = area(SHEET, this.Panel_equip, this.Panel_prop, this.Button_click);

  constructor() {
    super();
    this.Panel_equip.visible = this.Panel_prop.visible = this.Button_click.visible = false;
    this.Button_click.place(SHEET.width - 34 - this.Button_click.width, SHELVES.bottom - this.Button_click.height);
    this.compose(
      backdrop('tent'),
      this.Panel_btn.at(onPage(48, 168)),
      this.body.at(onPage(SHEET.left, SHEET.top)),
      header(this.heading, this.Button_guide_equipmenu_close),
    );
  }

  /** Hides the tabs, after which the sheet stands in the middle. */
  hideTabs(): void {
    this.Panel_btn.visible = false;
    this.body.at({ left: (this.width - SHEET.width) / 2 });
  }
}

REG('ui.UI_EquipUI', UI_EquipUI);
