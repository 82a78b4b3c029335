/**
 * Switches of single events. The key consists of map id, event id and letter, joined by commas. Only switches that are
 * on are stored.
 */
import { publishClass } from '../../engine/base/JsonEx';
import { exposeAll } from '../../engine/expr';

export class Game_SelfSwitches {
  _data: Record<string, true> = {};

  clear(): void {
    this._data = {};
  }

  value(key: string): boolean {
    return !!this._data[key];
  }

  setValue(key: string, value: unknown): void {
    if (value) this._data[key] = true;
    else delete this._data[key];
  }
}

publishClass(Game_SelfSwitches);
exposeAll(Game_SelfSwitches);
