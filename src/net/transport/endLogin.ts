/** What happens when a log-in ends. */
import { TipsLayer } from '../../app/popups/TipsLayer';
import { SceneManager } from '../../app/scene/SceneManager';
import { closeScreens } from '../../app/screens/openScreens';
import { sound } from '../../engine/sound';
import { services } from '../../services';
import { endLogin } from '../../state/login';

/** Screens close first: some draw or save what is the player's when they do. */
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
