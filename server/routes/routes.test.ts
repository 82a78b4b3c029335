import { expect, it } from 'vitest';
import { mapIds } from '../../src/state/ids';
import { troopId } from '../../world/tables/battle/troops';
import { placeIds } from '../../world/tables/places';
import { purse } from '../player/goods/goods';
import { battleAsked, FIRST, testServer } from '../testServer';

const { newPlayer, prepare } = testServer();

it('refuses what no honest client asks for, and says so', async () => {
  const player = await newPlayer();
  prepare(player, (own) => {
    purse(own).yuanbao = 1000;
  });
  const line = { formationID: 0, formationType: 3, formationName: '方圆' };
  const rows = (first: number) => [[first, 0, 0], ...Array(2).fill([0, 0, 0])];
  const richest = troopId(placeIds.luoyang, 'general');
  await player.ask('exercise/unlockposition', { mapID: mapIds.quietRoom, eventID: 1 });
  const replies = [
    await player.send('userformations/uploaduserformation', { ...line, formation: rows(-1) }),
    await player.send('userformations/uploaduserformation', { ...line, formation: rows(0) }),
    await player.send('game/getenemytroopid', battleAsked({ battleType: 1, troopID: richest })),
    await player.send('game/getenemytroopid', battleAsked({ battleType: 9, mapID: placeIds.qinglong, team: [998] })),
    await player.send('exercise/unlockposition', { mapID: placeIds.xinye, eventID: 1 }),
    await player.send('game/exchangeItem', { itemList: [{ id: { valueOf: 1 } }] }),
    await player.send('game/getenemytroopid', battleAsked({ battleType: 2, farmType: 1, troopID: 1, team: [FIRST] })),
    await player.send('game/getpublicfarmdetail', { mapID: mapIds.goldMine, eventID: 99 }),
  ];
  expect(replies.map(({ data }) => data)).toEqual([
    '你还没有这位武将',
    '请至少安排一名武将上阵',
    '这里没有这支敌军',
    '你还没有这位武将',
    '该修炼位已经解锁',
    '没有这项交换',
    '这里不能占领',
    '这里没有矿',
  ]);
});
