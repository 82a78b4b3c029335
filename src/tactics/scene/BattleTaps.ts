/** Input on the battlefield. Dragging moves the view; a tap acts on a tile. The computer's units use taps as well. */
import { TouchInput } from '../../app/input/TouchInput';
import { toast } from '../../app/popups/toast';
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { Const } from '../Const';
import { farthestView, roomAround } from '../campaign/Camera';
import { isOpposed } from '../camps';
import { SIEGE_BEGINS } from '../combat/codes';
import type { BattleControler } from '../control/BattleControler';
import { WarState } from '../control/states';
import { warHud } from '../control/surroundings';
import { GameRes } from '../GameRes';
import { SRPGApp } from '../SRPGApp';
import { LandInfoView } from './LandInfoView';
import type { Scene_SBattle } from './Scene_SBattle';
import { click } from './TargetChoice';

const TILE = Const.SCENE_TILE_WIDTH;
/** Maximum distance that a finger may move during a tap, in pixels. */
const SLACK = 10;
const INFO_HEIGHT = 400;
const CHOOSING: readonly (WarState | null)[] = [WarState.WAIT_COMMAND, WarState.SHOW_ATTACK_REGION];

const tileAt = (pixel: number, tiles: number) => Math.floor(pixel / TILE).clamp(0, tiles - 1);
/** Limits the view to the map. It stops one pixel earlier than a view that is set by the game. */
const held = (position: number, tiles: number, view: number, least: number) =>
  Math.max(least, Math.min(position, Math.max(0, tiles * TILE - view - 1)));

export const BattleTaps = {
  // ---------------------------------------------------------------- the pointer

  updateInput(): void {
    const { x, y } = TouchInput;
    if (TouchInput.isTriggered()) this.pointerPressed(x, y);
    if (TouchInput.isPressed() && TouchInput.isMoved()) {
      if (Math.abs(x - this.last_x) + Math.abs(y - this.last_y) > SLACK) {
        this.point_moved = true;
        this.pointerPressDragged(x, y);
      }
    }
    if (!TouchInput.isReleased()) return;
    // The map may still be moving, so its current position on the screen counts, not its destination.
    if (!this.point_moved) this.pointerClicked(x - this.spriteset.x, y - this.spriteset.y);
    this.point_moved = false;
  },
  pointerPressed(x: number, y: number): void {
    this.pointerDragged(x, y);
    this.last_x = x;
    this.last_y = y;
    // A defeated unit may still speak while the battle continues. A press then only closes its message.
    this.point_moved = GameDataManager.gameMessage.isBusy();
  },
  pointerPressDragged(x: number, y: number): void {
    if (!CHOOSING.includes(this.handler.battle_state)) return;
    const { history, screen_size_x, screen_size_y } = SRPGApp;
    const least = farthestView(history);
    history.scr_x = held(history.scr_x + this.last_x - x, history.map_width, screen_size_x, least.x);
    history.scr_y = held(history.scr_y + this.last_y - y, history.map_height, screen_size_y - history.covered, least.y);
    this.spriteset.follow();
    this.last_x = x;
    this.last_y = y;
  },
  /** Stores the tile below a point of the stage, and the unit there. */
  pointerDragged(px: number, py: number): void {
    const { history } = SRPGApp;
    const margin = roomAround(history);
    const x = Math.floor((px - margin.x + history.scr_x) / TILE);
    const y = Math.floor((py - margin.y + history.scr_y) / TILE);
    if ((x === this.point_x && y === this.point_y) || !CHOOSING.includes(this.handler.battle_state)) return;
    this.point_x = x;
    this.point_y = y;
    this.curPointActor = history.FindActorPosition(x, y);
  },

  // ---------------------------------------------------------------- taps

  autopointClicked(x: number, y: number): void {
    this.lock = 1;
    this.pointerClicked(x, y);
    this.lock = 0;
  },
  /** Handles a tap on a pixel of the map. Returns 0 if the player can't tap now. */
  pointerClicked(x: number, y: number): number {
    const { history, trData } = SRPGApp;
    const hud = warHud();
    hud?.closeSomeLayer();
    const isOthersTurn = services.BattleControler.auto_running || history.curActionSide !== Const.ACTOR_RELATION_OWN;
    if (isOthersTurn && !this.lock && services.Script.getWaitMode() !== 'preBattle') return 0;
    this.point_x = tileAt(x, history.map_width);
    this.point_y = tileAt(y, history.map_height);
    const unit = history.FindActorPosition(this.point_x, this.point_y);
    this.curPointActor = unit;
    this.spriteset.setmcLandSelect(this.point_x, this.point_y);
    if (trData.lands.length) hud?.updateLand(this.point_x, this.point_y);
    if (unit) hud?.setActoridByPosition(unit.actor_id);

    const battle = this.handler;
    if (battle.battle_state === WarState.WAIT_COMMAND) this.chooseUnit();
    else if (battle.battle_state === WarState.SHOW_ATTACK_REGION) this.onAttack(x, y);
    else if (battle.battle_state === WarState.SHOW_ACTION_GAIN) {
      settleSiege(battle);
      battle.ActorDoAction();
    }
    return 1;
  },
  chooseUnit(): void {
    if (this.curPointActor) return this.choose(this.curPointActor);
    SRPGApp.history.CheckPos(this.point_x, this.point_y);
    click();
    if (this.landInfo) return;
    this.landInfo = new LandInfoView();
    this.landInfo.showInfo(this.point_x, this.point_y);
    this.showLandView(this.landInfo.at({ y: SRPGApp.screen_size_y - INFO_HEIGHT }));
  },
} satisfies ThisType<Scene_SBattle>;

/** Ends the siege, unless a second unit can attack the same neighbour, who has to be an opponent. */
function settleSiege({ ai }: BattleControler): void {
  const unit = SRPGApp.history.cur_actor;
  if (!SRPGApp.modConst.MERIDO_WEIGONG || ai.need_siege !== SIEGE_BEGINS) return;
  if (!unit || unit.relation === Const.ACTOR_RELATION_OWN) return;
  const target = ai.mostGain?.gains[0]?.oppo_actor;
  const isNear = !!target && Math.abs(target.x - unit.x) <= 1 && Math.abs(target.y - unit.y) <= 1;
  if (!isNear || !isOpposed(target, unit) || !target.RangeOfEnemy(unit.actor_id)) {
    ai.need_siege = 0;
    unit.siege_state = false;
    return;
  }
  services.Chess.getInstance().playSound(GameRes.SOUND_BATTLE_PREPARE_FINISH);
  toast('围攻');
}
