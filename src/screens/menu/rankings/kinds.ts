/** Every ranking, in three groups, with the value that its rows show. */
import { Functions } from '../../../state/Functions';

export interface Ranking {
  rankName: string;
  /** As the server calls it. */
  rankType: string;
  /** The hero's value that is ranked. */
  parmName?: string;
}

type Row = readonly [text: number, usual: string, rankType: string, parmName?: string];

const named = ([index, usual, rankType, parmName]: Row): Ranking => ({
  rankName: Functions.getMultilingualString(62, index, usual),
  rankType,
  parmName,
});

const PLAYERS: readonly Row[] = [
  [2, '武将收集', 'rankActors'],
  [4, '铜钱排行', 'rankGolds'],
  [5, '粮草排行', 'rankFoods'],
  [18, '总战力排行', 'allCE'],
  [19, '最强战力排行', 'mostCE'],
  [20, '官职(文)排行', 'civilianPostId'],
  [21, '官职(武)排行', 'militaryPostId'],
];

const HEROES: readonly Row[] = [
  [7, '物攻', 'rankActorAtk', 'atk'],
  [8, '物防', 'rankActorDef', 'def'],
  [9, '法攻', 'rankActorInts', 'ints'],
  [10, '法防', 'rankActorIntsdef', 'intsdef'],
  [11, '速度', 'rankActorBurst', 'burst'],
  [12, '幸运', 'rankActorFortune', 'fortune'],
  [13, '血量', 'rankActorHp', 'mhp'],
  [14, '蓝量', 'rankActorMp', 'mmp'],
];

export const ARENA = 'rankTour';
export const BOSS = 'rankOtherPve';

const OTHERS: readonly Row[] = [
  [6, '竞技场', ARENA],
  [22, '全服boss排名', BOSS],
  [23, '镇念塔-张角', 'rankOtherTianTi1'],
  [24, '镇念塔-董卓', 'rankOtherTianTi2'],
  [25, '镇念塔-孙坚', 'rankOtherTianTi3'],
  [28, '镇念塔-吕布', 'rankOtherTianTi4'],
];

export const playerRankings = (): Ranking[] => [
  ...PLAYERS.map(named),
  { rankName: '玩家等级排行', rankType: 'rankLevel' },
];
/** Magic defence counts only under the map's rules. */
export const heroRankings = (): Ranking[] =>
  HEROES.filter(([, , type]) => Functions.isRPG() || type !== 'rankActorIntsdef').map(named);
export const otherRankings = (): Ranking[] => OTHERS.map(named);
