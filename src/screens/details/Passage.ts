/** A heading in brush writing with its text beside it, which scrolls when it is longer than its room. */
import { divider, grow, Layout, rich, row, scrollPane, title } from '../../engine/index';

const WIDTH = 632;
const HEADING = 116;
/** Sizes of the heading. Four characters stand in two lines and are smaller. */
const SIZES = { short: 50, long: 40 };
/** Texts side by side are smaller, so that "血量: 132.5" stays in one line. Sayings are larger. */
const TEXT_SIZES = { alone: 30, beside: 27, saying: 42 };
/** Most characters of a saying: two lines. */
const SAYING = 28;

const passageText = (name: string, size: number) => {
  const text = rich('', { size, width: WIDTH, leading: 8 });
  text.name = name;
  return text;
};

export class Passage extends Layout {
  private readonly heading = title({ size: SIZES.short, color: 'seal', width: HEADING, leading: 0 });
  private readonly columns: readonly ReturnType<typeof passageText>[];
  private readonly pane: ReturnType<typeof scrollPane>;
  private readonly line = divider();
  private mayBeSaying = false;

  /** Takes the names of the controls: one for the heading, one for each text. Several texts stand side by side. */
  constructor(
    heading: string,
    text: string,
    private readonly room = 240,
    ...more: readonly string[]
  ) {
    super({ width: 760, height: 60 });
    this.heading.name = heading;
    const size = more.length ? TEXT_SIZES.beside : TEXT_SIZES.alone;
    this.columns = [text, ...more].map((name) => passageText(name, size));
    const body = row({ align: 'start', width: WIDTH, gap: 0 }, ...this.columns.map((column) => grow(column)));
    this.pane = scrollPane(body, { width: WIDTH, height: 0, scroll: 'hidden' });
    this.compose(
      this.line.at({ left: 0, right: 0, top: 0 }),
      this.heading.at({ left: 0, top: 14 }),
      this.pane.at({ left: 128, top: 20 }),
    );
  }

  /** Writes short texts in large letters from now on, for a passage that has its sheet to itself. */
  asSaying(): this {
    this.mayBeSaying = true;
    return this;
  }

  write(heading: string, text: string, isFirst = false, ...more: readonly string[]): void {
    this.heading.set({ text: heading, fontSize: heading.length > 2 ? SIZES.long : SIZES.short });
    const { length } = text.replace(/<[^>]*>/g, '');
    if (this.mayBeSaying) this.columns[0]!.fontSize = TEXT_SIZES[length > SAYING ? 'alone' : 'saying'];
    for (const [index, words] of [text, ...more].entries()) this.columns[index]!.text = words;
    this.line.visible = !isFirst;
    this.pane.height = Math.min(Math.max(...this.columns.map(({ height }) => height)), this.room);
    this.height = Math.max(this.heading.height, this.pane.height) + 32;
  }
}
