/** The paper scroll beside the picture of an offer: headings with texts, the rewards, and the button that buys. */
import { UtilsFunction } from '../../../app/util/UtilsFunction';
import { type DisplayNode, divider, Image, Layout, note, primaryButton, title } from '../../../engine/index';
import type { Text } from '../../../engine/text/Text';
import { rewardStrip } from './RewardRow';

const WIDTH = 500;
/** Left edge and width of what is written on the paper. */
export const INNER = { left: 58, width: 384 };
const ROD = 36;
const GAP = 4;
const ICON = (INNER.width - 3 * GAP) / 4;

const heading = (text: string) => title(text, { size: 46, color: 'seal', fit: INNER.width });

/** A text that can be dragged when it is longer than its room. */
export function longText(height: number): Text {
  const words = note({ size: 28, color: 'ink', width: INNER.width, height, leading: 6 });
  return words.on('mousedown', UtilsFunction, UtilsFunction.startScrollText, words);
}

export class OfferScroll extends Layout {
  readonly List_award_4 = rewardStrip(
    { frame: 'image_award_bg_2', picture: 'image_item_3', count: 'Text_number_2', sign: 'image_debri_1' },
    INNER.width,
    GAP,
    ICON,
  );
  readonly Button_get = primaryButton('', { width: 300, height: 84 });
  readonly Text_get = this.Button_get.labelNode.at({ name: 'Text_get' });

  constructor(height: number) {
    super({ width: WIDTH, height });
    const paper = new Image('image/activities/scroll.png').at({ left: 0, right: 0, top: 0, bottom: 0 });
    paper.sizeGrid = [ROD + 20, 60, ROD + 20, 60];
    this.compose(paper);
  }

  /** Adds a heading with its content, and a line that parts it from the section above. */
  protected section(top: number, name: string, ...content: readonly DisplayNode[]): void {
    const { left, width } = INNER;
    if (top > 2 * ROD) this.addChild(divider().at({ left, width, top: top - 10 }));
    this.addChild(heading(name).at({ left, top }));
    let below = top + 56;
    for (const node of content) {
      this.addChild(node.at({ left, top: below }));
      below += node.layoutHeight + 12;
    }
  }
}
