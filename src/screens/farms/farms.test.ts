import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { settle } from '../../engine/testing';
import { scriptHolds } from '../../map/script/runScript';
import { event, openMap, page } from '../../map/testing';
import '../../net/HttpManager';
import { SECOND } from '../../engine/time/units';
import { answerRequests, type Scripted } from '../../net/testing';
import { services } from '../../services';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import type { FarmServerRecord } from '../../state/rows';
import { Game_Farms } from './Game_Farms';

let farms: Game_Farms;
let now: number;
let answers: Scripted[];
let asked: unknown[];
let shown: unknown[];

const farm = (eventID: number, seconds: number) =>
  ({ mapid: 2, eventID, farmType: 1, actorsid: [3], receivetime: seconds * SECOND }) as unknown as FarmServerRecord;

beforeEach(() => {
  openMap(['..']);
  now = 0;
  vi.spyOn(Functions, 'getSystemTime').mockImplementation(() => now);
  asked = [];
  shown = [];
  answerRequests(({ address, body }) => {
    if (!address.endsWith('receivefarmland')) return { state: 0 };
    asked.push(body['eventID']);
    return answers.shift()!;
  });
  const showFarmHarvest = (data: { addItems: unknown }, { eventId }: { eventId: number }) => shown.push(eventId, data);
  Object.assign(services, { FarmHarvest: { getInstance: () => ({ showFarmHarvest }) } });
  farms = new Game_Farms();
});
afterEach(() => {
  vi.restoreAllMocks();
});

async function step(): Promise<void> {
  farms.update();
  for (let turn = 0; turn < 20; turn++) await settle();
}

const held = () => farms._farms.map(({ eventId }) => eventId);

it('ripe farms are harvested one after another while the player rests', async () => {
  Object.assign(GameDataManager.$playerInfo, { gold: 10, food: 20 });
  answers = [
    { state: 0, data: { gold: 12, food: 20 } },
    { state: 0, data: { gold: 15, food: 20, addItems: [{ itemID: 12, count: 2 }] } },
  ];
  farms.addFarms([farm(1, 5), farm(2, 5), farm(3, 60)], 0);
  now = 5 * SECOND;
  await step();
  expect(asked).toEqual([]);
  now += SECOND;
  const rests = vi.spyOn(ObjectManager.$gamePlayer, 'isStopping').mockReturnValue(false);
  await step();
  expect(asked).toEqual([]);
  rests.mockReturnValue(true);
  farms.update();
  farms.update();
  await step();
  await step();
  expect(asked).toEqual([1, 2]);
  expect(shown[0]).toBe(1);
  expect(shown[2]).toBe(2);
  expect(held()).toEqual([3]);
  expect([GameDataManager.$playerInfo.gold, ObjectManager.$gameParty.GetItemNumberById(12)]).toEqual([15, 2]);
  expect(farms.getFarmById(2, 3)!.currentRemainTime).toBe(54 * SECOND);
});

it('a refused harvest keeps the farm for another try each minute, and holds up nobody', async () => {
  const refused = { state: 1, data: '不行' };
  answers = [refused, { state: 0, data: { gold: 0, food: 0 } }, refused, refused];
  farms.addFarms([farm(1, 5), farm(2, 5)], 0);
  now = 6 * SECOND;
  await step();
  await step();
  await step();
  expect([asked, held()]).toEqual([[1, 2], [1]]);
  now += 60 * SECOND;
  await step();
  expect([asked, held()]).toEqual([[1, 2, 1], [1]]);
  now += 60 * SECOND;
  await step();
  expect(held()).toEqual([]);
});

it('a farm is not harvested twice when the player has collected it in the same moment', async () => {
  answers = [{ state: 0, data: { gold: 0, food: 0 } }];
  farms.addFarms([farm(1, 5)], 0);
  now = 6 * SECOND;
  const collected = farms.forceGainFood(farms.getFarmById(2, 1));
  await step();
  expect([await collected, asked]).toEqual([true, [1]]);
});

it('the map shows how far a farm is, and after the harvest that it begins anew', async () => {
  answers = [{ state: 0, data: { gold: 0, food: 0 } }];
  openMap(['..'], { events: [event(1, 1, 0, page({ image: { characterName: '$bed-1' } }))] });
  const map = ObjectManager.$gameMap;
  const field = map.event(1)!;
  const facing = async (second: number) => {
    now = second * SECOND;
    await step();
    return field.direction();
  };
  farms.addFarms([{ ...farm(1, 90), mapid: map.mapId(), begintime: 0 }], 0);
  expect(await facing(1)).toBe(4);
  expect(await facing(31)).toBe(6);
  expect(await facing(61)).toBe(8);
  expect(await facing(90)).toBe(2);
  expect(field.hasStepAnime()).toBe(true);
  await facing(91);
  expect([await facing(92), field.hasStepAnime()]).toEqual([4, false]);
});

it('a player on a field is seen whole, while he may stand behind a tree', () => {
  const sheets = ['$bed-1', '$plot-3'];
  const plots = sheets.map((characterName, x) =>
    event(x + 1, x, 0, page({ image: { characterName }, priorityType: 1 })),
  );
  openMap(['..'], { events: plots });
  const order = plots.map(({ id }) =>
    Math.sign(ObjectManager.$gameMap.event(id)!.screenZ() - ObjectManager.$gamePlayer.screenZ()),
  );
  expect(order).toEqual([-1, 0]);
});

it('stories can ask for a farm', () => {
  GameDataManager.$gameFarms = farms;
  farms.addFarms([farm(1, 5)], 0);
  expect([1, 2].map((id) => scriptHolds(`$gameFarms.getFarmById(2, ${id})`, null))).toEqual([true, false]);
});
