/**
 * The battlefield: its picture, marked tiles, units and objects. It has no copy of the battle's state: in every step it
 * reads the campaign and draws what has changed.
 */
import { requestSystem } from '../../app/resources/preload';
import { GameSprite } from '../../app/scene/GameSprite';
import { DisplayNode } from '../../engine/display/DisplayNode';
import type { Texture } from '../../engine/display/Texture';
import { loader } from '../../engine/loader/loader';
import { mix } from '../../engine/theme/mix';
import { theme } from '../../engine/theme/theme';
import { Image } from '../../engine/widgets/Image';
import { services } from '../../services';
import { loadImpacts } from '../../things/Impact';
import { Const } from '../Const';
import { roomAround } from '../campaign/Camera';
import { MapElem } from '../campaign/MapElem';
import { isOnMap } from '../combat/questions';
import { WarState } from '../control/states';
import { warHud } from '../control/surroundings';
import type { Point } from '../data/records';
import { SRPGApp } from '../SRPGApp';
import type { HistoryActor } from '../unit/HistoryActor';
import { type MovePath, Sprite_SBattlerMove } from '../unit/Sprite_SBattlerMove';
import { markedArea } from './areas';
import { MapElemSprite } from './MapElemSprite';
import { SBattlerActor } from './SBattlerActor';

const TILE = Const.SCENE_TILE_WIDTH;
const PICTURE_SCALE = 3;
/**
 * Position and style of the number on a tile, which tells how suitable its ground is for the unit's job, in percent.
 */
const WORTH = { x: 130, y: 100, font: '20px Arial', color: '#ffffff' };

/** For each side of a tile: the offset of the neighbour there, and the two ends of that side. */
const SIDES_OF_TILE = [
  [0, -1, 0, 0, 1, 0],
  [0, 1, 0, 1, 1, 1],
  [-1, 0, 0, 0, 0, 1],
  [1, 0, 1, 0, 1, 1],
] as const;
const EDGE = [
  [`${theme.color.ink}58`, 9],
  [mix(theme.quality[2]!, theme.color.paper, 0.72), 5],
] as const;

/** Colours and line width of a highlighted tile. */
const GLOW = [`${theme.color.gold}60`, theme.color.goldLight, 6] as const;

/** States of the battle before the units have appeared. */
const OPENING: readonly (WarState | null)[] = [null, WarState.INIT, WarState.SHOW_BATTLE_START];

/** Share of the distance that remains after each step while the view moves to another position. */
const GLIDE = 0.88;
const glideTo = (from: number, to: number) => to + Math.trunc((from - to) * GLIDE);

export class Spriteset_SBattle extends GameSprite {
  // Kinds of marked tiles.
  static readonly RECT_TYPE_MOVE = 0;
  static readonly RECT_TYPE_ATK_REGION = 1;
  static readonly RECT_TYPE_FRIEND_MOVE = 2;
  static readonly RECT_TYPE_LAND_SELECT = 3;
  static readonly RECT_TYPE_HIGHLIGHt = 6;

  readonly _mcBackground = new Image();
  readonly mcMoveRegion = new DisplayNode();
  readonly mcAttackRegion = new DisplayNode();
  readonly HighLightRegion = new DisplayNode().at({ visible: false });
  /** The mark on the tile that was tapped last. */
  readonly mcLandSelect = new Image(SRPGApp.getGlobalResPath('Mark/14.png'));
  readonly actor_list = new GameSprite();
  /** Pictures of the objects on the field, in the order of the campaign's list. */
  readonly elementList: MapElemSprite[] = [];

  imgMoveRegion: Texture | null = null;
  imgMoveRegionFriend: Texture | null = null;
  imgAttackRegion: Texture | null = null;
  imgActorStandRegion: Texture | null = null;

  /** The lists that were last drawn. Any other list is drawn again, even if its content is the same. */
  moveList: MovePath[] | null = null;
  attackList: Point[] | null = null;
  cur_x = 0;
  cur_y = 0;

  private readonly sprites = new Map<HistoryActor, SBattlerActor>();

