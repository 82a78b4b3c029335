/** Ends a log-in and returns to the start screen. */
import { TipsLayer } from '../../app/popups/TipsLayer';
import { SceneManager } from '../../app/scene/SceneManager';
import { closeScreens } from '../../app/screens/openScreens';
import { sound } from '../../engine/sound';
import { services } from '../../services';
import { endLogin } from '../../state/login';

/** Ends the log-in. Screens are closed first, since some of them still use or save the player's data. */
export function tellLoginEnd(): void {
  closeScreens();
  endLogin();
}

/** Leaves the game and shows the start screen. */
export function returnToStart(): void {
  tellLoginEnd();
  services.BattleManager?.setAutomaticWalk(false);
  services.DetectController?.getInstance().hide();
  services.LoginController?.getInstance().showStartLayer();
  SceneManager.stop();
  sound.stopMusic();
}

/** Shows a reason before returning to the start screen. */
export function returnToStartWith(reason: string): void {
  TipsLayer.getInstance().showDetermineDialog(reason, returnToStart);
}

declare module '../../services' {
  interface Services {
    returnToStart: typeof returnToStart;
  }
}
services.returnToStart = returnToStart;
