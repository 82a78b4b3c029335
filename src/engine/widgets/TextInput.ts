/** A text field of one line. If it is not `editable`, the player can only select and copy. */
import type { PressEvent } from '../input/PressEvent';
import { type TypedNode, typing } from '../input/typing';
import { Text } from '../text/Text';
import { theme } from '../theme/theme';
import { Image } from './Image';

export class TextInput extends Image implements TypedNode {
  readonly textNode = new Text({ fontSize: theme.size.text, overflow: 'hidden' });
  readonly promptNode = new Text({ fontSize: theme.size.text });
  /** Maximum number of characters; 0 for no limit. */
  maxChars = 0;
  /** Characters that are allowed, such as "0-9" or "a-z_"; "" for all. */
  restrict = '';
  type: 'text' | 'number' = 'text';
  editable = true;
  /** True: the whole text is selected when the player begins to type, so that the first key replaces it. */
  choosesAll = false;
  /** Runs after every change by the player, before the listeners of "input". It may change `text`. */
  inputHandler: ((text: string) => void) | null = null;

  constructor() {
    super();
    this.solid = true;
    this.textNode.at({ name: 'text', left: 0, right: 0, centerY: 0 });
    this.promptNode.at({ name: 'prompt', left: 0, right: 0, centerY: 0 });
    this.addChildren(this.promptNode, this.textNode);
  }

  get text(): string {
    return this.textNode.text;
  }
  set text(text: string) {
    const oldText = this.text;
    this.textNode.text = text;
    if (this.text === oldText) return;
    this.promptNode.visible = this.text === '';
    if (this.focused) typing.field.update(this.text);
  }

  /** Text that is shown while the field is empty. */
  get prompt(): string {
    return this.promptNode.text;
  }
  set prompt(text: string) {
    this.promptNode.text = text;
  }

  get focused(): boolean {
    return typing.focused === this;
  }

  focus(): void {
    typing.begin(this);
  }

  blur(): void {
    if (this.focused) typing.end();
  }

  /** The part of a text that `restrict` and `maxChars` allow. */
  private allowed(text: string): string {
    const characters = this.restrict.replace(/[\\\]]/g, '\\$&');
    const accepted = characters ? text.replace(new RegExp(`[^${characters}]`, 'gu'), '') : text;
    return this.maxChars > 0 ? [...accepted].slice(0, this.maxChars).join('') : accepted;
  }

  typed(text: string): void {
    const allowed = this.allowed(text);
    if (allowed === this.text) return;
    this.textNode.text = allowed;
    this.promptNode.visible = allowed === '';
    this.inputHandler?.(allowed);
    this.event('input', this.text);
  }

  focusChanged(focused: boolean): void {
    this.state = focused && this.states > 1 ? 1 : 0;
    this.event(focused ? 'focus' : 'blur');
  }

  override clicked(event: PressEvent): void {
    const { x } = this.textNode.stageToLocal(event.stageX, event.stageY);
    typing.begin(this, this.textNode.caretAt(x));
    super.clicked(event);
  }

  override onDisable(): void {
    this.blur();
  }
}
