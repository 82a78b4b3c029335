/** The client's interface to its servers: a function for nearly every route, and `requst` for any of them. */
import { MessageConst } from '../app/bus/MessageConst';
import { MessageHelper } from '../app/bus/MessageHelper';
import { NetMessageConst } from '../app/bus/NetMessageConst';
import { Common } from '../app/util/Common';
import { host } from '../engine/host/host';
import { getItem } from '../engine/host/storage';
import { services } from '../services';
import { GameDataManager } from '../state/GameDataManager';
import { onLoginEnd, valuesPerLogin } from '../state/login';
import { callsFrom, onGameServer, send } from './callsFrom';
import { settings } from './deployment';
import { formatReceive } from './formatReceive';
import { type BodyOf, calls, type ReplyOf, type Route } from './routes';
import { download, downloadMapData, upload } from './saves';
import { HttpHelper } from './transport/HttpHelper';
import { isAnsweredElsewhere } from './transport/replyStates';
import { decrypto, encrypto } from './transport/scrambler';

type Callback<R extends Route> = ((reply: ReplyOf<R>) => void) | null;
type Fields<R> = R extends Route ? Omit<BodyOf<R>, 'apiVersion'> : object;

const SERVER_GROUPS = [1, 2];
const PASS_INTERVAL = 300_000;

const getVersionStr = () => `${settings.$clientVersionValue}.${settings.API_VERSION}`;

/** For each route, the number of running requests whose replies go over the message bus. */
const awaitedAnswers = valuesPerLogin((): Record<string, number> => ({}));

/** Sends a request to any route. The reply is sent over the message bus, with the route as the event's name. */
async function requst<R extends string>(route: R, data: Fields<R>): Promise<void> {
  awaitedAnswers[route] = (awaitedAnswers[route] ?? 0) + 1;
  const reply = await HttpHelper.postWithWaiting(onGameServer(route), data);
  awaitedAnswers[route] -= 1;
  // The request was repeated after a lost reply. Its listeners are the same, and must get only the reply to the
  // repeated one.
  if (isAnsweredElsewhere(reply) && awaitedAnswers[route] > 0) return;
  MessageHelper.event<string>(route, reply);
  queueMicrotask(() => MessageHelper.event(NetMessageConst.NETMESSAGEEVENT));
}

// ---------------------------------------------------------------- calls with additional steps

/** Passes the reply to the callback, which older screens use, and also returns it. */
async function answerBothWays<Reply>(
  request: Promise<Reply>,
  callback?: ((reply: Reply) => void) | null,
): Promise<Reply> {
  const reply = await request;
  callback?.(reply);
  return reply;
}

function getServerList(platform: number, openID = '', serverType = 0): Promise<ReplyOf<'user/getServerList'>> {
  return send(
    calls.getServerList,
    platform === 1 ? 4 : platform,
    serverType || GameDataManager.serverType,
    openID,
    SERVER_GROUPS,
  );
}

async function uploadKelmoInfo(
  callback?: Callback<'game/updateplayerinfo'>,
): Promise<ReplyOf<'game/updateplayerinfo'>> {
  const [id, token, name, icon] = ['openid', 'gametoken', 'username', 'usericon'].map((key) => getItem(`kelmo${key}`));
  const unchanged = undefined;
  return answerBothWays(
    send(calls.updatePlayerInfo, unchanged, unchanged, id ?? '', token ?? '', name ?? '', icon ?? ''),
    callback,
  );
}

async function updateNickAndIcon(
  nickname: string,
  userIcon: number,
  callback?: Callback<'game/updateplayerinfo'>,
): Promise<ReplyOf<'game/updateplayerinfo'>> {
  const unchanged = undefined;
  return answerBothWays(
    send(calls.updatePlayerInfo, nickname, userIcon, unchanged, unchanged, unchanged, unchanged),
    callback,
  );
}

