/** Holds the windows of a scene. */
import { services } from '../../services';
import { GameSprite } from './GameSprite';

/** A scroll with rewards or the sign of something new lies over the scene until the player puts it away. */
const isCovered = (): boolean =>
  !!services.RewardsListLayer?.getInstance().isBusy() || !!services.MainMenuController?.getInstance().isAnnouncing();

export class WindowLayer extends GameSprite {
  onRemoveAsAChild(): void {
    this.removeChildren();
  }

  /** Words that are said meanwhile wait, and don't show through. */
  override update(): void {
    this.visible = !isCovered();
    if (this.visible) super.update();
  }
}
