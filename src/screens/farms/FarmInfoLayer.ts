/**
 * What an event of the maps shows of a holding. The player's own ones count down to their harvest; a public mine belongs to
 * whoever has taken it last, and can be taken from him; an empty mine cart asks for heroes. Scripts of the maps call it.
 */
import { TipsLayer } from '../../app/popups/TipsLayer';
import { toast } from '../../app/popups/toast';
import { loadSystem } from '../../app/resources/addresses';
import { BaseLayer } from '../../app/screens/BaseLayer';
import { showScreen } from '../../app/screens/openScreens';
import { registerScreen } from '../../app/screens/ScreenManager';
import { FormationsData } from '../../battle/formation/FormationsData';
import { timer } from '../../engine/frames';
import { BATTLE, inFormation } from '../../map/interpreter/battleEntry';
import { trackCoins } from '../../net/analytics/trackCoins';
import type { PublicMine } from '../../net/routes/farms';
import { services } from '../../services';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import { clockText } from './clockText';
import { farmName, landIcon, landQuality } from './farmNames';
import type { FarmRecord } from './Game_Farms';
import { UI_FarmInfoUI } from './layouts/UI_FarmInfoUI';
import type { Worker } from './layouts/WorkerHead';
import { MINE_CART, setCartWorking } from './mineCarts';
import { askForMoreTime, buyMoreTime, takesMoreTime } from './moreTime';

const TEXTS = 70;
const words = (index: number, usual: string) => Functions.getMultilingualString(TEXTS, index, usual);

const SECOND = 1000;
const TICK = 200;
/** Fields and trees; mines and clams take as long as they take. */
const LAST_TREE = 9;
const FIRST_MINE = 10;
const [OCCUPATION, SEIZE_TOKEN] = [51, 67];
const USUAL_TOKEN = 177;
/** Some maps tell of one holding by several events; it is kept under this one. */
const COMMON_EVENT = 77;

/** How a public mine stands. */
const Mine = { none: 0, free: 1, own: 2, taken: 3 } as const;

const map = () => ObjectManager.$gameMap;
const farms = () => GameDataManager.getGameFarms();

/** An amount so far, down to a tenth. */
export const tenths = (amount: number): string => String(Math.floor((Number(amount) || 0) * 10 + 1e-6) / 10);

export class FarmInfoLayer extends BaseLayer {
  private readonly panel = this.addChild(new UI_FarmInfoUI()).Panel_set;
  farmType = 0;
  mapId = 0;
  eventId = 0;
  isPublicFarm = false;
  farmStatus: number = Mine.none;
  publicFarmInfo: PublicMine | null = null;
  /** Seconds since a public mine was taken, and how many it can be held. */
  publicTime = 0;
  readonly publicReciveTime = Number(Functions.getFormula(OCCUPATION)) / SECOND || 0;
  extendTimes = 0;

  constructor() {
    super();
    const { panel } = this;
    panel.image_yuanbao.skin = loadSystem('icon_gold');
    panel.Button_close.onClick(this, this.hideScreen);
    panel.Button_addtime.onClick(this, this.extendTime);
    panel.List_hero.renderHandler = (cell, index) => cell.showWorker(panel.List_hero.array[index] as Worker);
  }

  // -------------------------------------------------------------- public mines

  /** Asks how the mine of this event stands; the event waits for the answer. */
  iquery(): void {
    this.isPublicFarm = true;
    this.mapId = map().mapId();
    this.eventId = map().getCurrentEventId();
    FormationsData.setFarmEventID(this.eventId);
    this.visible = false;
    this.publicFarmInfo = null;
    this.hold();
    services.HttpManager.getpublicfarmdetail(this.mapId, this.eventId, (reply) => {
      if (reply.state === 0) this.takeDetails(reply.data);
      else toast(reply.data);
      map().setMapTaskExcute(false);
    });
  }
  private takeDetails(data: PublicMine): void {
    const { uid, localDateStamp, beginTime } = data;
    this.publicFarmInfo = data;
    if (!uid) this.farmStatus = Mine.free;
    else this.farmStatus = uid === GameDataManager.$playerInfo.uid ? Mine.own : Mine.taken;
    this.publicTime = uid ? Math.floor((localDateStamp - beginTime) / SECOND) : 0;
  }

