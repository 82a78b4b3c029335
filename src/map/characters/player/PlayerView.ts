/** Keeps the player in the middle of the view, and hides the menu while he walks. */
import { stageSize } from '../../../engine/display/stageSize';
import { timer } from '../../../engine/time/frames';
import { services } from '../../../services';
import { GameDataManager } from '../../../state/GameDataManager';
import { onLoginEnd } from '../../../state/login';
import { ObjectManager } from '../../../state/ObjectManager';
import { TOUCHES } from '../../triggers';
import type { Game_Player } from './Game_Player';

/** Delay between the player's last step and the return of the menu, in milliseconds. */
const MENU_RETURNS = 1000;

const menu = () => services.MainMenuController?.getInstance();

function showMenuAgain(): void {
  if (menu()?.getIsMoving()) return;
  menu()?.MoveFadeIn();
  // During a conversation the menu stays hidden. Restart the delay.
  if (GameDataManager.gameMessage.isBusy()) menu()?.setEndMoving(null);
}

/** After a log-out the menu must not appear over the start screen. */
onLoginEnd(() => timer.clear(ObjectManager.$gamePlayer, showMenuAgain));

export const PlayerView = {
  /** Distance from the left edge of the view to a player in its middle, in tiles. */
  centerX(): number {
    return (stageSize.width / ObjectManager.$gameMap.tileWidth() - 1) / 2;
  },
  centerY(): number {
    return (stageSize.height / ObjectManager.$gameMap.tileHeight() - 1) / 2;
  },
  center(x: number, y: number): void {
    ObjectManager.$gameMap.setDisplayPos(x - this.centerX(), y - this.centerY());
  },

  /** Scrolls the map with the player once he has passed the middle of the view. */
  updateScroll(lastScrolledX: number, lastScrolledY: number): void {
    const map = ObjectManager.$gameMap;
    const [x, y] = [this.scrolledX(), this.scrolledY()];
    if (y > lastScrolledY && y > this.centerY()) map.scrollDown(y - lastScrolledY);
    if (x < lastScrolledX && x < this.centerX()) map.scrollLeft(lastScrolledX - x);
    if (x > lastScrolledX && x > this.centerX()) map.scrollRight(x - lastScrolledX);
    if (y < lastScrolledY && y < this.centerY()) map.scrollUp(lastScrolledY - y);
  },

  updateNonmoving(wasMoving: boolean): void {
    const map = ObjectManager.$gameMap;
    if (map.isEventRunning()) return;
    if (wasMoving) {
      this.checkEventTriggerHere(TOUCHES);
      if (map.setupStartingEvent()) return;
    }
    if (this.triggerAction()) return;
    menu()?.setIsMoving(wasMoving);
    if (wasMoving) {
      hideMenu();
      this.updateEncounterCount();
    } else {
      awaitMenu(this);
      GameDataManager.gameTemp.clearDestination();
    }
  },
} satisfies ThisType<Game_Player>;

function hideMenu(): void {
  if (!menu() || menu().getBeginMoving()) return;
  menu().setBeginMoving('doing');
  menu().setEndMoving(null);
  menu().MoveFadeOut();
}

function awaitMenu(player: Game_Player): void {
  if (!menu() || menu().getEndMoving()) return;
  menu().setBeginMoving(null);
  menu().setEndMoving('doing');
  timer.once(MENU_RETURNS, player, showMenuAgain);
}
