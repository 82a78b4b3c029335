/** Somebody on the map: the figure, what floats over it, and the name that shows when the player comes near. */
import { Sprite_Base } from '../../app/scene/Sprite_Base';
import { UtilsFunction } from '../../app/util/UtilsFunction';
import { recover } from '../../engine/pool';
import { Text } from '../../engine/text/Text';
import { services } from '../../services';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import type { Game_Character } from '../characters/Game_Character';
import { Game_Event } from '../events/Game_Event';
import { CharacterPicture } from './CharacterPicture';
import { Sprite_Balloon } from './Sprite_Balloon';

/** The map of the realm draws only the cities in view. */
const REALM = 11;
const [OPAQUE, HALF] = [225, 125];
const NAME = { width: 200, color: '#ffffff', stroke: 3, strokeColor: '#333333', font: 'cukai' } as const;
const LEVEL = { color: '#fbd282', size: 0.8, gap: 20 };
const BLEND_MODES = ['normal', 'add', 'multiply', 'screen'] as const;

/** A city's name with its level, by which its sprite is found again; nothing for anybody else. */
export function citySign(event: Game_Event): string | null {
  const isCity = event.eventNameText && event.cityLevle && event.event()?.note !== 'auto11';
  return isCity ? `${event.eventNameText}_${event.cityLevle}` : null;
}

export class Sprite_Character extends Sprite_Base {
  _character: Game_Character | null = null;
  _eventNameLabel: Text | null = null;
  private _cityLabel: Text | null = null;
  private _balloonSprite: Sprite_Balloon | null = null;
  private picture: CharacterPicture | null = null;
  private readonly imageScale = Number(Functions.getConfigValue('imageCharacterScale')) || 1;

  constructor(character: Game_Character | null = null) {
    super();
    this._character = character;
    if (!character) return;
    this.scale(this.imageScale);
    this.picture = this.addChild(new CharacterPicture(character));
    this.update();
  }

  isTile(): boolean {
    return (this._character?.tileId() ?? 0) > 0;
  }

  override get width(): number {
    return this.picture?.width ?? super.width;
  }
  override get height(): number {
    return this.picture?.height ?? super.height;
  }

  override update(): void {
    const character = this._character;
    if (!character) return;
    this.place(character.screenX(), character.screenY());
    this.zOrder = character.screenZ();
    if (character instanceof Game_Event && this.leavesView(character)) return;
    super.update();
    this.updateEffects(character);
    this.opacity = character.opacity();
    this.blendMode = BLEND_MODES[character.blendMode()] ?? 'normal';
    if (character instanceof Game_Event) this.updateName(character);
  }

  override updateVisibility(): void {
    super.updateVisibility();
    const character = this._character;
    if (!character) return;
    if (character.isTransparent()) this.visible = false;
    character.setOpacity(character.isTranslucent() ? HALF : OPAQUE);
  }

  /** A city out of sight is put aside; the map brings it back. */
  private leavesView(event: Game_Event): boolean {
    const sign = ObjectManager.$gameMap.mapId() === REALM && this._eventNameLabel && citySign(event);
    if (!sign || UtilsFunction.isEventOnScreen(event)) return false;
    this.removeSelf();
    recover(sign, this);
    GameDataManager.delGlobalMapSign(sign);
    return true;
  }

  // -------------------------------------------------------------- animations and balloons

  private updateEffects(character: Game_Character): void {
    if (character.animationId() > 0) {
      const animation = GameDataManager.$dataAnimations[character.animationId()] ?? null;
      this.startAnimation(animation, false, 0, 0, 0, this.width, this.height);
      character.startAnimation();
    }
    if (!this.isAnimationPlaying()) character.endAnimation();
    if (!this._balloonSprite) character.endBalloon();
    if (character.balloonId() > 0) {
      this._balloonSprite ??= new Sprite_Balloon();
      this._balloonSprite.setup(character.balloonId());
      this._balloonSprite.scale(2);
      this.parent?.addChild(this._balloonSprite);
      character.startBalloon();
    }
    this._balloonSprite?.place(this.x, this.y - this.height * this.scaleY);
    if (this._balloonSprite?.isPlaying() === false) {
      this._balloonSprite.destroy();
      this._balloonSprite = null;
    }
  }

  override onDestroy(): void {
    this._balloonSprite?.destroy();
  }

  // -------------------------------------------------------------- the name

  private updateName(event: Game_Event): void {
    const outdated = !this._eventNameLabel || event.getEventNameNeedUpdate();
    // The name stands on the head, so the figure comes first.
    if (outdated && this.picture?.ready) {
      event.setEventNameNeedUpdate(false);
      if (event.eventNameText) this.writeName(event, event.eventNameText.trim());
    }
    if (!this._eventNameLabel || !event.eventNameText) return;
    const { x, y } = ObjectManager.$gamePlayer;
    const distance = Math.abs(x - event.x) + Math.abs(y - event.y);
    const step = (distance > event.eventNameRange ? -1 : 1) / event.paramFadeTimer;
    for (const label of [this._eventNameLabel, this._cityLabel]) {
      if (label) label.alpha = Math.min(Math.max(label.alpha + step, 0), 1);
    }
  }

  private writeName(event: Game_Event, name: string): void {
    const label = this._eventNameLabel ?? this.makeName(event.eventNameFontSize / this.imageScale);
    label.text = name;
    if (!event.cityLevle) return;
    const size = GameDataManager.CITY_NAME_SIZE;
    label.fontSize = size;
    this._cityLabel ??= label.addChild(new Text({ ...NAME, color: LEVEL.color, fontSize: size * LEVEL.size }));
    this._cityLabel.text = String(event.cityLevle);
    this._cityLabel.place((label.textWidth + NAME.width) / 2 + LEVEL.gap, 3);
  }

  private makeName(fontSize: number): Text {
    const label = this.addChild(new Text({ ...NAME, fontSize, align: 'center' })).setSize(NAME.width, null);
    this._eventNameLabel = label.at({ anchorX: 0.5, anchorY: 1, x: 0, y: -this.height, alpha: 0 });
    return label;
  }
}

declare module '../../services' {
  interface Services {
    Sprite_Character: typeof Sprite_Character;
  }
}
services.Sprite_Character = Sprite_Character;
