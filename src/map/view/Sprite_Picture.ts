/** One of the pictures that a story shows above the map. */
import { loadPicture } from '../../app/resources/addresses';
import type { Game_Picture } from '../../app/scene/Game_Picture';
import { GameSprite } from '../../app/scene/GameSprite';
import { stageSize } from '../../engine/display/stageSize';
import { loader } from '../../engine/loader/loader';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';

/** Blend modes by the numbers that stories use. */
const BLEND_MODES = ['normal', 'add', 'multiply', 'screen'] as const;

export class Sprite_Picture extends GameSprite {
  private _pictureName = '';
  private readonly _imageScale = GameDataManager.IMAGE_SCALE;

  constructor(private readonly _pictureId: number) {
    super();
    this.update();
  }

  override update(): void {
    const picture = ObjectManager.$gameScreen.picture(this._pictureId);
    this.visible = !!picture;
    if (!picture) {
      this.showImage('');
      return;
    }
    this.showImage(picture.name());
    this.arrange(picture);
    this.setColorTone(picture.tone() ?? [0, 0, 0, 0]);
    this.opacity = picture.opacity();
    this.blendMode = BLEND_MODES[picture.blendMode()] ?? 'normal';
    this.rotation = picture.angle();
  }

  private showImage(name: string): void {
    if (name === this._pictureName) return;
    this._pictureName = name;
    this.graphics.clear();
    if (!name) return;
    loader.withImage(loadPicture(name), (image) => {
      if (this.destroyed || name !== this._pictureName) return;
      this.graphics.clear().drawImage(image);
      this.width = image?.width ?? 0;
      this.height = image?.height ?? 0;
    });
  }

  /**
   * Positions the picture. The position of a centred picture is relative to the middle of the stage. A scale of 0 makes
   * it as wide or as high as the stage.
   */
  private arrange(picture: Game_Picture): void {
    const centred = picture.origin() !== 0;
    const { width, height } = stageSize;
    this.at({ pivotX: centred ? this.width / 2 : 0, pivotY: centred ? this.height / 2 : 0 });
    this.place(
      Math.floor(picture.x()) * this._imageScale + (centred ? width / 2 : 0),
      Math.floor(picture.y()) * this._imageScale + (centred ? height / 2 : 0),
    );
    const [wide, high] = this.width && this.height ? [width / this.width, height / this.height] : [0, 0];
    const [scaleX, scaleY] = [picture.scaleX(), picture.scaleY()].map((percent) => (percent * this._imageScale) / 100);
    this.scale(scaleX || wide, scaleY || high);
  }
}
