import { expect, it, vi } from 'vitest';
import { MessageHelper } from '../../../app/bus/MessageHelper';
import { NetMessageConst } from '../../../app/bus/NetMessageConst';
import type { DisplayNode } from '../../../engine/display/DisplayNode';
import { root, sizeStage } from '../../../engine/display/stage';
import { stageSize } from '../../../engine/display/stageSize';
import { host } from '../../../engine/host/host';
import { advance, useTestClock } from '../../../engine/testing';
import { openMap, steps } from '../../../map/testing';
import { account } from '../../../net/pushes/account';
import { tellLoginEnd } from '../../../net/transport/endLogin';
import { newGame } from '../../../party/testing';
import { services } from '../../../services';
import { ObjectManager } from '../../../state/ObjectManager';
import { WarlordDataManage } from '../../pass/data/WarlordDataManage';
import { MaskLayer } from '../guide/MaskLayer';
import { arrangeButtons } from './buttons';
import { MainMenuController } from './MainMenuController';
import { MenuSlides } from './MenuSlides';
import { UI_Shy_MainUI } from './UI_Shy_MainUI';

/** The menu of a player whose requests get no answer. */
function showMenu(): MainMenuController {
  newGame();
  const badge = { displayScreen() {}, hideScreen() {} };
  const unanswered = new Promise(() => {});
  Object.assign(services, {
    PlayerInfoController: { getInstance: () => badge },
    HttpManager: { getfirstPayRMBActivity: () => unanswered },
  });
  const menu = MainMenuController.getInstance();
  menu.show();
  return menu;
}

it('an offer that is over for one player still stands for the next', () => {
  const menu = showMenu();
  menu._mainMenuLayer!.setFirstPayVisible(3);
  tellLoginEnd();
  menu.show();
  expect(menu._mainMenuLayer!._firstPayRMBOver).toBe(false);
});

it('the sign of the pass appears when the server has told about the pass, even if the menu is there before', () => {
  const sign = showMenu()._mainMenuLayer!.MainMenu.Button_Manoeuvre;
  const before = sign.visible;
  WarlordDataManage.getInstance().isShowView = true;
  MessageHelper.event(NetMessageConst.MESSAGE_WARLORD_GETWARLORDDATA);
  expect([before, sign.visible]).toEqual([false, true]);
});

it('the menu that a closing server has sent away comes back when the player has walked', () => {
  openMap(['...']);
  const comesBack = vi.spyOn(MainMenuController.getInstance(), 'MoveFadeIn').mockImplementation(() => {});
  const stands = () => {
    steps(10);
    advance(1000);
    return comesBack.mock.calls.length;
  };
  account.stopServer({ content: '服务器维护中' });
  const before = stands();
  ObjectManager.$gamePlayer.moveStraight(6);
  expect([before, stands()]).toEqual([0, 1]);
  comesBack.mockRestore();
});

it('the offer for all recharges ends with its highest reward, or when none is left', async () => {
  newGame();
  const row = (state: number) => ({ state, reward: { id: 1 } });
  const offer = { rewards: [row(2), row(1)], total: 5000 };
  const answer = (data: object) => async () => ({ state: 0, data });
  Object.assign(services, {
    HttpManager: {
      getfirstPayRMBActivity: answer({ rewards: [row(2)] }),
      getPayRMBActivityId: answer({ activityID: 9 }),
      getPayRMBActivity: answer(offer),
    },
  });
  const menu = MainMenuController.getInstance();
  menu.show();
  await menu.setFirstPayState();
  expect(menu._mainMenuLayer!._firstPayRMBOver).toBe(false);
  for (const rewards of [[row(2), row(2)], []]) {
    offer.rewards = rewards;
    await menu.setFirstPayState();
    expect(menu._mainMenuLayer!._firstPayRMBOver).toBe(true);
  }
  tellLoginEnd();
});

it('the buttons come once, however often they are called', () => {
  const restore = useTestClock();
  const menu = new UI_Shy_MainUI();
  const slides = new MenuSlides(menu);
  for (const wait of [1000, 500]) {
    slides.comeBack();
    advance(wait);
  }
  expect(menu.Bottom_box.bottom).toBeGreaterThan(-20);
  restore();
});

it('a tap on the place of a sign that can be seen coming means the sign', () => {
  const restore = useTestClock();
  const menu = root.addChild(new UI_Shy_MainUI());
  const { Button_hero, Button_FastGo, Bottom_box } = menu;
  const middleOf = (sign: DisplayNode) => sign.localToStage(sign.width / 2, sign.height / 2);
  const places = [Button_hero, Button_FastGo].map(middleOf);
  const slides = new MenuSlides(menu);
  const found = () => places.map((place) => slides.comingTo(place.x, place.y)?.name);
  slides.comeBack();
  expect(found()).toEqual([undefined, undefined]);
  advance(1000);
  expect(found()).toEqual([undefined, undefined]);
  advance(300);
  expect(found()).toEqual(['Button_hero', 'Button_FastGo']);
  expect(slides.comingTo(960, 300)).toBe(null);
  expect(Bottom_box.bottom).toBeLessThan(20);
  advance(2000);
  // The sign has arrived and takes its presses by itself.
  expect(found()).toEqual([undefined, undefined]);
  menu.destroy();
  restore();
});

it('the names on the signs can be read on a phone, and no sign covers another', () => {
  const [usual, { innerHeight }] = [{ ...stageSize }, host];
  // The windows of two phones: the second has the shape of the usual stage, which has no room for larger signs.
  for (const [wide, least] of [
    [844, 12],
    [693, 10],
  ] as const) {
    host.innerHeight = 390;
    sizeStage((1080 * wide) / host.innerHeight, 1080);
    const menu = root.addChild(new UI_Shy_MainUI());
    arrangeButtons(menu);
    const { Button_hero: sign, FastGo_bg: places, Bottom_box: row, Button_guanzhi: first } = menu;
    const letters = ((28 / 112) * sign.width * host.innerHeight) / stageSize.height;
    expect(letters).toBeGreaterThan(least);
    expect(row.x + first.x).toBeGreaterThan(places.x + places.width);
    menu.destroy();
  }
  sizeStage(usual.width, usual.height);
  host.innerHeight = innerHeight;
});

it('the menu leaves after a lesson only where a story goes on and brings it back', () => {
  newGame();
  let isTold = true;
  Object.assign(ObjectManager.$gameMap, { isEventRunning: () => isTold, setMapTaskExcute() {} });
  const menu = MainMenuController.getInstance();
  menu.show();
  const leaves = vi.spyOn(menu, 'MoveFadeOut');
  MaskLayer.getInstance().hideMaskLayer();
  isTold = false;
  MaskLayer.getInstance().hideMaskLayer();
  expect(leaves).toHaveBeenCalledOnce();
});
