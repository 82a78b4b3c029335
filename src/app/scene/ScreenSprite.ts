/** A rectangle of one colour as large as the stage, for fades and flashes. */
import { stageSize } from '../../engine/display/stageSize';
import { GameSprite } from './GameSprite';

export class ScreenSprite extends GameSprite {
  private colored: string | null = null;

  constructor() {
    super();
    this.opacity = 0;
    this.setBlack();
  }

  /** Does nothing: a rectangle of one colour has no frames. */
  override update(): void {}

  setBlack(): void {
    this.setColor(0, 0, 0);
  }

  setWhite(): void {
    this.setColor(255, 255, 255);
  }

  setColor(red: number, green: number, blue: number): void {
    const color = `rgba(${red},${green},${blue},1)`;
    if (color === this.colored) return;
    this.colored = color;
    this.graphics.clear().drawRect(0, 0, stageSize.width, stageSize.height, color);
  }
}
