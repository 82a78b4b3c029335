/** Parts that the newer popups share. */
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
import { scrollPane } from '../../../engine/theme/lists';

/** Width of the texts beside a thing's picture. */
export const TEXT_WIDTH = 600;
const HEADING = 44;

/** Measures of a question's frame, which is as high as its text needs. */
export const QUESTION = { width: 860, gap: 36, padding: [126, 24, 36, 24] } as const;
/** Below a question the yes stands at the left and the no at the right, on every page. */
export const answers = (yes: DisplayNode, no: DisplayNode) => row({ gap: 60 }, yes, no);

/** The adviser who puts a plain question to the player: he stands half beside its frame. */
export const adviser = () =>
  new Image('image/menu/official.png').at({ left: -176, bottom: -6, width: 252, height: 319, mouseEnabled: false });

/** An item's picture in the frame of its quality, with a number on it; pressed like a button. */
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

/** A heading over texts side by side, as high as they are; very long ones scroll. */
export class Section extends Component {
  private readonly heading = label({ color: 'seal' });
  private readonly texts = rich('', { size: 28, color: 'inkSoft', width: TEXT_WIDTH, leading: 4 });
  private readonly more = rich('', { size: 28, color: 'inkSoft', width: TEXT_WIDTH, leading: 4 });
  private readonly body = row({ align: 'start' }, grow(this.texts), grow(this.more));
  private readonly pane = scrollPane(this.body, { width: TEXT_WIDTH, height: 0, scroll: 'hidden' });

  /** `heading`, `text` and `more` are the names of the controls, not their words. */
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
    // A list whose every line ends in a break has no empty last one.
    this.texts.text = text.replace(/<br>$/, '');
    this.more.text = more;
    this.pane.height = Math.min(this.body.height, this.highest);
    this.height = HEADING + this.pane.height;
  }
}

/** Stands below a panel that closes when one presses beside it. */
export const closeHint = () => hint('点击空白处继续');
