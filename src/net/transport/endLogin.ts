/** Ends a log-in: tells everybody, and leads back to the start screen. */
import { TipsLayer } from '../../app/popups/TipsLayer';
import { SceneManager } from '../../app/scene/SceneManager';
import { closeScreens } from '../../app/screens/openScreens';
import { sound } from '../../engine/sound';
import { services } from '../../services';
import { endLogin } from '../../state/login';

/** Tells that the log-in has ended. Screens close first: some draw or save the player's data when they do. */
export function tellLoginEnd(): void {
  closeScreens();
  endLogin();
}

/** Leaves the game for the start screen. */
export function returnToStart(): void {
  tellLoginEnd();
  services.BattleManager?.setAutomaticWalk(false);
  services.DetectController?.getInstance().hide();
  services.LoginController?.getInstance().showStartLayer();
  SceneManager.stop();
  sound.stopMusic();
}

/** Shows the player the reason first, then does the same. */
export function returnToStartWith(reason: string): void {
  TipsLayer.getInstance().showDetermineDialog(reason, returnToStart);
}

declare module '../../services' {
  interface Services {
    returnToStart: typeof returnToStart;
  }
}
services.returnToStart = returnToStart;
