/** Standard sizes and styles of a window. Subclasses override them. */
import { GameDataManager } from '../../../state/GameDataManager';
import type { Window_Base } from './Window_Base';

export const WindowMeasures = {
  lineHeight(): number {
    return 60;
  },

  standardFontFace(): string {
    if (GameDataManager.isChinese()) return 'SimHei, Heiti TC, sans-serif';
    return GameDataManager.isKorean() ? 'Dotum, AppleGothic, sans-serif' : 'GameFont';
  },

  standardFontSize(): number {
    return 28;
  },

  standardPadding(): number {
    return 18;
  },

  textPadding(): number {
    return 6;
  },

  standardBackOpacity(): number {
    return 192;
  },

  translucentOpacity(): number {
    return 160;
  },

  contentsWidth(): number {
    return this.width - this.standardPadding() * 2;
  },

  contentsHeight(): number {
    return this.height - this.standardPadding() * 2;
  },

  fittingHeight(numLines: number): number {
    return numLines * this.lineHeight() + this.standardPadding() * 2;
  },

  updatePadding(): void {
    this.padding = this.standardPadding();
  },

  updateBackOpacity(): void {
    this.backOpacity = this.standardBackOpacity();
  },

  updateTone(): void {
    const [red = 0, green = 0, blue = 0] = GameDataManager.windowTone() ?? [];
    this.setTone(red, green, blue);
  },

  canvasToLocalX(x: number): number {
    return x - this.localToStage(0, 0).x;
  },

  canvasToLocalY(y: number): number {
    return y - this.localToStage(0, 0).y;
  },
} satisfies ThisType<Window_Base>;
