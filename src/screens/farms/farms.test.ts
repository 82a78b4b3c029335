import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { settle } from '../../engine/testing';
import { scriptHolds } from '../../map/script/runScript';
import { openMap } from '../../map/testing';
import '../../net/HttpManager';
import { type Scripted, serve } from '../../net/testing';
import { services } from '../../services';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import type { FarmServerRecord } from '../../state/rows';
import { Game_Farms } from './Game_Farms';

const SECOND = 1000;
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
  serve(({ address, body }) => {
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

it('ripe farms are harvested one after another while the player rests, and a failure holds up nobody', async () => {
  Object.assign(GameDataManager.$playerInfo, { gold: 10, food: 20 });
  answers = [
    { state: 1, data: '不行' },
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
  expect([asked, shown[0], farms._farms.map(({ eventId }) => eventId)]).toEqual([[1, 2], 2, [3]]);
  expect([GameDataManager.$playerInfo.gold, ObjectManager.$gameParty.GetItemNumberById(12)]).toEqual([15, 2]);
  expect(farms.getFarmById(2, 3)!.currentRemainTime).toBe(54 * SECOND);
});

it('stories can ask for a farm', () => {
  GameDataManager.$gameFarms = farms;
  farms.addFarms([farm(1, 5)], 0);
  expect([1, 2].map((id) => scriptHolds(`$gameFarms.getFarmById(2, ${id})`, null))).toEqual([true, false]);
});
