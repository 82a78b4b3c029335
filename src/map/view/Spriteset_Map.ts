/** The complete drawn map: the picture behind it, the ground, everybody on it and the weather. */
import {
  loadMapLight,
  loadParallax,
  loadParallaxJpgFromHM,
  loadSystem,
  loadTileset,
} from '../../app/resources/addresses';
import { GameSprite } from '../../app/scene/GameSprite';
import { UtilsFunction } from '../../app/util/UtilsFunction';
import { clearPool, returnToPool, takeFromPool } from '../../engine/base/pool';
import { stageSize } from '../../engine/display/stageSize';
import { loader } from '../../engine/loader/loader';
import { requestFrame } from '../../engine/time/frames';
import { Image } from '../../engine/widgets/Image';
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { mapIds } from '../../state/ids';
import { ObjectManager } from '../../state/ObjectManager';
import type { TilesetRow } from '../../state/rows';
import type { Game_Character } from '../characters/Game_Character';
import type { Game_Event } from '../events/Game_Event';
import { Air } from './Air';
import { Daylight } from './Daylight';
import { placeNames, type Rect } from './figures/placesOfNames';
import { citySign, Sprite_Character } from './figures/Sprite_Character';
import { Tilemap } from './ground/Tilemap';
import { RoadAhead } from './RoadAhead';
import { Sprite_Destination } from './Sprite_Destination';
import { Spriteset_Base } from './Spriteset_Base';
import { TallPlants } from './TallPlants';
import { Weather } from './Weather';
import { Wildlife } from './Wildlife';

const USUAL_SCALE = 2;
const BIG_SCALE = 3;

/** Number of steps between two arrangements of the names. */
const ARRANGING = 12;
/** Layer of the light: above the ground, roofs and characters, below names and signs. */
const LIGHT_Z = 5;
/** Height of the lantern above the player's feet, in pixels. */
const LANTERN_HEIGHT = 60;
/** Layer of things in the air that don't glow. */
const AIR_Z = 4.5;

/**
 * Area that names should leave free at a door: its sign and the upper part of the door, relative to the middle of the
 * sign.
 */
const DOOR_SIGN = { left: -38, top: -20, width: 76, height: 60 };
/** Area of a sign on the map. The notes of the map give the middle of the sign as "x,y" in tiles. */
function doorSignAt(text: string): Rect {
  const map = ObjectManager.$gameMap;
  const [x, y] = text.split(',').map(Number) as [number, number];
  const { left, top, width, height } = DOOR_SIGN;
  return [x * map.tileWidth() + left, y * map.tileHeight() + top, width, height];
}

const isBigMap = () => !!services.Const?.ISBIGMAP;

export class Spriteset_Map extends Spriteset_Base {
  _parallax!: GameSprite;
  _parallaxName!: string;
  _tilemap!: Tilemap;
  _tileset!: TilesetRow | undefined;
  _characterSprites!: Sprite_Character[];
  /** The airship's shadow on the ground. */
  _shadowSprite!: Image;
  _destinationSprite!: Sprite_Destination;
  _weather!: Weather;
  /**
   * Light above the map. This field and the following ones have no initial value, because it would overwrite what
   * `createLowerLayer` has created: the base class calls that in its constructor.
   */
  private daylight!: Daylight | null;
  private air!: Air | null;
  private isDark!: boolean;
  /** Plants, animals and dots on the ground that don't belong to a character. */
  private life!: { update(x: number, y: number): void }[];
  private steps!: number;
  /** Sprites whose names have been placed. */
  private named!: ReadonlySet<Sprite_Character>;
  /** Areas of the signs above the doors of houses, on the map. */
  private doorSigns!: readonly Rect[];

  protected override createLowerLayer(): void {
    const map = ObjectManager.$gameMap;
    this._parallax = this._baseSprite.addChild(new GameSprite());
    this._parallaxName = '';
    this._characterSprites = [];
    this.steps = 0;
    this.named = new Set();
    this._tilemap = this._baseSprite.addChild(new Tilemap());
    this._tilemap.tileWidth = map.tileWidth();
    this._tilemap.tileHeight = map.tileHeight();
    // If the map is one large picture, no tiles are drawn.
    if (!map.parallaxName()) {
      this._tilemap.horizontalWrap = map.isLoopHorizontal();
      this._tilemap.verticalWrap = map.isLoopVertical();
      this._tilemap.setData(map.width(), map.height(), map.data());
    }
    this.createCharacters();
    this._shadowSprite = this._tilemap.addChild(new Image(loadSystem('Shadow1')).at({ anchorX: 0.5, anchorY: 1 }));
    this._destinationSprite = this._tilemap.addChild(new Sprite_Destination());
    this.createMood();
    this._weather = this.addChild(new Weather());
    ObjectManager.$gameParty.setBattleMembers();
  }

