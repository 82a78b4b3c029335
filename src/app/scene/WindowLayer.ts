/** Holds the windows of a scene. */
import { GameSprite } from './GameSprite';

export class WindowLayer extends GameSprite {
  onRemoveAsAChild(): void {
    this.removeChildren();
  }
}
