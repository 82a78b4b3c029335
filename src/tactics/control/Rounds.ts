/**
 * The course of a battle, step by step: the opening, the turns of the sides, defeated units, and the end of each round.
 */
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { Const } from '../Const';
import { ruleVariables } from '../data/ruleVariables';
import { GameRes } from '../GameRes';
import { SRPGApp } from '../SRPGApp';
import { EffectSlot } from '../unit/codes';
import type { HistoryActor } from '../unit/HistoryActor';
import { Sprite_SBattlerMove } from '../unit/Sprite_SBattlerMove';
import type { BattleControler } from './BattleControler';
import { EVENTS, WarState } from './states';
import { waiting, warHud } from './surroundings';

/** Remaining steps of the opening when the horns sound, and when the units appear. */
const HORNS = 200;
const UNITS_APPEAR = 100;
/** Steps between two units that leave the field. */
const PAUSE = 10;

const FIRST_HOUR = 2;
const LAST_HOUR = 25;
const FORMATION_ROUNDS = 2;
const NOTHING_SUITS = 0;
const SKY_ONLY = 2;

const STEPS: Readonly<Record<WarState, (this: BattleControler) => void>> = {
  [WarState.INIT]() {
    if (this.script_handler.RunScript()) return;
    SRPGApp.history.LeaveOutUnplaced();
    SRPGApp.history.SetCurRound(1);
    warHud()?.updateTopRound(1, SRPGApp.history.GetMaxRound());
    warHud()?.paintActor();
    this.RoundStartOwn();
    this.battle_state = WarState.SHOW_START_OWN;
  },
  [WarState.SHOW_BATTLE_START]() {
    this.autorun_wait_frame -= 1;
    if (this.autorun_wait_frame === HORNS) services.Chess.getInstance().playSound(GameRes.SOUND_BATTLE_START);
    if (this.autorun_wait_frame === UNITS_APPEAR) this.scr?.GenerateActorList();
    if (this.autorun_wait_frame === 0) this.EnterBattle();
  },
  [WarState.SHOW_START_OWN]() {
    const { history } = SRPGApp;
    if (history.GetCurRound() === 1) for (const unit of Object.values(history.actors)) unit.skill_use_round.fill(0);
    history.changeAir(this.GetActorChangeWeatherId(), true);
    warHud()?.updateWeather();
    beginTurn(this, Const.ACTOR_RELATION_OWN);
  },
  [WarState.SHOW_START_ENEMY]() {
    beginTurn(this, Const.ACTOR_RELATION_ENEMY);
  },
  [WarState.ACTOR_RECOVER]() {
    if (isPlaying(this)) return;
    const { history } = SRPGApp;
    const isEnemy = history.curActionSide === Const.ACTOR_RELATION_ENEMY;
    this.battle_state = WarState.SPECIAL_OCCU_RECOVER;
    this.script_handler.ClearScriptList();
    this.script_handler.GenerateScriptListSpecialOccuActorState(
      isEnemy ? Const.ACTOR_RELATION_ENEMY : Const.ACTOR_RELATION_OWN,
      history,
    );
  },
  [WarState.SPECIAL_OCCU_RECOVER]() {
    if (isPlaying(this)) return;
    this.script_handler.ClearScriptList();
    this.runEvents();
  },
  [WarState.RUN_SCRIPT]() {
    if (isPlaying(this)) {
      this.need_run_script = 1;
    } else if (this.need_run_script) {
      this.need_run_script = 0;
      this.runEvents();
    } else if (this.need_round_add) this.endRound();
    else {
      // The script may have added or removed units.
      warHud()?.paintActor();
      SRPGApp.history.cur_actor = null;
      this.autorun_wait_frame = 0;
      this.battle_state = WarState.ACTOR_LEAVE;
    }
  },
  [WarState.ACTOR_LEAVE]() {
    if (this.isTimeUp()) this.letLeave();
  },
  [WarState.WAIT_COMMAND]() {
    Sprite_SBattlerMove.normal_frame += 1;
    const side = SRPGApp.history.curActionSide;
    if (side === Const.ACTOR_RELATION_FRIEND) this.playFriend();
    else if (side === Const.ACTOR_RELATION_ENEMY) this.playEnemy();
    else this.watchOwnTurn();
  },
  [WarState.SHOW_ATTACK_REGION]() {
    Sprite_SBattlerMove.normal_frame += 1;
    if (services.BattleControler.auto_running) this.chooseByItself();
    else this.tapOnTarget();
  },
  [WarState.ACTOR_MOVE]() {
    if (!this.isTimeUp()) return;
    if (services.BattleControler.auto_running) return this.arriveByItself();
    const { cur_actor, var2, game_state } = SRPGApp.history;
    const unit = cur_actor!;
    if (var2[ruleVariables.noButtons] === 1 && unit.action_finished) {
      this.battle_state = WarState.WAIT_COMMAND;
      return;
    }
    this.battle_state = WarState.SHOW_ATTACK_REGION;
    warHud()?.showActorButton(unit);
    const { OPEN_WEATHER_TERRAIN_SUIT_EFFECT: suits } = SRPGApp.modConst;
    if (suits !== NOTHING_SUITS && suits !== SKY_ONLY && game_state === Const.GAME_STATE_BATTLE)
      unit.UpdataGoodEffect();
    if (!this.ai.mostGain?.gains.length) return this.standsToAct();
    // The player has already chosen the target, so the unit attacks immediately.
    this.isMoveEnd = true;
    this.tapOnTarget();
  },
  [WarState.SHOW_ACTION_GAIN]() {
    if (services.BattleControler.auto_running && this.isTimeUp()) this.tapOnTarget();
  },
  [WarState.DO_ACTION]() {
    if (this.script_handler.RunScript()) return;
    this.isMoveEnd = false;
    this.script_handler.ClearScriptList();
    this.doAction();
  },
};

