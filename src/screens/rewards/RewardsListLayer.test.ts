import { beforeEach, expect, it, vi } from 'vitest';
import { stage } from '../../engine/display/stage';
import type { Text } from '../../engine/index';
import { advance, useTestClock } from '../../engine/testing';
import type { List } from '../../engine/widgets/List';
import '../../login/LoginController';
import { openMap } from '../../map/testing';
import { InterludeLayer } from '../../map/view/InterludeLayer';
import { newGame } from '../../party/testing';
import { services } from '../../services';
import { ObjectManager } from '../../state/ObjectManager';
import type { ThingCell } from '../../things/ThingCell';
import { GetHeroController } from './GetHeroController';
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

it('stays until the player closes it, also over the clouds of a journey and in a war that plays itself', () => {
  const restore = useTestClock();
  Object.assign(services, { BattleControler: { tuoGuan: true } });
  InterludeLayer.getInstance().show();
  const rewards = RewardsListLayer.getInstance();
  rewards.setRewardsDataTaskInfo([]);
  advance(60_000);
  expect([rewards.isBusy(), !!rewards.parent]).toEqual([true, true]);
  rewards.closeLayer();
  Object.assign(services, { BattleControler: undefined });
  restore();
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

it('never lies over a hero who has just come, and each hero is seen', () => {
  openMap(['.']);
  const [heroes, rewards] = [GetHeroController.getInstance(), RewardsListLayer.getInstance()];
  const onShow = () => stage.getChildByName<Text>('Text_name')?.text ?? (rewards.parent ? 'rewards' : 'nothing');
  const [first, second, third] = [1, 2, 3].map((id) => ObjectManager.$gameActors.actor(id));
  const seen: string[] = [];
  heroes.getHero(first!);
  heroes.getHero(second!);
  rewards.setRewardsDataTaskInfo([]);
  for (let turn = 0; turn < 2; turn++) {
    seen.push(onShow());
    heroes.removeHero();
  }
  heroes.getHero(third!);
  seen.push(onShow());
  rewards.closeLayer();
  seen.push(onShow());
  heroes.removeHero();
  expect([...seen, onShow(), heroes.isBusy()]).toEqual([
    first!.name,
    second!.name,
    'rewards',
    third!.name,
    'nothing',
    false,
  ]);
});
