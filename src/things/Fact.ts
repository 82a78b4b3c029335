/**
 * Shows a text like "剩余时间:00:00:58" or "消耗材料200个" in two parts: its words small, and its value large below them.
 *
 *     readonly time = new Fact();                       // on paper; `{ isLight: true }` on lacquer and on dark pictures
 *     readonly price = new Fact({ words: 'none' });     // where a heading has said the words for a whole row
 *     this.time.text = text('TrainCd', '00:00:58');
 */
import { type Color, colorOf, type RichText, rich, theme } from '../engine/index';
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

/** Finds the words of a text: they end with a colon, or before the first digit or picture. */
const WORDS = /^[^:：]*[:：]|^[^\d<]+(?=[\d<])/;

/** Parts a text into its words and its value. Both keep their colours, and the value its pictures. */
export function partedFact(text: string): readonly [words: string, told: string] {
  const [words = ''] = WORDS.exec(text) ?? [];
  return [words.trim(), text.slice(words.length).trim()];
}

/** Outline of coloured words on a dark ground, where their colours would be hard to read: most are made for paper. */
const EDGE = `<font stroke='2' strokecolor='${theme.color.paper}'`;
/** Colours with much green in them are bright, and need no outline there. */
const DARK_WORDS = /<font(?! color=['"]#..[c-f])/gi;
export const onLacquer = (markup: string): string => markup.replace(DARK_WORDS, EDGE);

export class Fact extends Flow {
  private readonly words: RichText;
  private readonly value: RichText;
  private readonly isLight: boolean;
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
    this.isLight = isLight;
    this.words = rich('', { size: 26, color: isLight ? 'paperLine' : 'inkSoft' });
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
    this.words.text = this.isLight ? onLacquer(words) : words;
    this.words.visible = words !== '';
    this.value.text = this.isLight ? onLacquer(told) : told;
  }
}
