/** Additional motions of a hero's figure: turning to a point, victory and escape. */
import { GameDataManager } from '../../state/GameDataManager';
import type { Game_Actor } from './Game_Actor';

const FLIGHT = { x: 300, steps: 60 };

export const HeroFigure = {
  isSpriteVisible(): boolean {
    return GameDataManager.isSideView();
  },
  spriteFacePoint(pointX: number, _pointY?: number): void {
    if (this.spritePosX() > pointX) this.spriteFaceForward();
    else this.spriteFaceBackward();
  },
  spriteFaceAwayPoint(pointX: number, _pointY?: number): void {
    if (this.spritePosX() > pointX) this.spriteFaceBackward();
    else this.spriteFaceForward();
  },

  performVictory(): void {
    if (this.canMove()) this.requestMotion('victory');
  },
  performEscape(): void {
    if (this.canMove()) this.requestMotion('escape');
  },
  performEscapeSuccess(): void {
    const figure = this.battler();
    if (!figure) return;
    this.performEscape();
    figure.startMove(FLIGHT.x, 0, FLIGHT.steps);
  },
} satisfies ThisType<Game_Actor>;
