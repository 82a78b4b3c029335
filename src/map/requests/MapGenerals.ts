/** Famous generals, who rise by a level with every defeat, and battles that are settled without fighting. */
import { TouchInput } from '../../app/input/TouchInput';
import { TipsLayer } from '../../app/popups/TipsLayer';
import { toast } from '../../app/popups/toast';
import type { Settlement } from '../../net/routes/records';
import { services } from '../../services';
import { Functions } from '../../state/Functions';
import { formulaIds } from '../../state/formulaIds';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import { spriteset } from '../online/MapEvent';
import type { Game_Map } from '../world/Game_Map';
import { isSameId, setWarCounts } from './storyTools';
import { mapText } from './text';

/** Event id of the general on his map. */
const GENERAL = 1;
/** Milliseconds for which the notice is shown. */
const SETTLING = 1500;
const WHITE = '#ffffff';

/** Shows a notice that the player can't close. The promise resolves when it has disappeared. */
const showNotice = (content: string) =>
  new Promise<void>((done) => {
    TipsLayer.getInstance().displayTips(content, WHITE, done, SETTLING);
    TipsLayer.getInstance().removePanelClick();
  });

export const MapGenerals = {
  tiantiType(): number {
    return this._tiantiType;
  },
  setTiantiType(tiantiType = 1): void {
    this._tiantiType = tiantiType;
  },
  getNpcLevel(mapID: number, eventID: number): number {
    return (generalRecord(mapID, eventID)?.count ?? 0) + 1;
  },

  async addnpcLevel(value: number, message?: string): Promise<void> {
    const [mapId, eventId] = [this.mapId(), this.getCurrentEventId()];
    await this.whileEventWaits(async () => {
      const reply = await services.HttpManager.addnpcLevel(mapId, eventId, value);
      if (reply.state !== 0) return toast(reply.data);
      if (reply.data) {
        const records = GameDataManager.$playerInfo.tiantiData;
        const oldRecord = generalRecord(mapId, eventId);
        records.splice(
          oldRecord ? records.indexOf(oldRecord) : records.length,
          1,
          reply.data as (typeof records)[number],
        );
        this.refereshOneEvent(mapId, eventId, reply.data.count + 1);
      }
      if (message) toast(message);
    });
  },

  /** Resets the general of this map to his first level. This is allowed once a week. */
  async resetNpcLv(): Promise<void> {
    const mapId = this.mapId();
    const record = generalRecord(mapId, GENERAL);
    if (!record) return toast(mapText(77, '请先成功挑战名将'));
    if (record.resetCount && (await tellWaitingTime(mapId))) return;
    const reply = await services.HttpManager.resetnpclevel(mapId, GENERAL);
    if (reply.state !== 0) return toast(reply.data);
    const current = generalRecord(mapId, GENERAL);
    if (!current) return;
    const { tiantiData, nextRefreshTime } = reply.data;
    Object.assign(current, { count: tiantiData.count, resetCount: tiantiData.resetCount, nextRefreshTime });
    toast(mapText(71, '镇抚成功，名将回复至1级'));
    if (mapId === this.mapId()) this.event(GENERAL)?.updateEventNameData();
  },

  refereshOneEvent(mapID: number, eventID: number, level: number): void {
    const general = this.event(eventID);
    if (!isSameId(mapID, this.mapId()) || !general || !spriteset()) return;
    general.cityLevle = level;
    general.updateEventNameData();
  },

  refreshTianTiEventName(mapid: number, eventID: number): void {
    this.refereshOneEvent(mapid, eventID, this.getNpcLevel(mapid, eventID));
  },

  // -------------------------------------------------------------- sweeps

  async sweepTianTi(troopId: number): Promise<void> {
    const [mapId, eventId] = [this.mapId(), this.getCurrentEventId()];
    const reply = await services.HttpManager.sweepNPC(mapId, eventId, troopId);
    if (reply.state !== 0) return toast(reply.data);
    await showNotice('结算中...');
    const { data } = reply;
    Object.assign(data, { allData: [] });
    services.BattleManager.battleEndDataDeal(reply);
    const { addGoldRate = 0, reduceFoodRate = 0 } = data.vipEffect ?? {};
    data.addGold += Math.floor(data.addGold * addGoldRate);
    data.reduceFood -= Math.floor(data.reduceFood * reduceFoodRate);
    showSweep(data);
    this.refreshTianTiEventName(mapId, eventId);
  },

  async querySweep(): Promise<void> {
    const warId = Functions.getWarID();
    if (!warId) return;
    await this.whileEventWaits(async () => {
      const reply = await services.HttpManager.querySweep(warId);
      TouchInput.clear();
      if (reply.state !== 0) return toast(reply.data);
      setWarCounts(reply.data);
    });
  },

  async sweepCity(count: number): Promise<void> {
    const warId = Functions.getWarID();
    if (!warId) return;
    const reply = await services.HttpManager.sweepCity(warId, count);
    if (reply.state !== 0) return toast(reply.data);
    await showNotice(mapText(78, '结算中...'));
    ObjectManager.$gameParty.gainUserItem(
      GameDataManager.$dataItems[Number(Functions.getFormula(formulaIds.sweepOrder))],
      -count,
    );
    services.BattleManager.battleEndDataDeal(reply);
    showSweep(reply.data);
  },
} satisfies ThisType<Game_Map>;

function generalRecord(mapID: number, eventID: number) {
  return GameDataManager.$playerInfo?.tiantiData?.find(
    (record) => isSameId(record.mapID, mapID) && isSameId(record.eventID, eventID),
  );
}

function showSweep(data: Settlement): void {
  services.RewardsListLayer?.getInstance().showRewardsGuaJi(data);
  services.MenuTopController?.getInstance().refreshUserInfo();
}

/** Tells the player how long he has to wait for the next reset, and returns true. False if he can reset now. */
async function tellWaitingTime(mapId: number): Promise<boolean> {
  const reply = await services.HttpManager.getnpcdetail(mapId, GENERAL);
  if (reply.state !== 0) {
    toast(reply.data);
    return true;
  }
  const seconds = Math.floor(reply.data.nextRefreshTime / 1000);
  if (seconds <= 0) return false;
  const parts = [
    [mapText(72, '本周已使用过该功能，距下次使用还余'), Math.floor(seconds / 86_400)],
    [mapText(73, '天'), Math.floor(seconds / 3600) % 24],
    [mapText(74, '小时'), Math.floor(seconds / 60) % 60],
    [mapText(75, '分'), seconds % 60],
  ];
  TipsLayer.getInstance().displayTips(parts.flat().join('') + mapText(76, '秒'), WHITE, null, 2000);
  return true;
}
