/** Messages over the event socket, by the name of the event. */
import type { HeroRecord } from '../../state/rows';
import type { RedPoint } from './activities';
import type { WildTree } from './farms';
import type { PassState } from './pass';

/** A raid on something that the player holds. */
export interface Raid {
  mapID: number;
  eventID: number;
  /** Name of the attacker, and whether he won. */
  nickname: string;
  isSuccess: boolean;
  treeName?: string;
}

export interface OtherPlayer {
  uid: number;
  nickname: string;
  /** Both 0 stand for any free place. */
  x: number;
  y: number;
  characterName: string;
  /** Taken as the event of the map as it is. */
  eventData?: { pages: unknown[]; name: string; note: string; x: number; y: number };
}

/** Events that the server sends. */
export interface Pushes {
  /** A banner; only the first is shown. */
  globalMessage: { level: number; type: number; content: string | Readonly<Record<string, string | number>> }[];
  exitGame: { content: string };
  stopServer: { content: string };
  exitGameVerifyAccount: { data: { msg: string } };
  publicFarmFailed: { data: Raid };
  /** A sale on the market, with the new total. */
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
  /** All trees that there are. */
  publicTree: { data: { data: WildTree[] } };
  publicTreeRewards: unknown;
  treeActivityFailed: { data: Raid & { actorsData: HeroRecord[] } };
}

/** Events that the client sends. */
export interface Sent {
  /** The exact place, with fractions. */
  enterMap: { mapId: number; x: number; y: number };
  leaveMap: { mapId: number };
  attackBigBoss: { reduceHP: number; bossID: number; activityID: number };
}
