/** A rectangle in one colour over the whole stage, for fades and flashes. */
import { stageSize } from '../../engine/display/stageSize';
import { GameSprite } from './GameSprite';

export class ScreenSprite extends GameSprite {
  private currentColor: string | null = null;

  constructor() {
    super();
    this.opacity = 0;
    this.setBlack();
  }

  /** Does nothing, since the rectangle has no children to update. */
  override update(): void {}

  setBlack(): void {
    this.setColor(0, 0, 0);
  }

  setWhite(): void {
    this.setColor(255, 255, 255);
  }

  setColor(red: number, green: number, blue: number): void {
    const color = `rgba(${red},${green},${blue},1)`;
    if (color === this.currentColor) return;
    this.currentColor = color;
    this.graphics.clear().drawRect(0, 0, stageSize.width, stageSize.height, color);
  }
}