/** Runs the current list of commands. Returns true while it continues. Taps are ignored then. */
function isPlaying({ script_handler }: BattleControler): boolean {
  services.BattleControler.auto_running = false;
  if (script_handler.RunScript()) return true;
  services.BattleControler.auto_running = true;
  return false;
}

function beginTurn(battle: BattleControler, side: number): void {
  const { history } = SRPGApp;
  battle.battle_state = WarState.ACTOR_RECOVER;
  history.curActionSide = side;
  battle.view_before = null;
  if (side === Const.ACTOR_RELATION_OWN) history.ShowUnits(history.battleOwn);
  // The units of the other camp can act again.
  warHud()?.paintActor();
  battle.script_handler.GenerateScriptListActorState(side, history);
}

function readyAgain(side: readonly HistoryActor[]): void {
  for (const unit of side) {
    unit.style = Const.ACTOR_STATE_NORMAL;
    unit.action_finished = unit.iTwiceAction = 0;
    unit.iActionNum = -1;
  }
}

export const Rounds = {
  /** Runs one step of 1/60 s. */
  Ontimer(): void {
    if (this.battle_state !== null && !waiting()?.updateWaitMode()) STEPS[this.battle_state].call(this);
  },
  /** Counts the remaining steps down. Returns true only once, when none are left. */
  isTimeUp(): boolean {
    this.autorun_wait_frame -= 1;
    return this.autorun_wait_frame === -1;
  },
  runEvents(): void {
    const { curActionSide, scr_x: x, scr_y: y } = SRPGApp.history;
    if (curActionSide === Const.ACTOR_RELATION_OWN) this.view_before ??= { x, y };
    this.battle_state = WarState.RUN_SCRIPT;
    this.script_handler.SetScriptList(EVENTS);
  },

  /** Ends the opening. The script then sets up the battle. */
  EnterBattle(): void {
    SRPGApp.history.initilized = 1;
    SRPGApp.history.game_state = Const.GAME_STATE_BATTLE;
    this.battle_state = WarState.INIT;
  },

  // ---------------------------------------------------------------- turns

  /**
   * Allows the enemies to act again in their next turn. `RoundStartEnemy` does the same for the player's units and
   * friends.
   */
  RoundStartOwn(): void {
    readyAgain(SRPGApp.history.battleEnemy);
  },
  RoundStartEnemy(): void {
    readyAgain(SRPGApp.history.battleOwn);
    readyAgain(SRPGApp.history.battleFriend);
  },
  RoundStartFriend(): void {
    SRPGApp.history.curActionSide = Const.ACTOR_RELATION_FRIEND;
    SRPGApp.history.cur_actor = null;
    this.runEvents();
  },
  /** Starts the friends' turn after the player has ended his own. */
  RoundStartFriendNew(): void {
    this.RoundStartFriend();
  },
  /** Weather caused by an effect of one of the player's units, or -1. */
  GetActorChangeWeatherId(): number {
    const weathers = SRPGApp.history.battleOwn
      .filter(({ hide }) => hide !== 1)
      .map((unit) => unit.good_effects[EffectSlot.CHANGE_WEATHER] ?? 0);
    return (weathers.find((weather) => weather >= 1 && weather <= 5) ?? 0) - 1;
  },

  endRound(): void {
    const { history } = SRPGApp;
    const { var2 } = history;
    history.SetCurRound(-1, 1);
    for (const element of history.elem_list) if (element.landchangeround > 0) element.landchangeround -= 1;
    if (history.cur_time >= FIRST_HOUR) {
      history.cur_time = history.cur_time >= LAST_HOUR ? FIRST_HOUR : history.cur_time + 1;
    }
    if (var2[ruleVariables.eclipseRounds]) {
      var2[ruleVariables.eclipseRounds]! -= 1;
      if (var2[ruleVariables.eclipseRounds]! <= 0) {
        history.cur_air = var2[ruleVariables.weatherBefore]!;
        var2[ruleVariables.eclipseRounds] = 0;
        history.GetWeatherSuitEffect();
      }
    }
    if (SRPGApp.modConst.OPEN_WEATHER_TERRAIN_SUIT_EFFECT === 1) {
      for (const unit of Object.values(history.actors)) unit.UpdataGoodEffect();
    }
    this.need_round_add = 0;
    this.RoundStartOwn();
    this.battle_state = WarState.SHOW_START_OWN;
    this.autorun_wait_frame = Const.TIMER_SHOW_START_FRAME;
    if (history.cur_array_times > FORMATION_ROUNDS) {
      history.cur_array = -1;
      history.cur_array_times = 0;
    } else if (history.cur_array_times > 0) history.cur_array_times += 1;
  },

  // ---------------------------------------------------------------- defeated units

  /**
   * Lets defeated units leave one after another, some of them with last words. Then the script checks the state of the
   * battle.
   */
  letLeave(): void {
    const { history } = SRPGApp;
    if (!history.cur_actor) {
      const fallen = history.getNextDeadActor();
      const isOwn = fallen?.relation === Const.ACTOR_RELATION_OWN;
      const words = isOwn ? SRPGApp.trData.actors[fallen.actor_id]?.retreat_word : '';
      if (words && GameDataManager.gameMessage?.isBusy()) {
        // A new message would replace the one that is still visible.
        this.autorun_wait_frame = 0;
        return;
      }
      history.cur_actor = fallen;
      if (fallen && words) {
        fallen.retreatTimes += 1;
        this.scr?.showInfo(words, 0, fallen.actor_id);
        this.autorun_wait_frame = 0;
        return;
      }
    }
    const leaver = history.cur_actor;
    if (leaver) {
      const isLeader = leaver.actor_id === history.own_skipper_index;
      const length = leaver.setState(isLeader ? Const.ACTOR_STATE_LEAVE_DEAD : Const.ACTOR_STATE_LEAVE_NORMAL);
      this.autorun_wait_frame = length + PAUSE;
      history.cur_actor = null;
      this.need_run_script = 1;
    } else if (this.need_run_script) {
      this.need_run_script = 0;
      this.runEvents();
      warHud()?.paintActor();
    } else {
      this.battle_state = WarState.WAIT_COMMAND;
      this.autorun_wait_frame = 1;
    }
  },
} satisfies ThisType<BattleControler>;
