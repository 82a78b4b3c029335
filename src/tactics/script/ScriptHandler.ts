/** Runs the commands of a battle or a story. In one step it runs all commands up to the first one that takes time. */
import { log } from '../../app/util/log';
import { services } from '../../services';
import type { SRPGHistory } from '../campaign/SRPGHistory';
import type { BattleAI } from '../combat/BattleAI';
import type { CommandRunner } from '../control/surroundings';
import { SRPGApp } from '../SRPGApp';
import type { Scene_Rede } from '../story/Scene_Rede';
import { REDE_STATE_ACTOR_MOVE, REDE_STATE_WAIT_COMMAND } from '../story/states';
import { codes } from './codes';
import { ScriptGenerater } from './generated/ScriptGenerater';
import type { Script } from './Script';
import { type ScriptLoaded, ScriptParser } from './ScriptParser';

/**
 * Maximum number of commands per step. A script with an endless loop is interrupted until the next step, so that the
 * page doesn't freeze.
 */
const MOST_IN_A_STEP = 100_000;

export class ScriptHandler implements CommandRunner {
  readonly script_parser = new ScriptParser();
  readonly script_generater = new ScriptGenerater();
  isEnd = false;
  script_lists: readonly Script[][] = [];
  cur_list: readonly Script[] | null = null;
  cur_script: Script | undefined;
  script_index = 0;
  /** Number of the selected list in the script file. */
  list_index = 0;

  // ---------------------------------------------------------------- lists

  LoadSFile(index: number, callback: ScriptLoaded): void {
    this.script_lists = this.script_parser.script_lists;
    this.script_parser.LoadSFile(index, callback);
  }
  LoadRFile(index: number, callback: ScriptLoaded): void {
    this.script_lists = this.script_parser.script_lists;
    this.script_parser.LoadRFile(index, callback);
  }

  private begin(list: readonly Script[]): void {
    this.cur_list = list;
    this.script_index = 0;
    this.cur_script = list[0];
  }
  SetScriptList(index: number): void {
    this.begin(this.script_lists[index] ?? []);
    this.list_index = index;
  }
  ClearScriptList(): void {
    this.cur_list = null;
  }

  GenerateScriptListFromAI(ai: BattleAI): void {
    this.script_generater.GenerateScriptListFromAI(ai);
    this.begin(this.script_generater.cur_list);
  }
  GenerateScriptListActorState(relation: number, history: SRPGHistory): void {
    this.script_generater.GenerateScriptListActorState(relation, history);
    this.begin(this.script_generater.cur_list);
  }
  GenerateScriptListSpecialOccuActorState(relation: number, history: SRPGHistory): void {
    this.script_generater.GenerateScriptListSpecialOccuActorState(relation, history);
    this.begin(this.script_generater.cur_list);
  }

  // ---------------------------------------------------------------- battles

  /** Runs the list. Returns true while it continues. */
  RunScript(): boolean {
    const list = this.cur_list;
    if (!list) return false;
    for (let done = 0; !this.isEnd; done++) {
      const command = list[this.script_index];
      if (!command) return this.endList();
      if (done === MOST_IN_A_STEP) return this.reportCircle(command);
      this.cur_script = command;
      const result = command.HandleScript();
      if (result > 0) return true;
      command.frame = 0;
      if (result < 0) this.TestFalse();
      if (this.script_index >= list.length - 1) return this.endList();
      this.script_index += 1;
      this.cur_script = list[this.script_index];
    }
    return true;
  }

  private endList(): false {
    SRPGApp.history.game_isFinish = SRPGApp.history.game_isFail = false;
    return false;
  }

  private reportCircle({ subScript }: Script): true {
    log(`剧本循环: ${this.list_index}, ${subScript}`);
    return true;
  }

  // ---------------------------------------------------------------- stories

  /** Runs a list of a story. Returns false when the story is over, or when figures have to arrive first. */
  RunRScript(scene: Scene_Rede): boolean {
    const areWalking = () =>
      scene.rede_state === REDE_STATE_ACTOR_MOVE && this.cur_script?.cmd !== codes.CMD_ACTOR_MOVE;
    const list = this.cur_list;
    if (!list || areWalking()) return false;
    let lastCode = -1;
    for (let done = 0; !areWalking(); done++) {
      const command = list[this.script_index];
      if (!command) return this.endSuite(scene, lastCode);
      if (done === MOST_IN_A_STEP) return this.reportCircle(command);
      this.cur_script = command;
      const result = command.HandleRScript(scene);
      if (result > 0) return true;
      command.frame = command.need_frame = 0;
      // The end of a block doesn't count as the last command.
      if (command.cmd !== codes.CMD_ACTION_END) lastCode = command.cmd;
      if (result < 0) this.TestFalse();
      this.script_index += 1;
      this.cur_script = list[this.script_index] ?? command;
    }
    return true;
  }

  /** Ends a list. While the player can walk freely, the same list is repeated; otherwise the next list follows. */
  private endSuite(scene: Scene_Rede, lastCode: number): boolean {
    const { isFreeMove } = SRPGApp.history;
    const isLastList = this.list_index >= this.script_lists.length - 1;
    const isOver =
      scene.rede_state === REDE_STATE_WAIT_COMMAND ||
      lastCode === codes.CMD_SCENE_CHANGE ||
      (isLastList && !isFreeMove);
    if (!isOver && isFreeMove) scene.rede_state = REDE_STATE_WAIT_COMMAND;
    this.SetScriptList(isOver || isFreeMove ? this.list_index : this.list_index + 1);
    return !isOver;
  }

  // ---------------------------------------------------------------- jumps

  /** Skips the rest of the block, including its end. */
  TestFalse(): void {
    const list = this.cur_list ?? [];
    let depth = 1;
    while (depth > 0 && this.script_index < list.length) {
      this.cur_script = list[this.script_index]!;
      this.script_index += 1;
      if (this.cur_script.cmd === codes.CMD_CHILD_ACTION) depth += 1;
      else if (this.cur_script.cmd === codes.CMD_ACTION_END) depth -= 1;
    }
    this.script_index -= 1;
  }

  /** Jumps to the command with this number. If it doesn't exist, the list continues normally. */
  SkipScript(number: number): void {
    const index = this.cur_list?.findIndex(({ subScript }) => subScript === number) ?? -1;
    if (index >= 0) this.script_index = index - 1;
  }
}

declare module '../../services' {
  interface Services {
    ScriptHandler: typeof ScriptHandler;
  }
}
services.ScriptHandler = ScriptHandler;
