import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { loader } from '../../engine/loader/loader';
import { finishLoading } from '../../engine/testing';
import { services } from '../../services';
import '../Functions';
import { GameDataManager } from '../GameDataManager';
import { tableSlots } from './tableSlots';

const store = GameDataManager as unknown as Record<string, unknown>;

/** The reply to a download: each table as a list with one row, and the configuration with the given value. */
function reply(download: number, skins: number) {
  const slots = tableSlots.filter((slot) => slot.download === download);
  const config = JSON.stringify([null, { key: 'skinkaiqi', value: skins }]);
  const data = Object.fromEntries(slots.map(({ key }) => [key, key === 'GameConfig' ? config : '[null,{"id":1}]']));
  return { state: 0, data };
}

function serve(change: (reply: { state: number; data: Record<string, string> }, download: number) => void, skins = 1) {
  const order: number[] = [];
  const download = (number: number) => async () => {
    order.push(number);
    const answer = reply(number, skins);
    change(answer, number);
    return answer;
  };
  Object.assign(services, {
    HttpManager: Object.fromEntries([1, 2, 3, 4].map((number) => [`downloadGameData${number}`, download(number)])),
  });
  return order;
}

const loaded = () => new Promise((done) => GameDataManager.loadRemoteDatabase(done));

describe('loading the data tables', () => {
  beforeEach(() => {
    vi.spyOn(console, 'log').mockImplementation(() => {});
    vi.spyOn(console, 'error').mockImplementation(() => {});
    GameDataManager.clearJsonData();
  });
  afterEach(() => {
    vi.restoreAllMocks();
  });

  it('fills all slots by four consecutive downloads', async () => {
    const order = serve(() => {});
    expect(await loaded()).toBeNull();
    expect(order).toEqual([1, 2, 3, 4]);
    expect(tableSlots.filter(({ name }) => !store[name])).toEqual([]);
  });

  it('leaves out the skins if they are turned off', async () => {
    serve(() => {}, 0);
    expect(await loaded()).toBeNull();
    expect(GameDataManager.$pifu).toBeNull();
  });

  it.each<[string, (reply: { state: number; data: Record<string, string> }, download: number) => void, string]>([
    [
      'a refused download',
      (answer, download) => {
        if (download === 2) answer.state = 1;
      },
      '$dataWeapons',
    ],
    ['a missing table', ({ data }) => delete data.Skills, '$dataSkills'],
    [
      'a table with invalid JSON',
      ({ data }) => {
        if (data.gift) data.gift = '[{';
      },
      '$dataGifts',
    ],
  ])('reports %s once, and continues with the others', async (_, change, empty) => {
    serve(change);
    expect(await loaded()).toBe('下载游戏资源失败...');
    expect(store[empty]).toBeNull();
    expect(GameDataManager.$carnival).toBeTruthy();
    expect(GameDataManager.old_isDatabaseLoaded()).toBe(false);
  });

  it('keeps downloaded maps until another server is used', () => {
    GameDataManager.serverID = 3;
    GameDataManager.clearJsonData();
    GameDataManager.$mapData[5] = {} as never;
    GameDataManager.clearJsonData();
    expect(GameDataManager.$mapData[5]).toBeDefined();
    GameDataManager.serverID = 4;
    GameDataManager.clearJsonData();
    expect(GameDataManager.$mapData).toEqual({});
  });

  it("removes the traits of the last player's party", () => {
    GameDataManager.setJCTrait([{ code: 21, dataId: 2, value: 1.02 }]);
    Object.assign(GameDataManager, { isManZuRuQin: '南蛮', $gameTrainData: {} });
    GameDataManager.clearJsonData();
    expect(GameDataManager.getJCData()).toEqual([]);
    expect([GameDataManager.isManZuRuQin, GameDataManager.$gameTrainData]).toEqual(['', null]);
  });

  it('reads files with their note tags, and does not call back while one is missing', async () => {
    const files: Record<string, unknown> = {};
    vi.spyOn(loader, 'readFile').mockImplementation(async (address) => JSON.stringify(files[address] ?? null));
    for (const { src } of GameDataManager.allFiles()) files[`GameResource/data/${src}.json`] = [null, { note: '<a>' }];
    const done = vi.fn();
    GameDataManager.loadDatabase(done);
    await finishLoading();
    expect(done).toHaveBeenCalledWith(true);
    expect(GameDataManager.$dataItems[1]).toEqual({ note: '<a>', meta: { a: true } });
    // The files must be unchanged for the next log-in.
    expect(loader.getRes('GameResource/data/Items.json')).toEqual([null, { note: '<a>' }]);
    GameDataManager.clearRes();
  });

  it('uses an empty map for map 0', () => {
    GameDataManager.loadMapData(0);
    expect(GameDataManager.isMapLoaded()).toBe(true);
    expect(GameDataManager.$dataMap).toMatchObject({ width: 100, height: 100, events: [] });
  });

  it('reads the tags of notes', () => {
    const record: { note: string; meta?: Record<string, string | true> } = {
      note: 'x <a> <b:12>\n<c:> <d:x:y> <a:2> < >',
    };
    GameDataManager.extractMetadata(record);
    expect(record.meta).toEqual({ a: '2', b: '12', c: '', d: 'x:y', ' ': true });
  });
});
