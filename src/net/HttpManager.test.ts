import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { MessageHelper } from '../app/bus/MessageHelper';
import { replaceHost } from '../engine/host/host';
import { advance, settle, useTestClock } from '../engine/testing';
import { GameDataManager } from '../state/GameDataManager';
import { ObjectManager } from '../state/ObjectManager';
import type { SaveContents } from '../state/rows';
import { HttpManager } from './HttpManager';
import { type Scripted, type SentRequest, serve } from './testing';
import { tellLoginEnd } from './transport/endLogin';
import './host/WebviewBind';

let restore: (() => void)[];
let requests: SentRequest[];
let answer: Scripted;

beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  restore = [useTestClock()];
  answer = { state: 0, data: {} };
  requests = serve(() => answer);
});
afterEach(() => {
  for (const undo of restore.reverse()) undo();
  vi.restoreAllMocks();
});

/** Route and fields of the request that was sent last, without the version. */
function sent(): [route: string, fields: string] {
  const { address, body } = requests.at(-1)!;
  const { apiVersion, ...fields } = body;
  expect(apiVersion).toBe(440);
  return [address.replace(/^http:\/\/game\/|^\/account\//, ''), JSON.stringify(fields)];
}

describe('bodies', () => {
  const scrambled = HttpManager.encrypto('13800000000');
  const { KelmoAppID: appId, KelmoVerify: verify } = HttpManager;

  it.each([
    [
      'fields in their own order',
      () => HttpManager.actorUseItem(120, 5, 3),
      'game/actoruseitem',
      { actorID: 5, itemID: 120, count: 3 },
    ],
    [
      'a default where the caller gives nothing',
      () => HttpManager.getmapshopdata(4, 1, 0, undefined),
      'shop/getmapshopdata',
      { eventID: 4, shopID: 1, labelIndex: 0, shopLevel: -1 },
    ],
    [
      'null is sent',
      () => HttpManager.farmlandyield(null, null),
      'farmland/farmlandyield',
      { mapid: null, eventID: null },
    ],
    [
      'a scrambled phone number and what the client knows itself',
      () => HttpManager.bindPhone('13800000000', '1234'),
      'login/bindphone',
      { phone: scrambled, sms: '1234', gamepackage: 'com.quorvel.wmkd', platform: 1, encrypt: true },
    ],
    [
      'no name where none is stored',
      () => HttpManager.loginGameAccount('', 'id', 0),
      'login/loginaccountwithkelmoopenid',
      {
        isGuest: false,
        isChannel: false,
        gamepackage: 'com.quorvel.wmkd',
        platform: 1,
        kelmoOpenID: 'id',
        channelName: 'default',
        uid: 0,
      },
    ],
    [
      'another number for the platform of the page',
      () => HttpManager.getServerList(1, 'id'),
      'user/getServerList',
      { appId, packageName: 'default', platform: 4, serverType: 2, verify, openId: 'id', groupIds: [1, 2] },
    ],
    [
      'one place of the manor',
      () => HttpManager.getUserManorData(8, 2),
      'farmland/getuserhomefarmland',
      { mapID: 8, eventID: 2 },
    ],
    ['all of it', () => HttpManager.getUserManorData(8, 0), 'farmland/getuserhomefarmland', {}],
    [
      'what nobody waits for',
      () => HttpManager.setEscrowSkillId(5, 7),
      'game/setEscrowSkillId',
      { actorID: 5, skillId: 7 },
    ],
  ])('%s', (_, call, route, fields) => {
    call();
    expect(sent()).toEqual([route, JSON.stringify(fields)]);
  });

  it('takes the plain log-in on iOS for that of a guest', () => {
    restore.push(replaceHost({ isIOS: true }));
    HttpManager.loginGameAccount('name', 'id', 0);
    expect(sent()[1]).toContain('{"isGuest":true,"isChannel":false,"clientid":"name"');
  });

  it('asks for no skill that is none', () => {
    HttpManager.setEscrowSkillId(5, 0);
    expect(requests).toEqual([]);
  });
});

describe('the scrambler', () => {
  it.each([
    ['ab', 3, 10, '98k97'],
    ['ab', 3, 41, '62q61'],
    ['', 3, 10, ''],
    ['中文 😀\u0000', 7351, 24, undefined],
  ])('%o with key %i in base %i', (text, key, radix, expected) => {
    const hidden = HttpManager.encrypto(text, key, radix);
    if (expected !== undefined) expect(hidden).toBe(expected);
    expect(HttpManager.decrypto(hidden, key, radix)).toBe(text);
  });
});

describe('replies', () => {
  it('gives the data alone, or fails with the refusal', async () => {
    answer = { state: 0, data: { orderId: '7' } };
    expect(await HttpManager.CreateSteamOrder('coins')).toEqual({ orderId: '7' });
    answer = { state: 1, data: '不能购买' };
    await expect(HttpManager.CreateSteamOrder('coins')).rejects.toBe('不能购买');
  });

  it('go over the bus under their route, followed by a notice in a later step', async () => {
    const heard: unknown[] = [];
    MessageHelper.once('camp/campOpen', heard, (reply) => {
      heard.push(reply);
      queueMicrotask(() => heard.push('later'));
    });
    MessageHelper.once('NetMessageEvent', heard, (...payload) => heard.push(payload));
    answer = { state: 1, data: '未开放' };
    await HttpManager.requst('camp/campOpen', {});
    await settle();
    expect(heard).toEqual([answer, 'later', []]);
  });

  it('tell the bus once what was asked for again after a lost reply', async () => {
    const heard = vi.fn();
    MessageHelper.on('camp/campOpen', heard, heard);
    answer = null;
    void HttpManager.requst('camp/campOpen', {});
    await settle();
    answer = { state: 0, data: {} };
    await HttpManager.requst('camp/campOpen', {});
    advance(3000);
    await settle();
    expect(heard.mock.calls).toEqual([[answer]]);
    MessageHelper.offAllCaller(heard);
  });

  it('announce a changed bag even after a refusal and without a callback', async () => {
    const changed = vi.fn();
    MessageHelper.once('massage_bag_refresh_bagview', changed, changed);
    answer = { state: 1, data: '没有了' };
    await HttpManager.exchangeGiftpackage(300, 1, null);
    expect(changed).toHaveBeenCalledOnce();
  });
});

describe('the save', () => {
  const contents = { mapID: 3 } as SaveContents;
  beforeEach(async () => {
    answer = { state: 0, data: {} };
    await HttpManager.download();
    requests.length = 0;
    ObjectManager.$gameMap = { mapId: () => 3 } as never;
    ObjectManager.$gamePlayer = { _realX: 4.5, _realY: 6 } as never;
  });

  it('goes up with the exact place', async () => {
    await HttpManager.upload(contents);
    expect(sent()).toEqual(['game/upload', '{"gamedata":{"mapID":3},"mapID":3,"mapX":4.5,"mapY":6}']);
  });

  it('is never replaced by an older one that had to be sent again', async () => {
    const places = () => requests.map(({ body }) => (body['gamedata'] as SaveContents).mapID);
    answer = null;
    const saves = [HttpManager.upload({ mapID: 3 } as SaveContents), HttpManager.upload({ mapID: 4 } as SaveContents)];
    await settle();
    expect(places()).toEqual([3]);
    answer = { state: 0, data: {} };
    advance(3000, 10);
    await Promise.all(saves);
    expect(places()).toEqual([3, 3, 4]);
  });

  it.each([
    ['the download failed', () => HttpManager.download()],
    ['another log-in has not brought its own', () => GameDataManager.clearJsonData()],
  ])('stays here when %s, until a download succeeds', async (_, lose) => {
    answer = { state: 1, data: '读取失败' };
    await lose();
    const before = requests.length;
    expect([(await HttpManager.upload(contents)).state, requests.length]).toEqual([1, before]);
    answer = { state: 0, data: {} };
    await HttpManager.download();
    expect((await HttpManager.upload(contents)).state).toBe(0);
  });
});

describe('maps', () => {
  const ask = async (id: number, type: 'RM' | 'zhanqi') => {
    const callback = vi.fn();
    await HttpManager.downloadMapData(id, type, callback);
    return callback.mock.calls[0]![0];
  };

  it('are asked for once, unless no map came', async () => {
    answer = { state: 0, data: '没有这张地图' };
    expect(await ask(77, 'RM')).toEqual({ state: 1, data: '没有这张地图' });
    const map = { width: 2, data: [1, 2] };
    answer = map;
    expect([await ask(77, 'RM'), await ask(77, 'RM')]).toEqual(Array(2).fill({ state: 0, data: { mapData: map } }));
    expect([requests.length, GameDataManager.$mapData[77]]).toEqual([2, map]);
  });

  it('come as an envelope for stories, each time anew', async () => {
    answer = { state: 0, data: { mapData: { data: [1] } } };
    await ask(5, 'zhanqi');
    expect(await ask(5, 'zhanqi')).toEqual(answer);
    expect(requests.length).toBe(2);
  });
});

describe('the pass’s timer', () => {
  it.each([
    ['goes on while additions come', { state: 0, data: { state: 1, addOver: true } }, 3],
    ['stops when the day’s additions are over', { state: 0, data: { state: 0, addOver: true } }, 1],
  ])('%s', async (_, reply, count) => {
    answer = reply;
    HttpManager.warLordTimer();
    advance(200_000, 10);
    HttpManager.warLordTimer();
    for (let tick = 0; tick < 3; tick++) {
      advance(300_000, 10);
      await settle();
    }
    expect(requests.length).toBe(count);
    tellLoginEnd();
    expect(HttpManager.warlordInterval).toBeNull();
  });
});
