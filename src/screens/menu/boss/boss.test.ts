import { beforeEach, expect, it, vi } from 'vitest';
import { TipsLayer } from '../../../app/popups/TipsLayer';
import { showScreen } from '../../../app/screens/openScreens';
import { BattleManager } from '../../../battle/BattleManager';
import { FormationsData } from '../../../battle/formation/FormationsData';
import { Box, pointer, stage } from '../../../engine';
import { advance } from '../../../engine/testing';
import { newGame, ownHeroes } from '../../../party/testing';
import { services } from '../../../services';
import { ObjectManager } from '../../../state/ObjectManager';
import { PveController } from './PveController';

const boss = PveController.getInstance();
const getbigbossdetail = vi.fn();
const setupBattle = vi.fn();

beforeEach(() => {
  newGame();
  ownHeroes(1, 2);
  setupBattle.mockReset();
  Object.assign(services, { HttpManager: { getbigbossdetail } });
  Object.assign(ObjectManager.$gameMap, {
    getInterpreter: () => ({ setupBattle, setWaitMode: vi.fn() }),
    mapId: () => 15,
    refresh: vi.fn(),
    holdFor: () => () => {},
  });
  Object.assign(ObjectManager.$gamePlayer, { refresh: vi.fn() });
});

it.each([
  ['the boss has fallen meanwhile', undefined, { state: 0, data: { bossDetail: { isOver: true, hp: 0 } } }],
  ['the server refuses', '稍后再试', { state: 1, data: '稍后再试' }],
])('a team that was picked for the boss is not in force any more when %s', (_, reason, reply) => {
  const told = vi.spyOn(TipsLayer.getInstance(), 'displayTips').mockImplementation(() => {});
  getbigbossdetail.mockImplementation((_id, answered) => answered(reply));
  BattleManager.setHeroFormation([[2, 0, 0]]);
  FormationsData.setTmp(true);
  boss.setPveBattle();
  expect([setupBattle.mock.calls, FormationsData.isTmp()]).toEqual([[], false]);
  expect(told.mock.lastCall?.[0]).toBe(reason);
  expect(BattleManager.heroFormation()).toEqual(FormationsData.getCurrentFormation().formation);
});

it('the end of the boss is a defeat only for a battle that is still undecided', () => {
  const defeat = vi.spyOn(BattleManager, 'processDefeat').mockImplementation(() => {});
  vi.spyOn(BattleManager, 'getIsInBattle').mockReturnValue(true);
  BattleManager.setBattleType(9);
  boss.setBossActivityEnd();
  BattleManager.setWaitingRewards(true);
  boss.setBossActivityEnd();
  BattleManager.setWaitingRewards(false);
  expect(defeat).toHaveBeenCalledOnce();
});

it('the panel about the boss gives way to what was opened before the server answered', () => {
  const answers: ((reply: unknown) => void)[] = [];
  const getbossrankdata = (_: number, answered: (reply: unknown) => void) => answers.push(answered);
  Object.assign(services, { HttpManager: { getbossrankdata } });
  const reply = { state: 0, data: { bossControl: { name: '战魂', bossHpAmount: 9 }, rankData: [] } };
  boss.setBossRealTimeHP(9);
  const isTold = () => {
    boss.refreshTips();
    answers.pop()!(reply);
    return boss['_pveBossLayer'].isTipsVisible();
  };
  const before = isTold();
  const screen = showScreen(new Box(), () => {});
  expect([before, isTold()]).toEqual([true, false]);
  screen.removeSelf();
});

it('more fighters than the panel shows can be scrolled to; with fewer a tap goes to whoever stands beneath', () => {
  const beneath = stage.addChild(new Box().at({ left: 0, right: 0, top: 0, bottom: 0, solid: true }));
  const tapped = vi.fn();
  beneath.onClick(null, tapped);
  const seen = (count: number) => {
    const rankData = Array.from({ length: count }, (_, index) => ({ uid: index, username: '', value: 0 }));
    const reply = { state: 0, data: { bossControl: { name: '战魂', bossHpAmount: 9 }, rankData } };
    Object.assign(services, {
      HttpManager: { getbossrankdata: (_: number, answered: (reply: unknown) => void) => answered(reply) },
    });
    boss.refreshTips();
    const { LIst_rank: list } = boss['_pveBossLayer']['_pvebossTipsLayer'];
    const { x, y } = list.localToStage(60, 200);
    pointer.down(x, y);
    for (let step = 1; step <= 10; step++) {
      pointer.move(x, y - 10 * step);
      advance(16, 1);
    }
    pointer.up(x, y - 100);
    tapped.mockClear();
    pointer.tap(x, y);
    return [list.scrollValue > 0, tapped.mock.calls.length > 0];
  };
  boss.setBossRealTimeHP(9);
  expect([seen(12), seen(4)]).toEqual([
    [true, false],
    [false, true],
  ]);
  beneath.destroy();
});
