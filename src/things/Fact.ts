/**
 * Shows a text like "剩余时间:00:00:58" or "消耗材料200个" in two parts: a small caption, and below it the value in large
 * letters.
 *
 *     readonly time = new Fact();                       // on paper; `{ isLight: true }` on lacquer and on dark pictures
 *     readonly price = new Fact({ words: 'none' });     // if a heading contains the caption for a whole row
 *     this.time.text = text('TrainCd', '00:00:58');
 */
import { type Color, colorOf, type RichText, rich, theme } from '../engine/index';
import { Flow } from '../engine/layout/flow';

interface FactLook {
  /** Font size of the value. */
  size?: number;
  align?: 'start' | 'center' | 'end';
  isLight?: boolean;
  color?: Color;
  /** Maximum width of the value. Longer values get smaller letters. */
  fit?: number;
  /** Position of the caption; "above" by default. */
  words?: 'above' | 'beside' | 'none';
}

/** Finds the caption of a text: everything up to a colon, or before the first digit or tag. */
const WORDS = /^[^:：]*[:：]|^[^\d<]+(?=[\d<])/;

/** Splits a text into caption and value, which keep their colour tags. */
export function partedFact(text: string): readonly [words: string, value: string] {
  const [words = ''] = WORDS.exec(text) ?? [];
  return [words.trim(), text.slice(words.length).trim()];
}

/** Greens of increased values in texts. They suit paper; dark grounds have a green of their own. */
const GREENS = /#(119303|1d882f)/gi;
/** Outline for other coloured words on a dark ground, where most colours would be hard to read. */
const EDGE = `<font stroke='2' strokecolor='${theme.color.paper}'`;
/** Colours with a high green value are bright enough without an outline. */
const DARK_WORDS = /<font(?! color=['"]#..[b-f])/gi;
export const onLacquer = (markup: string): string =>
  markup.replace(GREENS, theme.color.jadeLight).replace(DARK_WORDS, EDGE);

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

  /** The whole text, as it was set. */
  get text(): string {
    return this.whole;
  }
  set text(text: string) {
    const [words, value] = partedFact(text);
    this.whole = text;
    this.words.text = this.isLight ? onLacquer(words) : words;
    this.words.visible = words !== '';
    this.value.text = this.isLight ? onLacquer(value) : value;
  }
}
