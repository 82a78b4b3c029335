/** The page of what the smelt value buys: grades at the left, their pieces on paper beside them. */
import { Button, Component, ground, Image, label, list, note, paper, smallButton, theme } from '../../../engine/index';
import { ThingCell } from '../../../things/ThingCell';
import { bareRack } from '../bareRack';

const OFFER = { width: 404, height: 164 };
const GRADE = { width: 380, height: 171 };

export class OfferCell extends Component {
  readonly item = new ThingCell({ size: 112, name: false, tap: false });
  readonly itemName = label({ size: 32, fit: 252 });
  readonly equipAttribute = note({ size: 26, fit: 252 });
  readonly needCount = label({ size: 25, color: 'seal', fit: 150 });
  readonly exchangeBtn = smallButton('', { width: 96, height: 56 });

  constructor() {
    super(OFFER);
    this.compose(
      ground('row'),
      this.item.at({ left: 16, top: 26 }),
      this.itemName.at({ left: 142, top: 16 }),
      this.equipAttribute.at({ left: 142, top: 62 }),
      this.needCount.at({ left: 142, top: 112 }),
      this.exchangeBtn.at({ right: 12, bottom: 14 }),
    );
  }
}

/** A grade, known by one of its pieces. */
class GradeTab extends Button {
  readonly picture = new Image();

  constructor() {
    super('image/forge/grade.png', 2);
    this.setSize(GRADE.width, GRADE.height);
    this.labelLook = {
      colors: [theme.color.goldLight, theme.color.goldLight, theme.color.paper],
      font: theme.font.title,
      fontSize: 56,
      shift: -82,
    };
    this.addChild(this.picture.at({ right: 44, centerY: 0, width: 132, height: 132, mouseEnabled: false }));
  }
}

export class SmeltShopPanel extends Component {
  readonly tenBtn = new GradeTab();
  readonly elevenBtn = new GradeTab();
  readonly twelveBtn = new GradeTab();
  readonly redBtn = new GradeTab();
  readonly tabs = [this.tenBtn, this.elevenBtn, this.twelveBtn, this.redBtn];
  readonly shopList = list(OfferCell, { columns: 3, gap: 10, width: 1232, height: 860, scroll: 'hidden' });
  readonly shopTab = this.controller('shopTab', 4).switchedBy(...this.tabs);

  constructor() {
    super({ width: 1920, height: 1080 });
    this.shopList.placeholder = bareRack('这一阶暂无可兑换的装备');
    this.compose(
      ...this.tabs.map((tab, place) => tab.at({ x: 192, y: 306 + place * 189 })),
      paper({ width: 1276, height: 900, padding: 0 }, this.shopList.at({ left: 22, top: 20 })).at({ x: 596, y: 144 }),
    );
  }
}
