/** The layout for a better piece: it stands before a banner, and the things that it costs hang below. */
import { Component, Image, primaryButton, row } from '../../../engine/index';
import { ThingCell } from '../../../things/ThingCell';
import { CostBox } from '../CostBox';
import { chapter, headingLine, PANEL } from './parts';

const BANNER = { width: 848, height: 304 };
const NEED = { width: 272, height: 222, size: 148 };

export class AdvancePanel extends Component {
  readonly advanceTitle = chapter();
  /** The parts of the price, each with a link by which it hangs on the banner. */
  readonly costs = [0, 1, 2].map((n) => {
    const box = new CostBox({ ...NEED, names: { picture: '', words: `advanceTxt${n}` } }).at({
      name: `advanceItem${n}`,
    });
    box.addChild(new Image('image/forge/link.png').at({ x: NEED.width / 2 - 12, y: -26, width: 24, height: 26 }));
    return box;
  });
  readonly advanceItem = new ThingCell({ size: 188, name: false, tap: false, glow: true });
  readonly advanceBtn = primaryButton('', { width: 400, height: 96 });

  constructor() {
    super(PANEL);
    this.compose(
      headingLine(this.advanceTitle),
      new Image('image/forge/banner.jpg').at({ left: 0, top: 76, ...BANNER }),
      this.advanceItem.at({ centerX: 0, top: 134 }),
      row({ width: PANEL.width, gap: 16, justify: 'center' }, ...this.costs).at({ left: 0, top: 404 }),
      this.advanceBtn.at({ centerX: 0, top: 668 }),
    );
  }
}
