/** The bag: all things of one kind on a sheet, and beside it what there is to know about the chosen one. */
import { ARROW } from '../../app/popups/layouts/AttributePair';
import { definePackage } from '../../engine/component/packages';
import {
  backdrop,
  button,
  Component,
  closeButton,
  column,
  combo,
  grow,
  header,
  label,
  list,
  onPage,
  paper,
  row,
  shownOn,
  sideTab,
  title,
} from '../../engine/index';
import { BagCell } from './BagCell';
import { EquipPane, PropPane, SoulPane } from './pages/panes';

export const BAG = 'view/bagnewview/bagnewview';

const HEIGHT = 880;
const PADDING = 36;
const GOODS = { width: 858, gap: 2, rowGap: 5 };
const TOOL = { width: 188 };

/** The name of what is filtered, and its values. */
class Filter extends Component {
  readonly type = label({ size: 28 });
  readonly box = combo([], 196);

  constructor() {
    super({ width: 268, height: 64 });
    this.compose(this.type.at({ left: 0, centerY: 0 }), this.box.at({ right: 0, top: 0 }));
  }
}

export class BagNewUI extends Component {
  readonly heading = title({ size: 68 }).at({ name: 'title' });
  readonly closeBtn = closeButton();
  readonly weaponBtn = sideTab('装\n备');
  readonly itemBtn = sideTab('道\n具');
  readonly soulBtn = sideTab('将\n魂');
  readonly stateComboBox = new Filter();
  readonly typeComboBox = new Filter();
  readonly qualityComboBox = new Filter();
  readonly bag_list = list(BagCell, { columns: 5, ...GOODS, select: true, empty: '没有符合条件的物品' });
  readonly BatchBtn = button('批 量', TOOL);
  readonly checkAllBtn = button('全 选', TOOL);
  readonly cancelBtn = button('取 消', TOOL);
  readonly equip = new EquipPane();
  readonly prop = new PropPane();
  readonly soul = new SoulPane();

  readonly filters = row({ gap: 27 }, this.stateComboBox, this.typeComboBox, this.qualityComboBox);
  readonly tools = row({ gap: 18 }, this.BatchBtn, this.checkAllBtn, this.cancelBtn);
  readonly tabs = column({ gap: 12 }, this.weaponBtn, this.itemBtn, this.soulBtn);
  readonly selectPage = this.controller(
    'selectPage',
    3,
    shownOn(0, this.filters, this.tools, this.equip),
    shownOn(1, this.prop),
    shownOn(2, this.soul),
  ).switchedBy(this.weaponBtn, this.itemBtn, this.soulBtn);

  constructor() {
    super();
    const goods = paper(
      { width: GOODS.width + 2 * PADDING, height: HEIGHT, padding: PADDING, gap: 18 },
      this.filters,
      grow(this.bag_list),
      this.tools,
    );
    const details = paper(
      { width: this.equip.width + 90, height: HEIGHT, padding: [PADDING, 45] },
      this.equip,
      this.prop,
      this.soul,
      this.tabs.at({ right: -168, top: 60 }),
    );
    this.compose(
      backdrop(),
      row({ gap: 20, align: 'start' }, goods, details).at(onPage(60, 160)),
      header(this.heading, this.closeBtn.at({ right: 40, top: 24 })),
    );
  }
}

definePackage('bagnewview', { BagNewUI }, [ARROW]);
