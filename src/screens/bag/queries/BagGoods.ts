/** Items and shards of heroes in the bag: how many there are, and the names of their kinds. */
import { ITEM_TYPES } from '../../../app/util/UtilsFunction';
import { Functions } from '../../../state/Functions';
import { GameDataManager } from '../../../state/GameDataManager';
import { ObjectManager } from '../../../state/ObjectManager';
import type { ItemRow } from '../../../state/rows';
import { STATISTICS } from '../../../state/statistics';
import { valueName } from '../../../state/valueNames';
import { gradeText } from '../../../things/gradeText';
import { ownedOf } from '../../../things/thing';
import type { BagDataManage } from '../BagDataManage';
import type { PropItemData, SoulItemData } from './types';

const GRADES_OF_BAG = 91;

export const BagGoods = {
  getAllPropData(): PropItemData[] {
    const party = ObjectManager.$gameParty;
    return party
      .items()
      .filter(({ hidetype }) => hidetype !== 1)
      .map((item) => ({ ...item, count: party.numItems(item) }))
      .filter(({ count }) => count > 0);
  },
  getOldItemData({ id }: { id: number }): ItemRow | undefined {
    return this.getOldItemDataByItemId(id);
  },
  getOldItemDataByItemId(id: number): ItemRow | undefined {
    return ObjectManager.$gameParty.items().find((item) => item.id == id);
  },
  getPropItemType({ itypeId }: Partial<ItemRow>): string {
    const name = itypeId && ITEM_TYPES[itypeId - 1];
    return name ? Functions.getMultilingualString(61, itypeId, name) : '';
  },
  getItemCount(itemID: number): number {
    return ownedOf({ itemID, type: 'item' });
  },

  getAllSoulData(): SoulItemData[] {
    return (GameDataManager.$playerInfo?.soulitems ?? []).flatMap(({ actorid, count }) => {
      const hero = GameDataManager.getActorsData(actorid);
      // The last shards of a hero may just have been spent.
      return hero && count > 0 ? [{ ...hero, name: Functions.getItemName(actorid, 'soul'), count }] : [];
    });
  },
  getSoulItemDataById(id: number): SoulItemData | undefined {
    return this.getAllSoulData().find((soul) => soul.id == id);
  },
  getSoulAttribute(soul: Partial<SoulItemData>): string {
    const shown = STATISTICS.filter((field) => Functions.isRPG() || field !== 'intsdef');
    return shown.map((field) => `${valueName('hero', field)}:${soul[field]} `).join('');
  },

  getBasiclevelAndQualityCfg(basiclevel: number, quality: number): string {
    return gradeText(GRADES_OF_BAG, basiclevel, quality);
  },
} satisfies ThisType<BagDataManage>;
