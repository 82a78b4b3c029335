/** The minimap with all units, and the description of the ground of a tapped tile. */
import type { DrawList } from '../../engine/display/DrawList';
import { DisplayNode, loader, tween } from '../../engine/index';
import { theme } from '../../engine/theme/theme';
import { Const } from '../Const';
import { EffectType } from '../data/effectIds';
import { preferences } from '../preferences';
import { SRPGApp } from '../SRPGApp';
import type { HistoryActor } from '../unit/HistoryActor';
import type { NewBattleMenuLayer } from './NewBattleMenuLayer';

/** Size of a tile in pixels, in the picture of the field and on the minimap. */
const TILE = 48;
const SMALL_TILE = 12;
const SCALE = SMALL_TILE / Const.SCENE_TILE_WIDTH;
/** Border around the minimap, and the space that it fills for fields of any size. */
const RIM = 10;
const ROOM = { width: 340, height: 230 };
const SLIDE = 250;

/** Colours of the player's units, friends and enemies on the minimap. */
const MARKS = ['#00ff00', '#ffa500', '#0000ff'] as const;
const DONE = '#000000';

/**
 * Marks a unit with a square. If the unit has acted, there is a black square inside. If it is defeated after its
 * action, the black square stays until the end of the turn.
 */
function drawUnit(list: DrawList, { x, y, hide, action_finished, relation }: HistoryActor): void {
  const [left, top] = [x * SMALL_TILE, y * SMALL_TILE];
  if (hide !== 1) list.drawRect(left, top, SMALL_TILE, SMALL_TILE, MARKS[relation] ?? DONE);
  if (action_finished) list.drawRect(left + 1, top + 1, SMALL_TILE - 1, SMALL_TILE - 1, DONE);
}

/** Percentage that a ground restores in each round. If there are several effects, the last one counts. */
const recoveryOnGround = (seids: readonly number[], type: number): number => {
  const effects = seids.flatMap((seid) => SRPGApp.trData.Init_seid[seid] ?? []);
  return effects.findLast((effect) => effect.type === type)?.special_effe[0] ?? 0;
};

export const SmallMap = {
  updateMiniMap(_id: number): void {
    const { miniMap, miniMap_frame } = this._battleMenuNode.signs;
    this.actorSprite?.destroy();
    this.viewSprite?.destroy();
    this.framed = '';
    this.actorSprite = miniMap.addChild(new DisplayNode());
    this.viewSprite = miniMap.addChild(new DisplayNode());
    loader.withImage(SRPGApp.history.imgBG, (picture) => {
      if (this.destroyed) return;
      if (!picture) return console.log('没有图片资源');
      const [width, height] = [picture.width / 4, picture.height / 4];
      miniMap.texture = picture;
      miniMap.setSize(width, height);
      miniMap_frame.setSize(width + 2 * RIM, height + 2 * RIM);
      miniMap_frame.scale(Math.min(ROOM.width / width, ROOM.height / height));
      // The minimap may still be open from the previous battle.
      if (!this.isMiniMapShow && preferences.smallMap.isOn) this.showMiniMap();
    });
  },
  /** Slides the minimap into the screen or out of it. */
  showMiniMap(): void {
    const { miniMap_frame, minMapButton } = this._battleMenuNode.signs;
    this.isMiniMapShow = !this.isMiniMapShow;
    const width = miniMap_frame.width * miniMap_frame.scaleX;
    tween(miniMap_frame, { right: this.isMiniMapShow ? 0 : -width }, SLIDE);
    minMapButton.visible = !this.isMiniMapShow;
  },
  paintActor(): void {
    if (!this.actorSprite) return;
    const { battleOwn, battleFriend, battleEnemy } = SRPGApp.history;
    const list = this.actorSprite.graphics.clear();
    for (const unit of [...battleOwn, ...battleFriend, ...battleEnemy]) drawUnit(list, unit);
  },

  /** Draws a frame around the visible part of the field. */
  frameView(): void {
    if (!this.viewSprite) return;
    const { scr_x, scr_y, map_width, map_height } = SRPGApp.history;
    const [left, top] = [scr_x, scr_y].map((pixels) => Math.max(0, pixels) * SCALE) as [number, number];
    const width = Math.min((SRPGApp.screen_size_x + Math.min(0, scr_x)) * SCALE, map_width * SMALL_TILE - left);
    const height = Math.min((SRPGApp.screen_size_y + Math.min(0, scr_y)) * SCALE, map_height * SMALL_TILE - top);
    const frame = [left, top, width, height] as const;
    if (this.framed === String(frame)) return;
    this.framed = String(frame);
    const { graphics } = this.viewSprite;
    graphics
      .clear()
      .drawRect(...frame, null, theme.color.ink, 3)
      .drawRect(...frame, null, theme.color.goldLight, 1.4);
  },

  showlandInfo(_x: number, _y: number): void {
    this._battleMenuNode.signs.Panel_Map_Info.visible = true;
  },
  hideLandInfo(): void {
    this._battleMenuNode.signs.Panel_Map_Info.visible = false;
  },
  updataLand(x: number, y: number): void {
    const { history } = SRPGApp;
    if (history.map_array?.[y]?.[x] === undefined) return;
    const { signs } = this._battleMenuNode;
    const land = history.getLandAttr(x, y);
    loader.withImage(history.imgBG, (picture) => {
      if (this.destroyed) return;
      if (picture) signs.maplandSprite.texture = picture.part(x * TILE, y * TILE, TILE, TILE);
      else console.log('没有图片资源');
    });
    signs.num_hp.text = String(recoveryOnGround(land.seid, EffectType.ROUND_HEALS));
    signs.num_mp.text = String(recoveryOnGround(land.seid, EffectType.ROUND_GIVES_MANA));
    signs.mapProperty.forEach((icon, kind) => {
      icon.gray = !land.effect.includes(kind);
    });
    signs.mapType.text = land.landform_name ?? '';
    signs.posation.text = `(${x},${y})`;
  },
} satisfies ThisType<NewBattleMenuLayer>;
