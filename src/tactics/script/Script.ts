/**
 * Base class of the commands of stories and battles. A command is called in every step until it reports that it is
 * done.
 */
import type { ByteReader } from '../../engine/base/ByteReader';
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { layouts } from './layouts';
import { readRecord } from './record';

const [BLOCK_END, BLOCK_START] = [0, 1];

/** Modes that pause all scripts until other code ends them. */
const HOLDING = ['route', 'preBattle', 'choiceBox'];

export class Script {
  /** Results of the tests, by the depth of their blocks. They are shared by all lists. */
  static test_res: boolean[] = [];
  static test_index = 0;
  static _waitMode = '';

  /** Number of the command, with which jumps refer to it. */
  subScript = 0;
  /** Steps since the command started, and its total number of steps. */
  frame = 0;
  need_frame = 0;

  constructor(readonly cmd = 0) {}

  setSubScript(number: number): void {
    this.subScript = number;
  }
  initPara(buffer: ByteReader, position: number): number {
    return readRecord(this, layouts[this.cmd] ?? {}, buffer, position);
  }

  /**
   * Runs the command. Returns 0 if it is done, a positive number if it has to be called again, and a negative one if a
   * test has failed.
   */
  HandleScript(): number {
    if (this.cmd === BLOCK_START) Script.test_index += 1;
    else if (this.cmd === BLOCK_END) Script.leaveBlock();
    else console.log(`未实现指令: 0x${this.cmd.toString(16)}`);
    return 0;
  }
  HandleRScript(_scene: unknown): number {
    return this.HandleScript();
  }
  /** Counts one step. Returns the number of remaining steps. */
  protected wait(): number {
    const stepsLeft = this.need_frame - this.frame;
    this.frame += 1;
    return stepsLeft;
  }

  // ---------------------------------------------------------------- tests

  static get test_result(): boolean {
    return Script.test_res[Script.test_index] ?? false;
  }
  static set test_result(result: boolean) {
    Script.test_res[Script.test_index] = result;
  }
  static leaveBlock(): void {
    Script.test_index = Math.max(Script.test_index - 1, 0);
  }
  /**
   * The result of the last test. If the test has failed, this also leaves the block, because the command at its end
   * will be skipped.
   */
  get_test_result(): boolean {
    if (Script.test_result) return true;
    Script.leaveBlock();
    return false;
  }

  // ---------------------------------------------------------------- waiting

  static setWaitMode(mode: string): void {
    Script._waitMode = mode;
  }
  static getWaitMode(): string {
    return Script._waitMode;
  }
  /** True while a message or an input field is visible. */
  static isTalking(): boolean {
    const message = GameDataManager.gameMessage;
    return message.isBusy() || message.inputState();
  }
  /** Tells whether scripts have to wait. A mode that is over is cleared. */
  static updateWaitMode(): boolean {
    const isHeld = Script._waitMode === 'message' ? Script.isTalking() : HOLDING.includes(Script._waitMode);
    if (isHeld) return true;
    Script._waitMode = '';
    return false;
  }
}

declare module '../../services' {
  interface Services {
    Script: typeof Script;
  }
}
services.Script = Script;

/** The class for each command's code. */
export type CommandClasses = Readonly<Record<number, new () => Script>>;
