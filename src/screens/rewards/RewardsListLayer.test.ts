import { beforeEach, expect, it, vi } from 'vitest';
import type { List } from '../../engine/widgets/List';
import { newGame } from '../../party/testing';
import type { ThingCell } from '../../things/ThingCell';
import { RewardsListLayer } from './RewardsListLayer';

beforeEach(() => newGame());

const list = (name: string) => RewardsListLayer.getInstance().getChildByName<List<ThingCell>>(name)!;

it('holds the story until it is closed, and then tells who waits, once', () => {
  const closed = vi.fn(() => expect(RewardsListLayer.getInstance().isBusy()).toBe(false));
  RewardsListLayer.getInstance().showRewardsGuaJi({ addGold: 5 }, closed);
  expect(RewardsListLayer.getInstance().isBusy()).toBe(true);
  RewardsListLayer.getInstance().closeLayer();
  RewardsListLayer.getInstance().setRewardsDataTaskInfo([]);
  RewardsListLayer.getInstance().closeLayer();
  expect(closed).toHaveBeenCalledOnce();
});

it('lists what the server sent, but no empty items, and is as large as that', () => {
  const gains = {
    addItems: [
      { itemID: 1, count: 0 },
      { itemID: 2, count: 3 },
    ],
    allData: [{ id: 3, type: 'soul', count: 1 }],
  };
  RewardsListLayer.getInstance().showRewardsGuaJi(gains);
  const { array, width, cellWidth } = list('List_addData');
  expect(array).toEqual([
    { itemID: 3, type: 'soul', count: 1 },
    { itemID: 2, type: 'item', count: 3 },
  ]);
  expect(width).toBeLessThan(cellWidth * 3);
  RewardsListLayer.getInstance().closeLayer();
});

it('shows what comes by itself one after the other', () => {
  const read: string[] = [];
  const rewards = RewardsListLayer;
  rewards.getInstance().setRewardsDataTaskInfo([]);
  for (const news of ['fruit', 'harvest']) {
    rewards.getInstance().whenRead(() => rewards.getInstance().showRewardsGuaJi({}, () => read.push(news)));
  }
  rewards.getInstance().closeLayer();
  expect([read, rewards.getInstance().isBusy()]).toEqual([[], true]);
  for (let turn = 0; turn < 2; turn++) rewards.getInstance().closeLayer();
  expect([read, rewards.getInstance().isBusy()]).toEqual([['fruit', 'harvest'], false]);
});
