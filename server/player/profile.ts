/** The parts of a player that others see: name, portrait, posts and strength. */
import type { PlayerCard } from '../../src/net/routes/records';
import { LONGEST_NAME } from '../../src/state/sharedRules';
import { bannedWords, offers } from '../../world/index';
import { daysBetween, midnight, timeNow } from '../clock';
import { type Player, perPlayer, perRealm, type Realm } from '../Realm';
import { demand } from '../refuse';
import { addToday, today } from './days';
import { leaderLevel } from './heroes/heroes';

export const profile = perPlayer('profile', () => ({
  /** Name of the account to which the role belongs. */
  account: '',
  nickname: '',
  userIcon: 1,
  /** Time of the first log-in, in milliseconds. */
  created: timeNow(),
  vip_lv: 0,
  vip_EXP: 0,
  civilianPostId: 1,
  militaryPostId: 1,
  /** The combat power of all heroes together, and of the five strongest. */
  allCE: 0,
  mostCE: 0,
}));

/**
 * When the clock was ahead at a player's first visit, his first day lies in the future. Days before it
 * are counted here.
 */
const early = perPlayer('earlyDays', () => ({ count: 0 }));

/** The player's day in the game: 1 on the day of his first visit. */
export function dayOfLife(player: Player): number {
  const day = daysBetween(midnight(profile(player).created), midnight()) + 1;
  if (day < 1 && !today(player)['early']) early(player).count += addToday(player, 'early');
  return Math.max(day, early(player).count);
}

/** The players of a realm in the order in which they came, and their numbers by name. */
export const roll = perRealm('roll', () => ({ players: [] as number[], names: {} as Record<string, number> }));

/** The computer players, from the strongest to the weakest. They are the first ones in each realm. */
export const rivalsOn = (realm: Realm): number[] => roll(realm).players.slice(0, offers.rivals.length);

export const isOnRealm = (realm: Realm, uid: number): boolean => roll(realm).players.includes(uid);

export const everybody = (realm: Realm): Player[] => roll(realm).players.map((uid) => ({ uid, realm }));

const ALLOWED = /^[0-9a-zA-Z\u4e00-\u9fa5]+$/;
const banned = bannedWords.map((word) => word.toLowerCase());

/** Refuses names with banned words or special characters. */
export function demandDecent(name: string): void {
  const lower = name.toLowerCase();
  demand(ALLOWED.test(name), '名称存在非法字符');
  demand(!banned.some((word) => lower.includes(word)), '名称含有敏感词汇，请重新输入！！');
}

/** Refuses a name that another player has. */
export function rename(player: Player, name: string): void {
  const lower = name.toLowerCase();
  demand(name.length > 0 && name.length <= LONGEST_NAME, '名字应为一至八个字');
  demandDecent(name);
  const { names } = roll(player.realm);
  const ownProfile = profile(player);
  demand(!Object.hasOwn(names, lower) || names[lower] === player.uid, '该名字已被使用');
  delete names[ownProfile.nickname.toLowerCase()];
  names[lower] = player.uid;
  ownProfile.nickname = name;
}

const FAMILIES =
  '赵钱孙李周吴郑王冯陈褚卫蒋沈韩杨朱秦许何吕施张孔曹严华金魏陶姜戚谢邹窦章云苏潘葛范彭鲁韦马苗凤方俞任袁柳';

/** A name for a new player: a family name, and a number when the family was used before. */
export function firstName(number: number): string {
  const ofFamily = Math.ceil(number / FAMILIES.length);
  return `${FAMILIES[(number * 7) % FAMILIES.length]}少侠${ofFamily > 1 ? ofFamily : ''}`;
}

export function playerCard(player: Player): PlayerCard {
  const { nickname, userIcon } = profile(player);
  return { nickname, lv: leaderLevel(player), kelmoIconUrl: '', userIcon: `img/userIcon/${userIcon}.png` };
}
