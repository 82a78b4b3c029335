import { expect, it, vi } from 'vitest';
import { newGame, ownHeroes } from '../../party/testing';
import { advice } from './advice';

it('calls back the heroes who guard a tree, and speaks of no promotion for them', () => {
  newGame();
  const [leader, guard] = ownHeroes(1, 2);
  vi.spyOn(leader!, 'canLevelOrTransfer').mockReturnValue(false);
  vi.spyOn(guard!, 'canLevelOrTransfer').mockReturnValue(true);
  const told = () => [advice.recruit().progress, advice.stars().isReady];
  expect(told()).toEqual(['一枚将魂也没有', true]);
  guard!.setFarmer(1);
  expect(told()).toEqual(['1人还在驻守\n收取便能归队', false]);
});
