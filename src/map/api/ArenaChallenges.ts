/**
 * The player's three opponents on the map of the arena: who they are, what a challenge costs, and how the battle
 * starts.
 */
import { TipsLayer } from '../../app/popups/TipsLayer';
import { toast } from '../../app/popups/toast';
import { trackCoins } from '../../net/analytics/trackCoins';
import { setMoney } from '../../net/bookPurse';
import { services } from '../../services';
import { BattleType } from '../../state/battleTypes';
import { Functions } from '../../state/Functions';
import { formulaIds } from '../../state/formulaIds';
import { GameDataManager } from '../../state/GameDataManager';
import { itemIds } from '../../state/ids';
import { ObjectManager } from '../../state/ObjectManager';
import { ARENA_FIGHT_PRICE } from '../../state/sharedRules';
import { holdEvent, holdForPage } from '../holdEvent';
import type { EventApi } from './Command';

export interface Rival {
  rankNum: number;
  nickname: string;
}

/** Ids of the map's events that stand for the opponents. */
const PLACES = [1, 2, 3];
/** How a challenge is paid for, as numbers that the server knows. */
const [FREE, BOUGHT, BY_TOKEN] = [1, 2, 3];

const text = (index: number, defaultText: string) => Functions.getMultilingualString(55, index, defaultText);
const tokenId = () =>
  Number.parseInt(String(Functions.getFormula(formulaIds.challengeToken, itemIds.challengeToken)), 10);

export const ArenaChallenges = {
  getPvpEnemyDetail(answered?: () => void): void {
    if (!this.isPvpBattle) this._ground = ObjectManager.$gameMap.mapId();
    services.HttpManager.getpvpenemydetail((reply) => {
      answered?.();
      if (reply.state !== 0) {
        this.pvpEnemyData = {};
        toast(reply.data);
        return;
      }
      const { enemyData, freeCount, buyCount } = reply.data;
      this.setPvpEnemy([...enemyData].sort((a, b) => (a && b ? a.rankNum - b.rankNum : 0)));
      this.freeCount = freeCount;
      this.buyCount = buyCount;
    });
  },

  /** Asks for the opponents while the story waits. */
  awaitPvpEnemyDetail(): void {
    this.getPvpEnemyDetail(holdEvent());
  },

  setPvpEnemy(rivals: readonly (Rival | null)[]): void {
    if (Object.values(this.pvpEnemyData).some(Boolean)) services.TADataManager.trackDeal('pvp_refresh', {});
    this.pvpEnemyData = Object.fromEntries(PLACES.map((eventId, index) => [eventId, rivals[index]]));
    if (ObjectManager.$gameMap.mapId() !== this._ground) return;
    for (const eventId of PLACES) {
      const rival = this.pvpEnemyData[eventId];
      if (rival) ObjectManager.$gameMap.setEventName(eventId, `${rival.rankNum}.${rival.nickname}`);
    }
  },

  getCurrentEnemyRank(): number | undefined {
    return this.pvpEnemyData[this.currentEventId]?.rankNum;
  },
  setCurrentEventId(eventId: number): void {
    this.currentEventId = eventId;
  },
  getCurrentEventId(): number {
    return this.currentEventId;
  },

  getRemainPvpFreeCount(): number {
    return Functions.getPvpFreeCountInConfig() - this.freeCount;
  },
  getRemainPvpBuyCount(): number {
    return Functions.getPvpBuyCountInConfig() - this.buyCount;
  },
  setRemainTime(): void {
    this.remainFreeCount = this.getRemainPvpFreeCount();
    this.remainBuyCount = this.getRemainPvpBuyCount();
  },

  displayPvpUI(): void {
    this.setCurrentEventId(ObjectManager.$gameMap.getCurrentEventId());
    if (!this.getCurrentEnemyRank()) return;
    this.setRemainTime();
    const isFree = this.remainFreeCount > 0;
    const hasToken = !isFree && ObjectManager.$gameParty.GetItemNumberById(tokenId()) > 0;
    this.canUseItem = hasToken ? BY_TOKEN : 0;
    const price = hasToken ? text(7, '1 挑战令抢夺') : text(8, `${ARENA_FIGHT_PRICE}元宝`);
    const counts = [
      text(1, '当前免费剩余次数') + this.remainFreeCount + text(2, '次\n'),
      text(3, '当前可购买次数') + this.remainBuyCount + text(4, '次\n'),
    ];
    const question = isFree
      ? counts.join('') + text(5, '是否挑战?')
      : text(6, '是否花费 ') + price + text(9, '进行挑战？');
    TipsLayer.getInstance().showConfirmDialog(question, () => this.pvpOkButton());
  },

  /**
   * Starts a challenge. A player who pays with a token must have the price in ingots, too, and the statistics count it
   * as spent.
   */
  pvpOkButton(): void {
    const { yuanbao } = GameDataManager.$playerInfo;
    if (this.remainFreeCount <= 0) {
      if (this.remainBuyCount <= 0) return toast(text(11, '购买次数不足'));
      if (yuanbao < ARENA_FIGHT_PRICE) return toast(text(12, '元宝不足'));
      trackCoins('元宝', yuanbao, yuanbao - ARENA_FIGHT_PRICE, '擂台次数');
    }
    this.setIsPvpBattle();
    const picker = services.FormationController?.getInstance();
    if (!picker) return this.setPvpBattle();
    picker.showTempFormation(0, () => this.setPvpBattle(), true);
    holdForPage();
  },

  /** Starts the battle with the line-up that was chosen for it, else with the current one. */
  setPvpBattle(): void {
    const { FormationsData, TADataManager } = services;
    const { formation, formationType } = FormationsData.isTmp()
      ? { formation: FormationsData.getTmpFormation(), formationType: FormationsData.getTmpFormationType() }
      : FormationsData.getCurrentFormation();
    TADataManager.trackDeal('defense', { formation, formationtype: formationType });
    const paid = this.remainFreeCount > 0 ? FREE : this.remainBuyCount > 0 ? BOUGHT : 0;
    ObjectManager.$gameMap.getInterpreter().setupBattle({
      type: BattleType.ARENA,
      formation,
      formationType,
      farmType: null,
      eventId: this.currentEventId,
      rank: this.getCurrentEnemyRank() ?? null,
      payment: this.canUseItem || paid,
    });
  },

  resetPvpCount(data: {
    freeCount?: number;
    buyCount?: number;
    yuanbao?: number;
    consumeItemData?: readonly { itemID: number; count: number }[];
  }): void {
    this.freeCount = data.freeCount ?? 0;
    this.buyCount = data.buyCount ?? 0;
    for (const { itemID, count } of data.consumeItemData ?? []) ObjectManager.$gameParty.resetOneItem(itemID, count);
    setMoney(data);
  },

  setIsPvpBattle(): void {
    this.isPvpBattle = true;
  },
  getIsPvpBattle(): boolean {
    return this.isPvpBattle;
  },
  cancelPvpBattle(): void {
    this.isPvpBattle = false;
  },
} satisfies ThisType<EventApi>;
