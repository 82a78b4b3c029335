/**
 * A text like "剩余时间:00:00:58" or "消耗材料200个": its words small, and what they tell large below them.
 *
 *     readonly time = new Fact();                       // on paper; `{ isLight: true }` on lacquer and on dark pictures
 *     readonly price = new Fact({ words: 'none' });     // where a heading has said the words for a whole row
 *     this.time.text = text('TrainCd', '00:00:58');
 */
import { type Color, colorOf, label, rich } from '../engine/index';
import { Flow } from '../engine/layout/flow';

interface FactLook {
  /** Of what it tells. */
  size?: number;
  align?: 'start' | 'center' | 'end';
  isLight?: boolean;
  color?: Color;
  /** Room for what it tells, which is written smaller rather than cut. */
  fit?: number;
  /** Where the words stand: "above" unless it says something else. */
  words?: 'above' | 'beside' | 'none';
}

/** Words end at a colon, or before the first figure or picture. */
const WORDS = /^([^:：]*)[:：]|^[^\d<]+(?=[\d<])/;

/** Looks are the page's own: colours in the text are left out, and pictures stay. */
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

  /** Of what it tells. */
  set color(color: Color) {
    this.value.color = colorOf(color);
  }

  /** The text as it was given. */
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
