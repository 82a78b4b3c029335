/** Fields to write in or choose from, and bars that show how much there is. */
import { ComboBox } from '../widgets/ComboBox';
import { ProgressBar } from '../widgets/ProgressBar';
import { TextInput } from '../widgets/TextInput';
import { mix } from './mix';
import { dressed, part } from './pictures';
import { readable } from './texts';
import { theme } from './theme';

const FIELD = { width: 288, height: 64 };
const { ink, inkSoft, paper, paperLine } = theme.color;

/** `input('请输入名号', { maxChars: 8 })`. */
export function input(
  prompt = '',
  options: Partial<Pick<TextInput, 'width' | 'maxChars' | 'restrict' | 'type' | 'text' | 'editable'>> = {},
): TextInput {
  const made = dressed(new TextInput(), 'field');
  made.textNode.set({ color: ink });
  made.promptNode.set({ color: mix(inkSoft, paperLine, 0.35) });
  for (const words of [made.textNode, made.promptNode]) words.at({ left: 18, right: 18 });
  made.prompt = prompt;
  return Object.assign(made, FIELD, options);
}

export function combo(items: readonly string[], width = FIELD.width): ComboBox {
  const made = dressed(new ComboBox(), 'field');
  made.setSize(width, FIELD.height);
  made.addChild(part('arrowDown').at({ right: 3, top: 3 }));
  made.makeBoard = () => part('field');
  made.items = items;
  return made;
}

const FILLS = ['red', 'blue', 'green', 'gold'] as const;

export function progress(
  color: (typeof FILLS)[number],
  { text = '', ...options }: Partial<Pick<ProgressBar, 'width' | 'height' | 'value' | 'max'>> & { text?: string } = {},
): ProgressBar {
  const made = new ProgressBar();
  dressed(made.background, 'bar');
  dressed(made.fill, 'barFill', FILLS.indexOf(color));
  dressed(made.mark, 'barMark').at({ width: 3, right: -1 });
  made.title.set({
    text,
    font: theme.font.strong,
    fontSize: readable(theme.size.caption),
    color: paper,
    // Light words also lie on fills of gold.
    stroke: 3,
    strokeColor: ink,
  });
  made.border = 5;
  return Object.assign(made, { width: 540, height: 34 }, options);
}
