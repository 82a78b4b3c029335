/** The layout of the shop for smelting points: pieces of one grade on paper, and the smith beside them. */

import { tab } from '../../../engine/controls/buttons';
import {
  area,
  type Button,
  Component,
  fadeAtEnd,
  ground,
  Image,
  Layout,
  label,
  list,
  note,
  paper,
  part,
  primaryButton,
  row,
  Skeleton,
  theme,
} from '../../../engine/index';
import { Functions } from '../../../state/Functions';
import { bareRack } from '../bareRack';

const OFFER = { width: 298, height: 318 };
const LIGHT = { width: 286, height: 160 };
const PIECE = 152;

/** A piece before the light of its quality. */
class Shown extends Layout {
  private readonly light = new Image().at({ left: 0, top: 0, ...LIGHT });
  private readonly picture = new Image().at({ width: PIECE, height: PIECE, left: 116, top: 4 });

  constructor() {
    super(LIGHT);
    this.compose(this.light, this.picture);
    this.at({ handCursor: true, clip: true });
  }

  show(id: number, kind: string, quality: number): void {
    this.light.skin = `image/things/shown${quality}.jpg`;
    this.picture.skin = Functions.getLargeImage(id, kind);
  }
}

export class OfferCell extends Component {
  readonly item = new Shown();
  readonly itemName = label({ size: 34, fit: 270 });
  readonly equipAttribute = note({ size: 27, fit: 270 });
  readonly needCount = label({ size: 26, color: 'seal', fit: 158 });
  readonly exchangeBtn = primaryButton('', { width: 108, height: 60 });

  constructor() {
    super(OFFER);
    this.compose(
      ground('row'),
      this.item.at({ centerX: 0, top: 6 }),
      this.itemName.at({ centerX: 0, top: 168 }),
      this.equipAttribute.at({ centerX: 0, top: 212 }),
      this.needCount.at({ left: 14, top: 262 }),
      this.exchangeBtn.at({ right: 10, bottom: 8 }),
    );
  }
}

/** Size of the smithy beside the list. */
const SMITHY = { width: 380, height: 738 };
/** Scale of the smith. He is as large as in his own shop, which has more room. */
const SMITH = 0.7;
/** Place of the fire's picture. It is wider than the smithy, and only its middle shows. */
const FIRE = { width: 812, height: 738, centerX: 0, top: 0 };

function gradeTab(): Button {
  const button = tab('', 290);
  button.labelLook = { ...button.labelLook, font: theme.font.title, fontSize: 40 };
  return button;
}

export class SmeltShopPanel extends Component {
  readonly tenBtn = gradeTab();
  readonly elevenBtn = gradeTab();
  readonly twelveBtn = gradeTab();
  readonly redBtn = gradeTab();
  readonly tabs = [this.tenBtn, this.elevenBtn, this.twelveBtn, this.redBtn];
  readonly shopList = list(OfferCell, { columns: 4, gap: 12, width: 1232, height: 782, scroll: 'hidden' });
  readonly shade = fadeAtEnd(this.shopList, theme.color.paper, { width: 1252, height: 130 });
  readonly shopTab = this.controller('shopTab', 4).switchedBy(...this.tabs);

  constructor() {
    super({ width: 1920, height: 1080 });
    this.shopList.placeholder = bareRack('这一阶暂无可兑换的装备');
    const smith = new Skeleton().scale(SMITH).place(SMITHY.width / 2, SMITHY.height);
    smith.url = 'spine/keepers/smith.sk';
    smith.play(0, true);
    const smithy = area(
      SMITHY,
      area(SMITHY, new Image('image/forge/smithy.jpg').at(FIRE), smith).at({ left: 0, top: 0, clip: true }),
      part('frameSlim').at({ left: 0, right: 0, top: 0, bottom: 0 }),
    );
    this.compose(
      smithy.at({ x: 192, y: 306 }),
      paper(
        { width: 1276, height: 900, padding: 0 },
        row({ gap: 10 }, ...this.tabs).at({ left: 26, top: 22 }),
        this.shopList.at({ left: 22, top: 96 }),
        this.shade.at({ left: 12, bottom: 14 }),
      ).at({ x: 596, y: 144 }),
    );
  }
}
