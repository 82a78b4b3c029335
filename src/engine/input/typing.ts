/**
 * Directs typing to the input that has the focus. In a browser an HTML text field lies over that input, so that input
 * methods, selection and phone keyboards work as usual.
 */
import type { DisplayNode } from '../display/DisplayNode';
import type { Text } from '../text/Text';
import { keys } from './keys';

/** A node that can have the focus. */
export interface TypedNode extends DisplayNode {
  readonly text: string;
  readonly editable: boolean;
  /** True: the whole text is selected at first, so that the first key replaces it. */
  readonly choosesAll: boolean;
  /** "number" makes phones show their keyboard of digits. */
  readonly type: 'text' | 'number';
  /** `textNode` shows the text, `promptNode` the hint while there is none. */
  readonly textNode: Text;
  readonly promptNode: Text;
  /** Called when the player has changed the text. */
  typed(text: string): void;
  /** Called when the node has got or lost the focus. */
  focusChanged(focused: boolean): void;
}

/** The text field of the page. */
export interface TypingField {
  open(node: TypedNode, caret: number): void;
  /** Called when code has changed the text. */
  update(text: string): void;
  close(): void;
}

const noField: TypingField = { open() {}, update() {}, close() {} };

export const typing = {
  field: noField,
  focused: null as TypedNode | null,

  /** Gives the focus to a node and puts the caret before character number `caret`. */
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

  /** Called by the field when the player has changed its text. */
  write(text: string): void {
    const node = typing.focused;
    if (!node?.editable) return;
    node.typed(text);
    if (typing.focused === node && node.text !== text) typing.field.update(node.text);
  },
};
