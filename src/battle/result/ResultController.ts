/** Opens the result of a battle, and leads on when the player has seen it. */
import { showScreen } from '../../app/screens/openScreens';
import { getItem } from '../../engine/host/storage';
import { sound } from '../../engine/sound';
import { timer } from '../../engine/time/frames';
import type { Game_Actor } from '../../party/heroes/Game_Actor';
import { services } from '../../services';
import { BattleState } from '../BattleState';
import { replayBgmAndBgs } from '../flow/setup';
import { BattleEndLayer } from './BattleEndLayer';

/** Whoever walks by himself need not tap. */
const OWN_WAY = 1500;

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
    const isCarriedOn = isVictory && getItem('AutoAttack') === 'true' && services.MissionTrip?.carriesOn();
    if (BattleState.isAutomaticWalk() || isCarriedOn) timer.once(OWN_WAY, this, this.remove);
  }

  remove(): void {
    timer.clear(this, this.remove);
    BattleState.showBattleEndLayer(false);
    this.layer?.destroy();
    this.layer = null;
    sound.stopAll();
    replayBgmAndBgs();
  }
}
