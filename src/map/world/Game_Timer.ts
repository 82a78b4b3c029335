/** The countdown that a story starts. If it ends during a battle, the battle is aborted. */
import { STEPS_PER_SECOND } from '../../engine/time/units';
import { services } from '../../services';

export class Game_Timer {
  _frames = 0;
  _working = false;

  update(sceneActive: boolean): void {
    if (!sceneActive || !this._working || this._frames <= 0) return;
    this._frames -= 1;
    if (this._frames === 0) this.onExpire();
  }

  start(count: number): void {
    this._frames = count;
    this._working = true;
  }
  stop(): void {
    this._working = false;
  }
  isWorking(): boolean {
    return this._working;
  }
  seconds(): number {
    return Math.floor(this._frames / STEPS_PER_SECOND);
  }
  onExpire(): void {
    services.BattleManager?.abort();
  }
}

declare module '../../services' {
  interface Services {
    Game_Timer: typeof Game_Timer;
  }
}
services.Game_Timer = Game_Timer;
