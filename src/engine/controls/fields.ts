/** Text fields, choice fields and progress bars. */

import { mix } from '../theme/mix';
import { theme } from '../theme/theme';
import { ComboBox } from '../widgets/ComboBox';
import { ProgressBar } from '../widgets/ProgressBar';
import { part, showPart } from '../widgets/pictures';
import { TextInput } from '../widgets/TextInput';
import { readableSize } from './texts';

const FIELD = { width: 288, height: 64 };
const { ink, inkSoft, paper, paperLine } = theme.color;

/** `input('请输入名号', { maxChars: 8 })`. */
export function input(
  prompt = '',
  options: Partial<Pick<TextInput, 'width' | 'maxChars' | 'restrict' | 'type' | 'text' | 'editable'>> = {},
): TextInput {
  const field = showPart(new TextInput(), 'field');
  field.textNode.set({ color: ink });
  field.promptNode.set({ color: mix(inkSoft, paperLine, 0.35) });
  for (const words of [field.textNode, field.promptNode]) words.at({ left: 18, right: 18 });
  field.prompt = prompt;
  return Object.assign(field, FIELD, options);
}

export function combo(items: readonly string[], width = FIELD.width): ComboBox {
  const box = showPart(new ComboBox(), 'field');
  box.setSize(width, FIELD.height);
  box.addChild(part('arrowDown').at({ right: 3, top: 3 }));
  box.makeBoard = () => part('field');
  box.items = items;
  return box;
}

const FILLS = ['red', 'blue', 'green', 'gold'] as const;

export function progress(
  color: (typeof FILLS)[number],
  { text = '', ...options }: Partial<Pick<ProgressBar, 'width' | 'height' | 'value' | 'max'>> & { text?: string } = {},
): ProgressBar {
  const bar = new ProgressBar();
  showPart(bar.background, 'bar');
  showPart(bar.fill, 'barFill', FILLS.indexOf(color));
  showPart(bar.mark, 'barMark').at({ width: 3, right: -1 });
  bar.title.set({
    text,
    font: theme.font.strong,
    fontSize: readableSize(theme.size.caption),
    color: paper,
    // The outline keeps light text readable on a golden bar.
    stroke: 3,
    strokeColor: ink,
  });
  bar.border = 5;
  return Object.assign(bar, { width: 540, height: 34 }, options);
}
