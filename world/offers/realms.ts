/** The game servers that the account service offers, in their groups. */
import type { ServerGroup } from '../../src/state/rows';

export type GameMode = 'map' | 'tactics';

export interface RealmPlan {
  id: number;
  name: string;
  mode: GameMode;
  /** Maintenance, new, full, not open yet; any other is busy. The first and the fourth let nobody in. */
  status: number;
  /** Asks new accounts for a name and an identity number before they enter. */
  realName?: boolean;
  /** Servers that were merged into this one: an account brings a role from each of them. */
  merged?: readonly string[];
}

const CLOSED = [0, 3];
export const isOpen = ({ status }: RealmPlan) => !CLOSED.includes(status);

/** The first ones are offered first. */
export const realms: readonly RealmPlan[] = [
  { id: 1, name: '桃园结义', mode: 'map', status: 1 },
  { id: 2, name: '官渡烽烟', mode: 'tactics', status: 1 },
  { id: 3, name: '白帝城', mode: 'map', status: 4, realName: true },
  { id: 4, name: '虎牢关', mode: 'map', status: 4, merged: ['虎牢关', '汜水关'] },
  { id: 5, name: '铜雀春深', mode: 'map', status: 3 },
];

export const realmGroups: readonly (ServerGroup & { mode: GameMode })[] = [
  {
    id: 1,
    mode: 'map',
    name: '九州行记',
    des: '汉末天下大乱，群雄并起。你负剑出山，行走九州，结交豪杰，经营庄园，从涿县的一纸榜文，一路走到赤壁的满江火光。',
    covUrl: 'cover_map.png',
    gameType: 1,
    orderId: 1,
  },
  {
    id: 2,
    mode: 'tactics',
    name: '运筹帷幄',
    des: '建安五年，乌巢。一捆柴，五个人，十万人的粮。排兵布阵，指挥三国名将，亲历一场场改写天下的大战。',
    covUrl: 'cover_tactics.png',
    gameType: 2,
    orderId: 2,
  },
];

/** Phone numbers that nobody may play with, and what their owners read. */
export const banned: Readonly<Record<string, string>> = {
  '13000000000': '该账号因违反用户协议，已被停止使用。如有疑问，请联系客服。',
};
