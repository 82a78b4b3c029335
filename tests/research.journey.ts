import { expect, it } from 'vitest';
import { research } from '../server/player/drill/research';
import { items, purse } from '../server/player/goods/goods';
import { itemIds } from '../world/tables/items/ids';
import { comesWith } from './player/comesWith';
import { gameServer } from './player/gameServer';
import { goesToMuster } from './player/muster';

const server = gameServer();
const INTERIOR = 5;
const TRAINING = 3;

it('research is shortened by an item, and its level and bonus rise', async () => {
  const player = await comesWith(server, (owner) => {
    purse(owner).gold = 5000;
    items(owner)[itemIds.quickResearch] = 1;
    research(owner).levels[INTERIOR] = { [TRAINING]: 1 };
  });
  await goesToMuster(player);
  await player.clicks({ name: 'kyBtn' });
  await player.clicks({ name: 'interiorBtn' });
  await player.clicks('太学');
  await player.sees('科研次数:0/5');
  await player.sees('消耗材料200个');
  await player.clicks('确认科研');
  await player.clicks({ name: 'confirmBtn' });
  await player.sees('正在研究科技:太学');
  await player.keeps('research-runs');

  await player.clicks('加速');
  await player.clicks('最大');
  await player.clicks({ name: 'confirmBtn' });
  await player.seesNo({ kind: 'QuickenUI' });
  await player.sees('科研次数:1/5');
  // The next research costs half as much again, less the two percent that this one saves.
  await player.sees('消耗材料294个');
  await player.keeps('research-done');
  const left = await player.page.evaluate(
    (item) => window.services.ObjectManager.$gameParty.GetItemNumberById(item),
    itemIds.quickResearch,
  );
  expect(left).toBe(0);
});
