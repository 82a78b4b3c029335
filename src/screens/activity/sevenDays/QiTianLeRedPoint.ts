/** Counts the rewards that wait in the seven days, by day and by entry of the day's menu. */
import type { RedPoint } from '../../../net/routes/activities';
import { services } from '../../../services';
import { Functions } from '../../../state/Functions';
import { perLogin } from '../../../state/login';

export class QiTianLeRedPoint {
  static readonly getInstance = perLogin(() => new QiTianLeRedPoint());
  private _redPointArray: number[][] = [];

  /** Adds the server's rewards to those that are counted already. */
  setData({ data }: RedPoint): void {
    if (!Functions.getConfigValue('redpointkaiqi')) return;
    for (const { day, index } of data as { day: number; index: number }[]) {
      this._redPointArray[day] ??= [];
      const slots = this._redPointArray[day];
      slots[index] = (slots[index] ?? 0) + 1;
    }
  }

  hasRedPointInDay(day: number): boolean {
    return !!this._redPointArray[day]?.some((count) => count);
  }
  getRedPoint(day: number, index: number): boolean {
    return !!this._redPointArray[day]?.[index];
  }

  reduceRedPoint(day: number, index: number, callback?: () => void): void {
    const slots = this._redPointArray[day];
    if (!slots) return;
    if (slots[index] !== undefined) slots[index]--;
    callback?.();
  }
  clearRedPoint(day: number, index: number, callback?: () => void): void {
    const slots = this._redPointArray[day];
    if (!slots) return;
    slots[index] = 0;
    callback?.();
  }

  /** Number of entries with a reward, for the badge of the main menu. */
  hasRedPointCount(): number {
    return this._redPointArray.flat().filter((count) => count).length;
  }
}

declare module '../../../services' {
  interface Services {
    QiTianLeRedPoint: typeof QiTianLeRedPoint;
  }
}
services.QiTianLeRedPoint = QiTianLeRedPoint;
