/** Houses that players buy: whose they are, what stands over their doors, and the deed in the owner's bag. */
import { TipsLayer } from '../../app/popups/TipsLayer';
import type { ReplyOf } from '../../net/routes';
import { service, services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import type { HouseRecord } from '../../state/rows';
import { MapGenerals } from './MapGenerals';
import { answerOf, same, variable } from './MapMemory';

const AREA = 401;
const [FREE, OWN, TAKEN] = [0, 1, 2] as const;

const toast = (content: unknown) => TipsLayer.getInstance().displayTips(String(content));
const labelOf = ({ houseOwnerName, lv }: HouseRecord) => `${houseOwnerName}lv.${lv}`;

export abstract class MapHouses extends MapGenerals {
  async checkHouse(): Promise<void> {
    this._currentHouseData = null;
    await this.whileEventWaits(async () => {
      const reply = await answerOf<ReplyOf<'house/checkhouse'>>((answered) =>
        services.HttpManager.checkhouse(variable(AREA), this.getCurrentEventId(), answered),
      );
      if (reply.state === 0) this.setHouseData(reply.data);
      else toast(reply.data);
    });
  }

  getHouseState(): number {
    const owner = this._currentHouseData?.uid ?? 0;
    if (same(owner, 0)) return FREE;
    return same(owner, GameDataManager.$playerInfo.uid) ? OWN : TAKEN;
  }

  getHouseOwnerName(): string | undefined {
    const house = this._currentHouseData;
    if (!house || house.isSell) return undefined;
    return this.getHouseState() === OWN ? GameDataManager.$playerInfo.nickname : house.houseOwnerName;
  }

  async buyHouse(): Promise<void> {
    await this.whileEventWaits(async () => {
      const reply = await answerOf<ReplyOf<'house/buyhouse'>>((answered) =>
        services.HttpManager.buyhouse(variable(AREA), this.getCurrentEventId(), answered),
      );
      if (reply.state !== 0) return toast(reply.data);
      const { yuanbao, houseData: house } = reply.data;
      this.pay(yuanbao ?? GameDataManager.$playerInfo.yuanbao);
      if (!house.isSell && same(house.uid, GameDataManager.$playerInfo.uid)) {
        ObjectManager.$gameParty.gainHouseItem(house.mapID, house.eventID, house.count, house);
      }
      this.setEventName(house.eventID, labelOf(house));
      this.refreshHouseData(house.mapID, house.eventID, house.houseOwnerName, house.uid);
      service('MenuTopController')?.getInstance().refreshUserInfo();
    });
  }

  private pay(yuanbao: number): void {
    const player = GameDataManager.$playerInfo;
    const change = yuanbao - player.yuanbao;
    if (change) {
      services.TADataManager.trackDeal('coin_change', {
        itemName: '元宝',
        changeType: change < 0 ? '消耗' : '获得',
        changeNum: Math.abs(change),
        beforeNum: player.yuanbao,
        behindNum: yuanbao,
        reason: '购买房契',
      });
    }
    player.yuanbao = yuanbao;
  }

  override getOneHouse(mapID: number, eventID: number): HouseRecord | null {
    return this._allHouseData?.find((house) => same(house.mapID, mapID) && same(house.eventID, eventID)) ?? null;
  }

  override getMyHouseNum(mapID: number): number {
    const own = (house: HouseRecord) => same(house.mapID, mapID) && same(house.uid, GameDataManager.$playerInfo.uid);
    return this._allHouseData?.filter(own).length ?? 0;
  }

  getHouseName(mapID: number, eventID: number): string {
    const house = this.getOneHouse(mapID, eventID);
    return house?.houseOwnerName ? labelOf(house) : '';
  }

  setHouseName(): void {
    for (const event of this.events()) {
      const label = this.getHouseName(variable(AREA), event.eventId());
      if (label) this.setEventName(event.eventId(), label);
    }
  }

  refreshHouseData(mapID: number, eventID: number, nickname: string, uid: number): void {
    const house = this.getOneHouse(mapID, eventID);
    if (house) Object.assign(house, { houseOwnerName: nickname, uid });
  }
}
