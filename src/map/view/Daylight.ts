/**
 * The time of day over a map: one small picture, much enlarged. Its upper half takes colour from everything below, its
 * lower half holds the shine of lamps and fires, which is never quite still.
 */
import { loadMapLight } from '../../app/resources/addresses';
import { GameSprite } from '../../app/scene/GameSprite';
import { DrawList } from '../../engine/display/DrawList';
import { stageSize } from '../../engine/display/stageSize';
import type { Texture } from '../../engine/display/Texture';
import { loader } from '../../engine/loader/loader';

/** Steps of the two waves from which a flicker comes, and how deep it is. */
const [SLOW, FAST, DEPTH] = [23, 7, 0.09];

/** Pixels beyond the edge of a map that show when the screen shakes. */
const SHAKEN = 48;

/** The picture over the map, and around it the tones of its rim, where the window shows more than the map. */
function cover({ graphics }: GameSprite, picture: Texture, width: number, height: number): void {
  const [columns, rows] = [
    [stageSize.width, picture.width, width],
    [stageSize.height, picture.height, height],
  ].map(([seen, size, shown]) => {
    const more = Math.max(SHAKEN, seen! - shown!);
    return [
      { from: 0, size: 1, at: -more, shown: more },
      { from: 0, size: size!, at: 0, shown: shown! },
      { from: size! - 1, size: 1, at: shown!, shown: more },
    ];
  });
  for (const { from: top, size: tall, at: y, shown: high } of rows!)
    for (const { from: left, size: wide, at: x, shown: broad } of columns!)
      graphics.drawImage(picture.part(left, top, wide, tall), x, y, broad, high);
}

/**
 * The lantern that the player carries where it is dark: rings so faint that one sees none. Each adds whole steps of red, green
 * and blue, or rounding would make the light grey; all of them leave the ink of whoever stands in it dark.
 */
const RINGS = 14;
const LANTERN = Array.from({ length: RINGS }, (_, ring) => 190 * (1 - ring / RINGS) ** 0.8).reduce(
  (drawing, radius) => drawing.drawCircle(0, 0, radius, 'rgba(255,196,130,0.0157)'),
  new DrawList(),
);

export class Daylight extends GameSprite {
  private readonly shade = this.addChild(new GameSprite()).at({ blendMode: 'multiply' });
  private readonly shine = this.addChild(new GameSprite()).at({ blendMode: 'add' });
  private readonly lantern = this.addChild(new GameSprite()).at({ blendMode: 'add', scaleY: 0.8, visible: false });
  private steps = 0;

  /** Over the whole map, which is this large on the stage, and as far beyond it as anybody sees. */
  constructor(name: string, width: number, height: number) {
    super();
    this.mouseEnabled = false;
    this.lantern.graphics = LANTERN;
    loader.withImage(loadMapLight(name), (picture) => {
      if (!picture || this.destroyed) return;
      const half = picture.height / 2;
      // A pixel at the seam is left out, or one half would bleed into the other.
      cover(this.shade, picture.part(0, 0, picture.width, half - 1), width, height);
      cover(this.shine, picture.part(0, half + 1, picture.width, half - 1), width, height);
    });
  }

  /** To a place of the map, in pixels. */
  carryLantern(x: number, y: number): void {
    this.lantern.visible = true;
    this.lantern.place(x, y);
  }

  override update(): void {
    this.steps += 1;
    this.shine.alpha = 1 - DEPTH * (1 + Math.sin(this.steps / SLOW) * Math.sin(this.steps / FAST));
  }
}
