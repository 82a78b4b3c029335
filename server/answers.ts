/**
 * How the routes of the game are answered. Each file in `routes/` exports `answers` for players who are logged in, and
 * `openAnswers` for anybody; their types come from the client's own tables:
 *
 *     export const answers: Answers = {
 *       'zhuangyuan/getzhuangyuandetail': (player) => ({ data: { level: manor(player).level } }),
 *     };
 */
import type { BodyOf, ReplyOf, Route } from '../src/net/routes/index';
import type { Player, Realm } from './Realm';

/** A successful reply without its state, or one of the further states that carry more than a text. */
type Told<Reply> = Reply extends { state: 0; data: infer Data }
  ? unknown extends Data
    ? Omit<Reply, 'state' | 'data'> & { data?: unknown }
    : Omit<Reply, 'state'>
  : Reply extends { state: number; data: string }
    ? never
    : Reply;

export type Answers = {
  [R in Route]?: (player: Player, fields: BodyOf<R>) => Told<ReplyOf<R>> | Ready;
};

export type OpenAnswers = {
  [R in Route]?: (realm: Realm, fields: BodyOf<R>) => Told<ReplyOf<R>> | Ready;
};

/** A whole reply that is written once and goes out again and again. */
export class Ready {
  private static made = 0;
  readonly bytes: Buffer;
  readonly name: string;

  constructor(reply: unknown) {
    Ready.made += 1;
    this.name = `reply ${Ready.made}`;
    this.bytes = Buffer.from(JSON.stringify(reply));
  }
}
