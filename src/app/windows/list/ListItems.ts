/**
 * Draws the items of a list. After `CreateNoSelectState` each has a marker behind it, and a second one pulses over that
 * of the current item. Only the answers to a message have markers so far, and they hide the second one.
 */

import type { Image } from '../../../engine/widgets/Image';
import { part } from '../../../engine/widgets/pictures';
import type { Window_Selectable } from './Window_Selectable';

/** Pixels by which a marker is wider than its item, and gap between two markers. */
const MARKER = { over: 5, gap: 4 };
const [FREE, CHOSEN] = [0, 1];
/** Pulse of the second marker: its opacity rises to that of the others and falls again. */
export const PULSE = { frames: 2, step: 0.01, brightest: 0.5 };

export const ListItems = {
  drawAllItems(): void {
    const first = this.topIndex();
    const end = Math.min(first + this.maxPageItems(), this.maxItems());
    for (let index = first; index < end; index++) this.drawItem(index);
  },

  drawItem(_index: number): void {},

  /** Draws the whole list anew, because all items share one surface. */
  clearItem(_index: number): void {
    this.refresh();
  },

  redrawItem(index: number): void {
    if (index >= 0) this.clearItem(index);
  },

  redrawCurrentItem(): void {
    this.redrawItem(this._index);
  },

  refresh(): void {
    this._windowContentsSprite.graphics.clear();
    this.rows.destroyChildren();
    this.drawAllItems();
  },

  /** Creates the second marker of the current item. */
  initSelectState(): void {
    this._selectState ??= part('row', CHOSEN).at({ alpha: 0 });
  },

  /** Creates a marker for each item. The second one of the current item lies in front of them, behind the texts. */
  CreateNoSelectState(): void {
    while (this._noSelectStates.length < this.maxItems()) {
      this._noSelectStates.push(addUnderContents(this, part('row', FREE).at({ alpha: PULSE.brightest })));
    }
    for (const spare of this._noSelectStates.splice(this.maxItems())) spare.destroy();
    if (this._selectState) addUnderContents(this, this._selectState);
  },

  rotateFunc(): void {
    const state = this._selectState;
    if (!state) return;
    state.alpha += this._alphaFlag ? -PULSE.step : PULSE.step;
    if (this._alphaFlag ? state.alpha <= 0 : state.alpha >= PULSE.brightest) this._alphaFlag = !this._alphaFlag;
  },

  placeMarkers(): void {
    this._noSelectStates.forEach((marker, index) => {
      marker.state = index === this._index ? CHOSEN : FREE;
      placeMarker(this, marker, index);
    });
    if (this._selectState) placeMarker(this, this._selectState, this._index);
  },
} satisfies ThisType<Window_Selectable>;

function addUnderContents(window: Window_Selectable, marker: Image): Image {
  marker.removeSelf();
  return window.addChildAt(marker, window.getChildIndex(window._windowContentsSprite));
}

function placeMarker(window: Window_Selectable, marker: Image, index: number): void {
  const { x, y, width, height } = window.itemRect(index);
  marker.setSize(width + MARKER.over * 2, height - MARKER.gap);
  marker.place(x + window.padding - MARKER.over, y + window.padding + MARKER.gap / 2);
  marker.visible = index >= window.topIndex() && index < window.topIndex() + window.maxPageItems();
}
