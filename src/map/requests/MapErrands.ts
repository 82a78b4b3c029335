/**
 * Deliveries that people on the map ask for, one after another. Stories read their details from game variables 501 to
 * 512.
 */
import { LOSS, TipsLayer } from '../../app/popups/TipsLayer';
import { toast } from '../../app/popups/toast';
import { trackCoins } from '../../net/analytics/trackCoins';
import { services } from '../../services';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import { variableIds } from '../../state/variableIds';
import type { Game_Map } from '../world/Game_Map';
import { setVariable } from './storyTools';
import { mapText } from './text';

const KINDS: Readonly<Record<string, number>> = { item: 1, armor: 2, weapon: 3 };
const NUMBERS = [
  variableIds.errandMap,
  variableIds.errandKind,
  variableIds.errandItem,
  variableIds.errandCount,
  variableIds.errandNumber,
  variableIds.errandsDone,
  variableIds.mostErrands,
];
const TEXTS = [variableIds.errandPlace, variableIds.errandMapName, variableIds.errandGoods];

const tips = () => TipsLayer.getInstance();
/** Shows a toast. The promise resolves when it has closed. */
const showToast = (content: string) => new Promise<void>((closed) => tips().displayTips(content, '#ffffff', closed));

function nameOfGoods(type: string, id: number): string | undefined {
  if (!KINDS[type]) return undefined;
  if (type === 'item') return GameDataManager.$dataItems[id]?.name;
  const row = type === 'armor' ? GameDataManager.$dataArmors[id] : GameDataManager.$dataWeapons[id];
  return row && `${row.name}${row.storelevel}`;
}

export const MapErrands = {
  CircleMissionGenerate(): void {
    void this.getMission(true);
  },
  hasTask(): boolean {
    return !!this._data?.data?.length && !this._data.isOver;
  },

  async getMission(isFirst: boolean): Promise<void> {
    await this.whileEventWaits(async () => {
      const reply = await services.HttpManager.getcircleactivitydata(isFirst);
      if (reply.state !== 0) return showToast(reply.data);
      this._data = reply.data;
      await this.setMission(isFirst);
    });
  },

  /** Writes the errand into the variables. The promise resolves when the notice about a new errand has closed. */
  async setMission(isFirst: boolean): Promise<void> {
    if (!this.hasTask()) {
      for (const id of NUMBERS) setVariable(id, 0);
      for (const id of TEXTS) setVariable(id, null);
      return;
    }
    const { data, currentIndex, maxCount } = this._data!;
    const { itemID, type, count, mapData } = data[0]!;
    const written = [
      [variableIds.errandMap, mapData.id],
      [variableIds.errandKind, KINDS[type]],
      [variableIds.errandItem, itemID],
      [variableIds.errandCount, count],
      [variableIds.errandNumber, currentIndex],
      [variableIds.errandsDone, currentIndex - 1],
      [variableIds.mostErrands, maxCount],
      [variableIds.errandPlace, mapData.eventName],
      [variableIds.errandMapName, mapData.mapName],
      [variableIds.errandGoods, nameOfGoods(type, itemID)],
    ] as const;
    for (const [id, value] of written) if (value !== undefined) setVariable(id, value);
    if (isFirst) await showToast(mapText(61, '跑环任务第') + Math.floor(currentIndex) + mapText(62, '次接取成功'));
  },

  async CompleteCircleMission(): Promise<void> {
    const [mapId, eventId] = [this.mapId(), this.getCurrentEventId()];
    const { HttpManager } = services;
    await this.whileEventWaits(async () => {
      const reply = await HttpManager.completecircleactivity(mapId, eventId);
      if (reply.state !== 0) return toast(reply.data);
      const { addFood, addItems, dropEquips, dropItem, runCircleData } = reply.data;
      const party = ObjectManager.$gameParty;
      tips().pushContent(mapText(63, '获得粮草:') + addFood);
      for (const { itemID, count } of addItems) {
        party.gainUserItem(GameDataManager.$dataItems[itemID], count);
        tips().pushContent(`${mapText(64, '获得')}${nameOfGoods('item', itemID) ?? ''}*${count}`);
      }
      for (const selfID of dropEquips) {
        const equip = party.deleteItemBySelfId(selfID);
        const name = equip && Functions.getItemName(equip.itemid, equip.itemtype);
        if (equip) tips().pushContent(`${mapText(65, '失去 ')}${name}*${dropEquips.length}`, LOSS);
      }
      if (dropItem?.itemID) {
        const { itemID, count } = dropItem;
        party.loseUserItem(GameDataManager.$dataItems[itemID], count);
        tips().pushContent(`${mapText(66, '失去 ')}${nameOfGoods('item', itemID) ?? ''}* ${count}`, LOSS);
      }
      tips().displayTips();
      takeFood(addFood, eventId);
      this._data = runCircleData;
      await this.setMission(false);
    });
  },

  async CancelCircleMission(): Promise<void> {
    await this.whileEventWaits(async () => {
      const reply = await services.HttpManager.cancelCircleactivity();
      if (reply.state !== 0) return toast(reply.data);
      this._data = null;
      await this.setMission(false);
    });
  },
} satisfies ThisType<Game_Map>;

function takeFood(addFood: number, eventId: number): void {
  const player = GameDataManager.$playerInfo;
  player.food += addFood;
  trackCoins('粮草', player.food - addFood, player.food, `完成任务${eventId}`);
  services.MenuTopController?.getInstance().refreshUserInfo();
}
