import { expect, it } from 'vitest';
import { tellLoginEnd } from '../../../net/transport/endLogin';
import { newGame } from '../../../party/testing';
import { services } from '../../../services';
import { MainMenuController } from './MainMenuController';

it('an offer that is over for one player still stands for the next', () => {
  newGame();
  const badge = { displayScreen() {}, hideScreen() {} };
  const unanswered = new Promise(() => {});
  Object.assign(services, {
    PlayerInfoController: { getInstance: () => badge },
    HttpManager: { getfirstPayRMBActivity: () => unanswered },
  });
  const menu = MainMenuController.getInstance();
  menu.show();
  menu._mainMenuLayer!.setFirstPayVisible(3);
  tellLoginEnd();
  menu.show();
  expect(menu._mainMenuLayer!._firstPayRMBOver).toBe(false);
});
