/** A heading in brush writing with its text beside it, which scrolls when it is longer than its room. */
import { divider, grow, Layout, rich, row, scrollPane, title } from '../../engine/index';

const WIDTH = 632;
const HEADING = 116;

const words = (name: string) => {
  const made = rich('', { size: 30, width: WIDTH, leading: 8 });
  made.name = name;
  return made;
};

export class Passage extends Layout {
  private readonly heading = title({ size: 50, color: 'seal', width: HEADING, leading: 0 });
  private readonly words: ReturnType<typeof words>;
  private readonly more: ReturnType<typeof words>;
  private readonly pane: ReturnType<typeof scrollPane>;
  private readonly line = divider();

  /** The names by which the heading and its texts are known; two texts stand side by side. */
  constructor(
    heading: string,
    text: string,
    private readonly room = 240,
    more = '',
  ) {
    super({ width: 760, height: 60 });
    this.heading.name = heading;
    this.words = words(text);
    this.more = words(more);
    this.more.visible = more !== '';
    const body = row({ align: 'start', width: WIDTH }, grow(this.words), grow(this.more));
    this.pane = scrollPane(body, { width: WIDTH, height: 0, scroll: 'hidden' });
    this.compose(
      this.line.at({ left: 0, right: 0, top: 0 }),
      this.heading.at({ left: 0, top: 14 }),
      this.pane.at({ left: 128, top: 20 }),
    );
  }

  write(heading: string, text: string, isFirst = false, more = ''): void {
    this.heading.text = heading;
    this.words.text = text;
    this.more.text = more;
    this.line.visible = !isFirst;
    this.pane.height = Math.min(Math.max(this.words.height, this.more.height), this.room);
    this.height = Math.max(this.heading.height, this.pane.height) + 32;
  }
}
