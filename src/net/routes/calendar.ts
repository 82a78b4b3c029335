/** The warlord pass, the magic weapons and the recharge carnival. All on the bus but the pass's timer. */
import type { HeroRecord } from '../../state/rows';
import { ask } from './call';
import type { ItemCount, Keeps, MayKeep, RewardReply } from './records';

export interface PassState {
  warlordName: string;
  /** Milliseconds. */
  beginTime: number;
  endTime: number;
  warlordExpNow: number;
  warlordExpMax: number;
  warlordlevelNow: number;
  /** How far the free and the paid rewards have been taken. */
  levelBaseNow: number;
  levelAdvNow: number;
  /** 1 with the paid tier. */
  warlordState: number;
  warlordTask: {
    message: string;
    receiveTimes: number;
    receiveTimesMax: number;
    receiveExp: number;
    receiveExpMax: number;
  }[];
}

export interface WeaponState {
  /** Which of the two weapons. */
  grailID: 1 | 2;
  /** One for each skill: its stage, and under `level1`, `levelMax1` ... its levels. */
  grailState: { id: number; stageNow: number; canLevelUp: boolean; [level: string]: number | boolean }[];
  powerNumNow: number;
  allLevel: number;
  breakNum: number;
  isUsed: boolean;
}

export interface Carnival {
  carnivalNum: number;
  stageList: number[];
  stageListAll: number[];
  beginTime: number;
  endTime: number;
}

export interface ServerCarnival {
  carnivalNum: number;
  voteList: { ticketNum: number }[][];
  itemList: { items: { id: number }[] }[];
  rewardBeginTime: number;
  rewardEndTime: number;
}

type OwnHero = { actorData: HeroRecord[] };

export const calendar = {
  getWarlordData: ask('warlord/getWarlordData').bus<Keeps<'warlordData'>>(),
  getWarlordReward: ask('warlord/getWarlordReward').bus<RewardReply & Keeps<'warlordData'>>(),
  buyWarlordExp: ask('warlord/buyWarlordExp', 'expNum').bus<Keeps<'warlordData' | 'yuanbao'>>(),
  buyWarlordTest: ask('warlord/buyWarlordTest').bus(),
  /** Sent by the pass's timer until the additions of the day are over. */
  addIntervalTimes: ask('warlord/addIntervalTimes').own<{ state: number; addOver: boolean } & MayKeep<'warlordData'>>(),

  getGrailData: ask('grail/getGrailData').bus<Keeps<'grailData'>>(),
  grailSet: ask('grail/grailSet', 'grailType').bus<OwnHero & Keeps<'grailData'>>(),
  grailLevelUp: ask('grail/grailLevelUp', 'grailType grailID').bus<Keeps<'grailData'> & MayKeep<'gold'>, OwnHero>(),
  grailBreakThrough: ask('grail/grailBreakThrough', 'grailType grailID').bus<
    Keeps<'grailData'> & MayKeep<'gold'>,
    OwnHero & { changeItems?: ItemCount[] }
  >(),
  grailPowerGet: ask('grail/grailPowerGet', 'grailType itemList:portions').bus<
    Keeps<'grailData'>,
    { changeItems: ItemCount[] }
  >(),

  getcarnivalactivity: ask('activity/getcarnivalactivity').bus<Keeps<'carnivalData' | 'carnivalDataServer'>>(),
  getCarnivalRewards: ask('activity/getCarnivalRewards', 'rewardType positionID').bus<
    RewardReply & Keeps<'carnivalData'>
  >(),
  voteCarnival: ask('activity/voteCarnival', 'groupIndex groupID voteNum').bus<
    { changeItems: ItemCount[] } & Keeps<'carnivalData' | 'carnivalDataServer'>
  >(),
};
