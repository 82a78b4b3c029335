/** Passes key presses to "root", except while a text input has the focus. */
import { root } from '../display/stage';

export interface KeyPress {
  /** Number of the key; for "keypress" the code of the character. */
  keyCode: number;
  code: string;
  repeat: boolean;
}

export const keys = {
  /** True while the player types into a text input. */
  typing: false,
  /** Keys that are pressed now, with their numbers. */
  held: new Map<string, number>(),

  /**
   * Returns true when the page should not handle the key as well. A repeated key counts only if the game got its first
   * press.
   */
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

  /** Releases all keys, for when the page no longer hears of them. */
  reset(): void {
    for (const code of keys.held.keys()) keys.up(code);
  },
};
