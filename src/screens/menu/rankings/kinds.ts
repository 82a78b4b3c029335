/** All rankings in their three groups, with the values that their rows show. */
import { Functions } from '../../../state/Functions';

export interface Ranking {
  rankName: string;
  /** Name of the ranking for the server. */
  rankType: string;
  /** Name of the hero's value that is ranked. */
  parmName?: string;
  /** Number of its sign in the picture of all signs. */
  sign: number;
}

type Row = readonly [text: number, usual: string, rankType: string, sign: number, parmName?: string];

const rankingFrom = ([index, usual, rankType, sign, parmName]: Row): Ranking => ({
  rankName: Functions.getMultilingualString(62, index, usual),
  rankType,
  parmName,
  sign,
});

const PLAYERS: readonly Row[] = [
  [2, '武将收集', 'rankActors', 0],
  [4, '铜钱排行', 'rankGolds', 1],
  [5, '粮草排行', 'rankFoods', 2],
  [18, '总战力排行', 'allCE', 3],
  [19, '最强战力排行', 'mostCE', 4],
  [20, '官职(文)排行', 'civilianPostId', 5],
  [21, '官职(武)排行', 'militaryPostId', 6],
];

const HEROES: readonly Row[] = [
  [7, '物攻', 'rankActorAtk', 8, 'atk'],
  [8, '物防', 'rankActorDef', 9, 'def'],
  [9, '法攻', 'rankActorInts', 10, 'ints'],
  [10, '法防', 'rankActorIntsdef', 11, 'intsdef'],
  [11, '速度', 'rankActorBurst', 12, 'burst'],
  [12, '幸运', 'rankActorFortune', 13, 'fortune'],
  [13, '血量', 'rankActorHp', 14, 'mhp'],
  [14, '蓝量', 'rankActorMp', 15, 'mmp'],
];

export const ARENA = 'rankTour';
export const BOSS = 'rankOtherPve';

const OTHERS: readonly Row[] = [
  [6, '竞技场', ARENA, 16],
  [22, '全服boss排名', BOSS, 17],
  [23, '镇念塔-张角', 'rankOtherTianTi1', 18],
  [24, '镇念塔-董卓', 'rankOtherTianTi2', 18],
  [25, '镇念塔-孙坚', 'rankOtherTianTi3', 18],
  [28, '镇念塔-吕布', 'rankOtherTianTi4', 18],
];

export const playerRankings = (): Ranking[] => [
  ...PLAYERS.map(rankingFrom),
  { rankName: '玩家等级排行', rankType: 'rankLevel', sign: 7 },
];
/** Rankings of heroes. Magic defence counts only under the map's rules. */
export const heroRankings = (): Ranking[] =>
  HEROES.filter(([, , type]) => Functions.isRPG() || type !== 'rankActorIntsdef').map(rankingFrom);
export const otherRankings = (): Ranking[] => OTHERS.map(rankingFrom);
