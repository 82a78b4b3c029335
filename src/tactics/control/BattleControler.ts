/**
 * Runs one battle. It never waits: each step does a little, and then something is seen, walked or counted down. Who has won
 * is for the stage's script to say.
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
  /** Where it is seen. */
  scr: BattleField | null = null;
  ai!: BattleAI;
  readonly script_handler: CommandRunner;
  /** Null until the stage's script has come. */
  battle_state: BattleState | null = null;
  /** Steps that the running state still waits. */
  autorun_wait_frame = 0;

  /** The unit acts from where it stands now. */
  isMoveEnd = false;
  /** Where it stood before. */
  last_x = 0;
  last_y = 0;
  curSkill: SkillAttr | null = null;
  curGood: GoodAttr | null = null;

  /** Where the player was looking when a script took over in his turn. */
  view_before: Point | null = null;

  /** The script has to look once more; after that the round is over. */
  need_run_script = 0;
  need_round_add = 0;
  /** What the last answer has cost whoever gave it. */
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
  /** The battle that runs, if any. */
  static sBattleCtrl: BattleControler | null = null;
  /** Something moves by itself: taps of the player don't count. */
  static auto_running = false;
  /** The computer plays the own side as well. */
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

  /** A battle whose script or ground is missing is left at once. */
  private onSFileComplete(callback: ((battle: BattleControler) => void) | null, script: unknown): void {
    if (script === null) return abortBattle();
    this.battle_state = BattleState.INIT;
    this.script_handler.SetScriptList(SET_UP);
    callback?.(this);
  }

  /** What would happen to the units is no longer shown. */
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
