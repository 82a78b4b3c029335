/** A story that runs beside the map, again and again, while its switch is on. */
import { GameDataManager } from '../../state/GameDataManager';
import type { Command, CommonEventRow } from '../../state/rows';
import { Game_Interpreter } from '../interpreter/Game_Interpreter';
import { CommonTrigger } from './triggers';

export class Game_CommonEvent {
  _interpreter: Game_Interpreter | null = null;

  constructor(readonly _commonEventId: number) {
    this.refresh();
  }

  event(): CommonEventRow {
    return GameDataManager.$dataCommonEvents[this._commonEventId]!;
  }
  list(): Command[] {
    return this.event().list;
  }
  isActive(): boolean {
    const { trigger, switchId } = this.event();
    return trigger === CommonTrigger.BESIDE_THE_GAME && GameDataManager.getGameSwitches().value(switchId);
  }

  /** Starts or ends the story with its switch. A story that is turned off stops in the middle of its list. */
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
