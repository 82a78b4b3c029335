/** A command of a story or battle: it is asked again in every step until it says that it is done. */
import type { ByteReader } from '../../engine/base/ByteReader';
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { layouts } from './layouts';
import { readRecord } from './record';

const [BLOCK_END, BLOCK_START] = [0, 1];

/** Modes that hold all scripts until somebody ends them. */
const HOLDING = ['route', 'preBattle', 'choiceBox'];

export class Script {
  /** Results of the tests by the depth of their blocks, shared by all lists. */
  static test_res: boolean[] = [];
  static test_index = 0;
  static _waitMode = '';

  /** Jumps name their target by it. */
  subScript = 0;
  /** Steps since it began, and how many it takes. */
  frame = 0;
  need_frame = 0;

  constructor(readonly cmd = 0) {}

  setSubScript(number: number): void {
    this.subScript = number;
  }
  initPara(buffer: ByteReader, position: number): number {
    return readRecord(this, layouts[this.cmd] ?? {}, buffer, position);
  }

  /** 0: done; above 0: to be asked again; below 0: a test has failed. */
  HandleScript(): number {
    if (this.cmd === BLOCK_START) Script.test_index += 1;
    else if (this.cmd === BLOCK_END) Script.leaveBlock();
    else console.log(`未实现指令: 0x${this.cmd.toString(16)}`);
    return 0;
  }
  HandleRScript(_scene: unknown): number {
    return this.HandleScript();
  }
  /** Counts down the steps that it takes. */
  protected wait(): number {
    const left = this.need_frame - this.frame;
    this.frame += 1;
    return left;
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
  /** A failed test leaves its block, whose end is skipped. */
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
  /** Somebody's words are still to be read. */
  static isTalking(): boolean {
    const message = GameDataManager.getGameMessage();
    return message.isBusy() || message.inputState();
  }
  /** Whether scripts have to wait; a mode that is over is forgotten. */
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
