/**
 * The field with everybody on it. It stands still for a moment when a blow lands, and the last one of a battle is seen
 * slowly.
 */
import { GameSprite } from '../../app/scene/GameSprite';
import { state } from '../BattleState';

/** Number of still steps from which on only every third step counts. */
const LONG_STOP = 12;
const SLOW = { steps: 45, every: 3 };

export class Ground extends GameSprite {
  private still = 0;
  private slow = 0;

  /** `meanwhile` also runs while all fighters stand still. */
  constructor(private readonly meanwhile: () => void) {
    super();
  }

  /** Stops the field for some steps. Of several blows at once the hardest counts. */
  stop(steps: number): void {
    this.still = Math.max(this.still, Math.floor(steps / state._speedType));
    if (this.still >= LONG_STOP) this.slow = SLOW.steps;
  }
  isStopped(): boolean {
    return this.still > 0;
  }

  override update(): void {
    if (this.still > 0) {
      this.still -= 1;
      this.meanwhile();
      return;
    }
    this.slow = Math.max(this.slow - 1, 0);
    if (this.slow % SLOW.every === 0) super.update();
  }
}
