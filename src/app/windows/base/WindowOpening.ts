/** Opens, closes, shows, hides and activates a window. */
import type { Window_Base } from './Window_Base';

const OPENING_STEP = 32;

export const WindowOpening = {
  open(): void {
    if (!this.isOpen()) this._opening = true;
    this._closing = false;
  },

  close(): void {
    if (!this.isClosed()) this._closing = true;
    this._opening = false;
  },

  isOpening(): boolean {
    return this._opening;
  },

  isClosing(): boolean {
    return this._closing;
  },

  updateOpen(): void {
    if (!this._opening) return;
    this.openness += OPENING_STEP;
    if (this.isOpen()) this._opening = false;
  },

  updateClose(): void {
    if (!this._closing) return;
    this.openness -= OPENING_STEP;
    if (this.isClosed()) this._closing = false;
  },

  show(): void {
    this.visible = true;
  },

  hide(): void {
    this.visible = false;
  },

  activate(): void {
    this.active = true;
  },

  deactivate(): void {
    this.active = false;
  },
} satisfies ThisType<Window_Base>;
