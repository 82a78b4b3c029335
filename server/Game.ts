/**
 * Answers the requests of the game: finds the player, checks the fields, and saves the changes before the reply leaves.
 */
import { ReplyState } from '../src/net/routes/call';
import { type Answers, type OpenAnswers, PreparedReply } from './answers';
import { decodeBody } from './envelope';
import { readers } from './fields';
import type { Realm } from './Realm';
import { Repeats } from './Repeats';
import { Refusal, refuse } from './refuse';
import type { Store } from './Store';
import { nextSerial } from './serial';
import { playerByToken } from './tokens';

export interface Request {
  /** The route, such as "game/playinfo". */
  route: string;
  body: string;
  token: string;
  /** The id of the request. It stays the same when the client sends it again. */
  id: string;
}

type Answer<Asker> = (asker: Asker, fields: never) => object;

const ID = /^[\w-]{1,64}$/;

export class Game {
  private readonly repeats: Repeats;

  constructor(
    private readonly store: Store,
    private readonly realms: ReadonlyMap<number, Realm>,
    private readonly answers: Answers,
    private readonly openAnswers: OpenAnswers,
  ) {
    this.repeats = new Repeats(store);
  }

  /** The text of the reply, once its changes are on the disk. Fails when they could not be written. */
  async reply(realm: Realm, request: Request): Promise<string | PreparedReply> {
    const reply = this.settle(realm, request);
    await this.store.written();
    return reply;
  }

  private settle(realm: Realm, { route, body, token, id }: Request): string | PreparedReply {
    try {
      const readFields = readers.get(route) ?? refuse('没有这项功能');
      const fields = () => readFields(decodeBody(body) ?? refuse('请求无法读取')) as never;
      const openAnswer = this.openAnswers[route as keyof OpenAnswers] as Answer<Realm> | undefined;
      if (openAnswer) return this.store.transaction(() => written(openAnswer(realm, fields())));
      const answer = this.answers[route as keyof Answers] as Answer<object> | undefined;
      let uid = 0;
      return this.store.transaction(
        () => {
          const player = playerByToken(this.store, this.realms, token);
          if (player.realm !== realm) refuse('请重新选择服务器', ReplyState.SIGNED_OUT);
          uid = player.uid;
          const earlierReply = ID.test(id) && this.repeats.find(uid, id);
          return earlierReply || written(answer?.(player, fields()) ?? refuse('此功能尚未开放'));
        },
        (reply) => {
          if (typeof reply === 'string' && ID.test(id)) this.repeats.keep(uid, id, reply);
        },
      );
    } catch (error) {
      if (error instanceof Refusal) return JSON.stringify({ state: error.state, data: error.message });
      console.error(`${route}:`, error);
      return JSON.stringify({ state: 1, data: '服务器出错了，请稍后再试' });
    }
  }
}

const written = (reply: object): string | PreparedReply =>
  reply instanceof PreparedReply ? reply : JSON.stringify({ state: 0, ...reply, serial: nextSerial() });
