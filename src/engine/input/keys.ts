/** Key presses, handed to "root" as they come; a text input that has the focus keeps them to itself. */
import { root } from '../display/stage';

export interface KeyPress {
  /** The key's number, or for "keypress" that of the character it makes. */
  keyCode: number;
  code: string;
  repeat: boolean;
}

export const keys = {
  /** True while the player types into a text input. */
  typing: false,
  /** Keys that are down, with their numbers. */
  held: new Map<string, number>(),

  /** Tells whether the page should not act on the key itself. One that went down in a text input stays the input's. */
  down(code: string, keyCode = 0, character = '', repeat = false): boolean {
    if (keys.typing || (repeat && !keys.held.has(code))) return false;
    keys.held.set(code, keyCode);
    root.event('keydown', { keyCode, code, repeat } satisfies KeyPress);
    if (character.length === 1) {
      root.event('keypress', { keyCode: character.charCodeAt(0), code, repeat } satisfies KeyPress);
    }
    return code === 'Space' || code.startsWith('Arrow') || code === 'Tab';
  },

  up(code: string, keyCode = keys.held.get(code) ?? 0): void {
    if (!keys.held.delete(code)) return;
    root.event('keyup', { keyCode, code, repeat: false } satisfies KeyPress);
  },

  /** Lets go of every key: the page hears no more of them. */
  reset(): void {
    for (const code of keys.held.keys()) keys.up(code);
  },
};
