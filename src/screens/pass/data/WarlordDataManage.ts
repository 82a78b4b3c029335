/** The player's season pass as the server has last told it. A message replaces only the fields that it brings. */
import type { PassState } from '../../../net/routes/pass';
import { services } from '../../../services';
import { perLogin } from '../../../state/login';

export type WarlordTaskItem = PassState['warlordTask'][number];

/** The only state in which the paid rewards are open. */
const PAID = 1;

export class WarlordDataManage implements PassState {
  static readonly getInstance = perLogin(() => new WarlordDataManage());

  warlordName = '';
  beginTime = 0;
  endTime = 0;
  warlordExpNow = 0;
  warlordExpMax = 0;
  warlordlevelNow = 0;
  levelBaseNow = 0;
  levelAdvNow = 0;
  warlordState = 0;
  warlordTask: WarlordTaskItem[] = [];

  /** True while a season runs for this player. */
  isShowView = false;
  /** Time of the server when the screen was opened. */
  gameServerTime = 0;

  formatWarlordData(data: Partial<PassState>): void {
    const { warlordTask, ...rest } = data;
    Object.assign(this, rest);
    if (warlordTask) this.warlordTask = warlordTask.map((task) => ({ ...task }));
  }

  isUnlockSenior(): boolean {
    return this.warlordState === PAID;
  }

  /** Experience that the tasks can give in a day. */
  getSumExp(): number {
    return this.warlordTask.reduce((sum, { receiveExpMax }) => sum + receiveExpMax, 0);
  }
  getCurrentExp(): number {
    return this.warlordTask.reduce((sum, { receiveExp }) => sum + receiveExp, 0);
  }

  isShowRedPoint(): boolean {
    return Math.min(this.levelBaseNow, this.levelAdvNow) < this.warlordlevelNow;
  }
}

declare module '../../../services' {
  interface Services {
    WarlordDataManage: typeof WarlordDataManage;
  }
}
services.WarlordDataManage = WarlordDataManage;
