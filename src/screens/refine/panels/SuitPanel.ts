/** The layout for the suit of a piece: its other pieces, and their effects when they are worn together. */
import {
  area,
  Component,
  ground,
  Image,
  list,
  note,
  primaryButton,
  rich,
  scrollPane,
  smallButton,
  title,
} from '../../../engine/index';
import { thingCells } from '../../../things/ThingCell';
import { effectRows } from './EffectRow';
import { chapter, headingLine, PANEL, price, priceLook } from './parts';

const BELOW = { left: 0, top: 290 };

export class SuitPanel extends Component {
  readonly suitName = chapter();
  readonly questionBtn = smallButton('说 明');
  readonly equipSuitList = list(thingCells({ color: 'ink' }), {
    columns: 4,
    width: PANEL.width,
    sideways: true,
    gap: 0,
    scroll: 'hidden',
  });
  readonly suitList = effectRows(4);
  readonly words = rich('', { size: 28, leading: 14, width: 780 }).at({ name: 'textscroll' });
  readonly suitInfo = area(
    { width: PANEL.width, height: 356 },
    ground('row'),
    scrollPane(this.words, { width: 812, height: 324 }).at({ left: 24, top: 16 }),
  );
  /** Shown in place of the explanation, while the suit's effects are not open yet. */
  readonly closed = area(
    { width: PANEL.width, height: 356 },
    ground('row'),
    note('育灵后，同套装备一起穿戴即可生效', { size: 34 }).at({ centerX: 0, centerY: 0 }),
  );
  readonly opened = area(
    { width: PANEL.width, height: 96 },
    ground('row', 1),
    title('灵性已开', { size: 50, color: 'seal' }).at({ centerX: 0, centerY: 0 }),
  );
  readonly suitcostImg4 = new Image();
  readonly suitcostCount4 = rich('', priceLook);
  readonly openSuitBtn = primaryButton('育 灵', { width: 592, height: 96 });
  readonly cost = price(this.suitcostImg4, this.suitcostCount4);

  constructor() {
    super(PANEL);
    this.compose(
      headingLine(this.suitName, this.questionBtn),
      this.equipSuitList.at({ left: 0, top: 88 }),
      this.suitList.at(BELOW),
      this.closed.at(BELOW),
      this.suitInfo.at(BELOW),
      this.opened.at({ left: 0, top: 668 }),
      this.cost.at({ left: 0, top: 668 }),
      this.openSuitBtn.at({ right: 0, top: 668 }),
    );
  }
}
