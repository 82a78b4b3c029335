/**
 * People who have signed in. Whoever signs in again gets the same open id: it is worked out anew each time, so neither
 * phone numbers nor open ids lie on the disk.
 */
import { createHmac, randomBytes } from 'node:crypto';
import { banned } from '../world/offers/realms';
import { demand } from './refuse';
import type { Store } from './Store';
import { digest } from './tokens';

export interface Account {
  /** Roles by the number of their realm, and when each realm was entered last. */
  roles: Record<number, { uid: number; server: string }[]>;
  entered: Record<number, number>;
  /** Name and identity number have been checked. */
  verified: boolean;
  isGuest: boolean;
  /** Why it may not play; empty for everybody else. */
  banned: string;
  /** For a phone number that was bound to the account of somebody else: whose. */
  boundTo?: string;
}

const PHONE = /^\d{5,15}$/;
const CODE = /^\d{6}$/;

const newAccount = (): Account => ({ roles: {}, entered: {}, verified: false, isGuest: false, banned: '' });

/** The name under which the account of an open id is kept. */
export const accountName = (openId: string) => `account/${digest(openId)}`;

export function accountAt(store: Store, name: string): Account {
  const account = store.value(name, newAccount);
  return account.boundTo ? accountAt(store, account.boundTo) : account;
}

/** The account behind an open id, or null when nobody was given it. */
export const accountOf = (store: Store, openId: string): Account | null =>
  store.has(accountName(openId)) ? accountAt(store, accountName(openId)) : null;

function openIdOf(store: Store, identity: string): string {
  const { key } = store.value('openIdKey', () => ({ key: randomBytes(32).toString('hex') }));
  return createHmac('sha256', key).update(identity).digest('base64url');
}

/** Here any code of the right form opens the account of any phone number. */
export function checkPhone(phone: string, code?: string): void {
  demand(PHONE.test(phone), '请输入正确的手机号');
  demand(code === undefined || CODE.test(code), '验证码应为六位数字');
}

export function signInByPhone(store: Store, phone: string, code: string): string {
  checkPhone(phone, code);
  const openId = openIdOf(store, `phone ${phone}`);
  accountAt(store, accountName(openId)).banned = banned[phone] ?? '';
  return openId;
}

/** For devices and for the user ids of other platforms; without any of them the account is a new one. */
export function signInByName(store: Store, platform: string, name: string): string {
  const openId = openIdOf(store, `${platform} ${name || randomBytes(16).toString('hex')}`);
  accountAt(store, accountName(openId)).isGuest = true;
  return openId;
}

/** From now on the phone number opens the named account as well. */
export function bindPhone(store: Store, name: string, phone: string, code: string): void {
  checkPhone(phone, code);
  const account = accountAt(store, name);
  const own = store.value(accountName(openIdOf(store, `phone ${phone}`)), newAccount);
  if (own !== account) {
    demand(!own.boundTo && !Object.keys(own.roles).length, '该手机号已绑定其他账号');
    own.boundTo = name;
  }
  account.isGuest = false;
}
