/** The account service: signs people in and lists the game servers. */
import { settings } from '../src/net/deployment';
import type { BodyOf, ReplyOf, Route } from '../src/net/routes/index';
import { decrypto } from '../src/net/transport/scrambler';
import type { ServerEntry } from '../src/state/rows';
import { isOpen, realmGroups, realms } from '../world/offers/realms';
import { accountByOpenId, checkPhone, signInByName, signInByPhone } from './accounts';
import { readers } from './fields';
import { Refusal, refuse } from './refuse';
import type { Store } from './Store';

type Served = Extract<Route, `user/${string}` | `addiction_prevention/${string}`>;
type Serve<R extends Served> = (store: Store, fields: BodyOf<R>, address: string) => ReplyOf<R>;

const phoneIn = (scrambled: string) => decrypto(scrambled) ?? '';

const servers = (address: string): ServerEntry[] =>
  realms.map((plan, index) => ({
    serverId: plan.id,
    serverName: plan.name,
    serverStatus: plan.status,
    isEnable: isOpen(plan),
    serverAddress: `${address}/server${plan.id}/`,
    socketAddress: address,
    gameResourcePath: 'GameResource',
    orderId: realms.length - index,
    groupId: realmGroups.find((group) => group.mode === plan.mode)!.id,
  }));

const answers: { [R in Served]: Serve<R> } = {
  'user/getServerList': (store, { openId }, address) => {
    const entered = (openId && accountByOpenId(store, openId)?.entered) || {};
    return {
      status: 0,
      data: {
        serverList: servers(address),
        loginHis: Object.entries(entered).map(([id, time]) => ({ serverId: Number(id), lastLoginTime: time })),
        serverGrpInfo: realmGroups.map(({ mode: _, ...group }) => group),
      },
    };
  },
  'user/gameGetSms': (_, { telNo }) => {
    checkPhone(phoneIn(telNo));
    return { status: 0, data: { notice: '本服不发短信：填任意六位数字即可' } };
  },
  'user/gameLoginSms': (store, { telNo, smsCode }) => {
    const phone = phoneIn(telNo);
    // Inside the chat app, the page signs in without a number and a code.
    const openId = phone || smsCode ? signInByPhone(store, phone, smsCode) : signInByName(store, 'chat', '');
    return { status: 0, data: { openId } };
  },
  'user/gameLoginGuest': (store, { clientId, channelID, sessionID }) => ({
    status: 0,
    data: { openId: signInByName(store, channelID || 'device', clientId || sessionID || refuse('设备信息有误')) },
  }),
  'addiction_prevention/channelAgeOnline': () => ({ code: 1, msg: '' }),
};

/** The text of the reply. `address` is the one at which the client has reached this server. */
export async function serveAccount(store: Store, route: string, body: string, address: string): Promise<string> {
  let reply: object;
  try {
    const answer = answers[route as Served] as Serve<Served> | undefined;
    if (!answer || !Object.hasOwn(answers, route)) return refuse('没有这项功能');
    const members = JSON.parse(body) as Record<string, unknown>;
    if (route.startsWith('user/') && members['verify'] !== settings.KelmoVerify) refuse('应用校验失败');
    const fields = readers.get(route)!(members) as BodyOf<Served>;
    reply = store.transaction(() => answer(store, fields as never, address));
  } catch (error) {
    if (!(error instanceof Refusal || error instanceof SyntaxError)) console.error(`${route}:`, error);
    reply = { status: 1, data: error instanceof Refusal ? error.message : '请求无法处理，请稍后再试' };
  }
  await store.written();
  return JSON.stringify(reply);
}
