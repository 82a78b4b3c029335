/** The three rivals of the arena's map: who they are, what a challenge costs, and how it becomes a battle. */
import { TipsLayer } from '../../app/popups/TipsLayer';
import { service, services } from '../../services';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import { BATTLE, inFormation } from '../interpreter/battleEntry';

interface Rival {
  rankNum: number;
  nickname: string;
}

/** Events of the map that stand for them. */
const PLACES = [1, 2, 3];
const PRICE = 20;
const TOKEN_FORMULA = 66;
const TOKEN = 176;
/** How a challenge is paid for. */
const [FREE, BOUGHT, BY_TOKEN] = [1, 2, 3];

const text = (index: number, usual: string) => Functions.getMultilingualString(55, index, usual);
const toast = (content: unknown) => TipsLayer.getInstance().displayTips(String(content));
const tokenId = () => Number.parseInt(String(Functions.getFormula(TOKEN_FORMULA, TOKEN)), 10);

export class Arena {
  static pvpEnemyData: Record<number, Rival | null | undefined> = {};
  static isPvpBattle = false;
  static currentEventId = 0;
  static freeCount = 0;
  static buyCount = 0;
  static remainFreeCount = 0;
  static remainBuyCount = 0;
  /** How the open question would be paid where nothing is free. */
  static canUseItem = 0;
  /** The map where the rivals stand. The end of a battle asks for new ones wherever it was fought. */
  private static ground = 0;

  static getPvpEnemyDetail(): void {
    if (!Arena.isPvpBattle) Arena.ground = ObjectManager.$gameMap.mapId();
    services.HttpManager.getpvpenemydetail((reply) => {
      if (reply.state !== 0) {
        Arena.pvpEnemyData = {};
        toast(reply.data);
        return;
      }
      const { enemyData, freeCount, buyCount } = reply.data;
      Arena.setPvpEnemy([...enemyData].sort((a, b) => (a && b ? a.rankNum - b.rankNum : 0)));
      Arena.freeCount = freeCount;
      Arena.buyCount = buyCount;
    });
  }

  static setPvpEnemy(rivals: readonly (Rival | null)[]): void {
    if (Object.values(Arena.pvpEnemyData).some(Boolean)) services.TADataManager.trackDeal('pvp_refresh', {});
    Arena.pvpEnemyData = Object.fromEntries(PLACES.map((place, index) => [place, rivals[index]]));
    if (ObjectManager.$gameMap.mapId() !== Arena.ground) return;
    for (const place of PLACES) {
      const rival = Arena.pvpEnemyData[place];
      if (rival) ObjectManager.$gameMap.setEventName(place, `${rival.rankNum}.${rival.nickname}`);
    }
  }

  static getCurrentEnemyRank(): number | undefined {
    return Arena.pvpEnemyData[Arena.currentEventId]?.rankNum;
  }
  static setCurrentEventId(eventId: number): void {
    Arena.currentEventId = eventId;
  }
  static getCurrentEventId(): number {
    return Arena.currentEventId;
  }

  static getRemainPvpFreeCount(): number {
    return Functions.getPvpFreeCountInConfig() - Arena.freeCount;
  }
  static getRemainPvpBuyCount(): number {
    return Functions.getPvpBuyCountInConfig() - Arena.buyCount;
  }
  static setRemainTime(): void {
    Arena.remainFreeCount = Arena.getRemainPvpFreeCount();
    Arena.remainBuyCount = Arena.getRemainPvpBuyCount();
  }

  static displayPvpUI(): void {
    Arena.setCurrentEventId(ObjectManager.$gameMap.getCurrentEventId());
    if (!Arena.getCurrentEnemyRank()) return;
    Arena.setRemainTime();
    const free = Arena.remainFreeCount > 0;
    const token = !free && ObjectManager.$gameParty.GetItemNumberById(tokenId()) > 0;
    Arena.canUseItem = token ? BY_TOKEN : 0;
    const price = token ? text(7, '1 挑战令抢夺') : text(8, '20元宝');
    const counts = [
      text(1, '当前免费剩余次数') + Arena.remainFreeCount + text(2, '次\n'),
      text(3, '当前可购买次数') + Arena.remainBuyCount + text(4, '次\n'),
    ];
    const question = free
      ? counts.join('') + text(5, '是否挑战?')
      : text(6, '是否花费 ') + price + text(9, '进行挑战？');
    TipsLayer.getInstance().showConfirmDialog(question, () => Arena.pvpOkButton());
  }

  static pvpOkButton(): void {
    const { yuanbao } = GameDataManager.$playerInfo;
    if (Arena.remainFreeCount <= 0) {
      if (Arena.remainBuyCount <= 0) return toast(text(11, '购买次数不足'));
      if (yuanbao < PRICE) return toast(text(12, '元宝不足'));
      services.TADataManager.trackDeal('coin_change', {
        itemName: '元宝',
        changeType: '消耗',
        changeNum: PRICE,
        beforeNum: yuanbao,
        behindNum: yuanbao - PRICE,
        reason: '擂台次数',
      });
    }
    Arena.setIsPvpBattle();
    const picker = service('FormationController')?.getInstance();
    if (!picker) return Arena.setPvpBattle();
    picker.showTempFormation(0, () => Arena.setPvpBattle(), true);
    ObjectManager.$gameMap.setMapTaskExcute(true);
    ObjectManager.$gameMap.getInterpreter().setWaitMode('executeTask');
  }

  /** With the line-up that was picked for this battle, or the usual one. */
  static setPvpBattle(): void {
    const { BattleManager, FormationsData, TADataManager } = services;
    const { formation, formationType } = FormationsData.isTmp()
      ? { formation: FormationsData.getTmpFormation(), formationType: FormationsData.getTmpFormationType() }
      : FormationsData.getCurrentFormation();
    TADataManager.trackDeal('defense', { formation, formationtype: formationType });
    const paid = Arena.remainFreeCount > 0 ? FREE : Arena.remainBuyCount > 0 ? BOUGHT : 0;
    const map = ObjectManager.$gameMap;
    map
      .getInterpreter()
      .setupBattle(
        map.mapId(),
        BATTLE.ARENA,
        inFormation(BattleManager.heroFormation()),
        0,
        BattleManager.getTempLevel(),
        null,
        Arena.currentEventId,
        formationType,
        formation,
        null,
        Arena.getCurrentEnemyRank() ?? null,
        Arena.canUseItem || paid,
      );
  }

  static resetPvpCount(data: {
    freeCount?: number;
    buyCount?: number;
    yuanbao?: number;
    consumeItemData?: readonly { itemID: number; count: number }[];
  }): void {
    Arena.freeCount = data.freeCount ?? 0;
    Arena.buyCount = data.buyCount ?? 0;
    if (data.yuanbao !== undefined) GameDataManager.$playerInfo.yuanbao = data.yuanbao;
    for (const { itemID, count } of data.consumeItemData ?? []) ObjectManager.$gameParty.resetOneItem(itemID, count);
    service('MenuTopController')?.getInstance().refreshUserInfo();
  }

  static setIsPvpBattle(): void {
    Arena.isPvpBattle = true;
  }
  static getIsPvpBattle(): boolean {
    return Arena.isPvpBattle;
  }
  static cancelPvpBattle(): void {
    Arena.isPvpBattle = false;
  }
}
