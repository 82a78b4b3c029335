/** Houses that players can buy: their owners, the names above their doors, and the deed in the owner's bag. */
import { toast } from '../../app/popups/toast';
import { trackCoins } from '../../net/analytics/trackCoins';
import { setMoney } from '../../net/bookPurse';
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { LEADER } from '../../state/ids';
import { ObjectManager } from '../../state/ObjectManager';
import type { HouseRecord } from '../../state/rows';
import { variableIds } from '../../state/variableIds';
import { variable } from '../interpreter/commands/command';
import type { Game_Map } from '../world/Game_Map';
import { isSameId } from './storyTools';
import { mapText } from './text';

/** Results of `getHouseState`, which stories read. */
const [FREE, OWN, TAKEN] = [0, 1, 2] as const;

const labelOf = ({ houseOwnerName, lv }: HouseRecord) => `${houseOwnerName}lv.${lv}`;

export const MapHouses = {
  async checkHouse(): Promise<void> {
    this._currentHouseData = null;
    await this.whileEventWaits(async () => {
      const reply = await services.HttpManager.checkhouse(variable(variableIds.houseArea), this.getCurrentEventId());
      if (reply.state === 0) this.setHouseData(reply.data);
      else toast(reply.data);
    });
  },

  async buyHouse(): Promise<void> {
    await this.whileEventWaits(async () => {
      const reply = await services.HttpManager.buyhouse(variable(variableIds.houseArea), this.getCurrentEventId());
      if (reply.state !== 0) return toast(reply.data);
      const { yuanbao, houseData: house } = reply.data;
      pay(yuanbao ?? GameDataManager.$playerInfo.yuanbao);
      if (!house.isSell && isSameId(house.uid, GameDataManager.$playerInfo.uid)) {
        ObjectManager.$gameParty.gainHouseItem(house.mapID, house.eventID, house.count, house);
      }
      this.setEventName(house.eventID, labelOf(house));
      this.refreshHouseData(house.mapID, house.eventID, house.houseOwnerName, house.uid);
    });
  },

  setHouseData(data: HouseRecord | null): void {
    this._currentHouseData = data;
  },

  getHouseState(): number {
    const owner = this._currentHouseData?.uid ?? 0;
    if (isSameId(owner, 0)) return FREE;
    return isSameId(owner, GameDataManager.$playerInfo.uid) ? OWN : TAKEN;
  },

  getHouseOwnerName(): string | undefined {
    const house = this._currentHouseData;
    if (!house || house.isSell) return undefined;
    return this.getHouseState() === OWN ? GameDataManager.$playerInfo.nickname : house.houseOwnerName;
  },

  /** Tells whether the line-up may train in the house in which the player is. */
  canTrain(): boolean {
    const members: { actorId(): number }[] = ObjectManager.$gameParty.battleMembers();
    const refuse = (reason: string) => {
      toast(reason);
      return false;
    };
    if (members.some((member) => member.actorId() === LEADER)) return refuse(mapText(67, '请将明月移出队伍'));
    const level = this.getOneHouse(variable(variableIds.houseArea), variable(variableIds.house))?.lv ?? 0;
    return members.length <= level || refuse(mapText(68, '修炼人数大于房屋等级'));
  },

  // -------------------------------------------------------------- all houses

  setAllHouseData(data: HouseRecord[]): void {
    this._allHouseData = data;
  },
  getOneHouse(mapID: number, eventID: number): HouseRecord | null {
    return (
      this._allHouseData?.find((house) => isSameId(house.mapID, mapID) && isSameId(house.eventID, eventID)) ?? null
    );
  },
  getHouseNum(mapID: number): number {
    return this._allHouseData?.filter((house) => isSameId(house.mapID, mapID)).length ?? 0;
  },
  getMyHouseNum(mapID: number): number {
    const isOwnHouse = (house: HouseRecord) =>
      isSameId(house.mapID, mapID) && isSameId(house.uid, GameDataManager.$playerInfo.uid);
    return this._allHouseData?.filter(isOwnHouse).length ?? 0;
  },
  canEnterHouse(level: number): boolean {
    return this.getMyHouseNum(variable(variableIds.houseArea)) > 0 || this.getLeaderLevel() >= level;
  },
  getHouseName(mapID: number, eventID: number): string {
    const house = this.getOneHouse(mapID, eventID);
    return house?.houseOwnerName ? labelOf(house) : '';
  },

  setHouseName(): void {
    for (const event of this.events()) {
      const label = this.getHouseName(variable(variableIds.houseArea), event.eventId());
      if (label) this.setEventName(event.eventId(), label);
    }
  },

  refreshHouseData(mapID: number, eventID: number, nickname: string, uid: number): void {
    const house = this.getOneHouse(mapID, eventID);
    if (house) Object.assign(house, { houseOwnerName: nickname, uid });
  },
} satisfies ThisType<Game_Map>;

function pay(yuanbao: number): void {
  const player = GameDataManager.$playerInfo;
  trackCoins('元宝', player.yuanbao, yuanbao, '购买房契');
  setMoney({ yuanbao });
}
