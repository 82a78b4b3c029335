/**
 * Types for the answers to the game's requests. Each file in `routes/` exports `answers` for players who are logged in,
 * and `openAnswers` for everybody. What a route receives and returns comes from the client's own tables:
 *
 *     export const answers: Answers = {
 *       'zhuangyuan/getzhuangyuandetail': (player) => ({ data: { level: manor(player).level } }),
 *     };
 */
import type { BodyOf, ReplyOf, Route } from '../src/net/routes/index';
import type { Player, Realm } from './Realm';

/**
 * What a route returns: a reply without `state: 0`, which the server adds, or one with another state in full. Refusals,
 * whose `data` are a text, are left out, because routes say them by `refuse`. Where the type of `data` is unknown, it
 * may be missing.
 */
type ReplyWithoutState<Reply> = Reply extends { state: 0; data: infer Data }
  ? unknown extends Data
    ? Omit<Reply, 'state' | 'data'> & { data?: unknown }
    : Omit<Reply, 'state'>
  : Reply extends { state: number; data: string }
    ? never
    : Reply;

export type Answers = {
  [R in Route]?: (player: Player, fields: BodyOf<R>) => ReplyWithoutState<ReplyOf<R>> | PreparedReply;
};

export type OpenAnswers = {
  [R in Route]?: (realm: Realm, fields: BodyOf<R>) => ReplyWithoutState<ReplyOf<R>> | PreparedReply;
};

/** A finished reply that is sent unchanged many times. */
export class PreparedReply {
  private static count = 0;
  readonly bytes: Buffer;
  /** Own name, under which `send` keeps the compressed form. */
  readonly name: string;

  constructor(reply: unknown) {
    PreparedReply.count += 1;
    this.name = `reply ${PreparedReply.count}`;
    this.bytes = Buffer.from(JSON.stringify(reply));
  }
}
