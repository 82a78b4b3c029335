/** A client without a screen, for tests and measurements. */
import { Agent, request } from 'node:http';
import { io, type Socket } from 'socket.io-client';
import { settings } from '../src/net/deployment';
import type { RedPoint } from '../src/net/routes/activities';
import type { BodyOf, ReplyOf, Route } from '../src/net/routes/index';
import { Base64 } from '../src/net/transport/Base64';
import { encrypto } from '../src/net/transport/scrambler';

type Fields<R extends Route> = Partial<Omit<BodyOf<R>, 'apiVersion'>>;
type Success<Reply> = Extract<Reply, { state: 0 }>;

export interface Reply {
  state: number;
  data: unknown;
}

let requests = 0;
const agent = new Agent({ keepAlive: true });

const post = <T>(address: string, body: string, headers: Record<string, string> = {}): Promise<T> =>
  new Promise((answered, failed) => {
    const sent = request(address, { method: 'POST', agent, headers }, (reply) => {
      const chunks: Buffer[] = [];
      reply.on('data', (chunk) => chunks.push(chunk));
      reply.on('end', () => answered(JSON.parse(Buffer.concat(chunks).toString())));
    });
    sent.on('error', failed).end(body);
  });

export class TestPlayer {
  token = '';
  uid = 0;

  constructor(
    readonly address: string,
    readonly openId: string,
    readonly realm = 1,
  ) {}

  /** Signs in with a phone number and enters a realm. */
  static async enter(address: string, phone: string, realm = 1): Promise<TestPlayer> {
    const { data } = await askAccount(address, 'user/gameLoginSms', { telNo: encrypto(phone), smsCode: '123456' });
    const player = new TestPlayer(address, (data as { openId: string }).openId, realm);
    await player.logIn();
    return player;
  }

  async logIn(uid = 0): Promise<Reply> {
    const reply = await this.send('login/loginaccountwithkelmoopenid', { kelmoOpenID: this.openId, uid });
    if (reply.state === 0) {
      this.token = reply.data as string;
      this.uid = (await this.ask('game/playinfo')).data.uid;
    }
    return reply;
  }

  /** Returns the whole reply, also for a refusal. The same `id` again means a repeated request. */
  send<R extends Route>(route: R, fields: Fields<R> = {}, id = `test-${++requests}`): Promise<Reply> {
    const body = JSON.stringify({ data: Base64.encode(JSON.stringify({ ...fields, apiVersion: 440 })) });
    return post(`${this.address}server${this.realm}/${route}`, body, { token: this.token, 'request-id': id });
  }

  /** Throws when the request is refused. */
  async ask<R extends Route>(route: R, fields: Fields<R> = {}): Promise<Success<ReplyOf<R>>> {
    const reply = await this.send(route, fields);
    if (reply.state) throw new Error(`${route}: ${reply.data}`);
    return reply as Success<ReplyOf<R>>;
  }

  listen(): Socket {
    return io(this.address, { transports: ['websocket'], query: { token: this.token }, forceNew: true });
  }
}

export function askAccount(
  address: string,
  route: string,
  fields: object,
  headers?: Record<string, string>,
): Promise<{ status: number; data: unknown }> {
  const body = { ...fields, appId: settings.KelmoAppID, verify: settings.KelmoVerify, apiVersion: 440 };
  return post(`${address}account/${route}`, JSON.stringify(body), headers);
}

/** Waits for an event. */
export const nextEvent = <Payload>(socket: Socket, event: string): Promise<Payload> =>
  new Promise((heard) => socket.once(event, heard));

/** Waits for news of an activity's red dot. News of others can come before: each deed and each new day changes some. */
export const nextDot = (socket: Socket, activityID: number): Promise<RedPoint> =>
  new Promise((heard) => {
    socket.on('redPoint', ({ data }: { data: RedPoint[] }) => {
      const dot = data.find((one) => one.activityID === activityID);
      if (dot) heard(dot);
    });
  });
