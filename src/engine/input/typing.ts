/**
 * Takes the player's typing to the right input. The page lays a real text field over the input that has the focus, so
 * that composing Chinese, selecting and the keyboards of phones work as everywhere; without a page a test types.
 */
import type { DisplayNode } from '../display/DisplayNode';
import type { Text } from '../text/Text';
import { keys } from './keys';

/** A node that can have the focus. */
export interface TypedNode extends DisplayNode {
  readonly text: string;
  readonly editable: boolean;
  /** The player's first key replaces the text that stands there. */
  readonly choosesAll: boolean;
  /** "number" asks phones for their keyboard of digits. */
  readonly type: 'text' | 'number';
  /** Shows the text, or the prompt while there is none. */
  readonly textNode: Text;
  readonly promptNode: Text;
  /** The player has changed the text to this. */
  typed(text: string): void;
  /** The focus came or went. */
  focusChanged(focused: boolean): void;
}

/** The text field of the page. */
export interface TypingField {
  open(node: TypedNode, caret: number): void;
  /** Code has changed the text. */
  update(text: string): void;
  close(): void;
}

const noField: TypingField = { open() {}, update() {}, close() {} };

export const typing = {
  field: noField,
  focused: null as TypedNode | null,

  /** Gives the focus to a node, with the caret before the character of that number. */
  begin(node: TypedNode, caret = node.text.length): void {
    if (typing.focused === node) return;
    typing.end();
    typing.focused = node;
    keys.typing = true;
    typing.field.open(node, caret);
    node.focusChanged(true);
  },

  end(): void {
    const node = typing.focused;
    if (!node) return;
    typing.focused = null;
    keys.typing = false;
    typing.field.close();
    node.focusChanged(false);
  },

  /** Takes over the text as the player has changed it. */
  write(text: string): void {
    const node = typing.focused;
    if (!node?.editable) return;
    node.typed(text);
    if (typing.focused === node && node.text !== text) typing.field.update(node.text);
  },
};
