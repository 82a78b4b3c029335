/**
 * The light of a time of day over a map: one small picture, much enlarged. Its upper half darkens and colours
 * everything below it. Its lower half adds the shine of lamps and fires, which flickers a little.
 */
import { loadMapLight } from '../../app/resources/addresses';
import { GameSprite } from '../../app/scene/GameSprite';
import { DrawList } from '../../engine/display/DrawList';
import { stageSize } from '../../engine/display/stageSize';
import type { Texture } from '../../engine/display/Texture';
import { loader } from '../../engine/loader/loader';

/** The flicker of lamps: the lengths of its two waves in steps, and its strength. */
const SLOW = 23;
const FAST = 7;
const DEPTH = 0.09;

/** Pixels beyond the edge of a map that show when the screen shakes. */
const SHAKEN = 48;

/** Cuts one side of the picture, `size` pixels long, into its rim, the whole side, and its other rim. */
function strips(seen: number, size: number, shown: number) {
  const more = Math.max(SHAKEN, seen - shown);
  return [
    { from: 0, size: 1, at: -more, shown: more },
    { from: 0, size, at: 0, shown },
    { from: size - 1, size: 1, at: shown, shown: more },
  ];
}

/** Draws the picture over the map. Where the window shows more than the map, the colours of the picture's rim go on. */
function cover({ graphics }: GameSprite, picture: Texture, width: number, height: number): void {
  const columns = strips(stageSize.width, picture.width, width);
  const rows = strips(stageSize.height, picture.height, height);
  for (const { from: top, size: tall, at: y, shown: high } of rows)
    for (const { from: left, size: wide, at: x, shown: broad } of columns)
      graphics.drawImage(picture.part(left, top, wide, tall), x, y, broad, high);
}

/**
 * The lantern that the player carries where it is dark, made of rings too faint to be seen. Their two colours add whole
 * steps of red, green and blue in turn, because rounding would make the light grey. Dark lines of the figures in the light
 * stay dark.
 */
const RINGS = 28;
const GLOW = ['rgba(255,255,128,0.0079)', 'rgba(255,128,128,0.0079)'] as const;
const LANTERN = Array.from({ length: RINGS }, (_, ring) => 190 * (1 - ring / RINGS) ** 0.8).reduce(
  (drawing, radius, ring) => drawing.drawCircle(0, 0, radius, GLOW[ring % 2]!),
  new DrawList(),
);

export class Daylight extends GameSprite {
  private readonly shade = this.addChild(new GameSprite()).at({ blendMode: 'multiply' });
  private readonly shine = this.addChild(new GameSprite()).at({ blendMode: 'add' });
  private readonly lantern = this.addChild(new GameSprite()).at({ blendMode: 'add', scaleY: 0.8, visible: false });
  private steps = 0;

  /** Covers a map of this size on the stage, and everything beyond it that can be seen. */
  constructor(name: string, width: number, height: number) {
    super();
    this.mouseEnabled = false;
    this.lantern.graphics = LANTERN;
    loader.withImage(loadMapLight(name), (picture) => {
      if (!picture || this.destroyed) return;
      const half = picture.height / 2;
      // The pixels at the seam are left out, or one half would bleed into the other.
      cover(this.shade, picture.part(0, 0, picture.width, half - 1), width, height);
      cover(this.shine, picture.part(0, half + 1, picture.width, half - 1), width, height);
    });
  }

  /** Moves the lantern to a place of the map, in pixels. */
  carryLantern(x: number, y: number): void {
    this.lantern.visible = true;
    this.lantern.place(x, y);
  }

  override update(): void {
    this.steps += 1;
    this.shine.alpha = 1 - DEPTH * (1 + Math.sin(this.steps / SLOW) * Math.sin(this.steps / FAST));
  }
}
