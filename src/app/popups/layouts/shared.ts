/** Parts that several popups share. */

import { ComponentButton, caption, type DisplayNode, hint, Image, itemFrame, row, theme } from '../../../engine/index';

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

/** Hint below a panel that closes when the player taps beside it. */
export const closeHint = () => hint('点击空白处继续');
