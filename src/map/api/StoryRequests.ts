/** Requests that stories send to the server. */
import { toast } from '../../app/popups/toast';
import { setMoney } from '../../net/bookPurse';
import { services } from '../../services';
import { DataController } from '../../state/DataController';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import { holdEvent } from '../holdEvent';
import type { EventApi } from './Command';

export const StoryRequests = {
  actorqualityup(actorId: number, quality: number): void {
    services.HttpManager.actorqualityup(actorId, quality, (reply) => {
      if (reply.state !== 0) return toast(reply.data);
      for (const { itemID, count } of reply.data.addItems ?? []) {
        ObjectManager.$gameParty.gainUserItem(GameDataManager.$dataItems[itemID], count);
      }
      ObjectManager.$gameActors.refreshActors([reply.data.actor]);
    });
  },

  actorChangeClass(actorId: number, classId: number): void {
    services.HttpManager.actorchangeclass(actorId, classId, (reply) => {
      if (reply.state !== 0) return toast(reply.data);
      // Experience is counted separately for each class, so it is carried over to the new class.
      DataController.getActor(actorId)?.changeClass(classId, true);
      ObjectManager.$gameParty.takeTotals(reply.data.playerItems);
      ObjectManager.$gameActors.mirrorActor(actorId);
    });
  },

  addvipexp(exp: number): void {
    services.HttpManager.addvipexp(exp, (reply) => {
      if (reply.state !== 0) return;
      Object.assign(GameDataManager.$playerInfo, { vip_EXP: reply.data.vip_EXP, vip_lv: reply.data.vipLV });
    });
  },

  addYuanbao(count: number, message: string): void {
    services.HttpManager.addyuanbao(count, message, (reply) => {
      if (reply.state === 0) setMoney(reply.data);
    });
  },

  checkBossStatus(): void {
    const bosses = services.PveController?.getInstance();
    const letGo = holdEvent();
    services.HttpManager.getbigbossdetail(bosses?.getBossID() ?? 0, (reply) => {
      letGo();
      if (reply.state !== 0) return toast(reply.data);
      const { activityID, bossDetail } = reply.data;
      if (activityID) bosses?.setActivityID(activityID);
      if (bossDetail.isOver || bossDetail.hp <= 0) bosses?.setBossActivityEnd();
      bosses?.setFallenActors(reply.data.actors);
    });
  },

  getServerTime(eventId = 0): void {
    const letGo = Functions.pauseEvent(eventId);
    services.HttpManager.getservertime((reply) => {
      letGo();
      this._serverTime = reply.state === 0 ? reply.data : 0;
      if (reply.state !== 0) toast(reply.data);
    });
  },
  isTimeUp(stamp?: number): boolean {
    return !!stamp && this._serverTime !== 0 && this._serverTime >= stamp;
  },

  entercity(): void {
    const letGo = Functions.pauseEvent();
    services.HttpManager.entercity(ObjectManager.$gameMap.mapId(), (reply) => {
      letGo();
      this._canEntry = reply.state === 0 && reply.data.success;
      if (reply.state !== 0) toast(reply.data);
    });
  },
  canEntryCity(): boolean {
    return this._canEntry;
  },

  getYueKaTime(eventId = 0): void {
    void services.RechargeController.getYueKaData().then(Functions.pauseEvent(eventId));
  },
  getYueKaIsInExpiration(type: number): boolean {
    return services.RechargeController.getYueKaIsInExpiration(type);
  },
} satisfies ThisType<EventApi>;
