import { expect, it } from 'vitest';
import { itemIds } from '../../../world/tables/items/ids';
import { placeIds } from '../../../world/tables/places';
import { later, TACTICS_REALM, testServer } from '../../testServer';

const { newPlayer } = testServer();

it('hands out what answers a great opponent again and again, but never on top of what is left', async () => {
  const player = await newPlayer();
  const asks = (mapID: number) => player.send('game/completetask', { taskID: 'plums', eventID: 1, mapID });
  const throws = (count: number) => player.ask('game/consumeitem', { itemID: itemIds.plum, count, enemyID: 1 });
  expect(await asks(placeIds.zhuoxian)).toMatchObject({ state: 1 });
  for (let fight = 0; fight < 2; fight++) {
    expect(await asks(placeIds.xuchang)).toMatchObject({
      data: { taskInfo: { items: [{ id: itemIds.plum, count: 3 }] } },
    });
    await throws(2);
    expect(await asks(placeIds.xuchang)).toMatchObject({ data: '任务不能重复完成' });
    await throws(1);
  }
});

it('gives the shards of a stele once a day on realms of wars, where that fight is only told', async () => {
  const player = await newPlayer(TACTICS_REALM);
  const calls = () =>
    player.send('game/completetask', {
      taskID: `stele${placeIds.guangzong}-spirit1`,
      eventID: 1,
      mapID: placeIds.guangzong,
    });
  for (let day = 0; day < 2; day++) {
    const given = { taskInfo: { souls: [{ count: 3 }, { count: 3 }] } };
    expect(await calls()).toMatchObject({ data: given });
    expect(await calls()).toMatchObject({ data: '今日已经领过，明日再来' });
    later(24);
  }
});