  constructor() {
    super();
    this._mcBackground.scale(PICTURE_SCALE);
    this.addChildren(
      this._mcBackground,
      this.mcMoveRegion,
      this.mcAttackRegion,
      this.HighLightRegion,
      this.mcLandSelect,
      this.actor_list,
    );
    // Load the digits now. Otherwise the first hit would have no damage number.
    for (const digits of ['Damage1', 'Damage5', 'Damage6', 'DamageMiss']) requestSystem(digits);
    loadImpacts();
    const bring = (name: string, keep: (tile: Texture | null) => void) =>
      loader.withImage(SRPGApp.getGlobalResPath(`ui/${name}.png`), keep);
    bring('honggezi', (tile) => {
      this.imgAttackRegion = tile;
    });
    bring('langezi', (tile) => {
      this.imgMoveRegion = tile;
    });
    bring('lvgezi', (tile) => {
      this.imgMoveRegionFriend = this.imgActorStandRegion = tile;
    });
  }

  override update(): void {
    const { x, y } = this.corner;
    this.place(glideTo(this.x, x), glideTo(this.y, y));
    this.background = SRPGApp.history.imgBG;
    this.updateMoveRegion();
    this.updateAttackRegion();
    this.updateMapElem();
    if (this.sprites.size || !OPENING.includes(this.state)) this.GenerateActorList();
    super.update();
  }

  /** Position of the map's corner on the stage. */
  private get corner(): { x: number; y: number } {
    const { history } = SRPGApp;
    const { x, y } = roomAround(history);
    return { x: x - history.scr_x, y: y - history.scr_y };
  }

  /** Moves the map immediately, so that it follows the finger that drags it. */
  follow(): void {
    this.place(this.corner.x, this.corner.y);
  }

  /** Adds a node to the field, below all units and objects. */
  layGround(node: DisplayNode): void {
    this.addChildAt(node, this.getChildIndex(this._mcBackground) + 1);
  }

  get background(): string {
    return this._mcBackground.skin;
  }
  set background(address: string) {
    this._mcBackground.skin = address;
  }

  private get state(): WarState | null {
    return services.BattleControler.sBattleCtrl?.battle_state ?? null;
  }

  // ---------------------------------------------------------------- units

  /** Creates sprites for units that have none yet. Units can join during the battle. */
  GenerateActorList(): void {
    const { battleOwn, battleFriend, battleEnemy } = SRPGApp.history;
    for (const side of [battleOwn, battleFriend, battleEnemy]) {
      for (const unit of side) {
        if (!this.sprites.has(unit)) this.sprites.set(unit, this.actor_list.addChild(new SBattlerActor(unit)));
      }
    }
  }

  // ---------------------------------------------------------------- marked tiles

  addRect(x: number, y: number, type: number, landInfo = 0): void {
    const kinds: Readonly<Record<number, readonly [layer: DisplayNode, tile: Texture | null]>> = {
      [Spriteset_SBattle.RECT_TYPE_MOVE]: [this.mcMoveRegion, this.imgMoveRegion],
      [Spriteset_SBattle.RECT_TYPE_ATK_REGION]: [this.mcAttackRegion, this.imgAttackRegion],
      [Spriteset_SBattle.RECT_TYPE_FRIEND_MOVE]: [this.mcMoveRegion, this.imgMoveRegionFriend],
      [Spriteset_SBattle.RECT_TYPE_HIGHLIGHt]: [this.HighLightRegion, this.imgActorStandRegion],
    };
    const kind = kinds[type];
    if (!kind) return;
    const [{ graphics }, tile] = kind;
    graphics.drawImage(tile, x, y, TILE, TILE);
    // A highlight is visible for only a second, and has to be noticeable on grass, too.
    if (type === Spriteset_SBattle.RECT_TYPE_HIGHLIGHt) graphics.drawRect(x, y, TILE, TILE, ...GLOW);
    if (type !== Spriteset_SBattle.RECT_TYPE_MOVE || landInfo <= 0) return;
    graphics.drawText(String(landInfo), x + WORTH.x, y + WORTH.y, WORTH.font, WORTH.color, 'right');
  }

