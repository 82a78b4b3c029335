/**
 * From a map event to its tactics battle: the heroes that the stage allows, the server's answer, and the end of the
 * event.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { TipsLayer } from '../../app/popups/TipsLayer';
import { closeScreens } from '../../app/screens/openScreens';
import type { DisplayNode } from '../../engine/index';
import { pointer } from '../../engine/input/pointer';
import { advance, useTestClock } from '../../engine/testing';
import { FeatureCalls } from '../../map/api/FeatureCalls';
import { brokenWar, NO_WAR } from '../../map/interpreter/lastWar';
import { HttpManager } from '../../net/HttpManager';
import { asCall } from '../../net/testing';
import { newGame, ownHeroes } from '../../party/testing';
import { DataController } from '../../state/DataController';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import type { EquipInstance } from '../../state/rows';
import { SRPGApp } from '../../tactics/SRPGApp';
import { newCampaign } from '../../tactics/testing';
import { EquipMenuController } from '../olderBag/EquipMenuController';
import { PlayerEquipController } from '../olderBag/pieces/PlayerEquipController';
import { BattleConfigController } from './BattleConfigController';

const controller = BattleConfigController.getInstance();
const layer = () => controller['_BattleConfigLayer']!;
const ui = () => layer()['ui'];
const press = (node: DisplayNode) => node.clicked({ target: node, stopPropagation: () => {} });
const map = { setMapTaskExcute: vi.fn(), getInterpreter: () => interpreter, event: () => null };
const interpreter = { clear: vi.fn(), setWaitMode: vi.fn(), eventId: () => 0 };
const told = vi.fn();

const LIMIT = 3;
const sword = {
  selfID: 9,
  itemID: 5,
  type: 'weapon',
  lv: 1,
  specialEffectID: 0,
  fixEffect: [],
  randomEffects: [],
} as never as EquipInstance;

beforeEach(() => {
  vi.clearAllMocks();
  newGame({}, 'tactics');
  newCampaign();
  vi.spyOn(GameDataManager, 'getIsSRPG').mockReturnValue(true);
  ownHeroes(1, 2, 3, 4, 5);
  Object.assign(ObjectManager, { $gameMap: { ...ObjectManager.$gameMap, ...map } });
  Object.assign(SRPGApp.trData.GkInfo.get(1)!, { numberLimit: LIMIT, fixHid: '3&0&', avoidHid: '5' });
  vi.spyOn(TipsLayer.getInstance(), 'displayTips').mockImplementation(told);
  vi.spyOn(DataController, 'setVariablesValue').mockImplementation(() => {});
  controller.remove();
  brokenWar.id = NO_WAR;
});

const opens = (war = 1, proposesBest = false) =>
  FeatureCalls.BattleConfig(
    GameDataManager.$dataTroops.findIndex((row) => row?.warid === war),
    proposesBest,
  );
const boxOf = (id: number) =>
  ui().actorlist.cells.find((_, index) => layer()['_actorlistData'][index]!._actorId === id)!;
const picks = (...ids: number[]) => ids.forEach((id) => press(boxOf(id).CheckBox_selected));

it('sends the heroes in the order of the ticks, within the rules of the stage', () => {
  const begin = vi.spyOn(HttpManager, 'SBattleBegin').mockImplementation(
    asCall((_war, _heroes, _from, answer) => {
      const counts = { totalCntMax: 50, totalCnt: 1, gkCntMax: 10, gkCnt: 1 };
      answer!(
        (begin.mock.calls.length > 1 ? { state: 0, data: counts } : { state: 1, data: '今日次数已用完' }) as never,
      );
    }),
  );
  opens();
  const free = () => ui().places.places.filter(({ visible, plus }) => visible && plus.visible).length;
  expect(free()).toBe(2);
  picks(5, 3, 2, 4, 1, 2, 1);
  expect(free()).toBe(0);
  const limits = ['此武将不允许出战！', '此武将为本关必出战武将！', '出战武将数量已达到最大数目！'];
  expect([told.mock.calls.map(([words]) => words), layer().fightHero, ui().showPeopleText.text]).toEqual([
    limits,
    [3, 4, 1],
    '3/3',
  ]);
  expect(boxOf(2).CheckBox_selected.selected).toBe(false);

  // A hero is left from an earlier choice, whose battle never began because the log-in was lost.
  SRPGApp.history.AddBattleOwn(7);

  // After a refusal the choice stays open, and the event goes on waiting.
  press(ui().fight);
  expect([told.mock.lastCall, layer().fightHero]).toEqual([['今日次数已用完'], [3, 4, 1]]);
  expect(map.setMapTaskExcute.mock.lastCall).toEqual([true]);
  press(ui().fight);
  expect(SRPGApp.history.battleOwn.map(({ actor_id }) => actor_id)).toEqual([2, 3, 0]);
  expect([map.setMapTaskExcute.mock.lastCall, interpreter.clear.mock.calls.length]).toEqual([[false], 0]);

  // The next war begins with a new choice.
  opens();
  expect([layer().fightHero, ui().showPeopleText.text]).toEqual([[3], '1/3']);

  // A player who comes back to a war that he lost with his page finds his heroes again, but none who can't go any more.
  SRPGApp.trData.GkInfo.get(1)!.avoidHid = '4';
  Object.assign(brokenWar, { id: 1, heroes: [3, 4, 1] });
  opens();
  expect([layer().fightHero, ui().showPeopleText.text]).toEqual([[3, 1], '2/3']);
});

it('proposes the best of those who may go, when a story asks for it', () => {
  ownHeroes(1, 2, 3, 4, 5).forEach((hero, index) => {
    hero._level = index + 1;
  });
  opens(1, true);
  expect(layer().fightHero).toEqual([3, 4, 2]);
});

it('ends the event when the player gives up or nobody knows the stage', () => {
  opens();
  press(ui().Button_closed);
  expect([map.setMapTaskExcute.mock.lastCall, interpreter.clear.mock.calls.length]).toEqual([[false], 1]);
  controller.show(99);
  expect(layer()).toBeNull();
  expect(interpreter.clear).toHaveBeenCalledTimes(2);
  expect(told).toHaveBeenCalledTimes(1);
});

it('doesn’t take the second tap on the answer that has opened it', () => {
  const endClock = useTestClock();
  const begin = vi.spyOn(HttpManager, 'SBattleBegin').mockImplementation(asCall(() => {}));
  begin.mockClear();
  opens();
  const { x, y } = ui().fight.localToStage(20, 20);
  controller.remove();
  pointer.move(x, y);
  opens();
  pointer.tap(x, y);
  expect(begin).not.toHaveBeenCalled();
  advance(500);
  pointer.tap(x, y);
  expect(begin).toHaveBeenCalledOnce();
  // The war may have begun already, also when the reply is lost: the player neither leaves it nor begins it again.
  picks(1);
  press(ui().fight);
  press(ui().Button_closed);
  expect([begin.mock.calls.length, !!layer()]).toEqual([1, true]);
  endClock();
});

it('begins a campaign for each war of a map realm', () => {
  vi.mocked(GameDataManager.getIsSRPG).mockReturnValue(false);
  const before = SRPGApp.history;
  before.AddBattleOwn(4);
  opens(2);
  const { battleOwn, game_scene, actors } = SRPGApp.history;
  expect([battleOwn.length, game_scene, actors[0]!.GetActorLv()]).toEqual([0, 2, layer().shown!._level]);
  expect(before.battleOwn).toHaveLength(1);

  // Gear that a hero puts on while the screen is open goes into the battle with him.
  vi.spyOn(HttpManager, 'SBattleBegin').mockImplementation(
    asCall((_war, _heroes, _from, answer) => answer!({ state: 0, data: {} } as never)),
  );
  Object.assign(SRPGApp.trData.GkInfo.get(2)!, { numberLimit: LIMIT, fixHid: '', avoidHid: '' });
  controller.show(2);
  picks(2);
  ObjectManager.$gameActors.actor(2).resetEquips([sword]);
  press(ui().fight);
  expect(SRPGApp.history.battleOwn.map((unit) => unit.mEquips[0]!.isNormalGood())).toEqual([true]);
});

it('chooses nobody for a war to which an army is lent', () => {
  const begin = vi.spyOn(HttpManager, 'SBattleBegin').mockImplementation(asCall(() => {}));
  Object.assign(SRPGApp.trData.GkInfo.get(1)!, { numberLimit: 0 });
  begin.mockClear();
  opens();
  expect([layer(), begin.mock.calls.length]).toEqual([null, 1]);
});

it('is gone for whoever logs in next', () => {
  opens();
  closeScreens();
  expect(layer()).toBeNull();
});

it('keeps the order of equals when it sorts, and shows who now stands in the chosen place', () => {
  opens();
  const heroes = layer()['_actorlistData'];
  heroes.forEach((hero, index) => Object.assign(hero, { _level: index === 2 ? 9 : 1 }));
  const before = heroes.map(({ _actorId }) => _actorId);
  ui().actorlist.clickHandler!(1);
  layer().sortType(0);
  expect(heroes.map(({ _actorId }) => _actorId)).toEqual([before[2], before[0], before[1], before[3], before[4]]);
  expect(layer().shown!._actorId).toBe(before[0]);
});

it('changes the gear of the hero for whom the bag was opened, whoever shows by then', () => {
  const [pieces, bag] = [PlayerEquipController.getInstance(), EquipMenuController.getInstance()];
  vi.spyOn(pieces, 'getEquipWithActorEquip').mockReturnValue([{} as never]);
  for (const step of ['showMenuLayer', 'showChangeEquipLayer', 'closeMenuLayer'] as const)
    vi.spyOn(bag, step).mockImplementation(() => {});
  const offer = vi.spyOn(bag, 'setChangeButton').mockImplementation(() => {});
  const change = vi.spyOn(HttpManager, 'changeEquip').mockImplementation(asCall(() => {}));
  opens();
  const [first] = layer()['_actorlistData'];
  press(ui().details.slots[0]!);
  ui().actorlist.clickHandler!(2);
  offer.mock.lastCall![0](null);
  expect(change.mock.lastCall!.slice(0, 3)).toEqual([first!._actorId, 0, 0]);
});
