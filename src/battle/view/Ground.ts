/**
 * The field with all fighters. It pauses briefly when an attack hits, and the last hit of a battle is shown in slow
 * motion.
 */
import { GameSprite } from '../../app/scene/GameSprite';
import { state } from '../BattleState';

/** Additional width of what covers the field for when the screen shakes, for both sides together. */
export const SHAKEN = 48;

/** Minimum length of a pause after which the field moves in slow motion, at a third of the speed. */
const LONG_STOP = 12;
const SLOW = { steps: 45, every: 3 };

export class Ground extends GameSprite {
  private stepsStopped = 0;
  private stepsSlow = 0;

  /** `meanwhile` also runs during a pause. */
  constructor(private readonly meanwhile: () => void) {
    super();
  }

  /** Pauses the field for some steps. If several attacks hit at once, the longest pause applies. */
  stop(steps: number): void {
    this.stepsStopped = Math.max(this.stepsStopped, Math.floor(steps / state._speedType));
    if (this.stepsStopped >= LONG_STOP) this.stepsSlow = SLOW.steps;
  }
  isStopped(): boolean {
    return this.stepsStopped > 0;
  }

  override update(): void {
    if (this.stepsStopped > 0) {
      this.stepsStopped -= 1;
      this.meanwhile();
      return;
    }
    this.stepsSlow = Math.max(this.stepsSlow - 1, 0);
    if (this.stepsSlow % SLOW.every === 0) super.update();
  }
}
