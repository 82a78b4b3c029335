/** Layout of the bag: the things of one kind on shelves, and beside them the chosen one with its description. */
import { UP_ARROW } from '../../app/popups/layouts/AttributePair';
import { definePackage } from '../../engine/component/packages';
import {
  backdrop,
  button,
  Component,
  closeButton,
  header,
  leftTab,
  leftTabs,
  list,
  onPage,
  paper,
  row,
  shownOn,
  title,
} from '../../engine/index';
import { PAGE_SHEET } from '../../plans/page';
import { BagCell } from '../../things/shelves/BagCell';
import { bareShelves, CABINET, Cabinet } from '../../things/shelves/Cabinet';
import { Filter } from './pages/Filter';
import { EquipPane, PropPane, SoulPane } from './pages/panes';

export const BAG = 'view/bagnewview/bagnewview';

const BOTTOM = 864;
/** Top edge of the shelves on each page. The first page has its filters above them. */
const TOPS = [104, 35, 35];

export class BagNewUI extends Component {
  readonly heading = title({ size: 68 }).at({ name: 'title' });
  readonly closeBtn = closeButton();
  readonly weaponBtn = leftTab('装\n备');
  readonly itemBtn = leftTab('道\n具');
  readonly soulBtn = leftTab('将\n魂');
  readonly stateComboBox = new Filter();
  readonly typeComboBox = new Filter();
  readonly qualityComboBox = new Filter();
  readonly bag_list = list(BagCell, { columns: CABINET.columns, gap: 0, select: true });
  readonly BatchBtn = button('批 量', { width: 200, height: 78 });
  readonly checkAllBtn = button('全选', { width: 96, height: 78 });
  readonly cancelBtn = button('取消', { width: 96, height: 78 });
  readonly equip = new EquipPane();
  readonly prop = new PropPane();
  readonly soul = new SoulPane();

  private readonly cabinet = new Cabinet(this.bag_list);

  readonly filters = row({ gap: 12 }, this.stateComboBox, this.typeComboBox, this.qualityComboBox);
  readonly tools = row({ gap: 8 }, this.BatchBtn, this.checkAllBtn, this.cancelBtn);
  readonly tabs = leftTabs(this.weaponBtn, this.itemBtn, this.soulBtn);
  readonly selectPage = this.controller(
    'selectPage',
    3,
    shownOn(0, this.filters, this.tools, this.equip),
    shownOn(1, this.prop),
    shownOn(2, this.soul),
    (page) => void this.cabinet.stand(TOPS[page]!, BOTTOM),
  ).switchedBy(this.weaponBtn, this.itemBtn, this.soulBtn);

  constructor() {
    super();
    this.bag_list.placeholder = bareShelves();
    const sheet = paper(
      { ...PAGE_SHEET, padding: 0 },
      this.filters.at({ left: 36, top: 26 }),
      this.tools.at({ left: 840, top: 18 }),
      this.cabinet.stand(TOPS[0]!, BOTTOM).at({ left: 36 }),
      ...[this.equip, this.prop, this.soul].map((pane) => pane.at({ left: 1070, top: 28 })),
    );
    this.compose(
      backdrop('tent'),
      this.tabs.at(onPage(48, 168)),
      sheet.at(onPage(180, 144)),
      header(this.heading, this.closeBtn),
    );
  }

  /** Shows the shelves without tabs, buttons and filters, in whose place the shelves grow. */
  showShelvesOnly(): void {
    for (const part of [this.filters, this.tools, this.tabs]) part.visible = false;
    this.cabinet.stand(TOPS[1]!, BOTTOM);
  }
}

definePackage('bagnewview', { BagNewUI }, [UP_ARROW]);
