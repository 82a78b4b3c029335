/**
 * A character on the map: its figure, the marks and balloons above it, and its name, which appears when the player is
 * near.
 */
import { Sprite_Base } from '../../../app/scene/Sprite_Base';
import { UtilsFunction } from '../../../app/util/UtilsFunction';
import { returnToPool } from '../../../engine/base/pool';
import { DisplayNode } from '../../../engine/display/DisplayNode';
import { DrawList } from '../../../engine/display/DrawList';
import { theme } from '../../../engine/theme/theme';
import { ease, tween } from '../../../engine/time/tween';
import { services } from '../../../services';
import { Code } from '../../../state/commandCodes';
import { Functions } from '../../../state/Functions';
import { GameDataManager } from '../../../state/GameDataManager';
import { mapIds } from '../../../state/ids';
import { ObjectManager } from '../../../state/ObjectManager';
import type { Game_Character } from '../../characters/Game_Character';
import { Game_Event } from '../../events/Game_Event';
import { isAwaited } from '../../missions/openSteps';
import { Trigger } from '../../triggers';
import { CharacterPicture } from './CharacterPicture';
import { MissionMark } from './MissionMark';
import { NameTag, type TagKind, type TagMark } from './NameTag';
import { type NamePlace, placeAt, type Rect, type Standing, wayIntoView } from './placesOfNames';
import { Sprite_Balloon } from './Sprite_Balloon';

/** Opacity of characters, and of translucent ones, out of 255. */
const OPAQUE = 225;
const HALF = 125;
/** Matches the level in the name of a house. It follows the owner's name, which may itself end with a digit. */
const HOUSE_LEVEL = /lv[.:]\d+$/;
/** Pixels between the mission mark and the head or name below it. */
const GAP = 10;
/** Part of the remaining distance that a name covers per step while it moves to another side. */
const GLIDE = 0.2;
/** Maximum distance between the map's edge and a way to another map, in tiles. */
const RIM = 3;
/** Scale of the player on the map of the country, where he has to be smaller than the cities. */
const TRAVELLER = 0.72;
/** Matches the camp that holds a city in the name of the city's sheet. */
const CITY_CAMP = /city-(\w+)-/;
/** Positions of a city's name: directly below the city, or lower while the player stands in front of the gate. */
const [AT_FOOT, BEFORE_TRAVELLER] = [
  [0, 0],
  [0, 106],
] as const;
const CITY_SIZE = /city-\w+-(\d)/;
/** Horizontal distance from the middle of a town to its flag in pixels, by the size of the town. */
const FLAGS = [112, 152, 180];
const CAMPS: Readonly<Record<string, string>> = { wei: '魏', shu: '蜀', wu: '吴', qun: '群' };
/** Pixels by which the name of a garden bed overlaps the bed. Above the bed it would hide people. */
const INTO_BED = 54;
/** Layer of names: above roofs, so that names behind a house can be read, but below balloons and animations. */
const OVER_ROOFS = 6;
const FADE_IN = 700;
const BLEND_MODES = ['normal', 'add', 'multiply', 'screen'] as const;

/** True for a way to another map: an event without a figure that starts when the player steps on it. */
const isWay = (event: Game_Event) => event._trigger === Trigger.PLAYER_TOUCH && !event.characterName();

/** Edge of the map at which a way to another map lies. */
function edgeAt({ x, y }: Game_Event): 'up' | 'down' | 'left' | 'right' {
  const map = ObjectManager.$gameMap;
  if (x < RIM) return 'left';
  if (x >= map.width() - RIM) return 'right';
  return y >= map.height() - RIM ? 'down' : 'up';
}

/** Tells whether an event attacks the player. Friends run up to him, too, but don't start a fight. */
const isFoe = (event: Game_Event) =>
  event._trigger === Trigger.EVENT_TOUCH && !!event.page()?.list.some(({ code }) => code === Code.FIGHT);

function markOf(event: Game_Event): TagMark | null {
  if (isWay(event)) return edgeAt(event);
  return isFoe(event) ? 'foe' : null;
}

function scaleOf(character: Game_Character): number {
  const normalScale = Number(Functions.getConfigValue('imageCharacterScale')) || 1;
  const isTraveller = ObjectManager.$gameMap.mapId() === mapIds.country && !(character instanceof Game_Event);
  return normalScale * (isTraveller ? TRAVELLER : 1);
}

/** A ring on the ground below the player, so that the user finds him in a crowd. */
const ring = new DrawList().drawCircle(0, 0, 42, 'rgba(199,159,72,0.25)', theme.color.goldLight, 4);

const isPlayer = (character: Game_Character) => character === ObjectManager.$gamePlayer;

