/** The older bag: four tabs, of which each lists its goods at the left and tells of one of them at the right. */
import {
  area,
  backdrop,
  button,
  closeButton,
  column,
  type DisplayNode,
  dimmed,
  grow,
  header,
  Layout,
  list,
  onPage,
  paper,
  primaryButton,
  row,
  sideTab,
} from '../../../engine/index';
import { REG } from '../../../engine/registry';
import { BagCell } from '../../bag/BagCell';
import { BagDecomposePopupUI } from '../../bag/popups/layouts';
import { things } from '../../things/ThingCell';
import { FilterMenu } from './FilterMenu';
import { GoodsPane, PiecePane } from './panes';

const SHEET = { height: 880, padding: [36, 36] } as const;
const LIST = { columns: 5, width: 858, gap: 2, rowGap: 5, select: true } as const;
const WIDTH = { goods: 930, details: 690 };
const LEFT = 60;
const TOP = 160;
const BETWEEN = 20;
const TAB = { short: 108, long: 190 };
/** Below the filter bar. */
const BOARD_TOP = TOP + 108;

const upright = (words: string) => {
  const made = sideTab([...words].join('\n'));
  return made.setSize(made.width, words.length > 2 ? TAB.long : TAB.short);
};

const sheets = (goods: readonly DisplayNode[], details: DisplayNode) =>
  row(
    { gap: BETWEEN, align: 'start' },
    paper({ ...SHEET, width: WIDTH.goods, gap: 18 }, ...goods),
    paper({ ...SHEET, width: WIDTH.details }, details),
  ).at({ left: LEFT, top: TOP });

export class EquipPanel extends Layout {
  readonly menus = { state: new FilterMenu('state'), type: new FilterMenu('type'), quality: new FilterMenu('quality') };
  readonly Panel_sort = row({ gap: 21 }, ...Object.values(this.menus));
  readonly ListView_parent = list(BagCell, LIST);
  readonly Button_allsell = button('批量', { width: 188 });
  readonly details = new PiecePane();

  constructor() {
    super();
    const boards = Object.values(this.menus).map(({ board, width }, place) =>
      board.at({ left: LEFT + SHEET.padding[1] + place * (width + 21), top: BOARD_TOP }),
    );
    this.compose(sheets([this.Panel_sort, grow(this.ListView_parent), this.Button_allsell], this.details), ...boards);
  }
}

export class PropPanel extends Layout {
  readonly ListView_parent_prop = list(things({ size: 108, color: 'ink', tap: false }), LIST);
  readonly details = new GoodsPane();

  constructor() {
    super();
    this.compose(sheets([grow(this.ListView_parent_prop)], this.details));
  }
}

/** What taking apart or restoring gives back, before it happens. */
export class SalePreview extends Layout {
  private readonly popup = new BagDecomposePopupUI();
  readonly List_big = this.popup.itemList.at({ name: 'List_big' });
  readonly Button_resovle = this.popup.confirmBtn.at({ name: 'Button_resovle' });
  readonly Button_cancel = this.popup.cancelBtn.at({ name: 'Button_cancel' });
  readonly kind = this.popup.isDecompose;

  constructor() {
    super();
    this.popup.givesAny(true);
    this.compose(dimmed(), this.popup);
  }
}

export class UI_EquipUI extends Layout {
  readonly Panel_equip = new EquipPanel();
  readonly Panel_prop = new PropPanel();
  readonly Button_equip = upright('装备');
  readonly Button_prop = upright('道具');
  readonly Button_hero_fragment = upright('角色将魂');
  readonly Button_synthesis = upright('装备碎片');
  readonly tabs = [this.Button_equip, this.Button_prop, this.Button_hero_fragment, this.Button_synthesis];
  readonly Panel_btn = column({ gap: 12 }, ...this.tabs);
  readonly Button_click = primaryButton('出 售', { width: 200 });
  readonly Button_guide_equipmenu_close = closeButton();
  readonly Panel_3 = new SalePreview();
  /** Everything below the header. */
  readonly body = area({}, this.Panel_equip, this.Panel_prop, this.Panel_btn, this.Button_click);

  constructor() {
    super();
    const right = LEFT + WIDTH.goods + BETWEEN;
    const middle = right + WIDTH.details / 2;
    this.Panel_equip.visible = this.Panel_prop.visible = this.Button_click.visible = false;
    this.Panel_btn.at({ left: right + WIDTH.details - 12, top: TOP + 60 });
    this.Button_click.at({
      left: middle - this.Button_click.width / 2,
      top: TOP + SHEET.height - SHEET.padding[0] - this.Button_click.height,
    });
    const { left: x, top: y } = onPage(0, 0);
    this.compose(
      backdrop(),
      this.body.place(x, y),
      header('背 包', this.Button_guide_equipmenu_close.at({ right: 40, top: 24 })),
      this.Panel_3.at({ visible: false }),
    );
  }

  /** Without tabs the sheets stand in the middle. */
  hideTabs(): void {
    this.Panel_btn.visible = false;
    this.body.x = (this.width - WIDTH.goods - BETWEEN - WIDTH.details) / 2 - LEFT;
  }
}

REG('ui.UI_EquipUI', UI_EquipUI);