async function convertRate(
  type: 'gold' | 'food',
  callback?: Callback<'game/convertrate'>,
): Promise<ReplyOf<'game/convertrate'>> {
  const reply = await answerBothWays(send(calls.convertRate, type), callback);
  MessageHelper.event(NetMessageConst.NETMESSAGEEVENT);
  return reply;
}

async function exchangeGiftpackage(
  itemID: number,
  count: number,
  selectedID: number | null,
  callback?: Callback<'giftpackage/exchangegiftpackage'>,
): Promise<ReplyOf<'giftpackage/exchangegiftpackage'>> {
  const reply = await answerBothWays(send(calls.exchangeGiftpackage, itemID, count, selectedID), callback);
  MessageHelper.event(MessageConst.MASSAGE_BAG_REFRESH_BAGVIEW);
  return reply;
}

/** Sets the skill that a hero uses in automatic battles. Without a skill nothing is sent. */
async function setEscrowSkillId(
  actorID: number,
  skillId?: number | null,
  callback?: Callback<'game/setEscrowSkillId'>,
): Promise<ReplyOf<'game/setEscrowSkillId'> | undefined> {
  if (!skillId) return undefined;
  return answerBothWays(send(calls.setEscrowSkillId, actorID, skillId), callback);
}

/** Requests the state of one spot in the manor or, without arguments, of all of them. */
function getUserManorData(mapID?: number, eventID?: number): Promise<ReplyOf<'farmland/getuserhomefarmland'>> {
  const ids: [number?, number?] = mapID && eventID ? [mapID, eventID] : [];
  return send(calls.getUserManorData, ids[0], ids[1]);
}

async function errorLog(
  _error: unknown,
  log: string,
  callback?: Callback<'errorlog/errorlogs'>,
): Promise<ReplyOf<'errorlog/errorlogs'>> {
  return answerBothWays(send(calls.errorLog, log), callback);
}

async function getsrpgpvpplayer(
  callback?: Callback<'srpg/getsrpgpvpplayer'>,
): Promise<ReplyOf<'srpg/getsrpgpvpplayer'>> {
  return answerBothWays(send(calls.getsrpgpvpplayer, 123), callback);
}

// ---------------------------------------------------------------- playing time counts towards the season pass

function stopWarlordTimer(): void {
  if (HttpManager.warlordInterval !== null) host.cancel(HttpManager.warlordInterval);
  HttpManager.warlordInterval = null;
}

function warLordTimer(): void {
  stopWarlordTimer();
  HttpManager.warlordInterval = host.every(PASS_INTERVAL, warLordIntervalFun);
}

async function warLordIntervalFun(): Promise<void> {
  const { data } = await send(calls.addIntervalTimes);
  if (typeof data === 'object' && data?.state === 0 && data.addOver) stopWarlordTimer();
}

onLoginEnd(stopWarlordTimer);

// ---------------------------------------------------------------- for the developer's console

const TESTS = [calls.getTechData, calls.getWarlordData, calls.techLevelUp, calls.buyWarlordExp, calls.smeltExchange];

async function techTest2(test: number, body: object): Promise<void> {
  const { route } = TESTS[test]!;
  Common.log(route, await HttpHelper.postWithWaiting2(onGameServer(route), body));
}
const techTest = () => techTest2(0, {});
const techTest3 = () => techTest2(1, {});

export const HttpManager = Object.assign(settings, callsFrom(calls), {
  warlordInterval: null as unknown,
  getVersionStr,
  requst,
  formatReceive,
  encrypto,
  decrypto,
  getServerList,
  uploadKelmoInfo,
  updateNickAndIcon,
  downloadMapData,
  upload,
  download,
  convertRate,
  exchangeGiftpackage,
  setEscrowSkillId,
  getUserManorData,
  errorLog,
  getsrpgpvpplayer,
  warLordTimer,
  warLordIntervalFun,
  techTest,
  techTest2,
  techTest3,
});

declare module '../services' {
  interface Services {
    HttpManager: typeof HttpManager;
  }
}
services.HttpManager = HttpManager;
