/** Tables of smelting: cost and gain of each target, and the wares for its points. */
import { ArmorsCfg, WeaponsCfg } from '../../../app/readers/EquipCfg';
import { GameDataManager } from '../../../state/GameDataManager';
import { TableReader } from '../../../state/readers/TableReader';
import type { EquipRow, SmeltRow, SmeltShopRow } from '../../../state/rows';

const USUAL_QUALITY = 5;

export class SmeltCfg extends TableReader<SmeltRow> {
  constructor() {
    super(() => GameDataManager.$smelt);
  }
  getSmeltCfgById(id: number): Required<SmeltRow> | undefined {
    const row = this.find('id', id);
    return row && { qualitylimit: USUAL_QUALITY, ...row };
  }
}

export interface SmeltOffer {
  offer: SmeltShopRow;
  equip: EquipRow;
}

export class SmeltShopCfg extends TableReader<SmeltShopRow> {
  constructor() {
    super(() => GameDataManager.$smeltshop);
  }
  getSortSmeltShopCfg(): SmeltShopRow[] {
    return this.all().toSorted((a, b) => a.smeltcost - b.smeltcost);
  }
  getMaxSmeltShopCfg(): SmeltShopRow | undefined {
    return this.getSortSmeltShopCfg().at(-1);
  }
  getEquipCfgByType(tag: number): SmeltOffer[] {
    return this.getSortSmeltShopCfg().flatMap((offer) => {
      if (offer.tag !== tag) return [];
      const equip =
        offer.type === 'armor'
          ? ArmorsCfg.getInstance().getArmorsItemCfgById(offer.itemID)
          : WeaponsCfg.getInstance().getWeaponsItemCfgById(offer.itemID);
      return equip ? [{ offer, equip }] : [];
    });
  }
}
