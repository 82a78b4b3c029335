/** Opens the result of a battle, and continues when the player has closed it. */
import { TouchInput } from '../../app/input/TouchInput';
import { showScreen } from '../../app/screens/openScreens';
import { sound } from '../../engine/sound';
import { timer } from '../../engine/time/frames';
import type { Game_Actor } from '../../party/heroes/Game_Actor';
import { BattleState } from '../BattleState';
import { replayBgmAndBgs } from '../flow/setup';
import { BattleEndLayer } from './BattleEndLayer';

/** Delay after which the result closes automatically while the hero searches for enemies, in milliseconds. */
const OWN_WAY = 1500;
/** Milliseconds for which taps are ignored after that, because they were meant for the result. */
const LATE_TAP = 1500;

export abstract class ResultController {
  private layer: BattleEndLayer | null = null;

  protected abstract heroes(): Game_Actor[];
  protected isLent(): boolean {
    return false;
  }

  init(): BattleEndLayer {
    const close = () => this.remove();
    this.layer ??= showScreen(new BattleEndLayer(this.heroes(), close, this.isLent()), close);
    return this.layer;
  }

  show(isVictory: boolean): void {
    const layer = this.init();
    BattleState.showBattleEndLayer(true);
    if (isVictory) layer.showVictory();
    else layer.showDefeat();
    if (BattleState.isAutomaticWalk()) timer.once(OWN_WAY, this, this.leave);
  }

  private leave(): void {
    TouchInput.ignoreFor(LATE_TAP);
    this.remove();
  }

  remove(): void {
    timer.clear(this, this.leave);
    BattleState.showBattleEndLayer(false);
    this.layer?.destroy();
    this.layer = null;
    // The map's music may play already, after the fanfare.
    sound.stopSounds();
    replayBgmAndBgs();
  }
}
