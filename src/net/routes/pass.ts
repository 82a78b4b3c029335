/** Routes of the season pass. All replies except that of the timer go over the message bus. */
import { act, ask } from './call';
import type { Keeps, MayKeep, RewardReply } from './records';

export interface PassState {
  warlordName: string;
  /** Milliseconds. */
  beginTime: number;
  endTime: number;
  warlordExpNow: number;
  warlordExpMax: number;
  warlordlevelNow: number;
  /** Levels up to which the free and the paid rewards were claimed. */
  levelBaseNow: number;
  levelAdvNow: number;
  /** 1 if the player has bought the paid tier. */
  warlordState: number;
  warlordTask: {
    message: string;
    receiveTimes: number;
    receiveTimesMax: number;
    receiveExp: number;
    receiveExpMax: number;
  }[];
}

export const pass = {
  getWarlordData: ask('warlord/getWarlordData').bus<Keeps<'warlordData'>>(),
  getWarlordReward: act('warlord/getWarlordReward').bus<RewardReply & Keeps<'warlordData'>>(),
  buyWarlordExp: act('warlord/buyWarlordExp', 'expNum').bus<Keeps<'warlordData' | 'yuanbao'>>(),
  buyWarlordTest: ask('warlord/buyWarlordTest').bus(),
  /** Sent by a timer until `addOver` is true. */
  addIntervalTimes: ask('warlord/addIntervalTimes').own<
    { state: number; addOver: boolean } & MayKeep<'warlordData' | 'food'>
  >(),
};