/** Name and level of a city, used as the key of its sprite. Null for other events. */
export function citySign(event: Game_Event): string | null {
  const isCity = event.eventNameText && event.cityLevle && event.event()?.note !== 'auto11';
  return isCity ? `${event.eventNameText}_${event.cityLevle}` : null;
}

export class Sprite_Character extends Sprite_Base {
  _character: Game_Character | null = null;
  /** The character's name. It is a child of the ground, like this sprite. */
  _eventNameLabel: NameTag | null = null;
  /**
   * Current position of the name relative to the feet: the middle of its lower edge, or of its upper edge for a city.
   */
  private namePosition: NamePlace = [0, 0];
  /** Position to which the name is moving. */
  private nameGoal = this.namePosition;
  /**
   * Position that the name was given when all names were arranged. Null until then; the name is above the head
   * meanwhile.
   */
  private arrangedPosition: NamePlace | null = null;
  /** Distance by which the name of a city was moved so that the menu doesn't cover it. */
  private menuOffset: NamePlace = [0, 0];
  private missionMark: MissionMark | null = null;
  private _balloonSprite: Sprite_Balloon | null = null;
  private picture: CharacterPicture | null = null;

  constructor(character: Game_Character | null = null) {
    super();
    this._character = character;
    if (!character) return;
    this.scale(scaleOf(character));
    if (isPlayer(character)) this.addChild(new DisplayNode()).at({ y: -10, scaleY: 0.35 }).graphics = ring;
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
    if (character instanceof Game_Event) {
      this.updateName(character);
      this.updateMark(character);
    }
    this.placeName();
  }

  override updateVisibility(): void {
    const character = this._character;
    this.visible = !this._hiding && !character?.isTransparent();
    character?.setOpacity(character.isTranslucent() ? HALF : OPAQUE);
  }

  /** Fades the figure in, for a character who appears while the map is visible. */
  fadeIn(): void {
    if (this.picture) tween(this.picture.at({ alpha: 0 }), { alpha: 1 }, FADE_IN, ease.quadOut);
  }

  /**
   * Removes the sprite of a city that has left the view, and returns true if it did. It is reused when the city comes
   * back.
   */
  private leavesView(event: Game_Event): boolean {
    const sign = ObjectManager.$gameMap.mapId() === mapIds.country && this._eventNameLabel && citySign(event);
    if (!sign || UtilsFunction.isEventOnScreen(event)) return false;
    for (const sprite of [this, this._eventNameLabel, this._balloonSprite]) sprite?.removeSelf();
    returnToPool(sign, this);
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
    this._balloonSprite?.place(this.x, this.y - this.topmost);
    if (this._balloonSprite?.isPlaying() === false) {
      this._balloonSprite.destroy();
      this._balloonSprite = null;
    }
  }

  /** Height of the highest part above the feet, including a name above the head. */
  private get topmost(): number {
    const tag = this._eventNameLabel;
    const [aside, below] = this.namePosition;
    const isOverHead = !!tag?.alpha && below < 0 && -below >= this.head && Math.abs(aside) < tag.width / 2;
    return isOverHead ? tag.height - below : this.head;
  }

  private get head(): number {
    return (this.picture?.head ?? 0) * this.scaleY;
  }

  /** Height above the feet at which the name is placed. */
  private get nameHeight(): number {
    return this._character?.liesFlat() ? Math.max(this.head - INTO_BED, 0) : this.head;
  }

  override onDestroy(): void {
    const around = [this._eventNameLabel, this.missionMark, this._balloonSprite, ...this._animationSprites];
    for (const sprite of around) sprite?.destroy();
  }

  // -------------------------------------------------------------- the name

  private updateName(event: Game_Event): void {
    const outdated = !this._eventNameLabel || event.getEventNameNeedUpdate();
    const { x, y } = ObjectManager.$gamePlayer;
    // An event without an active page is not there, so its name is hidden, too.
    const isNear = !!event.page() && Math.abs(x - event.x) + Math.abs(y - event.y) <= event.eventNameRange;
    // The name is placed above the head, so the figure has to be loaded first.
    if (outdated && this.picture?.ready) {
      event.setEventNameNeedUpdate(false);
      if (!event.eventNameText) return;
      const size = event.cityLevle ? GameDataManager.CITY_NAME_SIZE : event.eventNameFontSize;
      const kind = citySign(event) ? 'city' : isWay(event) ? 'way' : 'person';
      this.showName(kind, event.eventNameText.trim().replace(HOUSE_LEVEL, ' $&'), size, event.cityLevle).alpha = isNear
        ? 1
        : 0;
    }
    const tag = this._eventNameLabel;
    if (!tag || !event.eventNameText) return;
    tag.alpha = Math.min(Math.max(tag.alpha + (isNear ? 1 : -1) / event.paramFadeTimer, 0), 1);
    // A player who has just left a town stands where its name usually is.
    const isBefore = y === event.y + 1 && Math.abs(x - event.x) <= 1;
    if (!citySign(event)) return;
    const [aside, below] = isBefore ? BEFORE_TRAVELLER : AT_FOOT;
    this.nameGoal = [aside + this.menuOffset[0], below + this.menuOffset[1]];
  }