  /** Creates the light, the things in the air, and the plants and animals, and reads the positions of door signs. */
  private createMood(): void {
    const map = ObjectManager.$gameMap;
    const { light, air, dark, signs } = map.record.meta ?? {};
    this.doorSigns = typeof signs === 'string' ? signs.split(' ').map(doorSignAt) : [];
    this.isDark = !!dark;
    this.daylight = this.air = null;
    if (typeof light === 'string') {
      const [width, height] = [map.width() * map.tileWidth(), map.height() * map.tileHeight()];
      this.daylight = this._tilemap.addChild(new Daylight(light, width, height).at({ zOrder: LIGHT_Z }));
    }
    if (typeof air === 'string') {
      this.air = this._tilemap.addChild(new Air(air));
      this.air.zOrder = this.air.shines ? LIGHT_Z : AIR_Z;
    }
    const kinds = [TallPlants, Wildlife, RoadAhead].map((kind) => kind.on(this._tilemap));
    this.life = kinds.filter((item) => item !== null);
  }

  // -------------------------------------------------------------- the ground

  private loadTileset(): void {
    const map = ObjectManager.$gameMap;
    const tileset = map.tileset();
    this._tileset = tileset;
    if (!tileset) return;
    const sheets: Tilemap['bitmaps'] = tileset.tilesetNames.map(() => null);
    // The ground also waits for the picture of the light. Otherwise a night map would first appear in daylight.
    const { light } = map.record.meta ?? {};
    const mood = typeof light === 'string' ? loadMapLight(light) : '';
    let missing = sheets.length + 1;
    const arrived = () => {
      missing -= 1;
      if (missing > 0 || this.destroyed || this._tileset !== tileset) return;
      this._tilemap.bitmaps = sheets;
      this._tilemap.setRequestRefresh(true);
    };
    this._tilemap.flags = map.tilesetFlags();
    loader.withImage(mood, arrived);
    tileset.tilesetNames.forEach((name, index) => {
      if (!name) return arrived();
      loader.withImage(loadTileset(name), (sheet) => {
        sheets[index] = sheet;
        arrived();
      });
    });
  }

  private updateParallax(): void {
    const map = ObjectManager.$gameMap;
    const name = map.parallaxName();
    if (name && name !== this._parallaxName) {
      this._parallaxName = name;
      this._parallax.scale(isBigMap() ? BIG_SCALE : USUAL_SCALE);
      loader.withImage(parallaxAddress(name), (picture) => {
        if (this.destroyed || name !== this._parallaxName) return;
        this._parallax.graphics.clear().drawImage(picture);
      });
    }
    this._parallax.place(-map.parallaxOx(), -map.parallaxOy());
  }

  // -------------------------------------------------------------- characters

  /** Creates the sprites of all characters. If the map is already visible, they replace the old sprites. */
  createCharacters(): void {
    for (const sprite of this._characterSprites) sprite.destroy();
    GameDataManager.initGlobalMapSign();
    const map = ObjectManager.$gameMap;
    const player = ObjectManager.$gamePlayer;
    const followers: Game_Character[] = [];
    player.followers().reverseEach((follower) => followers.push(follower));
    const characters: Game_Character[] = [...map.events(), ...map.vehicles(), ...followers, player];
    this._characterSprites = characters.map((character) => new Sprite_Character(character));
    if (map.mapId() === mapIds.country) {
      map.events().forEach((event, index) => {
        const sign = citySign(event);
        if (!sign) return;
        clearPool(sign);
        returnToPool(sign, this._characterSprites[index]!);
        GameDataManager.addGlobalMapSign(sign);
      });
    }
    this._tilemap.addChildren(...this._characterSprites);
  }

