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
  /** Always false, since the drill has no switch. The stories on the maps may ask for it. */
  checkManoeuvre(): boolean {
    return false;
  }
}

// Stories on the maps call this class by its name.
exposeAll(GameSwitch);

declare module '../../../services' {
  interface Services {
    GameSwitch: typeof GameSwitch;
  }
}
services.GameSwitch = GameSwitch;
