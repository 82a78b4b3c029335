import { expect, it, vi } from 'vitest';
import { variables } from '../../../world/maps/events/variables';
import { stepsUntil } from '../../../world/offers/stories/tasks';
import { gearIdByName } from '../../../world/tables/equipment/gear';
import { equipRecord, newGame, ownHeroes } from '../../party/testing';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { itemIds, LEADER } from '../../state/ids';
import { ObjectManager } from '../../state/ObjectManager';
import { advice } from './advice';

it('calls back the heroes who guard a tree, speaks of no promotion for them, and lines them up again', () => {
  newGame();
  const [leader, guard] = ownHeroes(1, 2);
  vi.spyOn(leader!, 'canLevelOrTransfer').mockReturnValue(false);
  vi.spyOn(guard!, 'canLevelOrTransfer').mockReturnValue(true);
  const told = () => [advice.recruit().progress, advice.stars().isReady];
  expect(told()).toEqual(['一枚将魂也没有', true]);
  guard!.setFarmer(1);
  expect(told()).toEqual(['1人还在驻守\n收取便能归队', false]);
  guard!.revokeFarmer();
  expect(told()).toEqual(['阵中还缺1人\n排上再战', true]);
});

it('speaks of fruits that teach experience when they are enough for a level', () => {
  newGame();
  const [leader] = ownHeroes(LEADER);
  vi.spyOn(leader!, 'canLevelOrTransfer').mockReturnValue(false);
  const needed = Math.ceil((leader!.nextLevelExp() - leader!.currentExp()) / Functions.getExpAttributeValue());
  const isAdvisedWith = (fruits: number) => {
    ObjectManager.$gameParty.resetOneItem(itemIds.expFruit, fruits);
    return advice.stars().isReady;
  };
  expect([needed - 1, needed].map(isAdvisedWith)).toEqual([false, true]);
});

it('sends the player to a smith only for gear that smiths sell by then', () => {
  newGame();
  const pieces = ['青铜剑', '青铜重铠', '黄骠', '尚书', '布靴', '铜环'];
  const worn = pieces.map((name, index) =>
    equipRecord(index + 1, { type: index ? 'armor' : 'weapon', itemID: gearIdByName(name) }),
  );
  ownHeroes(LEADER)[0]!.resetEquips(worn);
  GameDataManager.$playerInfo.gold = 1_000_000;
  const isAdvisedAfter = (steps: number) => {
    GameDataManager.gameVariables.setValue(variables.progress, steps);
    return advice.buying().isReady;
  };
  const nextGrade = stepsUntil(2, 4);
  expect([nextGrade - 1, nextGrade].map(isAdvisedAfter)).toEqual([false, true]);
});

it('sends nobody to a smith for what lies in his bag', () => {
  newGame();
  const [leader] = ownHeroes(LEADER);
  const sword = equipRecord(1, { type: 'weapon', itemID: gearIdByName('青铜剑') });
  GameDataManager.$playerInfo.gold = 1_000_000;
  const isSent = () => advice.buying().where === '各城铁铺';
  ObjectManager.$gameParty.addEquipsFromServer([sword]);
  expect(isSent()).toBe(false);
  leader!.resetEquips([sword]);
  expect(isSent()).toBe(true);
});
