/** Background of a window: its frame, a dark band, or nothing. */
import { GameSprite } from '../../scene/GameSprite';
import type { Window_Base } from './Window_Base';

export const WindowDimmer = {
  /** `type` is 0 for the frame, 1 for a dark band, 2 for nothing. */
  setBackgroundType(type: number): void {
    this.opacity = type === 0 ? 255 : 0;
    if (type === 1) this.showBackgroundDimmer();
    else this.hideBackgroundDimmer();
  },

  showBackgroundDimmer(): void {
    this._dimmerSprite ??= this.addChildToBack(new GameSprite());
    const dimmer = this._dimmerSprite;
    if (dimmer.width !== this.width || dimmer.height !== this.height) this.refreshDimmerBitmap();
    dimmer.visible = true;
    this.updateBackgroundDimmer();
  },

  hideBackgroundDimmer(): void {
    if (this._dimmerSprite) this._dimmerSprite.visible = false;
  },

  updateBackgroundDimmer(): void {
    if (this._dimmerSprite) this._dimmerSprite.opacity = this.openness;
  },

  dimColor1() {
    return 'rgba(0, 0, 0, 0.6)';
  },

  dimColor2() {
    return 'rgba(0, 0, 0, 0)';
  },

  /** Draws a dark band that fades out at the top and at the bottom. */
  refreshDimmerBitmap(): void {
    const dimmer = this._dimmerSprite!;
    const { width, height } = this;
    const colors = [this.dimColor2(), this.dimColor1(), this.dimColor1(), this.dimColor2()];
    dimmer.graphics.clear().drawGradient(0, 0, width, height, colors);
    dimmer.width = width;
    dimmer.height = height;
  },
} satisfies ThisType<Window_Base>;
