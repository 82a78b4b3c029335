/**
 * The beginning of a tier on the tree: a ribbon with its number at the left, and above it a line across the whole tree.
 */
import { Component, DisplayNode, Image, label, theme } from '../../../engine/index';

const SIZE = { width: 66, height: 100 };
const TIERS = 4;

export class TierMark extends Component {
  readonly ribbon = new Image('image/drill/tier.png').at(SIZE);
  /** The number, with one character in each line. */
  readonly words = label({
    size: 36,
    width: 40,
    align: 'center',
    color: 'paper',
    font: theme.font.title,
    leading: -2,
  }).at({ name: 'title', left: 13, top: 4 });

  constructor() {
    super(SIZE);
    this.ribbon.states = TIERS;
    this.mouseEnabled = false;
    this.compose(this.ribbon, this.words);
  }

  set tier(tier: number) {
    this.ribbon.state = Math.min(tier, TIERS) - 1;
    this.title = `${tier}阶`;
  }
}

const DASH = 12;

export class TierLine extends DisplayNode {
  constructor() {
    super();
    this.mouseEnabled = false;
    this.setSize(0, 2);
  }

  protected override sizeChanged(): void {
    const list = this.graphics.clear();
    for (let x = 0; x < this.layoutWidth; x += 2 * DASH) list.drawRect(x, 0, DASH, 2, theme.color.gold);
  }
}
