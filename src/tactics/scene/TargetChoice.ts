/**
 * Decides what a tap means while a unit is selected: first the tile to which it walks, then its target. If something
 * isn't possible, a message tells why.
 */
import { toast } from '../../app/popups/toast';
import { services } from '../../services';
import { Const } from '../Const';
import { ActionGain } from '../combat/ActionGain';
import type { ActionSingleGain } from '../combat/ActionSingleGain';
import { WarState } from '../control/states';
import { isThrown } from '../data/goodUses';
import type { Point } from '../data/records';
import { GameRes } from '../GameRes';
import { SRPGApp } from '../SRPGApp';
import type { HistoryActor } from '../unit/HistoryActor';
import { Sprite_SBattlerMove } from '../unit/Sprite_SBattlerMove';
import { areaOfGood, isWithin } from './areas';
import type { Scene_SBattle } from './Scene_SBattle';

const play = (sound: number) => services.Chess.getInstance().playSound(sound);
export const click = () => play(GameRes.SOUND_LEFT_MOUSE_CLICK);

function refuse(words: string): void {
  toast(words);
  play(GameRes.SOUND_MOUSE_CLICK_ERROR);
}

/** Messages for the player's units that can't walk any more. */
const SPENT: readonly (readonly [state: 'action_finished' | 'state_puzzle' | 'state_obfuscation', words: string])[] = [
  ['action_finished', '行动已经结束'],
  ['state_puzzle', '混乱'],
  ['state_obfuscation', '昏迷'],
];
const STRANGERS: Readonly<Record<number, string>> = {
  [Const.ACTOR_RELATION_FRIEND]: '这是友军部队',
  [Const.ACTOR_RELATION_ENEMY]: '这是敌军部队',
};

const NOT_FOR_ALLIES = '此物品不能用于己方部队';

/** Messages for actions that are impossible for a target. */
const STRICT: readonly (readonly [
  holds: (gain: ActionSingleGain) => unknown,
  words: (gain: ActionSingleGain) => string,
])[] = [
  [(gain) => gain.land_strict, () => '此地无法使用'],
  [(gain) => gain.level_strict === -1, () => '已经到达最大等级'],
  [(gain) => gain.level_strict, (gain) => `要求等级${gain.level_strict}级`],
  [(gain) => gain.air_strict, () => '天气限制'],
  [(gain) => gain.enemy_skipper_strict, () => '无法对主将使用'],
  [(gain) => gain.job_strict, () => '无法使用'],
];

function refusalOf(gain: ActionSingleGain, { x, y }: Point): string | undefined {
  const returning = gain.actor_relive && SRPGApp.history.FindActor(gain.actor_relive_id);
  if (returning && !returning.MapisMoveable(x, y)) return '此地无法使用';
  return STRICT.find(([holds]) => holds(gain))?.[1](gain);
}