  isInFarmming(): number {
    return this.farmStatus;
  }
  getIsPublicFarm(): boolean {
    return this.isPublicFarm;
  }
  /** False for whoever holds as many mines as he may. */
  canFarm(): boolean {
    const { captureMaxCount = 1, capturePublicFarmCount = 0 } = this.publicFarmInfo ?? {};
    return captureMaxCount - capturePublicFarmCount > 0;
  }
  clearFarmInfo(): void {
    this.publicFarmInfo = null;
    this.isPublicFarm = false;
  }
  shield(): void {}

  // -------------------------------------------------------------- showing a holding

  displayScreen(farmType: number): void {
    const farm = farms().getCurrentEventFarm() ?? farms().getFarmById(this.mapId, COMMON_EVENT);
    this.mapId = farm?.mapId ?? map().mapId();
    this.eventId = farm?.eventId ?? map().getCurrentEventId();
    this.farmType = farmType;
    this.stopTimers();
    this.clearLines();
    if (this.isPublicFarm) return this.showPublicMine();
    if (!farm) return toast('这里没有驻守的武将');
    this.present();
    this.showOwn(farm);
  }

  private present(): void {
    const { panel, farmType } = this;
    panel.Text_title.text = farmName(TEXTS, farmType) + words(42, '详情');
    panel.Text_timeMeaning.text = this.isPublicFarm ? '占领时间' : '剩余时间';
    panel.image_land.show(landIcon(farmType), landQuality(farmType));
    this.visible = true;
    showScreen(this, () => this.hideScreen());
  }
  private clearLines(): void {
    const { panel } = this;
    this.showWork(true);
    const optional = [panel.image_yuanbao, panel.Text_tips, panel.Text_tips_2, panel.Text_tips_3];
    for (const part of [...optional, panel.Button_addtime, panel.Text_hero_name]) part.visible = false;
  }
  private showWork(isShown: boolean): void {
    const { Text_hero, Text_time, Text_timeMeaning } = this.panel;
    for (const part of [Text_hero, Text_time, Text_timeMeaning]) part.visible = isShown;
  }
  private write(part: 'Text_hero_name' | 'Text_tips' | 'Text_tips_2' | 'Text_tips_3', text: string): void {
    this.panel[part].text = text;
    this.panel[part].visible = text !== '';
  }
  private offer(label: string, act: () => void): void {
    this.panel.Button_get.label = label;
    this.panel.Button_get.onClick(this, act);
  }

  private showPublicMine(): void {
    const mine = this.publicFarmInfo;
    if (!mine) return;
    const { panel } = this;
    this.mapId = map().mapId();
    this.eventId = map().getCurrentEventId();
    this.write('Text_hero_name', mine.nickname.trim());
    if (this.farmStatus === Mine.own) this.offer(words(43, '收取'), this.forceGainFood);
    else {
      const isFree = mine.publicFarmCount > 0;
      this.offer(words(44, '抢占'), isFree ? this.battle : this.costAndSnatch);
      panel.image_yuanbao.visible = true;
      this.write('Text_tips_3', isFree ? words(45, '免费') : String(mine.price));
    }
    panel.List_hero.array = mine.enemies;
    this.write('Text_tips', words(46, '已成功防守') + (mine.defendCount ?? 0) + words(47, '次'));
    this.displayTime(this.publicTime);
    timer.loop(SECOND, this, this.publicTick);
    this.present();
  }

