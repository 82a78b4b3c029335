/** A text like "剩余时间:00:00:58": its words small, and large below them what they tell. */
import { type Color, colorOf, label } from '../engine/index';
import { Flow } from '../engine/layout/flow';

interface FactLook {
  size?: number;
  align?: 'start' | 'center' | 'end';
  /** On lacquer, and on pictures by night. */
  isLight?: boolean;
  fit?: number;
  /** Its words stand beside it. */
  isInline?: boolean;
}

export class Fact extends Flow {
  private readonly words: ReturnType<typeof label>;
  private readonly value: ReturnType<typeof label>;
  private told = '';

  constructor({ size = 44, align = 'start', isLight = false, fit = 0, isInline = false }: FactLook = {}) {
    super(isInline ? 'row' : 'column', isInline ? { gap: 14 } : { gap: 2, align }, []);
    this.words = label({ size: 26, color: isLight ? 'paperLine' : 'inkSoft' });
    this.value = label({ size, color: isLight ? 'goldLight' : 'ink', fit });
    this.addChildren(this.words, this.value);
  }

  /** Of what it tells. */
  set color(color: Color) {
    this.value.color = colorOf(color);
  }

  get text(): string {
    return this.told;
  }
  /** Markup is left out. A text without a colon is all value. */
  set text(text: string) {
    this.told = text;
    const plain = text.replace(/<[^>]+>/g, '');
    const end = plain.search(/[:：]/);
    this.words.text = plain.slice(0, Math.max(end, 0));
    this.words.visible = end > 0;
    this.value.text = plain.slice(end + 1);
  }
}
