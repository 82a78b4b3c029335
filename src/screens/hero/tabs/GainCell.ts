/** Cell for a value that changes with the next star, class, grade or quality: its name, and both amounts. */
import { colorOf, ground, Image, Layout, label, list, readableSize } from '../../../engine/index';

const SIZE = { width: 227, height: 90 };
const GAP = 8;
const arrow = (direction: 'up' | 'down') => `res/UI/loadimg/common/${direction}arrows.png`;
/** Size of the letters of the new value. */
const LARGE = 42;
/** Room for the present value, beside its name. */
const NOW = 86;
/** Sizes of a line in which all parts stand side by side, with the room for each of its two values. */
const LINE = { width: 462, height: 41, edge: 10, value: 174, arrow: 22 };

/** Names of the cell's four controls. */
type Names = readonly [words: string, now: string, arrow: string, next: string];

export class GainCell extends Layout {
  private readonly words = label({ size: 25, color: 'inkSoft', fit: 117 });
  private readonly now = label({ size: 26, color: 'inkSoft', fit: NOW });
  private readonly arrow = new Image(arrow('up'));
  private readonly next = label({ size: LARGE, color: 'jade', fit: 160 });

  constructor(names: Names) {
    super(SIZE);
    [this.words, this.now, this.arrow, this.next].forEach((part, index) => {
      part.name = names[index]!;
    });
    this.compose(
      ground('row'),
      this.words.at({ left: 12, top: 8 }),
      this.now.at({ right: 12, top: 8 }),
      this.arrow.at({ left: 16, top: 46 }),
      this.next.at({ right: 12, top: 36 }),
    );
  }

  /** Shows both values. Without a next one, the present value stands in its place. */
  show(words: string, now: string, next = ''): void {
    const isLast = next === '';
    this.words.text = words;
    this.now.set({ text: now, fontSize: isLast ? LARGE : readableSize(26), fit: isLast ? 200 : NOW });
    this.now.at({ top: isLast ? 36 : 7 }).color = colorOf(isLast ? 'jade' : 'inkSoft');
    const falls = Number.parseFloat(next) < Number.parseFloat(now);
    this.next.text = next;
    this.arrow.skin = arrow(falls ? 'down' : 'up');
    this.arrow.visible = this.next.visible = !isLast;
  }
}

/** A cell in one line, for values with a bonus behind them: "+102.00  (+17.50)". */
export class GainLine extends Layout {
  private readonly words = label({ size: 25, color: 'inkSoft' });
  private readonly now = label({ size: 26, color: 'inkSoft' });
  private readonly arrow = new Image(arrow('up'));
  private readonly next = label({ size: 26, color: 'jade', fit: LINE.value });

  constructor() {
    super(LINE);
    this.compose(
      ground('row'),
      this.words.at({ left: LINE.edge, centerY: 0 }),
      this.now.at({ centerY: 0 }),
      this.arrow.at({ right: LINE.edge + LINE.value + 4, width: LINE.arrow, height: 26, centerY: 0 }),
      this.next.at({ right: LINE.edge, centerY: 0 }),
    );
  }

  show(words: string, now: string, next = ''): void {
    const isLast = next === '';
    this.words.text = words.replace(/(成长)?[:：]$/, '');
    this.now.set({ text: now, fit: isLast ? 2 * LINE.value : LINE.value });
    const besideNext = LINE.edge + LINE.value + LINE.arrow + 8;
    this.now.at({ right: isLast ? LINE.edge : besideNext }).color = colorOf(isLast ? 'jade' : 'inkSoft');
    this.next.text = next;
    this.arrow.visible = !isLast;
  }
}

/** A list of `GainCell`, four in a line. */
export const gainCells = (...names: Names) =>
  list(() => new GainCell(names), { columns: 4, rows: 2, gap: GAP, rowGap: 7, scroll: 'hidden' });
/** A list of `GainLine`, two in a line. */
export const gainLines = () => list(GainLine, { columns: 2, rows: 4, gap: GAP, rowGap: 7, scroll: 'hidden' });

/** Average growth of several values, like "+12%"; "" if nothing grows. */
export function gainOf(lines: readonly (readonly [now: number, next: number | undefined])[]): string {
  const shares = lines.flatMap(([now, next]) => (now && next ? [next / now - 1] : []));
  const share = shares.reduce((sum, share) => sum + share, 0) / shares.length;
  const percent = share < 0.1 ? (share * 100).toFixed(1).replace(/\.0$/, '') : Math.round(share * 100);
  return share > 0 ? `+${percent}%` : '';
}
