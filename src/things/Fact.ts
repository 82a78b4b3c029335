/**
 * Shows a text like "剩余时间:00:00:58" or "消耗材料200个" in two parts: its words small, and its value large below them.
 *
 *     readonly time = new Fact();                       // on paper; `{ isLight: true }` on lacquer and on dark pictures
 *     readonly price = new Fact({ words: 'none' });     // where a heading has said the words for a whole row
 *     this.time.text = text('TrainCd', '00:00:58');
 */
import { type Color, colorOf, label, rich } from '../engine/index';
import { Flow } from '../engine/layout/flow';

interface FactLook {
  /** Size of the value's letters. */
  size?: number;
  align?: 'start' | 'center' | 'end';
  isLight?: boolean;
  color?: Color;
  /** Width of the value. A longer value is written smaller, not cut. */
  fit?: number;
  /** Place of the words; "above" when none is given. */
  words?: 'above' | 'beside' | 'none';
}

/** Finds the words of a text: they end at a colon, or before the first digit or picture. */
const WORDS = /^([^:：]*)[:：]|^[^\d<]+(?=[\d<])/;

/** Parts a text into its words and its value. Pictures stay; colours go, since the page has its own. */
export function partedFact(text: string): readonly [words: string, told: string] {
  const plain = text.replace(/<\/?font[^>]*>/g, '');
  const [found = '', beforeColon = found] = WORDS.exec(plain) ?? [];
  return [beforeColon.trim(), plain.slice(found.length).trim()];
}

export class Fact extends Flow {
  private readonly words: ReturnType<typeof label>;
  private readonly value: ReturnType<typeof rich>;
  private whole = '';

  constructor({
    size = 44,
    align = 'start',
    isLight = false,
    color = isLight ? 'goldLight' : 'ink',
    fit = 0,
    words = 'above',
  }: FactLook = {}) {
    super(words === 'beside' ? 'row' : 'column', words === 'beside' ? { gap: 14 } : { gap: 2, align }, []);
    this.words = label({ size: 26, color: isLight ? 'paperLine' : 'inkSoft' });
    this.value = rich('', { size, color, fit });
    this.addChildren(...(words === 'none' ? [] : [this.words]), this.value);
  }

  /** Colour of the value. */
  set color(color: Color) {
    this.value.color = colorOf(color);
  }

  /** The whole text, as it was given. */
  get text(): string {
    return this.whole;
  }
  set text(text: string) {
    const [words, told] = partedFact(text);
    this.whole = text;
    this.words.text = words;
    this.words.visible = words !== '';
    this.value.text = told;
  }
}
