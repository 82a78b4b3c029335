/** Contents of gifts, ready to be shown. */
import { loadFace, loadItem } from '../../../app/resources/addresses';
import { GameDataManager } from '../../../state/GameDataManager';
import { TableReader } from '../../../state/readers/TableReader';
import type { GiftRow } from '../../../state/rows';

export interface giftRewardItmeCfg {
  /** Row of the gift that has this content. The player's choice is sent by it. */
  giftId: number;
  itemId: number;
  itemType: 'item' | 'armor' | 'weapon' | 'soul';
  itmeCount: number;
  itemName: string;
  itemImg: string;
  itemQuality: number;
  /** True for a shard of a hero, or a part of a piece of equipment. */
  isPiece: boolean;
}

/** Kinds of contents, in the order in which they are listed. */
const SECTIONS = [
  ['items', 'item', false],
  ['armors', 'armor', false],
  ['weapons', 'weapon', false],
  ['actors', 'soul', false],
  ['souls', 'soul', true],
  ['weaponpiece', 'weapon', true],
  ['armorpiece', 'armor', true],
] as const;

const ROWS = {
  item: GameDataManager.getItemData,
  armor: GameDataManager.getArmorsData,
  weapon: GameDataManager.getWeaponsData,
  soul: GameDataManager.getActorsData,
};

export class GiftCfg extends TableReader<GiftRow> {
  constructor() {
    super(() => GameDataManager.$dataGifts);
  }

  getAllCfg(): readonly GiftRow[] {
    return this.all();
  }
  getGiftsRewardsByItemId(itemId: number): giftRewardItmeCfg[] {
    return this.all()
      .filter(({ itemid }) => itemid == itemId)
      .flatMap((row) => this.getGiftsRewardsById(row));
  }
  getGiftsRewardsById(gift: GiftRow): giftRewardItmeCfg[] {
    return SECTIONS.flatMap(([section, itemType, isPiece]) =>
      gift[section].flatMap(({ id, count }) => {
        const row = ROWS[itemType](id);
        if (!row) return [];
        return {
          giftId: gift.id,
          itemId: id,
          itemType,
          itmeCount: count,
          itemName: row.name,
          itemImg: 'faceName' in row ? loadFace(row.faceName) : loadItem(row.imageid),
          itemQuality: row.quality,
          isPiece,
        };
      }),
    );
  }
}