  /** Shows the mission mark above the character while the name is hidden. A visible name contains the mark itself. */
  private updateMark(event: Game_Event): void {
    const isWanted = this.visible && !!event.page() && isAwaited(event);
    const tag = this._eventNameLabel;
    if (tag) tag.mark = isWanted ? 'mission' : markOf(event);
    const isShown = isWanted && !tag?.alpha;
    if (isShown) this.missionMark ??= new MissionMark().at({ zOrder: OVER_ROOFS });
    const mark = this.missionMark;
    if (!mark) return;
    mark.visible = isShown;
    mark.hover(this.x, this.y - this.topmost - GAP);
    if (mark.parent !== this.parent) this.parent?.addChild(mark);
  }

  /** Shows the name: below a city, above all others. */
  private showName(kind: TagKind, name: string, size: number, level = 0): NameTag {
    const isCity = kind === 'city';
    const zOrder = isCity ? this.zOrder : OVER_ROOFS;
    this._eventNameLabel ??= new NameTag(kind).at({ anchorX: 0.5, anchorY: isCity ? 0 : 1, zOrder });
    const camp = CAMPS[CITY_CAMP.exec(this._character?.characterName() ?? '')?.[1] ?? ''];
    this._eventNameLabel.show(name, size, level, camp && theme.camp[camp as keyof typeof theme.camp]);
    this.namePosition = this.nameGoal = isCity ? [0, 0] : this.placeOfName;
    return this._eventNameLabel;
  }

  private get placeOfName(): NamePlace {
    return this.arrangedPosition ?? placeAt('over', { head: this.nameHeight, plate: this._eventNameLabel });
  }

  /** Measures needed to arrange the names. Null for cities, and for characters that names may cover. */
  get standing(): Standing | null {
    const [tag, character] = [this._eventNameLabel, this._character];
    if (!this.visible || !character || citySign(character as Game_Event)) return null;
    // A way to another map has no figure, only its name.
    if (!character.characterName() && !tag?.alpha) return null;
    // Names may cover smoke, kites and similar things.
    if (!tag && character.isThrough()) return null;
    const { x, y, nameHeight: head, arrangedPosition: fixedPlace } = this;
    return { x, y, head, isGround: character.liesFlat(), plate: tag?.visible && tag.alpha ? tag : null, fixedPlace };
  }

  /** Areas of a town's flag and name, which other names must not cover. */
  get signs(): Standing[] {
    const size = CITY_SIZE.exec(this._character?.characterName() ?? '')?.[1];
    if (!this.visible || !size) return [];
    const { x, y, _eventNameLabel: tag } = this;
    const flag = { x: x + FLAGS[Number(size) - 1]!, y: y - 48, head: 92, half: 38, plate: null };
    if (!tag?.visible) return [flag];
    return [
      flag,
      { x, y: y + this.namePosition[1] + tag.height, head: tag.height + 12, half: tag.width / 2, plate: null },
    ];
  }

  /** Moves the name of a city so that the menu doesn't cover it. */
  clearSign(view: Rect, covered: readonly Rect[]): void {
    const { x, y, _eventNameLabel: tag, _character: character } = this;
    if (!tag?.visible || !(character instanceof Game_Event) || !citySign(character)) return;
    const isSeen = x > view[0] && y > view[1] && x < view[2] && y < view[3];
    this.menuOffset = isSeen ? wayIntoView([x - tag.width / 2, y, tag.width, tag.height], view, covered) : [0, 0];
  }

  putName(place: NamePlace): void {
    this.arrangedPosition = this.nameGoal = place;
  }
  /** True for a name with a mark. Such names are placed first. */
  get isNameMarked(): boolean {
    return !!this._eventNameLabel?.isMarked;
  }

  private placeName(): void {
    const tag = this._eventNameLabel;
    if (!tag) return;
    if (this.namePosition !== this.nameGoal) {
      const [[x, y], [goalX, goalY]] = [this.namePosition, this.nameGoal];
      const isThere = Math.hypot(goalX - x, goalY - y) < 1;
      this.namePosition = isThere ? this.nameGoal : [x + (goalX - x) * GLIDE, y + (goalY - y) * GLIDE];
    }
    tag.place(Math.round(this.x + this.namePosition[0]), Math.round(this.y + this.namePosition[1]));
    tag.visible = this.visible && tag.text !== '';
    if (tag.parent !== this.parent) this.parent?.addChild(tag);
  }
}

declare module '../../../services' {
  interface Services {
    Sprite_Character: typeof Sprite_Character;
  }
}
services.Sprite_Character = Sprite_Character;
