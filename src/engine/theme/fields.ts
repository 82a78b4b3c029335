/** Fields to write in or choose from, and bars that show how much there is. */
import { clamp } from '../base/num';
import { Flow } from '../layout/flow';
import { Button } from '../widgets/Button';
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

interface StepperOptions {
  min?: number;
  max?: number;
  value?: number;
  width?: number;
}

/** A number between two buttons that change it by one; it can be written as well. */
export class Stepper extends Flow {
  /** Runs after every change by the player. */
  changeHandler: ((value: number) => void) | null = null;
  private readonly field: TextInput;
  private readonly steps: readonly [minus: Button, plus: Button];
  private _min: number;
  private _max: number;
  private _value = 0;

  constructor({ min = 0, max = 999, value = min, width = FIELD.width }: StepperOptions = {}) {
    const field = input('', { width: width - 2 * (FIELD.height + theme.step), type: 'number', restrict: '0-9' });
    const steps = [dressed(new Button(), 'minus'), dressed(new Button(), 'plus')] as const;
    super('row', {}, [steps[0], field, steps[1]]);
    this.field = field;
    this.steps = steps;
    this._min = min;
    this._max = max;
    field.textNode.set({ align: 'center', font: theme.font.strong });
    field.on('blur', this, this.finishWriting);
    steps[0].onClick(this, this.step, -1);
    steps[1].onClick(this, this.step, 1);
    this.value = value;
  }

  get value(): number {
    return this._value;
  }
  set value(value: number) {
    this._value = clamp(Math.trunc(value) || 0, this._min, this._max);
    this.field.text = String(this._value);
    this.steps[0].gray = this._value <= this._min;
    this.steps[1].gray = this._value >= this._max;
  }

  get max(): number {
    return this._max;
  }
  set max(max: number) {
    this._max = max;
    this.value = this._value;
  }

  private step(by: number): void {
    this.choose(this._value + by);
  }

  private finishWriting(): void {
    this.choose(Number(this.field.text));
  }

  private choose(value: number): void {
    const before = this._value;
    this.value = value;
    if (this._value !== before) this.changeHandler?.(this._value);
  }
}

export const stepper = (options: StepperOptions = {}) => new Stepper(options);
