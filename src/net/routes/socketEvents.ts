/** Messages over the socket connection, by name of the event. */
import type { HeroRecord } from '../../state/rows';
import type { RedPoint } from './activities';
import type { WildTree } from './farms';
import type { PassState } from './pass';

/** An attack on something that the player holds. */
export interface Raid {
  mapID: number;
  eventID: number;
  /** Name of the attacker, and whether he was successful. */
  nickname: string;
  isSuccess: boolean;
  treeName?: string;
}

export interface OtherPlayer {
  uid: number;
  nickname: string;
  /** 0, 0 stands for any free position. */
  x: number;
  y: number;
  characterName: string;
  /** Used unchanged as an event of the map. */
  eventData?: { pages: unknown[]; name: string; note: string; x: number; y: number };
}

/** Events that the server sends. */
export interface Pushes {
  /** A banner. Only the first entry is shown. */
  globalMessage: { level: number; type: number; content: string | Readonly<Record<string, string | number>> }[];
  exitGame: { content: string };
  stopServer: { content: string };
  exitGameVerifyAccount: { data: { msg: string } };
  publicFarmFailed: { data: Raid };
  /** A sale in the market, with the player's new amount of yuanbao. */
  tradeShop: { data: { yuanbao: number }; serial?: number };
  tradeShopRefresh: unknown;
  otherEnterMap: OtherPlayer;
  otherLeaveMap: { uid: number; nickname?: string };
  buyHouseSuccess: { data: { mapID: number; eventID: number; houseOwnerName: string; uid: number } };
  pvpRankRewards: unknown;
  bigBoss: { data: { hp: { bossID: number; currentHP: number; isOver: boolean } } };
  redPoint: { data: RedPoint[] };
  warlord: { data: Partial<PassState> };
  warlordPop: { data: { addExp: number } };
  /** All existing trees. */
  publicTree: { data: { data: WildTree[] } };
  publicTreeRewards: unknown;
  treeActivityFailed: { data: Raid & { actorsData: HeroRecord[] } };
}

/** Events that the client sends. */
export interface Sent {
  /** `x` and `y` can have fractions. */
  enterMap: { mapId: number; x: number; y: number };
  leaveMap: { mapId: number };
  attackBigBoss: { reduceHP: number; bossID: number; activityID: number };
}
