/** Features that the story switches on for the time of one log-in. */
import { exposeAll } from '../../../engine/expr';
import { services } from '../../../services';
import { onNewLogin } from '../../../state/store/tableLoading';

type SwitchName = 'exchangeShop' | 'mainHide' | 'openManoeuvreFight';

export class GameSwitch {
  private static _instance: GameSwitch | null = null;
  switchObj: Partial<Record<SwitchName, unknown>> = {};

  static getInstance(): GameSwitch {
    GameSwitch._instance ??= new GameSwitch();
    return GameSwitch._instance;
  }

  checkExchangeShop(): boolean {
    return !!this.switchObj.exchangeShop;
  }
  checkMainHide(): boolean {
    return !!this.switchObj.mainHide;
  }
  checkOpenManoeuvreFight(): boolean {
    return !!this.switchObj.openManoeuvreFight;
  }
  checkManoeuvre(): boolean {
    return false;
  }
}

onNewLogin(() => {
  GameSwitch.getInstance().switchObj = {};
});

// The map's stories call it by its name.
exposeAll(GameSwitch);

declare module '../../../services' {
  interface Services {
    GameSwitch: typeof GameSwitch;
  }
}
services.GameSwitch = GameSwitch;