export const TargetChoice = {
  onAttack(_x: number, _y: number): void {
    const tile = { x: this.point_x, y: this.point_y };
    if (this.handler.isMoveEnd) this.chooseTarget(tile);
    else this.chooseWay(tile);
  },

  // ---------------------------------------------------------------- the walk

  chooseWay(tile: Point): void {
    const { history } = SRPGApp;
    const actor = history.cur_actor!;
    const unitThere = history.FindActorPosition(tile.x, tile.y);
    if (unitThere === actor) return;
    if (!unitThere) return this.walkTo(actor, tile);
    if (unitThere.is_aim && actor.relation === Const.ACTOR_RELATION_OWN)
      return this.walkTo(actor, this.tileAgainst(unitThere));
    this.choose(unitThere);
  },
  /** Selects a unit. Units of all sides can be selected. */
  choose(unit: HistoryActor): void {
    SRPGApp.history.cur_actor = unit;
    this.handler.ShowMoveRegion();
    if (!services.BattleControler.auto_running) click();
  },
  /** The best tile from which to attack a target. The attack follows after the walk. */
  tileAgainst(target: HistoryActor): Point {
    const { ai } = this.handler;
    ai.mostGain = new ActionGain();
    for (const offer of ai.gainList)
      if (offer.gains[0]?.oppo_actor === target) ai.UpdateMostGain(ai.mostGain, offer, offer.moveIndex);
    return Sprite_SBattlerMove.moveList![ai.mostGain!.moveIndex]!.point;
  },
  walkTo(actor: HistoryActor, { x, y }: Point): void {
    const battle = this.handler;
    const index = Sprite_SBattlerMove.moveList?.findIndex(({ point }) => point.x === x && point.y === y) ?? -1;
    const isOwn = actor.relation === Const.ACTOR_RELATION_OWN;
    if (!isOwn && SRPGApp.history.curActionSide === actor.relation)
      return battle.MoveActor(battle.ai.mostGain!.moveIndex);
    const refusal = isOwn ? SPENT.find(([state]) => actor[state])?.[1] : STRANGERS[actor.relation];
    if (!refusal && index >= 0) {
      battle.MoveActor(index);
      click();
      return;
    }
    this.cancel();
    if (refusal && index >= 0) refuse(refusal);
  },

  // ---------------------------------------------------------------- the target

  chooseTarget(tile: Point): void {
    const battle = this.handler;
    const gain = battle.getSingleGain(tile.x, tile.y, 0);
    this.spriteset.updateAttackRegion();
    if (!gain) return this.explain(tile);
    // Goods for enemies are also offered for the unit itself, which they would only harm.
    const isThrownAtItself =
      battle.curGood && isThrown(battle.curGood) && gain.oppo_actor === SRPGApp.history.cur_actor;
    const refusal = isThrownAtItself ? NOT_FOR_ALLIES : refusalOf(gain, tile);
    if (refusal) return refuse(refusal);
    // The message about a unit that can't act is already visible.
    if (!battle.getSingleGain(tile.x, tile.y, 1)) return;
    battle.ActorDoAction();
    click();
  },
  /**
   * Explains why a tapped tile isn't possible. If there is a unit within reach that can't be a target, the player can
   * continue to choose. A tap on any other tile ends the choice.
   */
  explain(tile: Point): void {
    const { history } = SRPGApp;
    const { curGood, curSkill } = this.handler;
    const actor = history.cur_actor!;
    const isChosen = !!(curGood || curSkill);
    const isOnActor = actor.x === tile.x && actor.y === tile.y;
    if (!isChosen && (isOnActor || SRPGApp.trData.hitArea[actor.getAttackAreaId()]!.length < 0)) return;
    const words = this.wrongTarget(tile);
    if (words) return refuse(words);
    // Has to be checked before the walk is undone, because after that the unit itself may stand there.
    const isAnybodyThere = !!history.FindActorPosition(tile.x, tile.y);
    this.cancel();
    if (isAnybodyThere) refuse(isChosen ? '不在使用范围内' : '不在攻击范围内');
  },
  wrongTarget(tile: Point): string {
    const { history, trData } = SRPGApp;
    const { curGood, curSkill } = this.handler;
    const actor = history.cur_actor!;
    const ally = history.FindOwnActorPosition(actor, tile.x, tile.y);
    const opponent = history.FindOppoActorPosition(actor, tile.x, tile.y);
    if (curGood) {
      if (!isWithin(areaOfGood(curGood, actor), actor, tile)) return '';
      if (isThrown(curGood)) return ally ? NOT_FOR_ALLIES : '';
      return opponent ? '此物品不能用于敌方部队' : '';
    }
    if (!curSkill) return ally && trData.hitArea[actor.getAttackAreaId()]!.length > 0 ? '不能攻击己方部队' : '';
    if (!isWithin(trData.hitArea[curSkill.use_region], actor, tile)) return '';
    if (curSkill.use_region && opponent) return '此技能不能用于敌方部队';
    return ally ? '此技能不能用于己方部队' : '';
  },

  // ---------------------------------------------------------------- undoing

  /** Undoes one step: the unit returns to its previous tile, or is no longer selected. */
  cancel(): void {
    this.RpointerPressed(0, SRPGApp.screen_size_y - 1);
  },
  RpointerPressed(px: number, py: number): void {
    const { history } = SRPGApp;
    const battle = this.handler;
    const { ai } = battle;
    this.pointerDragged(px, py);
    services.BattleControler.ClearGain();
    if (history.curActionSide !== Const.ACTOR_RELATION_OWN) return;
    this.curPointActor = history.FindActorPosition(this.point_x, this.point_y);
    ai.ClearGainList();
    battle.curSkill = battle.curGood = null;
    // A unit that has already acted can only give up its remaining attacks.
    if (ai.skill_double_hit) battle.battle_state = WarState.DO_ACTION;
    else if (battle.isMoveEnd) {
      battle.CancelMoveActor();
      battle.ShowMoveRegion();
    } else battle.CancelMoveRegion();
    play(GameRes.SOUND_RIGHT_MOUSE_CLICK);
  },
} satisfies ThisType<Scene_SBattle>;
