/** The box of a script's question. */

import { REG } from '../../engine/base/registry';
import { Image, Layout, label, list, part } from '../../engine/index';

const BOX = { width: 600, height: 180 };
const FACE = 120;
const MARGIN = 30;
const GAP = 24;
const ROW = { width: BOX.width - FACE - 2 * MARGIN - GAP, height: 40 };
export const ROWS = 3;
/** The box is laid out small, and shown so that it can be read and hit from an arm's length. */
const SHOWN = 1.7;
/** Over the heads of those who wait for the answer, and away from where messages are tapped on. */
const TOP = 80;

const [BACKGROUND, ANSWER] = ['bg', 'choice_bg'].map((name) => `image/UI_Selection_PList.Dir/${name}.png`) as [
  string,
  string,
];
export const PICTURES = [BACKGROUND, ANSWER];

export class ChoiceCell extends Layout {
  readonly choice_bg = new Image(ANSWER).setSize(ROW.width, ROW.height);
  readonly info = label({ size: 20 });

  constructor() {
    super(ROW);
    this.compose(this.choice_bg, this.info.at({ left: 16, centerY: 0 }));
  }
}

export class ChoiceBoxUI extends Layout {
  readonly face = new Image().setSize(FACE, FACE);
  readonly selection_list = list(ChoiceCell, {
    rows: ROWS,
    width: ROW.width,
    height: ROWS * ROW.height,
    gap: 0,
    scroll: 'hidden',
    select: true,
  });
  /** There are more answers further down. */
  readonly more = part('arrowDown').scale(0.4);
  readonly selection_bg = new Image(BACKGROUND).setSize(BOX.width, BOX.height);
  readonly Panel_1 = new Layout({ width: 1920, height: 1080 });

  constructor() {
    super();
    this.solid = true;
    this.selection_bg.addChildren(
      this.face.at({ left: MARGIN, centerY: 0 }),
      this.selection_list.at({ right: MARGIN, centerY: 0 }),
      this.more.at({ x: BOX.width - MARGIN - ROW.width / 2 - 12, bottom: 4 }),
    );
    this.Panel_1.addChild(this.selection_bg.scale(SHOWN).at({ centerX: 0, top: TOP }));
    this.compose(this.Panel_1.at({ centerX: 0, centerY: 0 }));
  }
}

REG('ui.ChoiceBoxUI', ChoiceBoxUI);
