/** Switches that stories set and test, by id. */
import { publishClass } from '../../engine/base/JsonEx';
import { exposeAll } from '../../engine/expr';

export class Game_Switches {
  _data: unknown[] = [];

  clear(): void {
    this._data = [];
  }

  value(id: number): boolean {
    return !!this._data[id];
  }

  setValue(id: number, value: unknown): void {
    this._data[id] = value;
  }
}

publishClass(Game_Switches);
exposeAll(Game_Switches);
