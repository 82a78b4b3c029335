/**
 * The time of day over a map: one small picture, much enlarged. Its upper half takes colour from everything below, its
 * lower half holds the shine of lamps and fires, which is never quite still.
 */
import { loadMapLight } from '../../app/resources/addresses';
import { GameSprite } from '../../app/scene/GameSprite';
import { loader } from '../../engine/loader/loader';

/** Steps of the two waves from which a flicker comes, and how deep it is. */
const [SLOW, FAST, DEPTH] = [23, 7, 0.09];

export class Daylight extends GameSprite {
  private readonly shade = this.addChild(new GameSprite()).at({ blendMode: 'multiply' });
  private readonly shine = this.addChild(new GameSprite()).at({ blendMode: 'add' });
  private steps = 0;

  /** Over the whole map, which is this large on the stage. */
  constructor(name: string, width: number, height: number) {
    super();
    this.mouseEnabled = false;
    loader.withImage(loadMapLight(name), (picture) => {
      if (!picture || this.destroyed) return;
      const half = picture.height / 2;
      // A pixel at the seam is left out, or one half would bleed into the other.
      this.shade.graphics.drawImage(picture.part(0, 0, picture.width, half - 1), 0, 0, width, height);
      this.shine.graphics.drawImage(picture.part(0, half + 1, picture.width, half - 1), 0, 0, width, height);
    });
  }

  override update(): void {
    this.steps += 1;
    this.shine.alpha = 1 - DEPTH * (1 + Math.sin(this.steps / SLOW) * Math.sin(this.steps / FAST));
  }
}