  private showOwn(farm: FarmRecord): void {
    const { panel, farmType } = this;
    panel.List_hero.array = farm.actorsIds;
    this.offer(words(49, '收取'), this.forceGainFood);
    this.extendTimes = farm.addFarmTimeCount ?? 0;
    panel.Button_addtime.visible = farmType <= LAST_TREE && takesMoreTime(this.extendTimes);
    this.tick();
    timer.loop(TICK, this, this.tick);
    if (farmType >= FIRST_MINE && farmType !== MINE_CART) return;
    const isShown = () => this.parent !== null && this.mapId === farm.mapId && this.eventId === farm.eventId;
    services.HttpManager.farmlandyield(farm.mapId, farm.eventId, (reply) => {
      if (reply.state !== 0 || !isShown()) return;
      this.write('Text_tips_2', `${words(48, '(当前产出:')}${tenths(reply.data[0]?.farmlandYieldValue ?? 0)})`);
    });
  }

  // -------------------------------------------------------------- time

  displayTime(seconds: number): void {
    this.panel.Text_time.text = clockText(seconds);
  }

  /** What has been harvested meanwhile is no longer shown. */
  tick(): void {
    const farm = farms().getFarmById(this.mapId, this.eventId);
    if (farm) this.displayTime(Math.floor(farm.currentRemainTime! / SECOND));
    else this.hideScreen();
  }

  /** A public mine tells how long it has been held. */
  publicTick(): void {
    this.publicTime += 1;
    this.displayTime(this.publicTime);
    if (this.publicTime >= this.publicReciveTime) this.forceGainFood();
  }

  private stopTimers(): void {
    timer.clear(this, this.tick);
    timer.clear(this, this.publicTick);
  }

  extendTime(): void {
    askForMoreTime([TEXTS, 58, 55, 56, 57], this.extendTimes, () => this.addfarmtime(this.mapId, this.eventId));
  }
  addfarmtime(mapId: number, eventId: number): void {
    buyMoreTime(mapId, eventId, () => {
      this.extendTimes += 1;
      this.panel.Button_addtime.visible = takesMoreTime(this.extendTimes);
    });
  }

  // -------------------------------------------------------------- the harvest

  /** A mine that is given up has nobody's name over it. */
  forceGainFood(): Promise<boolean> {
    const { mapId, eventId, isPublicFarm } = this;
    const harvest = farms().forceGainFood(farms().getFarmById(mapId, eventId));
    this.hideScreen();
    return harvest.then((harvested) => {
      if (harvested && isPublicFarm && map().mapId() === mapId) map().setEventName(eventId, '');
      return harvested;
    });
  }

  /** With its harvest a cart stands still again. */
  forceGainMine(): Promise<boolean> {
    return this.forceGainFood();
  }

  // -------------------------------------------------------------- taking a public mine

  private refuseMore(index: number): void {
    toast(words(index, '已达到最大占矿数量'));
    this.clearFarmInfo();
    services.FormationController.getInstance().removeFormationLayer();
    services.BattleManager.setHeroFormation(null);
  }

  costAndSnatch(): void {
    if (!this.canFarm()) return this.refuseMore(54);
    if (!this.publicFarmInfo) return;
    const token = Number.parseInt(String(Functions.getFormula(SEIZE_TOKEN, USUAL_TOKEN)), 10);
    const payment = ObjectManager.$gameParty.GetItemNumberById(token)
      ? words(52, '1 抢夺令抢夺')
      : this.publicFarmInfo.price + words(53, ' 元宝抢夺');
    TipsLayer.getInstance().showConfirmDialog(words(51, '是否花费 ') + payment, () => this.buySnatchTime());
  }

  buySnatchTime(): void {
    const player = GameDataManager.$playerInfo;
    const before = player.yuanbao;
    services.HttpManager.buypublicfarmcount((reply) => {
      if (reply.state !== 0) return toast(reply.data);
      const { yuanbao, publicFarmCount, consumeItemData } = reply.data;
      if (yuanbao < before) trackCoins('元宝', before, yuanbao, '购买公共矿');
      player.yuanbao = yuanbao;
      if (consumeItemData) ObjectManager.$gameParty.resetOneItem(consumeItemData.itemID, consumeItemData.count);
      services.MenuTopController.getInstance().refreshUserInfo();
      if (!this.publicFarmInfo) return;
      this.publicFarmInfo.publicFarmCount = publicFarmCount;
      this.battle();
    });
  }

