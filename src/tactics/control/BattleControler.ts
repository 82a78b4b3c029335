/**
 * Runs a battle in small steps. It never waits: animations and countdowns continue in later steps. The script of the
 * stage decides who has won.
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
import { SET_UP, WarState } from './states';
import { type CommandRunner, type WarField, waiting } from './surroundings';

class Battle {
  /** The field that shows the battle. */
  scr: WarField | null = null;
  ai!: BattleAI;
  readonly script_handler: CommandRunner;
  /** Current state, or null until the script of the stage has been loaded. */
  battle_state: WarState | null = null;
  /** Remaining steps that the current state waits. */
  autorun_wait_frame = 0;

  /** True when the unit has finished its walk and can act from its tile. */
  isMoveEnd = false;
  /** Tile on which the unit started. */
  last_x = 0;
  last_y = 0;
  curSkill: SkillAttr | null = null;
  curGood: GoodAttr | null = null;

  /** The player's view before a script moved it during his turn. */
  view_before: Point | null = null;

  /**
   * `need_run_script` is 1 if the script must run its tests again. If `need_round_add` is set, the round ends after
   * that.
   */
  need_run_script = 0;
  need_round_add = 0;
  /** Health that the last counterattack cost the unit that made it. */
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
  /** True while units move automatically. The player's taps are ignored then. */
  static auto_running = false;
  /** True while the computer also plays the player's side. */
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

  /**
   * Starts the battle when its script has been loaded. If the script or the ground is missing, the battle is aborted.
   */
  private onSFileComplete(callback: ((battle: BattleControler) => void) | null, script: unknown): void {
    if (script === null) return abortBattle();
    this.battle_state = WarState.INIT;
    this.script_handler.SetScriptList(SET_UP);
    callback?.(this);
  }

  /** Clears the preview of an action for all units. */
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
