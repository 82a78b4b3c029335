import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { MessageHelper } from '../app/bus/MessageHelper';
import { replaceHost } from '../engine/host/host';
import { advance, settle, useTestClock } from '../engine/testing';
import { GameDataManager } from '../state/GameDataManager';
import { ObjectManager } from '../state/ObjectManager';
import type { SaveContents } from '../state/rows';
import { HttpManager } from './HttpManager';
import { answerRequests, type Scripted, type SentRequest } from './testing';
import { tellLoginEnd } from './transport/endLogin';
import './host/WebviewBind';

let restore: (() => void)[];
let requests: SentRequest[];
let answer: Scripted;

beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  restore = [useTestClock()];
  answer = { state: 0, data: {} };
  requests = answerRequests(() => answer);
});
afterEach(() => {
  for (const undo of restore.reverse()) undo();
  vi.restoreAllMocks();
});

/** Route and fields of the latest request, without the version. */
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
      'fields in the order of the table',
      () => HttpManager.actorUseItem(120, 5, 3),
      'game/actoruseitem',
      { actorID: 5, itemID: 120, count: 3 },
    ],
    [
      'a default for a missing argument',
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
      'an encoded phone number, and values that the client adds',
      () => HttpManager.bindPhone('13800000000', '1234'),
      'login/bindphone',
      { phone: scrambled, sms: '1234', gamepackage: 'com.quorvel.wmkd', platform: 1, encrypt: true },
    ],
    [
      'no account name if none is stored',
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
      'platform 4 instead of 1',
      () => HttpManager.getServerList(1, 'id'),
      'user/getServerList',
      { appId, packageName: 'default', platform: 4, serverType: 2, verify, openId: 'id', groupIds: [1, 2] },
    ],
    [
      'a single spot in the manor',
      () => HttpManager.getUserManorData(8, 2),
      'farmland/getuserhomefarmland',
      { mapID: 8, eventID: 2 },
    ],
    ['all of it', () => HttpManager.getUserManorData(8, 0), 'farmland/getuserhomefarmland', {}],
    [
      'a request without a callback',
      () => HttpManager.setEscrowSkillId(5, 7),
      'game/setEscrowSkillId',
      { actorID: 5, skillId: 7 },
    ],
  ])('%s', (_, call, route, fields) => {
    call();
    expect(sent()).toEqual([route, JSON.stringify(fields)]);
  });

  it('treats a log-in without a channel on iOS as that of a guest', () => {
    restore.push(replaceHost({ isIOS: true }));
    HttpManager.loginGameAccount('name', 'id', 0);
    expect(sent()[1]).toContain('{"isGuest":true,"isChannel":false,"clientid":"name"');
  });

  it('sends nothing without a skill', () => {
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
  it('returns only the data, or throws the refusal', async () => {
    answer = { state: 0, data: { orderId: '7' } };
    expect(await HttpManager.CreateSteamOrder('coins')).toEqual({ orderId: '7' });
    answer = { state: 1, data: '不能购买' };
    await expect(HttpManager.CreateSteamOrder('coins')).rejects.toBe('不能购买');
  });

  it('are sent over the bus under their route, followed by a notice in a later step', async () => {
    const replies: unknown[] = [];
    MessageHelper.once('camp/campOpen', replies, (reply) => {
      replies.push(reply);
      queueMicrotask(() => replies.push('later'));
    });
    MessageHelper.once('NetMessageEvent', replies, (...payload) => replies.push(payload));
    answer = { state: 1, data: '未开放' };
    await HttpManager.requst('camp/campOpen', {});
    await settle();
    expect(replies).toEqual([answer, 'later', []]);
  });

  it('are sent over the bus once, even if the request was repeated', async () => {
    const onReply = vi.fn();
    MessageHelper.on('camp/campOpen', onReply, onReply);
    answer = null;
    void HttpManager.requst('camp/campOpen', {});
    await settle();
    answer = { state: 0, data: {} };
    await HttpManager.requst('camp/campOpen', {});
    advance(3000);
    await settle();
    expect(onReply.mock.calls).toEqual([[answer]]);
    MessageHelper.offAllCaller(onReply);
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

  it('is uploaded with the exact position', async () => {
    await HttpManager.upload(contents);
    expect(sent()).toEqual(['game/upload', '{"gamedata":{"mapID":3},"mapID":3,"mapX":4.5,"mapY":6}']);
  });

  it('is never replaced by an older one that was sent again', async () => {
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
  ])('is not uploaded when %s, until a download succeeds', async (_, lose) => {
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

  it('are downloaded once, unless that failed', async () => {
    answer = { state: 0, data: '没有这张地图' };
    expect(await ask(77, 'RM')).toEqual({ state: 1, data: '没有这张地图' });
    const map = { width: 2, data: [1, 2] };
    answer = map;
    expect([await ask(77, 'RM'), await ask(77, 'RM')]).toEqual(Array(2).fill({ state: 0, data: { mapData: map } }));
    expect([requests.length, GameDataManager.$mapData[77]]).toEqual([2, map]);
  });

  it('are wrapped in a reply for stories, which are downloaded each time', async () => {
    answer = { state: 0, data: { mapData: { data: [1] } } };
    await ask(5, 'zhanqi');
    expect(await ask(5, 'zhanqi')).toEqual(answer);
    expect(requests.length).toBe(2);
  });
});

describe('the pass’s timer', () => {
  it.each([
    ['continues while there are additions', { state: 0, data: { state: 1, addOver: true } }, 3],
    ['stops when the additions for the day are complete', { state: 0, data: { state: 0, addOver: true } }, 1],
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
