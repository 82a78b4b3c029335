/** Equipment as the older screens list it. */
import { UtilsFunction } from '../../app/util/UtilsFunction';
import { services } from '../../services';
import { type EquipListEntry, PlayerEquipData, type SortFunction } from './PlayerEquipData';

const WORN = 1;
const IN_BAG = 2;

export class PlayerEquipController {
  private static instance: PlayerEquipController | null = null;
  private playerEquipData: PlayerEquipData | null = null;

  static getInstance(): PlayerEquipController {
    PlayerEquipController.instance ??= new PlayerEquipController();
    return PlayerEquipController.instance;
  }

  /** What a hero may wear in a slot, counted from 1; first what he wears there now. */
  getEquipWithActorEquip(
    actorId: number,
    slotId: number,
    state: number,
    type: number,
    quality: number,
  ): EquipListEntry[] {
    if (!this.playerEquipData) {
      this.playerEquipData = new PlayerEquipData();
      this.playerEquipData.setSortFunctionCallBack(this.equipDefaultSortFunction);
    }
    return this.playerEquipData.sortEquipsDataWithActorEquip(actorId, slotId, state, type, quality);
  }

  /** Worn pieces first. */
  readonly equipDefaultSortFunction: SortFunction = (entries, state, type, quality) => {
    const fits = ({ equipData }: EquipListEntry) =>
      (!type || equipData.etypeId === type) && (!quality || equipData.quality === quality);
    const part = (own: number, isWorn: boolean) =>
      state && state !== own ? [] : entries.filter((entry) => !!entry.actorData === isWorn && fits(entry));
    return [part(WORN, true), part(IN_BAG, false)].flatMap(UtilsFunction.sortByEtype) as EquipListEntry[];
  };
}

declare module '../../services' {
  interface Services {
    PlayerEquipController: typeof PlayerEquipController;
  }
}
services.PlayerEquipController = PlayerEquipController;
