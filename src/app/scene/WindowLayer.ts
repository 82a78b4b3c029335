/** Container for the windows of a scene. */
import { services } from '../../services';
import { GameSprite } from './GameSprite';

/** True while a list of rewards, a hero's new level or an announcement covers the scene. */
const isCovered = (): boolean =>
  !!services.RewardsListLayer?.getInstance().isBusy() ||
  !!services.HeroUpgradeLayer?.isOpen() ||
  !!services.MainMenuController?.getInstance().isAnnouncing();

export class WindowLayer extends GameSprite {
  onRemoveAsAChild(): void {
    this.removeChildren();
  }

  /** Hides and stops the windows meanwhile, so that no message passes unread. */
  override update(): void {
    this.visible = !isCovered();
    if (this.visible) super.update();
  }
}