  private updateMoveRegion(): void {
    const { history } = SRPGApp;
    const { cur_actor } = history;
    const battle = services.BattleControler.sBattleCtrl;
    this.mcMoveRegion.visible = battle?.battle_state === WarState.SHOW_ATTACK_REGION && !battle.isMoveEnd;
    const { moveList } = Sprite_SBattlerMove;
    if (!cur_actor || moveList === this.moveList) return;
    this.mcMoveRegion.graphics.clear();
    this.moveList = moveList;
    const { occupations, occupation_land_info } = SRPGApp.trData;
    const worth = occupation_land_info[occupations[cur_actor.occupation_id]!.occupation_id];
    for (const { point } of moveList ?? []) {
      const [x, y] = [point.x * TILE, point.y * TILE];
      if (cur_actor.relation !== Const.ACTOR_RELATION_OWN) this.addRect(x, y, Spriteset_SBattle.RECT_TYPE_FRIEND_MOVE);
      else {
        this.addRect(x, y, Spriteset_SBattle.RECT_TYPE_MOVE, worth?.[history.getLandId(point.x, point.y)]);
      }
    }
    this.drawEdge(moveList ?? []);
  }
  /** Draws the border around the whole reachable area. */
  private drawEdge(reach: readonly MovePath[]): void {
    const { graphics } = this.mcMoveRegion;
    const tiles = new Set(reach.map(({ point }) => `${point.x},${point.y}`));
    const lines = reach.flatMap(({ point: { x, y } }) =>
      SIDES_OF_TILE.filter(([right, down]) => !tiles.has(`${x + right},${y + down}`)).map(([, , ...corners]) =>
        corners.map((corner, index) => ((index % 2 ? y : x) + corner) * TILE),
      ),
    );
    for (const [color, width] of EDGE) for (const line of lines) graphics.drawPath(line, null, color, width);
  }

  updateAttackRegion(): void {
    const layer = this.mcAttackRegion;
    const battle = services.BattleControler.sBattleCtrl;
    layer.visible = battle?.battle_state === WarState.SHOW_ATTACK_REGION;
    if (!battle || !layer.visible) {
      layer.graphics.clear();
      this.attackList = null;
      return;
    }
    const unit = SRPGApp.history.cur_actor;
    if (!unit) return;
    const list = markedArea(battle, unit);
    if (list === this.attackList && unit.x === this.cur_x && unit.y === this.cur_y) return;
    layer.graphics.clear();
    this.attackList = list;
    this.cur_x = unit.x;
    this.cur_y = unit.y;
    for (const tile of list ?? []) {
      const [x, y] = [unit.x + tile.x, unit.y + tile.y];
      if (isOnMap(x, y)) this.addRect(x * TILE, y * TILE, Spriteset_SBattle.RECT_TYPE_ATK_REGION);
    }
  }

  addHighLightRegion(x: number, y: number): void {
    this.HighLightRegion.visible = true;
    this.addRect(x, y, Spriteset_SBattle.RECT_TYPE_HIGHLIGHt);
  }
  cancleHighLightRegion(): void {
    this.HighLightRegion.visible = false;
    this.HighLightRegion.graphics.clear();
  }

  /** Marks a tapped tile while the battle waits for a command. For an empty tile, its ground is also shown. */
  setmcLandSelect(x: number, y: number): void {
    this.mcLandSelect.visible = this.state === WarState.WAIT_COMMAND;
    if (!this.mcLandSelect.visible) return;
    this.mcLandSelect.place(x * TILE, y * TILE);
    if (SRPGApp.history.FindActorPosition(x, y)) warHud()?.hideLandInfo();
    else warHud()?.showLandInfo(x, y);
  }

  // ---------------------------------------------------------------- objects on the field

  private updateMapElem(): void {
    const { elem_list, game_isFinish } = SRPGApp.history;
    // After the battle the campaign's list is already empty, but the field stays unchanged until the player leaves it.
    if (game_isFinish) return;
    takeBackExpired(elem_list);
    const { elementList } = this;
    if (
      elem_list.length === elementList.length &&
      elem_list.every((mapElement, index) => elementList[index]!.element === mapElement)
    )
      return;
    const sprites = elem_list.map(
      (element) =>
        elementList.find((sprite) => sprite.element === element) ?? this.addChild(new MapElemSprite(element)),
    );
    for (const oldSprite of elementList) if (!sprites.includes(oldSprite)) oldSprite.destroy();
    elementList.splice(0, elementList.length, ...sprites);
  }
}

/** Removes objects whose rounds are over. The original ground and object come back. */
function takeBackExpired(elements: MapElem[]): void {
  for (let index = 0; index < elements.length; index++) {
    const { xx, yy, lastland_id, lastbarrier_id, landchangeround } = elements[index]!;
    if (lastland_id === -1 || landchangeround !== 0) continue;
    elements.splice(index, 1);
    elements.push(new MapElem(xx, yy, lastbarrier_id, lastland_id));
    index -= 1;
  }
}
