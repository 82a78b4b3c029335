import { expect, it, vi } from 'vitest';
import { services } from '../../services';
import { GameDataManager } from '../GameDataManager';
import { ObjectManager } from '../ObjectManager';
import { Game_Message } from './Game_Message';
import { Game_System } from './Game_System';
import { Game_Temp } from './Game_Temp';

it('forced commands of a battle run in place of a common event', () => {
  const row = { id: 1, name: '强制行动', trigger: 0, switchId: 0, list: [{ code: 0, indent: 0, parameters: [] }] };
  GameDataManager.$dataCommonEvents = [null, row] as never;
  const temporary = new Game_Temp();
  GameDataManager.gameTemp = temporary;
  temporary.reserveCommonEvent(1);
  expect(GameDataManager.reservedCommonEvent()).toBe(row);

  const [first, second] = [339, 230].map((code) => ({ code, indent: 0, parameters: [code] }));
  temporary.forceActionQueue(first!);
  temporary.forceActionQueue(second!);
  expect(GameDataManager.reservedCommonEvent()).toEqual({ ...row, list: [first, second] });
  expect(row.list).toHaveLength(1);
  temporary.clearCommonEvent();
  expect(temporary.isCommonEventReserved()).toBe(false);
});

it('a new destination ends the current walk, but not a journey across maps', () => {
  const clearPathFindingResult = vi.fn();
  const ways = { hasPath: () => true };
  ObjectManager.$gamePlayer = { clearPathFindingResult } as never;
  Object.assign(services, { AStarPathFinding: { getInstance: () => ways } });
  const temporary = new Game_Temp();
  temporary.setDestination(0, 3);
  expect([temporary.isDestinationValid(), clearPathFindingResult.mock.calls.length]).toEqual([true, 0]);
  ways.hasPath = () => false;
  temporary.setDestination(4, 3);
  expect(clearPathFindingResult).toHaveBeenCalledOnce();
});

it.each([
  [3725, '01:02:05'],
  [360_000, '100:00:00'],
])('%i seconds of play are shown as %s', (seconds, text) => {
  Object.assign(services, { Graphics: { stepCount: seconds * 60 + 59 } });
  expect(new Game_System().playtimeText()).toBe(text);
});

it('a message reports a choice once, and keeps its input state when cleared', () => {
  const message = new Game_Message();
  const onChoice = vi.fn();
  message.newPage();
  message.add('甲');
  message.newPage();
  message.add('乙');
  message.setInputState(true);
  message.setChoiceCallback(onChoice);
  for (const choice of [1, 2]) message.onChoice(choice);
  expect([message.allText(), onChoice.mock.calls]).toEqual(['甲\f\n乙', [[1]]]);
  message.clear();
  expect([message.isBusy(), message.inputState()]).toEqual([false, true]);
});
