/** The tokens that clients send with each request. A new log-in ends the one before. Only hashes of tokens are kept. */
import { createHash, randomBytes } from 'node:crypto';
import { ReplyState } from '../src/net/routes/call';
import type { Player, Realm } from './Realm';
import { refuse } from './refuse';
import type { Store } from './Store';

export const digest = (text: string) => createHash('sha256').update(text).digest('base64url');

const login = (store: Store, uid: number) => store.value(`player/${uid}/login`, () => ({ realm: 0, token: '' }));

export function issueToken({ uid, realm }: Player): string {
  const token = `${uid}.${randomBytes(18).toString('base64url')}`;
  Object.assign(login(realm.store, uid), { realm: realm.id, token: digest(token) });
  return token;
}

/** Finds the player to whom a token belongs, and refuses when its log-in has ended. */
export function playerByToken(store: Store, realms: ReadonlyMap<number, Realm>, token: string): Player {
  const uid = Number(/^\d{1,15}(?=\.)/.exec(token)?.[0] ?? refuse('请先登录', ReplyState.SIGNED_OUT));
  const savedLogin = store.has(`player/${uid}/login`) && login(store, uid);
  const realm = savedLogin && savedLogin.token === digest(token) && realms.get(savedLogin.realm);
  return realm ? { uid, realm } : refuse('登录已失效，请重新登录', ReplyState.SIGNED_OUT);
}
