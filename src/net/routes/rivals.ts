/** Routes of the arena, the famous generals, the world boss, and of battles and saves in tactics mode. */
import type { RewardTier } from '../../state/rows';
import { act, ask } from './call';
import type { GeneralRecord, LastWar, PlayerCard, RewardReply, Settlement } from './records';

export interface SweepCounts {
  totalCntMax: number;
  totalCnt: number;
  gkCntMax: number;
  gkCnt: number;
}

export interface BossState {
  bossDetail: { hp: number; isOver: boolean };
  /** `controlVarible` is the id of the game variable that tells whether the boss is alive. */
  bossControl: { controlVarible: number };
  activityID?: number;
  /** Ids of the heroes that have fought it. */
  actors: number[];
}

export const rivals = {
  getpvprankdata: ask('activity/getpvprankdata').callback<{ rankData: ({ uid: number } & PlayerCard)[] }>(),
  getpvprewardsdata: ask('activity/getpvprewardsdata').callback<{
    rewards: RewardTier[];
    dayIndex: number;
    playerData?: { rankNum: number };
  }>(),
  /** Both numbers are what was used today. */
  getpvpenemydetail: ask('activity/getpvpenemydetail').callback<{
    enemyData: { rankNum: number; nickname: string }[];
    freeCount: number;
    buyCount: number;
  }>(),
  getpvprewards: ask('activity/getpvprewards').callback<RewardReply | undefined>(),

  addnpcLevel: ask('tianti/addnpcLevel', 'mapID eventID value').callback<GeneralRecord>(),
  resetnpclevel: ask('tianti/resetnpclevel', 'mapID eventID').callback<{
    tiantiData: Pick<GeneralRecord, 'count' | 'resetCount'>;
    nextRefreshTime: number;
  }>(),
  getnpcdetail: ask('tianti/getnpcdetail', 'mapID eventID').callback<{ nextRefreshTime: number }>(),
  sweepNPC: ask('tianti/sweepnpc', 'mapID eventID troopID').callback<Settlement>(),

  getbigbossdetail: ask('bigboss/getbigbossdetail', 'bossID').callback<BossState>(),
  getbossrankdata: ask('bigboss/getbossrankdata', 'activityID').callback<{
    rankData?: { uid: number; username: string; value: number; playInfo: PlayerCard }[];
    bossControl: { name: string; bossHpAmount: number };
    self?: { rankNum: number; value: number };
  }>(),
  getbossrewards: ask('bigboss/getbossrewards', 'activityID').callback<{
    rewards: RewardTier[];
    self?: true;
    rankNum?: number;
  }>(),

  getallhistory: ask('zhanqi/getallhistory').callback<{ ID: number; time: string }[]>(),
  uploadhistory: act('zhanqi/uploadhistory', 'ID data:document').callback<{ time: string }>(),
  downloadhistory: act('zhanqi/downloadhistory', 'ID').callback<{ data: string; food?: number }>(),
  querySweep: ask('srpg/querysweep', 'gkId').callback<SweepCounts>(),
  sweepCity: ask('srpg/sweepcity', 'gkId count').callback<Settlement>(),
  /** `heroes` are those who take part, `from` is the client's own note about the position in its story. */
  SBattleBegin: ask('srpg/sbattlebegincount', 'gkId heroes:ids? from:text?').callback<SweepCounts>(),
  /** Sent after a log-in. `war` is null if the story has continued since the last war. */
  getLastBattle: ask('srpg/getlastbattle').promise<{ war: LastWar | null; food: number }>(),
  getsrpgpvpplayer: ask('srpg/getsrpgpvpplayer', 'abc').own(),
};
