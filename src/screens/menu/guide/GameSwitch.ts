/** Features that the story switches on for the time of one log-in. */
import { exposeAll } from '../../../engine/expr';
import { services } from '../../../services';
import { perLogin } from '../../../state/login';

type SwitchName = 'exchangeShop' | 'mainHide' | 'openManoeuvreFight';

export class GameSwitch {
  static readonly getInstance = perLogin(() => new GameSwitch());
  switchObj: Partial<Record<SwitchName, unknown>> = {};

  checkExchangeShop(): boolean {
    return !!this.switchObj.exchangeShop;
  }
  checkMainHide(): boolean {
    return !!this.switchObj.mainHide;
  }
  checkOpenManoeuvreFight(): boolean {
    return !!this.switchObj.openManoeuvreFight;
  }
  /** Never: the drill has no switch. */
  checkManoeuvre(): boolean {
    return false;
  }
}

// The map's stories call it by its name.
exposeAll(GameSwitch);

declare module '../../../services' {
  interface Services {
    GameSwitch: typeof GameSwitch;
  }
}
services.GameSwitch = GameSwitch;
