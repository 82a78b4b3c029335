/** Parts that the newer popups share. */
import { Component, ComponentButton, Image, itemFrame, label, note, rich, theme } from '../../../engine/index';
import { scrollPane } from '../../../engine/theme/lists';

/** An item's picture in the frame of its quality; pressed like a button. */
export class ItemIcon extends ComponentButton {
  readonly item = new Image('').at({ name: 'item' });
  private readonly framed = itemFrame({ icon: this.item });
  readonly color = this.controller('color', theme.quality.length, (page) => {
    this.framed.quality = page;
  });

  constructor() {
    super({ width: 120, height: 120 });
    this.compose(this.framed.at({ left: 0, top: 0 }));
  }

  show(quality: number, picture: string): void {
    this.color.selectedIndex = quality;
    this.item.skin = picture;
  }
}

/** A heading over a text that scrolls when it is long. */
export class Section extends Component {
  readonly heading = label({ color: 'seal' });
  private readonly body = rich('', { size: 28, color: 'inkSoft', width: 660 });

  constructor(height: number) {
    super({ width: 700, height: height + 48 });
    this.body.name = 'title';
    const pane = scrollPane(this.body, { width: 692, height, scroll: 'hidden' });
    this.compose(this.heading.at({ left: 0, top: 0 }), pane.at({ left: 0, top: 48 }));
  }

  write(heading: string, text: string): void {
    this.heading.text = heading;
    this.title = text;
  }
}

export const small = (text = '') => note(text, { size: 26 });
