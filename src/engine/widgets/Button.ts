/** A picture with a text that reacts to the pointer and to clicks. */
import { RichText } from '../text/RichText';
import type { Text, TextProperties } from '../text/Text';
import { theme } from '../theme/theme';
import { Image } from './Image';

/** Style of a button's text. */
export interface LabelLook extends Partial<Pick<TextProperties, 'font' | 'fontSize' | 'bold'>> {
  /** Colours: normal, under the pointer, pressed or selected, disabled. A missing one is the first. */
  colors?: readonly string[];
  /** `lift` and `shift` move the text up and to the right. */
  lift?: number;
  shift?: number;
  /** Distance by which the text moves down while the button is pressed. */
  sink?: number;
  /** Space on each side: a longer text gets a smaller font. */
  margin?: number;
}

const [NORMAL, OVER, PRESSED, GRAY] = [0, 1, 2, 3];
/** State of the picture for each look, by the number of states in the picture. */
const SHOWN: Readonly<Record<number, readonly number[]>> = {
  1: [0, 0, 0, 0],
  2: [0, 0, 1, 0],
  3: [0, 1, 2, 0],
  4: [0, 1, 2, 3],
};

export class Button extends Image {
  /** Runs at every click on any button, after `beforeClick` and before the click action. */
  static onPress: ((button: Button) => void) | null = null;

  /** True: each click switches `selected`. Otherwise only code sets it. */
  toggle = false;
  /** Runs at a click, after `selected` has changed and before the click action: switches a page, for example. */
  beforeClick: (() => void) | null = null;

  private _selected = false;
  private over = false;
  private down = false;
  private text: RichText | null = null;
  private _labelLook: LabelLook = {};

  constructor(skin = '', states = 1) {
    super();
    this.solid = true;
    this.handCursor = true;
    this.states = states;
    this.skin = skin;
  }

  get selected(): boolean {
    return this._selected;
  }
  set selected(value: boolean) {
    value = !!value;
    if (value === this._selected) return;
    this._selected = value;
    this.showState();
  }

  /** Text of the button, which may contain markup. */
  get label(): string {
    return this.text?.text ?? '';
  }
  set label(text: string) {
    if (text || this.text) this.labelNode.text = text;
  }

  /** Other name of `label`. */
  get title(): string {
    return this.label;
  }
  set title(text: string) {
    this.label = text;
  }

  /** The node that shows the label, created when it is first needed. */
  get labelNode(): RichText {
    if (!this.text) {
      this.text = new RichText({ fontSize: theme.size.button });
      this.text.name = 'title';
      this.addChild(this.text);
      this.showState();
    }
    return this.text;
  }

  /** Address of the picture in the child "icon". */
  get icon(): string {
    return this.getChildByName<Image>('icon')?.skin ?? '';
  }
  set icon(address: string) {
    const icon = this.getChildByName<Image>('icon');
    if (icon) icon.skin = address;
  }

  get labelLook(): LabelLook {
    return this._labelLook;
  }
  set labelLook(look: LabelLook) {
    this._labelLook = look;
    if (this.text) this.showState();
  }

  override clicked(event: unknown): void {
    if (this.toggle) this.selected = !this.selected;
    this.beforeClick?.();
    Button.onPress?.(this);
    if (!this.destroyed) super.clicked(event);
  }

  override pointerLook(over: boolean, down: boolean): void {
    if (over === this.over && down === this.down) return;
    this.over = over;
    this.down = down;
    this.showState();
  }

  /** Pictures with a disabled state need no colour filter. */
  protected override get filtersGray(): boolean {
    return this.gray && this.states <= GRAY;
  }

  protected override recolor(): void {
    super.recolor();
    this.showState();
  }

  protected override sizeChanged(): void {
    super.sizeChanged();
    if (this._labelLook.margin !== undefined) this.showState();
  }

  /** Puts the label into the middle, or `down` pixels below. Some subclasses put it elsewhere. */
  protected placeLabel(label: Text, down: number): void {
    label.at({ centerX: this._labelLook.shift ?? 0, centerY: down });
  }

  private showState(): void {
    const look =
      this.gray && !this.filtersGray ? GRAY : this.down || this._selected ? PRESSED : this.over ? OVER : NORMAL;
    this.state = SHOWN[this.states]?.[look] ?? 0;
    if (!this.text) return;
    const { colors = [], lift = 0, sink = 0, margin, font, fontSize, bold } = this._labelLook;
    const color = colors[look] ?? colors[NORMAL];
    this.text.set({
      ...(color && { color }),
      ...(font && { font }),
      ...(fontSize && { fontSize }),
      ...(bold && { bold }),
      ...(margin !== undefined && { fit: this.layoutWidth - 2 * margin }),
    });
    this.placeLabel(this.text, look === PRESSED ? sink - lift : -lift);
  }
}
