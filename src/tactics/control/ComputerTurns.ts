/** Plays units for the computer. They walk and attack by taps on the field, like those of the player. */
import { services } from '../../services';
import { Const } from '../Const';
import { ONLY_MOVES } from '../combat/choice/Comparison';
import { SIEGE_BEGINS } from '../combat/codes';
import { SRPGApp } from '../SRPGApp';
import type { HistoryActor } from '../unit/HistoryActor';
import { Sprite_SBattlerMove } from '../unit/Sprite_SBattlerMove';
import type { BattleControler } from './BattleControler';
import { ENEMY_TURN, OWN_TURN, WarState } from './states';
import { warHud } from './surroundings';

/** Speed of the countdown before a walk. */
const HURRY = 2;

/**
 * For each side, tells whether a unit has nothing to do. If a friend stays where it is, the script gets a chance to
 * run.
 */
const IDLE: Readonly<Record<number, (index: number, targets: number) => boolean>> = {
  [Const.ACTOR_RELATION_OWN]: (index, targets) => index === -1 && !targets,
  [Const.ACTOR_RELATION_FRIEND]: (index) => index === -1,
  [Const.ACTOR_RELATION_ENEMY]: (index, targets) => index === -1 || (index === 0 && !targets),
};

export const ComputerTurns = {
  tapOn(unit: HistoryActor): void {
    this.scr?.autopointClicked(unit.xx(), unit.yy());
  },
  /** Taps the target of the chosen action. */
  tapOnTarget(): void {
    const target = this.ai.mostGain?.gains[0]?.oppo_actor;
    if (target) this.tapOn(target);
  },
  endSiege(): void {
    this.ai.need_siege = 0;
    if (this.ai.curActor) this.ai.curActor.siege_state = false;
  },

  // ---------------------------------------------------------------- turns of the sides

  playFriend(): void {
    const { history } = SRPGApp;
    services.BattleControler.auto_running = true;
    history.cur_actor ??= history.getNextActiveFriend();
    if (history.cur_actor) {
      this.playUnit(history.cur_actor, Const.ACTOR_RELATION_FRIEND);
      warHud()?.paintActor();
      return;
    }
    this.endSiege();
    warHud()?.showBattleTurn(history.GetCurRound(), ENEMY_TURN);
    warHud()?.paintActor();
    this.RoundStartEnemy();
    this.battle_state = WarState.SHOW_START_ENEMY;
    this.autorun_wait_frame = Const.TIMER_SHOW_START_FRAME;
  },
  playEnemy(): void {
    const { history } = SRPGApp;
    services.BattleControler.auto_running = true;
    history.cur_actor = history.getNextActiveEnemy();
    if (history.cur_actor) this.playUnit(history.cur_actor, Const.ACTOR_RELATION_ENEMY);
    else {
      const next = history.GetCurRound() + 1;
      this.need_round_add = 1;
      this.forgetChoice();
      this.runEvents();
      warHud()?.showBattleTurn(next, OWN_TURN);
      warHud()?.updateTopRound(next, history.GetMaxRound());
    }
    warHud()?.paintActor();
  },
  watchOwnTurn(): void {
    const { history } = SRPGApp;
    const { BattleControler } = services;
    if (this.view_before) history.LookBack(this.view_before);
    this.view_before = null;
    if (BattleControler.tuoGuan && !(history.getBattleEnemyNum() + history.getBattleAssistNum())) {
      BattleControler.tuoGuan = false;
      history.GetTerrainSuitEffect(0);
    }
    BattleControler.auto_running = BattleControler.tuoGuan;
    if (BattleControler.tuoGuan) {
      history.cur_actor = nextOwn();
      if (history.cur_actor) this.playUnit(history.cur_actor, Const.ACTOR_RELATION_OWN);
    }
    if (!history.getBattleOwnNum() || !history.getActiveOwnNum()) this.RoundStartFriend();
  },

  // ---------------------------------------------------------------- one unit

  playUnit(unit: HistoryActor, side: number): void {
    const { history, modConst } = SRPGApp;
    const { ai } = this;
    if (modConst.MERIDO_WEIGONG) {
      ai.need_siege = SIEGE_BEGINS;
      unit.siege_state = true;
    }
    ai.GenerateMoveList(unit);
    ai.GenerateMostGain();
    if (unit.actor_only_move === ONLY_MOVES) Object.assign(ai.mostGain!, { gains: [], skill: null });
    const { moveIndex = -1, gains = [], skill = null } = ai.mostGain ?? {};
    if (side !== Const.ACTOR_RELATION_OWN) this.curSkill = skill;
    if (IDLE[side]!(moveIndex, gains.length)) {
      this.SetActionfinish();
      Sprite_SBattlerMove.clearMoveList();
      history.cur_actor = null;
      if (side === Const.ACTOR_RELATION_OWN) this.curSkill = this.curGood = null;
      return;
    }
    history.CheckPosActor(unit);
    this.tapOn(unit);
  },

  /** Taps the chosen tile and then the chosen target. */
  chooseByItself(): void {
    const { mostGain } = this.ai;
    const unit = SRPGApp.history.cur_actor;
    if (!mostGain || !unit) return this.finishWithoutAction();
    const { point, gains } = mostGain;
    if (this.isMoveEnd) {
      this.battle_state = WarState.SHOW_ACTION_GAIN;
      this.autorun_wait_frame = Const.TIMER_SHOW_ATTACK_REGION;
    } else if (point.x === unit.x && point.y === unit.y) {
      this.autorun_wait_frame = 0;
      if (gains.length) this.isMoveEnd = true;
      else this.finishWithoutAction();
    } else if (this.autorun_wait_frame > 0) this.autorun_wait_frame -= HURRY;
    else this.scr?.autopointClicked(point.x * Const.SCENE_TILE_WIDTH, point.y * Const.SCENE_TILE_WIDTH);
  },
  arriveByItself(): void {
    if (!this.ai.mostGain?.gains.length) return this.finishWithoutAction();
    this.battle_state = WarState.SHOW_ATTACK_REGION;
    this.autorun_wait_frame = Const.TIMER_SHOW_ATTACK_REGION;
  },
  finishWithoutAction(): void {
    this.SetActionfinish();
    this.forgetChoice();
    this.runEvents();
  },
  forgetChoice(): void {
    this.curSkill = this.curGood = null;
    Sprite_SBattlerMove.clearMoveList();
  },
} satisfies ThisType<BattleControler>;

/**
 * The next unit of the player to act. A unit that has started its turn continues it. A unit that can only move is
 * skipped, and its turn ends.
 */
function nextOwn(): HistoryActor | null {
  const { history } = SRPGApp;
  const { cur_actor: current } = history;
  const isHelpless = !!(current?.state_puzzle || current?.state_obfuscation);
  const goesOn = current && !current.action_finished && !isHelpless && history.battleOwn.includes(current);
  const unit = goesOn ? current : history.getNextActiveOwn();
  if (!unit?.actor_only_move) return unit;
  unit.action_finished = 1;
  unit.actor_only_move = 0;
  return history.getNextActiveOwn();
}
