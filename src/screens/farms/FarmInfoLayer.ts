/**
 * The screen that an event of a map shows for a holding. The player's own holdings count down to their harvest. A
 * public mine belongs to the player who has taken it last, and others can take it from him. An empty mine cart asks for
 * heroes. Scripts of the maps call this screen.
 */

import { toast } from '../../app/popups/toast';
import { loadSystem } from '../../app/resources/addresses';
import { BaseLayer } from '../../app/screens/BaseLayer';
import { showScreen } from '../../app/screens/openScreens';
import { registerScreen } from '../../app/screens/ScreenManager';
import { withParts } from '../../engine/base/withParts';
import { timer } from '../../engine/time/frames';
import { SECOND } from '../../engine/time/units';
import { letGoAfterPage } from '../../map/holdEvent';
import type { PublicMine } from '../../net/routes/farms';
import { services } from '../../services';
import { Functions } from '../../state/Functions';
import { MINE_CART } from '../../state/farmTypes';
import { formulaIds } from '../../state/formulaIds';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import { CartGarrison } from './CartGarrison';
import { clockText } from './clockText';
import { farmName, landIcon, landQuality } from './farmNames';
import { FARM_TEXTS, farmText, tenths } from './farmTexts';
import type { FarmRecord } from './Game_Farms';
import { UI_FarmInfoUI } from './layouts/UI_FarmInfoUI';
import type { Worker } from './layouts/WorkerHead';
import { askForMoreTime, buyMoreTime, takesMoreTime } from './moreTime';
import { MineStatus, PublicMines } from './PublicMines';

const TICK = 200;
/** Last kind to which more time can be given: fields and trees. Mines and clams always take the same time. */
const LAST_TREE = 9;
const FIRST_MINE = 10;
/** Event under which a holding is kept when several events of its map show it. */
const COMMON_EVENT = 77;

export class FarmInfoLayer extends withParts(BaseLayer, PublicMines, CartGarrison) {
  readonly panel = this.addChild(new UI_FarmInfoUI()).Panel_set;
  farmType = 0;
  mapId = 0;
  eventId = 0;
  isPublicFarm = false;
  farmStatus: number = MineStatus.none;
  publicFarmInfo: PublicMine | null = null;
  /** Seconds since the public mine was taken. */
  publicTime = 0;
  /** Seconds for which a public mine can be held. */
  readonly publicReciveTime = Number(Functions.getFormula(formulaIds.mineTime)) / SECOND || 0;
  extendTimes = 0;

  constructor() {
    super();
    const { panel } = this;
    panel.image_yuanbao.skin = loadSystem('icon_gold');
    panel.Button_close.onClick(this, this.hideScreen);
    panel.Button_addtime.onClick(this, this.extendTime);
    panel.List_hero.renderHandler = (cell, index) => cell.showWorker(panel.List_hero.array[index] as Worker);
  }

  // -------------------------------------------------------------- showing a holding

  displayScreen(farmType: number): void {
    const farms = GameDataManager.$gameFarms;
    const farm = farms.getCurrentEventFarm() ?? farms.getFarmById(this.mapId, COMMON_EVENT);
    this.mapId = farm?.mapId ?? ObjectManager.$gameMap.mapId();
    this.eventId = farm?.eventId ?? ObjectManager.$gameMap.getCurrentEventId();
    this.farmType = farmType;
    this.stopTimers();
    this.clearLines();
    if (this.isPublicFarm) return this.showPublicMine();
    if (!farm) return toast('这里没有驻守的武将');
    this.present();
    this.showOwn(farm);
  }

