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
  /** Most that one player can buy; 0 for no limit. */
  maxCount: number;
  hideEquipImageAndName?: boolean;
  /** Locked while the story's progress is below this. */
  openControl?: number;
  closedMessage?: string;
}

/** One step of a story task. */
export interface StoryStage {
  /** Number of the step, from 1. */
  id: number;
  name: string;
  shortmessage: string;
  info: string;
  Explain: string;
  /** The game variable that counts the progress, and how far it has to come. */
  NowRate: number;
  AllRate?: number;
  taskInfo: RewardObject;
  Location?: [map: number, x: number, y: number];
  /** Another open step of the book that it leads to. */
  follows?: { type: number; missionId: number; stageId: number };
}

export interface StoryTask {
  /** Main story, side story. */
  type: 1 | 2;
  data: { name: string; chapter: string; missionid: number; stage: StoryStage[] };
}

export interface DailyTask extends RewardObject {
  id: number;
  name: string;
  note: string;
  /** Number of times that it has to be done. */
  number: number;
  /** "活跃 +5": the points for the boxes of the day stand behind the blank. */
  reward: string;
}

export interface DailyBox extends RewardObject {
  id: number;
  activeValue: number;
}

/** One day of the month. */
export interface SignInReward extends RewardObject {
  /** Doubled from this VIP level on; 0 for never. */
  vip: number;
}

/** Rewards for a range of ranks. */
export interface RewardTier extends RewardObject {
  title: string;
  range: [rank: number] | [from: number, to: number];
  /** Day of the week, from 1. */
  day?: number;
}

/** Something that is paid for with real money. */
export interface PayItem {
  productID: string;
  /** Yuan. */
  price: number;
  message: string;
  steamshopID?: number;
}
