/**
 * Light that depends on the time of day: one small picture, greatly enlarged over the map. Its upper half darkens and
 * colours the map. Its lower half adds the light of lamps and fires, which flickers slightly.
 */
import { loadMapLight } from '../../app/resources/addresses';
import { GameSprite } from '../../app/scene/GameSprite';
import { DrawList } from '../../engine/display/DrawList';
import { stageSize } from '../../engine/display/stageSize';
import type { Texture } from '../../engine/display/Texture';
import { loader } from '../../engine/loader/loader';

/** Flicker of lamps: the periods of two overlapping waves in steps, and its strength. */
const SLOW = 23;
const FAST = 7;
const DEPTH = 0.09;

/** Pixels beyond the edge of the map that become visible when the screen shakes. */
const SHAKEN = 48;

/**
 * Divides one axis of the picture into three parts: the first row of pixels, everything, and the last row of pixels.
 * The single rows are stretched over what is visible beyond the map.
 */
function cutSide(viewSize: number, size: number, mapSize: number) {
  const outside = Math.max(SHAKEN, viewSize - mapSize);
  return [
    { from: 0, size: 1, at: -outside, shown: outside },
    { from: 0, size, at: 0, shown: mapSize },
    { from: size - 1, size: 1, at: mapSize, shown: outside },
  ];
}

/**
 * Draws the picture over the map. If more than the map is visible, the colours at the picture's edge continue there.
 */
function drawOverMap({ graphics }: GameSprite, picture: Texture, width: number, height: number): void {
  const columns = cutSide(stageSize.width, picture.width, width);
  const rows = cutSide(stageSize.height, picture.height, height);
  for (const { from: top, size: tall, at: y, shown: high } of rows)
    for (const { from: left, size: wide, at: x, shown: broad } of columns)
      graphics.drawImage(picture.part(left, top, wide, tall), x, y, broad, high);
}

/**
 * Light of the lantern that the player carries in the dark, made of rings that are almost transparent. Two colours
 * alternate so that red, green and blue each grow by whole values; otherwise rounding would make the light grey. Dark
 * lines of the lit figures stay dark.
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

  /** Covers a map of this size, and what is visible of the stage around it. */
  constructor(name: string, width: number, height: number) {
    super();
    this.mouseEnabled = false;
    this.lantern.graphics = LANTERN;
    loader.withImage(loadMapLight(name), (picture) => {
      if (!picture || this.destroyed) return;
      const half = picture.height / 2;
      // The rows of pixels between the two halves are left out, because scaling would mix them.
      drawOverMap(this.shade, picture.part(0, 0, picture.width, half - 1), width, height);
      drawOverMap(this.shine, picture.part(0, half + 1, picture.width, half - 1), width, height);
    });
  }

  /** Moves the lantern to a position on the map, in pixels. */
  carryLantern(x: number, y: number): void {
    this.lantern.visible = true;
    this.lantern.place(x, y);
  }

  override update(): void {
    this.steps += 1;
    this.shine.alpha = 1 - DEPTH * (1 + Math.sin(this.steps / SLOW) * Math.sin(this.steps / FAST));
  }
}
