/** Game variables by id. Numbers are rounded down; other values are stored unchanged. */
import { publishClass } from '../../engine/base/JsonEx';
import { exposeAll } from '../../engine/expr';

export class Game_Variables {
  _data: unknown[] = [];

  clear(): void {
    this._data = [];
  }

  /** Value of a variable. Empty values are returned as 0. */
  // biome-ignore lint/suspicious/noExplicitAny: whoever owns an id knows what it holds
  value(id: number): any {
    return this._data[id] || 0;
  }

  setValue(id: number, value: unknown = 0): void {
    this._data[id] = typeof value === 'number' ? Math.floor(value) : value;
  }
}

publishClass(Game_Variables);
exposeAll(Game_Variables);