  /**
   * Finds positions for the names of all characters. While the player walks, names keep their positions, and only new
   * names are placed.
   */
  private arrangeNames(): void {
    if (this.steps++ % ARRANGING) return;
    const isWalking = ObjectManager.$gamePlayer.isMoving();
    const people = this._characterSprites.flatMap((sprite) => {
      const standing = sprite.destroyed ? null : sprite.standing;
      if (!standing) return [];
      const fixedPlace = isWalking && this.named.has(sprite) ? standing.fixedPlace : null;
      return [{ sprite, standing: { ...standing, fixedPlace } }];
    });
    const shown = people.filter(({ standing }) => standing.plate);
    if (isWalking && shown.every(({ standing }) => standing.fixedPlace)) return;
    this.named = new Set(shown.map(({ sprite }) => sprite));
    const rank = ({ sprite, standing }: (typeof people)[number]) =>
      standing.fixedPlace ? 2 : Number(sprite.isNameMarked);
    people.sort((first, second) => rank(second) - rank(first));
    const flags = this._characterSprites.flatMap((sprite) => (sprite.destroyed ? [] : sprite.signs));
    const { x, y } = this._tilemap.origin;
    const signs = this.doorSigns.map(([left, top, width, height]): Rect => [left - x, top - y, width, height]);
    // The view moves while the player walks, so names are kept inside it only when he stands.
    const surroundings = isWalking ? { signs } : { signs, ...this.clearCities() };
    placeNames([...people.map(({ standing }) => standing), ...flags], surroundings).forEach((place, index) => {
      people[index]?.sprite.putName(place);
    });
  }

  /** Moves the names of cities away from the menu. Returns the view and the areas of it that the menu covers. */
  private clearCities() {
    const view: Rect = [0, 0, stageSize.width, stageSize.height];
    const covered = services.MainMenuController?.getInstance().covered() ?? [];
    for (const sprite of this._characterSprites) if (!sprite.destroyed) sprite.clearSign(view, covered);
    return { view, covered };
  }

  hideCharacters(): void {
    for (const sprite of this._characterSprites) if (!sprite.isTile()) sprite.hide();
  }
  showCharacters(): void {
    for (const sprite of this._characterSprites) if (!sprite.isTile()) sprite.show();
  }

  /** Shows cities again that come into view while the player walks on the map of the country. */
  private updateCities(): void {
    const map = ObjectManager.$gameMap;
    if (map.mapId() !== mapIds.country || !ObjectManager.$gamePlayer.isMoving()) return;
    for (const event of map.events()) this.showCity(event);
  }

  private showCity(event: Game_Event): void {
    const sign = citySign(event);
    if (!sign || GameDataManager.hasSignOnGlobal(sign) || !UtilsFunction.isEventOnScreen(event)) return;
    const sprite = takeFromPool(sign, Sprite_Character);
    if (!sprite._character) {
      clearPool(sign);
      return;
    }
    GameDataManager.addGlobalMapSign(sign);
    this._tilemap.addChild(sprite);
    sprite.visible = false;
    requestFrame(() => {
      if (!sprite.destroyed) sprite.visible = true;
    });
  }

  // -------------------------------------------------------------- one step

  override update(): void {
    const map = ObjectManager.$gameMap;
    const screen = ObjectManager.$gameScreen;
    const origin = { x: map.displayX() * map.tileWidth(), y: map.displayY() * map.tileHeight() };
    // Set before `super.update()`, so that the ground moves in the same step as the characters.
    Object.assign(this._tilemap.origin, origin);
    this.daylight?.place(-Math.floor(origin.x), -Math.floor(origin.y));
    if (this.isDark) {
      const player = ObjectManager.$gamePlayer;
      this.daylight?.carryLantern(player.screenX() + origin.x, player.screenY() + origin.y - LANTERN_HEIGHT);
    }
    this.air?.drift(origin.x, origin.y);
    for (const item of this.life) item.update(origin.x, origin.y);
    super.update();
    if (this._tileset !== map.tileset()) this.loadTileset();
    this.updateParallax();
    const airship = map.airship();
    this._shadowSprite.place(airship.shadowX(), airship.shadowY());
    this._shadowSprite.alpha = airship.isTransparent() ? 0 : airship.shadowOpacity() / 255;
    this._weather.type = screen.weatherType();
    this._weather.power = screen.weatherPower();
    Object.assign(this._weather.origin, origin);
    this.updateCities();
    this.arrangeNames();
  }

  clearLayer(): void {
    this._weather.clear();
    // Sprites of cities outside the view have no parent that would destroy them.
    for (const sprite of this._characterSprites) sprite.destroy();
    if (this._parallaxName) loader.clearRes(parallaxAddress(this._parallaxName));
  }
}

const parallaxAddress = (name: string) => (isBigMap() ? loadParallaxJpgFromHM(name) : loadParallax(name));
