/** The game servers in the list of realms, in groups. */
import type { ServerGroup } from '../../src/state/rows';

export type GameMode = 'map' | 'tactics';

export interface RealmPlan {
  id: number;
  name: string;
  mode: GameMode;
  /** 0 is maintenance, 1 new, 2 full, 3 not open yet; all others are busy. Players can't enter with 0 and 3. */
  status: number;
  /** True if new accounts must give a name and an identity number first. */
  realName?: boolean;
  /** Names of the servers that were merged into this one. An account may have a role from each of them. */
  merged?: readonly string[];
}

const CLOSED = [0, 3];
export const isOpen = ({ status }: RealmPlan) => !CLOSED.includes(status);

/** Realms in the order in which players see them. */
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

/** Banned phone numbers, with the text that their owners read. */
export const banned: Readonly<Record<string, string>> = {
  '13000000000': '该账号因违反用户协议，已被停止使用。如有疑问，请联系服务器的运营者。',
};
