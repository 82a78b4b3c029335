/** What happens when the server ends the log-in, and who must hear of it. */
import { TipsLayer } from '../../app/popups/TipsLayer';
import { SceneManager } from '../../app/scene/SceneManager';
import { closeScreens } from '../../app/screens/openScreens';
import { sound } from '../../engine/sound';
import { service, services } from '../../services';

const listeners = new Set<() => void>();

/**
 * Runs whenever a log-in ends: timers that ask the server in its name stop here. Its open requests are never answered, so
 * whoever waits for one begins anew.
 */
export function onLoginEnd(listener: () => void): void {
  listeners.add(listener);
}

/** Screens close first: some draw or save what is the player's when they do. */
export function tellLoginEnd(): void {
  closeScreens();
  for (const listener of listeners) listener();
}

/** Leaves the game for the start screen. */
export function returnToStart(): void {
  tellLoginEnd();
  service('BattleManager')?.setAutomaticWalk(false);
  service('DetectController')?.getInstance().hide();
  service('LoginController')?.getInstance().showStartLayer();
  SceneManager.stop();
  sound.stopMusic();
}

/** The same, after the player has read why. */
export function returnToStartWith(reason: string): void {
  TipsLayer.getInstance().showDetermineDialog(reason, returnToStart);
}

declare module '../../services' {
  interface Services {
    returnToStart: typeof returnToStart;
  }
}
services.returnToStart = returnToStart;
