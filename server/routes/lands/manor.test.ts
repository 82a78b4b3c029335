import { beforeEach, expect, it } from 'vitest';
import type { Route } from '../../../src/net/routes/index';
import { LEADER, mapIds } from '../../../src/state/ids';
import { itemIds } from '../../../world/tables/items/ids';
import { fightersIn } from '../../player/fights/battle';
import { items, purse } from '../../player/goods/goods';
import { addHero, heroOf } from '../../player/heroes/heroes';
import { manor } from '../../player/lands/manor';
import { loosePlayer } from '../../player/testing';
import type { Player } from '../../Realm';
import { answers as farms } from './farms';
import { answers } from './manor';

const FIRST = 3;
const SECOND = 4;
const [FREE, ALSO_FREE] = [1, 2].map((eventID) => ({ mapID: mapIds.manor, eventID }));
const FULL_SOIL = 810;
let player: Player;

// biome-ignore lint/suspicious/noExplicitAny: one caller for routes whose fields and replies differ
const ask = (route: Route, fields: object = {}): any =>
  ({ ...farms, ...answers })[route]!(player, { apiVersion: 440, ...fields } as never);
const lineup = (...row: number[]) => ({ actorFormation: [row, [0, 0, 0], [0, 0, 0]], formationType: 3 });

beforeEach(() => {
  player = loosePlayer('map');
  for (const id of [FIRST, SECOND]) addHero(player, id);
  Object.assign(items(player), { [itemIds.firstSeedling]: 2, [itemIds.fertiliser]: 1000 });
  for (const place of [FREE, ALSO_FREE]) {
    ask('farmland/openfarmland', place);
    ask('farmland/planttrees', { ...place, itemID: itemIds.firstSeedling });
  }
});

it('soil takes fertiliser up to the last level of its field', () => {
  const { farmlandData } = ask('farmland/useitems', { ...FREE, count: FULL_SOIL }).data;
  expect(farmlandData).toMatchObject({ exp: 8100, level: 10 });
  expect(() => ask('farmland/useitems', { ...FREE, count: 1 })).toThrow('已满');
});

it('all fields are garrisoned at once by those who are free, each in the line-up stored for it', () => {
  ask('farmland/setformationtype', { ...FREE, ...lineup(FIRST, 0, 0) });
  expect(() => ask('farmland/setformationtype', { ...ALSO_FREE, ...lineup(FIRST, 0, 0) })).toThrow('其他土地');
  expect(() => ask('farmland/setformationtype', { ...ALSO_FREE, ...lineup(LEADER, 0, 0) })).toThrow('明月');
  ask('farmland/setformationtype', { ...ALSO_FREE, ...lineup(SECOND, 0, 0) });
  heroOf(player, FIRST).isFarmer = 1;
  const { plantFarmlandArray } = ask('farmland/protectallfarmland').data;
  expect(plantFarmlandArray).toMatchObject([{ eventID: ALSO_FREE!.eventID, actorsid: [SECOND] }]);
  expect(() => ask('farmland/protectallfarmland')).toThrow('没有可以驻守的土地');
  // A field shows its harvest as soon as it is sown.
  const [sown] = ask('farmland/farmlandyield', { mapid: ALSO_FREE!.mapID, eventID: ALSO_FREE!.eventID }).data;
  expect(sown.farmlandYieldValue).toBeGreaterThan(1);
});

it('a field without a crop keeps no hero from another one', () => {
  ask('farmland/setformationtype', { ...FREE, ...lineup(FIRST, 0, SECOND) });
  ask('farmland/destorytrees', FREE);
  ask('farmland/setformationtype', { ...ALSO_FREE, ...lineup(FIRST, 0, 0) });
  ask('farmland/planttrees', { ...FREE, itemID: itemIds.firstSeedling });
  const { plantFarmlandArray } = ask('farmland/protectallfarmland').data;
  expect(plantFarmlandArray.map(({ actorsid }: { actorsid: number[] }) => actorsid)).toEqual([[SECOND], [FIRST]]);
});

it('an empty line-up takes back the one that was stored', () => {
  const typeAfter = (...row: number[]) =>
    ask('farmland/setformationtype', { ...FREE, ...lineup(...row) }).data.saveFormationType;
  expect([typeAfter(FIRST, 0, 0), typeAfter(0, 0, 0)]).toEqual([3, 0]);
});

it('a higher manor costs what its table says, and has a cart ready', () => {
  Object.assign(items(player), { [itemIds.wood]: 200, [itemIds.stone]: 159 });
  purse(player).gold = 20_000;
  expect(() => ask('zhuangyuan/zhuangyuanlevelup')).toThrow('不足');
  Object.assign(items(player), { [itemIds.wood]: 200, [itemIds.stone]: 160 });
  purse(player).gold = 20_000;
  expect(ask('zhuangyuan/zhuangyuanlevelup').data.playerItems).toContainEqual({
    type: 'gold',
    itemID: itemIds.coins,
    count: 4000,
  });
  const { farmlandData } = ask('farmland/getuserhomefarmland').data;
  expect(farmlandData.at(-1)).toMatchObject({ mapID: mapIds.mineMountain, eventID: 1, type: 120 });
});

it('no more heroes work or learn together than a formation has places', () => {
  const crowd = [FIRST, SECOND, 5, 6, 7, 8];
  for (const id of crowd.slice(2)) addHero(player, id);
  const work = (actorIDArray: number[]) =>
    ask('farmland/protectfarmland', { ...FREE, actorIDArray, actorformation: 3 });
  expect(() => work(crowd)).toThrow('最多');
  manor(player).level = 10;
  expect(() => ask('exercise/chuandao', { actorIDs: crowd })).toThrow('最多');
  expect(() => fightersIn(player, [crowd.slice(0, 3), crowd.slice(3)])).toThrow('最多');
  expect(work(crowd.slice(1)).data.farmland.actorsid).toHaveLength(5);
});
