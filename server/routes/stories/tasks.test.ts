import { expect, it } from 'vitest';
import { itemIds } from '../../../world/tables/items/ids';
import { placeIds } from '../../../world/tables/places';
import { testServer } from '../../testServer';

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