  present(): void {
    const { panel, farmType } = this;
    panel.Text_title.text = farmName(FARM_TEXTS, farmType) + farmText(42, '详情');
    panel.Text_timeMeaning.text = this.isPublicFarm ? '占领时间' : '剩余时间';
    panel.image_land.show(landIcon(farmType), landQuality(farmType));
    this.visible = true;
    showScreen(this, () => this.hideScreen());
  }
  clearLines(): void {
    const { panel } = this;
    this.showWork(true);
    const optional = [panel.image_yuanbao, panel.Text_tips, panel.Text_tips_2, panel.Text_tips_3];
    for (const part of [...optional, panel.Button_addtime, panel.Text_hero_name]) part.visible = false;
  }
  showWork(isShown: boolean): void {
    const { Text_hero, Text_time, Text_timeMeaning } = this.panel;
    for (const part of [Text_hero, Text_time, Text_timeMeaning]) part.visible = isShown;
  }
  write(part: 'Text_hero_name' | 'Text_tips' | 'Text_tips_2' | 'Text_tips_3', text: string): void {
    this.panel[part].text = text;
    this.panel[part].visible = text !== '';
  }
  offer(label: string, act: () => void): void {
    this.panel.Button_get.label = label;
    this.panel.Button_get.disabled = false;
    this.panel.Button_get.onClick(this, act);
  }

  showOwn(farm: FarmRecord): void {
    const { panel, farmType } = this;
    panel.List_hero.array = farm.actorsIds;
    this.offer(farmText(49, '收取'), this.forceGainFood);
    this.extendTimes = farm.addFarmTimeCount ?? 0;
    panel.Button_addtime.visible = farmType <= LAST_TREE && takesMoreTime(this.extendTimes);
    this.tick();
    timer.loop(TICK, this, this.tick);
    if (farmType >= FIRST_MINE && farmType !== MINE_CART) return;
    const isShown = () => this.parent !== null && this.mapId === farm.mapId && this.eventId === farm.eventId;
    services.HttpManager.farmlandyield(farm.mapId, farm.eventId, (reply) => {
      if (reply.state !== 0 || !isShown()) return;
      this.write('Text_tips_2', `${farmText(48, '(当前产出:')}${tenths(reply.data[0]?.farmlandYieldValue ?? 0)})`);
    });
  }

  // -------------------------------------------------------------- time

  displayTime(seconds: number): void {
    this.panel.Text_time.text = clockText(seconds);
  }

  /** Shows the time that is left. The screen closes when the holding has been harvested meanwhile. */
  tick(): void {
    const farm = GameDataManager.$gameFarms.getFarmById(this.mapId, this.eventId);
    if (farm) this.displayTime(Math.floor(farm.currentRemainTime! / SECOND));
    else this.hideScreen();
  }

  stopTimers(): void {
    timer.clear(this, this.tick);
    timer.clear(this, this.publicTick);
  }

  extendTime(): void {
    askForMoreTime([FARM_TEXTS, 58, 55, 56, 57], this.extendTimes, () => this.addfarmtime(this.mapId, this.eventId));
  }
  addfarmtime(mapId: number, eventId: number): void {
    buyMoreTime(mapId, eventId, () => {
      this.extendTimes += 1;
      this.panel.Button_addtime.visible = takesMoreTime(this.extendTimes);
    });
  }

  // -------------------------------------------------------------- the harvest

  /** Brings in the harvest. A public mine that is given up loses the player's name on the map. */
  forceGainFood(): Promise<boolean> {
    const { mapId, eventId, isPublicFarm } = this;
    const harvest = GameDataManager.$gameFarms.forceGainFood(GameDataManager.$gameFarms.getFarmById(mapId, eventId));
    this.hideScreen();
    return harvest.then((harvested) => {
      const map = ObjectManager.$gameMap;
      if (harvested && isPublicFarm && map.mapId() === mapId) map.setEventName(eventId, '');
      return harvested;
    });
  }

  // -------------------------------------------------------------- closing

  hideScreen(): void {
    this.farmStatus = MineStatus.none;
    this.stopTimers();
    this.clearFarmInfo();
    letGoAfterPage();
    this.removeSelf();
  }
}

registerScreen('FarmInfoLayer', FarmInfoLayer);
