/** All pieces that the account owns, with the heroes who wear them, in the order that a screen asks for. */
import type { EquipEntry } from '../../../app/util/UtilsFunction';
import type { Game_Actor } from '../../../party/heroes/Game_Actor';
import { ObjectManager } from '../../../state/ObjectManager';
import type { EquipStats } from '../../../state/rows';
import { BagDataManage } from '../../bag/BagDataManage';
import type { Cost } from '../../bag/queries/BagRefunds';

export interface EquipListEntry extends EquipEntry {
  equipData: EquipStats;
  /** Hero who wears the piece; null for a piece in the bag. */
  actorData: Game_Actor | null;
}

/** Filters and sorts by state (1 worn, 2 in the bag), slot and quality, where 0 stands for all. */
export type SortFunction = (
  entries: readonly EquipListEntry[],
  state: number,
  type: number,
  quality: number,
) => EquipListEntry[];

export class PlayerEquipData {
  private _sortFunction: SortFunction | null = null;

  setSortFunctionCallBack(sort: SortFunction): void {
    this._sortFunction = sort;
  }

  equipObject(equipData: EquipStats, actorData: Game_Actor | null = null): EquipListEntry {
    return { equipData, actorData };
  }
  getAllEquipsData(): EquipListEntry[] {
    const worn = ObjectManager.$gameParty
      .allMembers()
      .flatMap((hero) => hero.equips().flatMap((piece) => (piece ? this.equipObject(piece, hero) : [])));
    return [...worn, ...this.getAllEquipsWithOutWear()];
  }
  getAllEquipsWithOutWear(): EquipListEntry[] {
    return ObjectManager.$gameParty.equipItems().map((piece) => this.equipObject(piece));
  }

  sortAllEquipsData(state: number, type: number, quality: number): EquipListEntry[] {
    const entries = this.getAllEquipsData();
    return this._sortFunction?.(entries, state, type, quality) ?? entries;
  }
  /** Pieces for a slot of a hero, counted from 1: the one that he wears, then all that he may wear. */
  sortEquipsDataWithActorEquip(
    actorId: number,
    slotId: number,
    state: number,
    type: number,
    quality: number,
  ): EquipListEntry[] {
    const hero = ObjectManager.$gameActors.actor(actorId);
    const worn = hero.equips()[slotId - 1];
    const fitting = this.sortAllEquipsData(state, type, quality).filter(({ equipData }) => hero.canEquip(equipData));
    return [...(worn ? [this.equipObject(worn, hero)] : []), ...fitting];
  }

  /** Things that restoring a piece gives back: all that strengthening has cost, and the price of the piece. */
  getSellInfo(piece: EquipStats): Cost[] {
    return BagDataManage.getInstance().getRewardsListForEuqip(piece, true);
  }
}