  battle(): void {
    services.FormationController.getInstance().showTempFormation(this.farmType, () => this.fight(), false);
  }
  private fight(): void {
    const { mapId, eventId, farmType } = this;
    const isAllowed = this.canFarm();
    this.hideScreen();
    if (!isAllowed) return this.refuseMore(50);
    const battles = services.BattleManager;
    const formation = battles.heroFormation();
    this.hold();
    map()
      .getInterpreter()
      .setupBattle(
        mapId,
        BATTLE.PUBLIC_FARM,
        inFormation(formation),
        0,
        battles.getTempLevel(),
        farmType,
        eventId,
        FormationsData.getTmpFormationType(),
        formation,
        null,
      );
  }

  // -------------------------------------------------------------- mine carts

  displayMine(farmType: number): void {
    if (!farms().getCurrentEventManorFarm()) return toast(words(36, '该矿车未解锁'));
    if (farms().getCurrentEventFarm()) this.displayScreen(farmType);
    else this.displayGarrision(farmType);
  }

  /** Nobody works there yet: the event waits until somebody does or the screen closes. */
  displayGarrision(farmType: number): void {
    const { panel } = this;
    this.farmType = farmType;
    this.mapId = map().mapId();
    this.eventId = map().getCurrentEventId();
    this.stopTimers();
    this.clearLines();
    this.present();
    panel.Text_title.text = words(39, '采   矿');
    this.showWork(false);
    panel.List_hero.array = [];
    this.write('Text_tips_2', words(40, '驻守满11小时产出'));
    this.offer(words(41, '驻守'), this.garrision);
    this.hold();
  }

  garrision(): void {
    const sent = (formation: number[][], type: number) => this.TouchGarrisonCall(formation, type);
    services.FormationController.getInstance().showTempFormation(this.farmType, sent, false);
  }

  async TouchGarrisonCall(formation: number[][], formationType: number): Promise<void> {
    const { mapId, eventId } = this;
    const reply = await services.HttpManager.manorGarrison(mapId, eventId, inFormation(formation), formationType);
    const farmland = reply.state === 0 ? reply.data.farmland : null;
    if (reply.state !== 0) toast(reply.data);
    if (farmland) {
      farms().addFarms([farmland], farmland.begintime);
      for (const id of farmland.actorsid) ObjectManager.$gameParty.setFarmerWithActorid(id, farmland.farmType);
      this.setHeroListData(farmland.actors ?? farmland.actorsid);
    }
    // The line-up was for this cart alone.
    FormationsData.setFarmType(0);
    FormationsData.setTmp(false);
    services.BattleManager.setHeroFormation(null);
    ObjectManager.$gameParty.setBattleMembers();
    ObjectManager.$gamePlayer.refresh();
    map().setMapTaskExcute(false);
    if (!farmland) return;
    setCartWorking(eventId, true);
    void map().uploadGameData();
  }

  /** The cart has just begun to roll. */
  setHeroListData(heroes: readonly Worker[]): void {
    const { panel } = this;
    panel.List_hero.array = heroes;
    this.showWork(true);
    this.offer(words(37, '收取'), this.forceGainMine);
    this.write('Text_tips_2', words(38, '(当前产出: 0)'));
    this.tick();
    timer.loop(SECOND, this, this.tick);
  }

  // -------------------------------------------------------------- closing

  private hold(): void {
    map().setMapTaskExcute(true);
    map().getInterpreter().setWaitMode('executeTask');
  }

  hideScreen(): void {
    this.farmStatus = Mine.none;
    this.stopTimers();
    this.clearFarmInfo();
    map().setMapTaskExcute(false);
    this.removeSelf();
  }
}

registerScreen('FarmInfoLayer', FarmInfoLayer);
