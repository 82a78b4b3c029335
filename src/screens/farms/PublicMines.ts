/**
 * Part of the farm screen for the public mines: who holds a mine, what the screen tells of it, and the fight for it.
 */
import { TipsLayer } from '../../app/popups/TipsLayer';
import { toast } from '../../app/popups/toast';
import { FormationsData } from '../../battle/formation/FormationsData';
import { timer } from '../../engine/time/frames';
import { SECOND } from '../../engine/time/units';
import { holdEvent } from '../../map/holdEvent';
import { trackCoins } from '../../net/analytics/trackCoins';
import { setMoney } from '../../net/bookPurse';
import type { PublicMine } from '../../net/routes/farms';
import { services } from '../../services';
import { BattleType } from '../../state/battleTypes';
import { Functions } from '../../state/Functions';
import { formulaIds } from '../../state/formulaIds';
import { GameDataManager } from '../../state/GameDataManager';
import { itemIds } from '../../state/ids';
import { ObjectManager } from '../../state/ObjectManager';
import type { FarmInfoLayer } from './FarmInfoLayer';
import { farmText } from './farmTexts';
import { endPicking } from './garrison';

/** Holder of a public mine, as the scripts of the maps know it. */
export const MineStatus = { none: 0, free: 1, own: 2, taken: 3 } as const;

export const PublicMines = {
  /** Asks who holds the mine of the running event, which waits for the answer. */
  iquery(): void {
    this.isPublicFarm = true;
    this.mapId = ObjectManager.$gameMap.mapId();
    this.eventId = ObjectManager.$gameMap.getCurrentEventId();
    FormationsData.setFarmEventID(this.eventId);
    this.visible = false;
    this.publicFarmInfo = null;
    const letGo = holdEvent();
    services.HttpManager.getpublicfarmdetail(this.mapId, this.eventId, (reply) => {
      if (reply.state === 0) this.takeDetails(reply.data);
      letGo();
    });
  },
  takeDetails(data: PublicMine): void {
    const { uid, localDateStamp, beginTime } = data;
    this.publicFarmInfo = data;
    if (!uid) this.farmStatus = MineStatus.free;
    else this.farmStatus = uid === GameDataManager.$playerInfo.uid ? MineStatus.own : MineStatus.taken;
    this.publicTime = uid ? Math.floor((localDateStamp - beginTime) / SECOND) : 0;
  },

  isInFarmming(): number {
    return this.farmStatus;
  },
  getIsPublicFarm(): boolean {
    return this.isPublicFarm;
  },
  /** False when the player holds as many mines as he may. */
  canFarm(): boolean {
    const { captureMaxCount = 1, capturePublicFarmCount = 0 } = this.publicFarmInfo ?? {};
    return captureMaxCount - capturePublicFarmCount > 0;
  },
  clearFarmInfo(): void {
    this.publicFarmInfo = null;
    this.isPublicFarm = false;
  },
  /** Does nothing: public mines have no protection that could be bought. The scripts of the maps may call it. */
  shield(): void {},

  showPublicMine(): void {
    const mine = this.publicFarmInfo;
    // The server has not told who holds the mine.
    if (!mine) return this.clearFarmInfo();
    const { panel } = this;
    this.mapId = ObjectManager.$gameMap.mapId();
    this.eventId = ObjectManager.$gameMap.getCurrentEventId();
    this.write('Text_hero_name', mine.nickname.trim());
    if (this.farmStatus === MineStatus.own) this.offer(farmText(43, '收取'), this.forceGainFood);
    else this.offerSeizure(mine);
    panel.List_hero.array = mine.enemies;
    this.present();
    this.write('Text_tips', farmText(46, '已成功防守') + (mine.defendCount ?? 0) + farmText(47, '次'));
    this.displayTime(this.publicTime);
    timer.eachSecond(this, this.publicTick);
  },

  /** Offers a fight for the mine: free while the player has attempts left today, then for a price. */
  offerSeizure({ publicFarmCount, price }: PublicMine): void {
    const isFree = publicFarmCount > 0;
    this.offer(farmText(44, '抢占'), isFree ? this.battle : this.costAndSnatch);
    this.panel.image_yuanbao.visible = true;
    this.write('Text_tips_3', isFree ? farmText(45, '免费') : String(price));
  },

  /**
   * Counts the time that the mine has been held. If the player has lost his mine to a raid meanwhile,
   * the screen closes.
   */
  publicTick(seconds: number): void {
    const isLost =
      this.farmStatus === MineStatus.own && !GameDataManager.$gameFarms.getFarmById(this.mapId, this.eventId);
    if (isLost) return this.hideScreen();
    this.publicTime += seconds;
    this.displayTime(this.publicTime);
    if (this.publicTime >= this.publicReciveTime) this.forceGainFood();
  },

  // -------------------------------------------------------------- fights for a mine

  refuseMore(index: number): void {
    toast(farmText(index, '已达到最大占矿数量'));
    this.clearFarmInfo();
    services.FormationController.getInstance().removeFormationLayer();
    // Heroes who were picked for this fight must not be sent into the next one.
    endPicking();
  },

  costAndSnatch(): void {
    if (!this.canFarm()) {
      this.panel.Button_get.disabled = true;
      return this.refuseMore(54);
    }
    if (!this.publicFarmInfo) return;
    const token = Number.parseInt(String(Functions.getFormula(formulaIds.seizeToken, itemIds.seizeToken)), 10);
    const payment = ObjectManager.$gameParty.GetItemNumberById(token)
      ? farmText(52, '1 抢夺令抢夺')
      : this.publicFarmInfo.price + farmText(53, ' 元宝抢夺');
    TipsLayer.getInstance().showConfirmDialog(farmText(51, '是否花费 ') + payment, () => this.buySnatchTime());
  },

  buySnatchTime(): void {
    const before = GameDataManager.$playerInfo.yuanbao;
    services.HttpManager.buypublicfarmcount((reply) => {
      if (reply.state !== 0) return toast(reply.data);
      const { yuanbao, publicFarmCount, consumeItemData } = reply.data;
      if (yuanbao < before) trackCoins('元宝', before, yuanbao, '购买公共矿');
      setMoney({ yuanbao });
      if (consumeItemData) ObjectManager.$gameParty.resetOneItem(consumeItemData.itemID, consumeItemData.count);
      if (!this.publicFarmInfo) return;
      this.publicFarmInfo.publicFarmCount = publicFarmCount;
      // The panel offers the bought attempt, in case the player closes the picker without a fight.
      this.offerSeizure(this.publicFarmInfo);
      this.battle();
    });
  },

  battle(): void {
    services.FormationController.getInstance().showTempFormation(this.farmType, () => this.fight(), false);
  },
  fight(): void {
    const { mapId, eventId, farmType } = this;
    const isAllowed = this.canFarm();
    this.hideScreen();
    if (!isAllowed) return this.refuseMore(50);
    ObjectManager.$gameMap.getInterpreter().setupBattle({
      type: BattleType.PUBLIC_FARM,
      mapId,
      formation: services.BattleManager.heroFormation(),
      formationType: FormationsData.getTmpFormationType(),
      farmType,
      eventId,
    });
  },
} satisfies ThisType<FarmInfoLayer>;
