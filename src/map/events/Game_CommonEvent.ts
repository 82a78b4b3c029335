/**
 * A story that belongs to no map. While its switch is on, it runs in parallel with the map and starts again when it
 * ends.
 */
import { GameDataManager } from '../../state/GameDataManager';
import type { CommonEventRow, EventCommand } from '../../state/rows';
import { Game_Interpreter } from '../interpreter/Game_Interpreter';
import { CommonTrigger } from '../triggers';

export class Game_CommonEvent {
  _interpreter: Game_Interpreter | null = null;

  constructor(readonly _commonEventId: number) {
    this.refresh();
  }

  event(): CommonEventRow {
    return GameDataManager.$dataCommonEvents[this._commonEventId]!;
  }
  list(): EventCommand[] {
    return this.event().list;
  }
  isActive(): boolean {
    const { trigger, switchId } = this.event();
    return trigger === CommonTrigger.BESIDE_THE_GAME && GameDataManager.gameSwitches.value(switchId);
  }

  /** Starts or stops the story according to its switch. It stops at once, even in the middle of its list. */
  refresh(): void {
    if (!this.isActive()) this._interpreter = null;
    else this._interpreter ??= new Game_Interpreter();
  }

  update(): void {
    const interpreter = this._interpreter;
    if (!interpreter) return;
    if (!interpreter.isRunning()) interpreter.setup(this.list(), 0, true);
    interpreter.update();
  }
}
