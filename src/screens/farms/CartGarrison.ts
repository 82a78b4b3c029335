/**
 * Part of the farm screen for the carts of the mine mountain: sends heroes to an empty one, and brings in its harvest.
 */
import { toast } from '../../app/popups/toast';
import { timer } from '../../engine/time/frames';
import { SECOND } from '../../engine/time/units';
import { holdForPage } from '../../map/holdEvent';
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import { setCartWorking } from './carts/mineCarts';
import type { FarmInfoLayer } from './FarmInfoLayer';
import { farmText } from './farmTexts';
import { sendGarrison } from './garrison';
import type { Worker } from './layouts/WorkerHead';

export const CartGarrison = {
  displayMine(farmType: number): void {
    if (!GameDataManager.$gameFarms.getCurrentEventManorFarm()) return toast(farmText(36, '该矿车未解锁'));
    if (GameDataManager.$gameFarms.getCurrentEventFarm()) this.displayScreen(farmType);
    else this.displayGarrision(farmType);
  },

  /** Shows an empty cart. The event waits until heroes are sent or the screen closes. */
  displayGarrision(farmType: number): void {
    const { panel } = this;
    this.farmType = farmType;
    this.mapId = ObjectManager.$gameMap.mapId();
    this.eventId = ObjectManager.$gameMap.getCurrentEventId();
    this.stopTimers();
    this.clearLines();
    this.present();
    panel.Text_title.text = farmText(39, '采   矿');
    this.showWork(false);
    panel.List_hero.array = [];
    this.write('Text_tips_2', farmText(40, '驻守满11小时产出'));
    this.offer(farmText(41, '驻守'), this.garrision);
    holdForPage();
  },

  garrision(): void {
    const send = (formation: number[][], type: number) => this.TouchGarrisonCall(formation, type);
    services.FormationController.getInstance().showTempFormation(this.farmType, send, false);
  },

  async TouchGarrisonCall(formation: number[][], formationType: number): Promise<void> {
    const { mapId, eventId } = this;
    const farmland = await sendGarrison(mapId, eventId, formation, formationType);
    if (!farmland) return;
    this.setHeroListData(farmland.actors ?? farmland.actorsid);
    setCartWorking(eventId, true);
    void ObjectManager.$gameMap.uploadGameData();
  },

  /** Shows the heroes who have just begun to work at the cart. */
  setHeroListData(heroes: readonly Worker[]): void {
    const { panel } = this;
    panel.List_hero.array = heroes;
    this.showWork(true);
    this.offer(farmText(37, '收取'), this.forceGainMine);
    this.write('Text_tips_2', farmText(38, '(当前产出: 0)'));
    this.tick();
    timer.loop(SECOND, this, this.tick);
  },

  /** Brings in the harvest, after which the cart stands still. */
  forceGainMine(): Promise<boolean> {
    return this.forceGainFood();
  },
} satisfies ThisType<FarmInfoLayer>;
