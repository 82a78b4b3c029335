/**
 * Runs one battle. It never waits: each step does a little, and animations and countdowns go on in the next ones. The
 * stage's script decides who has won.
 */
import { withParts } from '../../engine/base/withParts';
import { services } from '../../services';
import { staticsPerLogin } from '../../state/login';
import type { BattleAI } from '../combat/BattleAI';
import type { GoodAttr } from '../data/GoodAttr';
import type { Point } from '../data/records';
import type { SkillAttr } from '../data/SkillAttr';
import { SRPGApp } from '../SRPGApp';
import { Answers } from './Answers';
import { Chain } from './Chain';
import { ComputerTurns } from './ComputerTurns';
import { Execution } from './Execution';
import { abortBattle } from './leaveBattle';
import { PlayerCommands } from './PlayerCommands';
import { Rounds } from './Rounds';
import { Series } from './Series';
import { BattleState, SET_UP } from './states';
import { type BattleField, type CommandRunner, waiting } from './surroundings';

class Battle {
  /** The field that shows the battle. */
  scr: BattleField | null = null;
  ai!: BattleAI;
  readonly script_handler: CommandRunner;
  /** Current state; null until the stage's script has been loaded. */
  battle_state: BattleState | null = null;
  /** Steps that the current state still waits. */
  autorun_wait_frame = 0;

  /** True when the unit has finished its walk and acts from its tile. */
  isMoveEnd = false;
  /** Tile from which the unit started. */
  last_x = 0;
  last_y = 0;
  curSkill: SkillAttr | null = null;
  curGood: GoodAttr | null = null;

  /** The player's view before a script took over in his turn. */
  view_before: Point | null = null;

  /** 1 when the script must run its tests once more. After that the round ends, if `need_round_add` is set. */
  need_run_script = 0;
  need_round_add = 0;
  /** Health that the last answer has cost the unit that gave it. */
  back_attack_hurt_back = 0;

  constructor() {
    this.script_handler = new services.ScriptHandler();
  }
}

export class BattleControler extends withParts(
  Battle,
  Rounds,
  PlayerCommands,
  ComputerTurns,
  Execution,
  Answers,
  Chain,
  Series,
) {
  /** The running battle, or null. */
  static sBattleCtrl: BattleControler | null = null;
  /** True while units move by themselves. The player's taps don't count then. */
  static auto_running = false;
  /** True while the computer plays the own side as well. */
  static tuoGuan = false;
  static OPEN_BATTLESCENE_CG = false;

  constructor(callback: ((battle: BattleControler) => void) | null = null) {
    super();
    SRPGApp.history.initilized = 0;
    this.script_handler.LoadSFile(SRPGApp.history.game_scene, (script) => this.onSFileComplete(callback, script));
    SRPGApp.history.battle_name = SRPGApp.getCurrentSenceTitle();
    waiting()?.setWaitMode('');
  }

  onInit(): void {
    BattleControler.sBattleCtrl = this;
  }
  onDestroy(): void {
    if (BattleControler.sBattleCtrl === this) BattleControler.sBattleCtrl = null;
  }

  /** Starts the battle when its script has been loaded. If the script or the ground is missing, the battle is left. */
  private onSFileComplete(callback: ((battle: BattleControler) => void) | null, script: unknown): void {
    if (script === null) return abortBattle();
    this.battle_state = BattleState.INIT;
    this.script_handler.SetScriptList(SET_UP);
    callback?.(this);
  }

  /** Clears the preview of an action on all units. */
  static ClearGain(): void {
    if (!BattleControler.sBattleCtrl) return;
    for (const unit of Object.values(SRPGApp.history.actors)) {
      unit.hp_gain = unit.mp_gain = 0;
      unit.cur_probability = -1;
      unit.is_aim = false;
    }
  }
}

staticsPerLogin(BattleControler);

declare module '../../services' {
  interface Services {
    BattleControler: typeof BattleControler;
  }
}
services.BattleControler = BattleControler;
