/** The layout for recasting the random effects of a piece, once or ten times. */
import {
  area,
  button,
  Component,
  ground,
  Image,
  label,
  note,
  primaryButton,
  rich,
  scrollPane,
} from '../../../engine/index';
import { bareRack } from '../bareRack';
import { effectRows } from './EffectRow';
import { chapter, headingLine, PANEL, price, priceLook } from './parts';

const LIST = { left: 0, top: 88 };

export class RecastPanel extends Component {
  readonly recastTitle = chapter();
  readonly entryInfoBtn = button('可得特性', { width: 244 });
  readonly entryList = effectRows(5);
  readonly nothing = bareRack('这件装备没有可重铸的特性');
  readonly entries = rich('', { size: 30, leading: 14 }).at({ name: 'textscroll' });
  readonly entryListComponent = area(
    { width: PANEL.width, height: 550 },
    ground('row'),
    scrollPane(this.entries, { width: PANEL.width - 36, height: 518 }).at({ left: 24, top: 16 }),
  );
  readonly recastImg = new Image();
  readonly recastCount = label(priceLook);
  readonly recast1Btn = primaryButton('', { width: 296, height: 96 });
  readonly recast10Btn = button('', { width: 272, height: 96 });
  private readonly offer = area(
    { width: PANEL.width, height: 96 },
    note('需要/拥有', { size: 22 }).at({ left: 4, top: -28 }),
    price(this.recastImg, this.recastCount).at({ left: 0, top: 0 }),
    this.recast10Btn.at({ left: 256, top: 0 }),
    this.recast1Btn.at({ right: 0, top: 0 }),
  );

  constructor() {
    super(PANEL);
    this.compose(
      headingLine(this.recastTitle, this.entryInfoBtn),
      this.entryList.at(LIST),
      this.entryListComponent.at(LIST),
      this.nothing.at({ centerX: 0, top: 220 }),
      this.offer.at({ left: 0, top: 668 }),
    );
  }
}
