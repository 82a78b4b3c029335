/** Daily offers of the server: goods, tasks and rewards. */
import type { RewardObject } from './shared';
import type { Currency } from './shops';

export interface Goods {
  id: number;
  type: 'item' | 'weapon' | 'armor' | 'weaponpiece' | 'armorpiece' | 'soul';
  itemID: number;
  count: number;
  price: number;
  payType: Currency;
  buyCount: number;
  /** Maximum number per player; 0 for no limit. */
  maxCount: number;
  hideEquipImageAndName?: boolean;
  /** Progress in the story that is required. */
  openControl?: number;
  closedMessage?: string;
}

/** A step of a story task. */
export interface StoryStage {
  /** Number of the step, from 1. */
  id: number;
  name: string;
  shortmessage: string;
  info: string;
  Explain: string;
  /** Id of the game variable that counts the progress, and its final value. */
  NowRate: number;
  AllRate?: number;
  taskInfo: RewardObject;
  Location?: [map: number, x: number, y: number];
  /** Another active step of the mission book to which this one refers. */
  follows?: { type: number; missionId: number; stageId: number };
}

export interface StoryTask {
  /** 1 main story, 2 side story. */
  type: 1 | 2;
  data: { name: string; chapter: string; missionid: number; stage: StoryStage[] };
}

export interface DailyTask extends RewardObject {
  id: number;
  name: string;
  note: string;
  /** Number of times that the task has to be done. */
  number: number;
  /** Text such as "活跃 +5". The number after the space is the points for the boxes of the day. */
  reward: string;
}

export interface DailyBox extends RewardObject {
  id: number;
  activeValue: number;
}

/** Reward for one day of the month. */
export interface SignInReward extends RewardObject {
  /** VIP level from which the reward is doubled; 0 for never. */
  vip: number;
}

/** Rewards for a range of ranks. */
export interface RewardTier extends RewardObject {
  title: string;
  range: [rank: number] | [from: number, to: number];
  /** Day of the week, from 1. */
  day?: number;
}

/** An offer for real money. */
export interface PayItem {
  productID: string;
  /** Price in yuan. */
  price: number;
  message: string;
  steamshopID?: number;
}
