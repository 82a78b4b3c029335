/**
 * Accounts of people who have signed in. The same person always gets the same open id. It is computed anew each time,
 * so that neither phone numbers nor open ids are on the disk.
 */
import { createHmac, randomBytes } from 'node:crypto';
import { banned } from '../world/offers/realms';
import { demand } from './refuse';
import type { Store } from './Store';
import { digest } from './tokens';

export interface Account {
  /** Roles by the number of their realm, and the time at which each realm was last entered. */
  roles: Record<number, { uid: number; server: string }[]>;
  entered: Record<number, number>;
  /** True after the real name and the identity number were checked. */
  verified: boolean;
  isGuest: boolean;
  /** The reason of a ban; empty for everybody else. */
  banned: string;
  /** Names the account to which this phone number was bound. */
  boundTo?: string;
}

const PHONE = /^\d{5,15}$/;
const CODE = /^\d{6}$/;

const newAccount = (): Account => ({ roles: {}, entered: {}, verified: false, isGuest: false, banned: '' });

/** The name under which an account is kept. */
export const accountName = (openId: string) => `account/${digest(openId)}`;

export function accountByName(store: Store, name: string): Account {
  const account = store.value(name, newAccount);
  return account.boundTo ? accountByName(store, account.boundTo) : account;
}

/** The account of an open id, or null for an id that this server has never given out. */
export const accountByOpenId = (store: Store, openId: string): Account | null =>
  store.has(accountName(openId)) ? accountByName(store, accountName(openId)) : null;

function openIdOf(store: Store, identity: string): string {
  const { key } = store.value('openIdKey', () => ({ key: randomBytes(32).toString('hex') }));
  return createHmac('sha256', key).update(identity).digest('base64url');
}

/** Any code of six digits is right for any phone number: this server sends no messages. */
export function checkPhone(phone: string, code?: string): void {
  demand(PHONE.test(phone), '请输入正确的手机号');
  demand(code === undefined || CODE.test(code), '验证码应为六位数字');
}

export function signInByPhone(store: Store, phone: string, code: string): string {
  checkPhone(phone, code);
  const openId = openIdOf(store, `phone ${phone}`);
  accountByName(store, accountName(openId)).banned = banned[phone] ?? '';
  return openId;
}

/** Signs in with the id of a device or of another platform. An empty name makes a new account. */
export function signInByName(store: Store, platform: string, name: string): string {
  const openId = openIdOf(store, `${platform} ${name || randomBytes(16).toString('hex')}`);
  accountByName(store, accountName(openId)).isGuest = true;
  return openId;
}

/** Lets the phone number open the named account, too. */
export function bindPhone(store: Store, name: string, phone: string, code: string): void {
  checkPhone(phone, code);
  const account = accountByName(store, name);
  const phoneAccount = store.value(accountName(openIdOf(store, `phone ${phone}`)), newAccount);
  if (phoneAccount !== account) {
    demand(!phoneAccount.boundTo && !Object.keys(phoneAccount.roles).length, '该手机号已绑定其他账号');
    phoneAccount.boundTo = name;
  }
  account.isGuest = false;
}
