/** Affection between pairs of heroes, as reported by the server. */
import { exposeAll } from '../../engine/expr';

interface MilkRecord {
  id1_id2: string;
  value: number;
}

export class MilkData {
  _data: Record<string, number> = {};

  restoreMilkFromServer(records: readonly MilkRecord[]): void {
    this._data = Object.fromEntries(records.map(({ id1_id2, value }) => [id1_id2, value]));
  }

  getMilk(hid: number, hid2: number): number {
    return this._data[`${hid}_${hid2}`] ?? 0;
  }

  addMilk(hid: number, hid2: number, value: number): void {
    this.setMilk(`${hid}_${hid2}`, this.getMilk(hid, hid2) + value);
  }

  setMilk(key: string, value: number): void {
    this._data[key] = value;
  }
}

exposeAll(MilkData);
