/** Routes for rankings, combat power, posts, currencies, tasks of stories, and idle play. */
import { act, ask } from './call';
import type { ItemCount, PlayerCard, RewardReply, Totals, TypedCount } from './records';

export interface RankedHero {
  playinfo: PlayerCard;
  rankdata: {
    uid: number;
    actorID: number;
    level: number;
    atk: number;
    def: number;
    ints: number;
    intsdef: number;
    burst: number;
    fortune: number;
    mhp: number;
    mmp: number;
  };
}

/** The value is stored under the name of the ranking. */
export type RankedPlayer = { uid: number; playInfo: PlayerCard } & Record<string, unknown>;

export interface RechargeGoods {
  productID: string;
  message: string;
  price: number;
  gold: number;
  extra: number;
  isFirstBuy: boolean;
  steamshopID: number;
}

export interface IdleEarnings {
  addGold: number;
  actorAddExpData: { actorID: number; addExp: number }[];
  addItems: ItemCount[];
  allData: TypedCount[];
}

export const players = {
  getRandList: ask('game/getrank', 'type:text').callback<RankedPlayer[]>(),
  getActorRank: ask('game/getactorrank', 'type:text').callback<RankedHero[]>(),
  getOtherRankData: ask('game/getotherrank', 'type:text').callback<
    { uid: number; playInfo: PlayerCard; count: number }[]
  >(),
  setActorCe: ask('game/setUserCe', 'allActorCe mostActorCe').callback(),
  /** The fields contain either the player's own choice or data of the account service. */
  updatePlayerInfo: ask(
    'game/updateplayerinfo',
    'nickname:text? userIcon? kelmoOpenID:text? kelmoGameToken:text? kelmoNickName:text? kelmoIconUrl:text?',
  ).own(),
  getPlayerProperty: ask('game/playerproperty').callback(),

  /** State 3: idle play is already running, with the formation of its start. */
  startGuaji: ask('game/guaji', 'mapid actorformation').callback(),
  /** State 1: idle play was not running. */
  getGuaJiOver: ask('game/guajiOver').callback<IdleEarnings>(),

  getShopList: ask('game/shoplist').data<RechargeGoods[]>(),
  convertRate: ask('game/convertrate', 'type:text').own<{ convertrate: number; yuanbao_c: number }>(),
  yuanbaoBuyGoods: act('game/yuanbaobuygoods', 'type:text yuanbao times').callback<Totals>(),

  /** State 6: the task was completed earlier. */
  completeTask: ask('game/completetask', 'taskID:text eventID mapID').callback<RewardReply>(),
  /** `itemList` comes from a story. */
  exchangeItem: ask('game/exchangeItem', 'itemList:any').callback<RewardReply>(),
  entercity: ask('game/entercity', 'mapID').callback<{ success: boolean }>(),

  offcialPostLevelUp: act('game/offcialPostLevelUp', 'postType id').callback<Totals & { items: ItemCount[] }>(),
  getOffcialPost: ask('game/getOffcialPost').callback(),

  /** Returns the remaining stamina for automatic walking. */
  autobattledetail: ask('game/autobattledetail').callback<{ count: number; maxCount: number; endTime: number }>(),
  buytili: act('game/buytili', 'tiliCount').callback<{ gold: number }>(),
};
