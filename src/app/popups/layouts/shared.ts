/** Parts that several popups share. */

import { scrollPane } from '../../../engine/controls/lists';
import {
  Component,
  ComponentButton,
  caption,
  type DisplayNode,
  grow,
  hint,
  Image,
  itemFrame,
  label,
  rich,
  row,
  theme,
} from '../../../engine/index';

/** Width of the texts beside a thing's picture. */
export const TEXT_WIDTH = 600;
const HEADING = 44;

/** Measures of a question's frame. Its height follows from the text. */
export const QUESTION = { width: 860, gap: 36, padding: [126, 24, 36, 24] } as const;
/** Buttons below a question: on every page, "yes" is at the left and "no" at the right. */
export const answerButtons = (yes: DisplayNode, no: DisplayNode) => row({ gap: 60 }, yes, no);

/** Picture of the adviser, who stands beside a simple question. */
export const adviserPicture = () =>
  new Image('image/menu/official.png').at({ left: -176, bottom: -6, width: 252, height: 319, mouseEnabled: false });

/** Picture of an item in a frame that shows its quality, with a number. It acts as a button. */
export class ItemIcon extends ComponentButton {
  readonly item = new Image('').at({ name: 'item' });
  readonly count = caption({ color: 'paper' });
  private readonly framed = itemFrame({ icon: this.item, count: this.count });
  readonly color = this.controller('color', theme.quality.length, (page) => {
    this.framed.quality = page;
  });

  constructor() {
    super({ width: 120, height: 120 });
    this.compose(this.framed.at({ left: 0, top: 0 }));
  }

  show(quality: number, picture: string, count = ''): void {
    this.color.selectedIndex = quality;
    this.item.skin = picture;
    this.count.text = count;
  }
}

/** A heading above one or two texts. Very long texts scroll. */
export class Section extends Component {
  private readonly heading = label({ color: 'seal' });
  private readonly texts = rich('', { size: 28, color: 'inkSoft', width: TEXT_WIDTH, leading: 4 });
  private readonly more = rich('', { size: 28, color: 'inkSoft', width: TEXT_WIDTH, leading: 4 });
  private readonly body = row({ align: 'start' }, grow(this.texts), grow(this.more));
  private readonly pane = scrollPane(this.body, { width: TEXT_WIDTH, height: 0, scroll: 'hidden' });

  /** `heading`, `text` and `more` are the names of the controls, not their contents. */
  constructor(
    heading: string,
    text: string,
    more = '',
    private readonly highest = 240,
  ) {
    super({ width: TEXT_WIDTH, height: HEADING });
    this.heading.name = heading;
    this.texts.name = text;
    this.more.at({ name: more, visible: more !== '' });
    this.compose(this.heading.at({ left: 0, top: 0 }), this.pane.at({ left: 0, top: HEADING }));
  }

  write(heading: string, text: string, more = ''): void {
    this.heading.text = heading;
    // The last line of a list ends in a line break, too, which would add an empty line.
    this.texts.text = text.replace(/<br>$/, '');
    this.more.text = more;
    this.pane.height = Math.min(this.body.height, this.highest);
    this.height = HEADING + this.pane.height;
  }
}

/** Hint below a panel that closes when the player taps beside it. */
export const closeHint = () => hint('点击空白处继续');
