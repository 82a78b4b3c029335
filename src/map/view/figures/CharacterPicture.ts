/** The picture of a character: a frame of its sheet, a walking skeleton, or a tile of the ground. */
import { loadCharacter, loadSActor, loadTileset } from '../../../app/resources/addresses';
import { ImageManager } from '../../../app/resources/ImageManager';
import { GameSprite } from '../../../app/scene/GameSprite';
import { Sprite_Base } from '../../../app/scene/Sprite_Base';
import { FrameClip } from '../../../engine/clips/FrameClip';
import { DisplayNode } from '../../../engine/display/DisplayNode';
import { DrawList } from '../../../engine/display/DrawList';
import type { Texture } from '../../../engine/display/Texture';
import { loader } from '../../../engine/loader/loader';
import { Facing } from '../../../state/directions';
import { Functions } from '../../../state/Functions';
import { ObjectManager } from '../../../state/ObjectManager';
import type { Game_Character } from '../../characters/Game_Character';
import { TilePainter } from '../ground/tilePainter';
import { SpineActor } from './SpineActor';
import { SpineManager } from './SpineManager';

const UNIT_SIZE = 160;
const UNIT_FRAMES = 11;
/**
 * In the pictures of people, the feet are 9 pixels above the lower edge. Units are drawn 7 pixels lower, so that the
 * feet of both are at the same height.
 */
const FEET = 9;
const UNIT_DROP = 7;
/** Steps after which a skeleton that has stopped changes from walking to standing. */
const STANDING = 10;
/** Frames in the sheet of a unit, by direction, for each phase of a step. For RIGHT the frames of LEFT are mirrored. */
const UNIT_STEPS: Readonly<Record<number, readonly number[]>> = {
  [Facing.DOWN]: [0, 6, 1],
  [Facing.LEFT]: [4, 8, 5],
  [Facing.RIGHT]: [4, 8, 5],
  [Facing.UP]: [2, 7, 3],
};
const STANDS = 1;

/** Shadow below a unit. Other figures have their shadow in the sheet. */
const shadow = new DrawList().drawCircle(4, 0, 26, 'rgba(38,28,26,0.3)');

export class CharacterPicture extends GameSprite {
  private figure: FrameClip | null = null;
  private skeleton: SpineActor | null = null;
  private tile: GameSprite | null = null;
  private shadow: DisplayNode | null = null;
  /** Values for which the current figure was created. If they change, a new figure is needed. */
  private shown = { tilesetId: 0, tileId: 0, name: '', index: 0 };
  private big = false;
  /** True for a figure that looks like a unit in the tactics mode. */
  private isUnit = false;

  constructor(private readonly character: Game_Character) {
    super();
  }

  /** True when the figure has been loaded, so that its size is known. */
  get ready(): boolean {
    return this.skeleton ? this.skeleton.loaded() : (this.figure?.loaded ?? true);
  }

  /**
   * Height of the head above the feet, without the empty top of the sheet's cell. The sheet of a figure with a fixed
   * direction may have one state per row, for example a growing tree, so the current row is measured.
   */
  get head(): number {
    const { character, figure } = this;
    const facing = character.isDirectionFixed() ? character.direction() : Facing.DOWN;
    if (!figure) return this.height;
    return figure.height - figure.headroom(this.cellOf(facing, STANDS)) - (this.isUnit ? UNIT_DROP : 0);
  }

  override get height(): number {
    return this.skeleton?.height ?? this.figure?.height ?? this.tile?.height ?? super.height;
  }
  override get width(): number {
    return this.skeleton?.width ?? this.figure?.width ?? this.tile?.width ?? super.width;
  }

  override update(): void {
    super.update();
    this.updateBitmap();
    this.updateFrame();
  }

  private updateBitmap(): void {
    const { character } = this;
    const { shown } = this;
    const [tilesetId, tileId, index] = [
      ObjectManager.$gameMap.tilesetId(),
      character.tileId(),
      character.characterIndex(),
    ];
    const name = character.characterName();
    if (name === shown.name && index === shown.index && tileId === shown.tileId && tilesetId === shown.tilesetId)
      return;
    this.shown = { tilesetId, tileId, name, index };
    for (const old of [this.figure, this.skeleton, this.tile, this.shadow]) old?.destroy();
    this.figure = this.skeleton = this.tile = this.shadow = null;
    this.big = ImageManager.isBigCharacter(name);
    if (tileId > 0) this.showTile(tileId);
    else if (this.big && Functions.isSpineEnable() && SpineManager.getSpineName(name)) {
      this.skeleton = this.addChild(new SpineActor().follow(character));
    } else if (name) this.figure = this.addChild(this.makeClip(name).at({ anchorX: 0.5, anchorY: 1 }));
  }

  private makeClip(name: string): FrameClip {
    this.isUnit = !Functions.isRPG() && name.indexOf('_') > 0;
    if (this.isUnit) {
      this.shadow = this.addChild(new DisplayNode()).at({ y: -FEET, scaleY: 0.3 });
      this.shadow.graphics = shadow;
      return new FrameClip(loadSActor(name), 1, UNIT_FRAMES, { width: UNIT_SIZE, height: UNIT_SIZE }).at({
        y: UNIT_DROP,
      });
    }
    return new FrameClip(loadCharacter(name), this.big ? 3 : 12, this.big ? 4 : 8);
  }

  private showTile(tileId: number): void {
    const map = ObjectManager.$gameMap;
    const [width, height] = [map.tileWidth(), map.tileHeight()];
    const sprite = this.addChild(new GameSprite());
    sprite.setFrame(0, 0, width, height);
    sprite.place(-width / 2, -height);
    this.tile = sprite;
    const names = map.tileset()?.tilesetNames ?? [];
    const sheets: (Texture | null)[] = names.map(() => null);
    names.forEach((name, index) => {
      if (!name) return;
      loader.withImage(loadTileset(name), (sheet) => {
        sheets[index] = sheet;
        if (sprite.destroyed) return;
        sprite.graphics.clear();
        new TilePainter(sprite, sheets, width, height).tile(tileId, 0, 0);
      });
    });
  }

  private updateFrame(): void {
    const { character, figure: clip } = this;
    if (this.skeleton?.loaded()) {
      if (character.isMoving()) this.skeleton.startMotion(Sprite_Base.MOTIONS['walk']);
      else if (character.checkStop(STANDING)) this.skeleton.startMotion(Sprite_Base.MOTIONS['wait']);
    }
    if (!clip) return;
    const direction = character.direction();
    clip.index = this.cellOf(direction, character.pattern());
    if (this.isUnit) clip.scaleX = direction === Facing.RIGHT ? -1 : 1;
  }

  /** Index of the cell in the sheet, for a direction and a phase of a step. */
  private cellOf(direction: number, pattern: number): number {
    if (this.isUnit) return UNIT_STEPS[direction]?.[pattern] ?? 0;
    const figure = this.big ? 0 : this.character.characterIndex();
    const row = Math.floor(figure / 4) * 4 + (direction - 2) / 2;
    return row * (this.big ? 3 : 12) + (figure % 4) * 3 + pattern;
  }
}
