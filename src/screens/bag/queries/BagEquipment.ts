/** The pieces that the account owns, worn and in the bag, as copies in the order in which lists show them. */
import { Common } from '../../../app/util/Common';
import { FormationsData } from '../../../battle/formation/FormationsData';
import type { Game_Actor } from '../../../party/heroes/Game_Actor';
import { BattlerCodes } from '../../../state/battlerCodes';
import { ObjectManager } from '../../../state/ObjectManager';
import { ClassesCfg } from '../../../state/readers/ClassesCfg';
import type { EquipStats, Trait } from '../../../state/rows';
import type { BagDataManage } from '../BagDataManage';
import { type EquipsItemData, whereabouts } from './types';

const { ALL, WORN, IN_BAG } = whereabouts;

interface Wearer {
  _actorId: number;
  _classId: number;
}

/** The fields of a hero that his equipment depends on. */
type Clothed = Pick<Game_Actor, '_classId' | 'equips'>;

/** Sorts pieces by slot, and within a slot by star, id and level, the best first. */
const inOrder = (pieces: EquipsItemData[]): EquipsItemData[] =>
  pieces.sort((a, b) => a.etypeId - b.etypeId || b.star - a.star || b.id - a.id || b.lv - a.lv);

/** Heroes of the line-up. */
export const lineup = () => {
  const standing = FormationsData.getCurrentFormation().formation.flat();
  return ObjectManager.$gameParty.allMembers().filter(({ _actorId }) => standing.includes(_actorId));
};
const traitsOf = ({ _classId }: Pick<Wearer, '_classId'>): readonly Trait[] =>
  ClassesCfg.getInstance().getClassesCfgForId(_classId)?.traits ?? [];
/** Copies a piece that the player owns, which always has a number and a level. */
const copyOf = (piece: EquipStats) => ({ ...piece }) as EquipsItemData;

function allowsToWear({ code, dataId }: Trait, { itemtype, wtypeId, atypeId }: EquipStats): boolean {
  if (itemtype === 'weapon') return code === BattlerCodes.TRAIT_EQUIP_WTYPE && dataId == wtypeId;
  return itemtype === 'armor' && code === BattlerCodes.TRAIT_EQUIP_ATYPE && dataId == atypeId;
}

/**
 * Sum of all values that a piece adds. Pieces of one slot add the same kinds of values, so that the sums can be
 * compared.
 */
const worthOf = (piece: EquipStats): number =>
  Common.getAttributeData(piece).reduce((sum, { value }) => sum + Number(value), 0);

export const BagEquipment = {
  getUseEquipData(): EquipsItemData[] {
    const worn = ObjectManager.$gameParty
      .allMembers()
      .flatMap((hero) =>
        hero
          .equips()
          .flatMap((piece) => (piece ? [{ ...copyOf(piece), palyerName: hero.name, palyerid: hero._actorId }] : [])),
      );
    return inOrder(worn);
  },
  getNotUseEquipData(): EquipsItemData[] {
    return inOrder(ObjectManager.$gameParty.equipItems().map(copyOf));
  },
  getAllEquipData(): EquipsItemData[] {
    return [...this.getUseEquipData(), ...this.getNotUseEquipData()];
  },
  getEquipDataBySelfId(selfID: number | string): EquipsItemData | undefined {
    return this.getAllEquipData().find((piece) => piece.selfID == selfID);
  },
  getEquipNumberById(id: number, etypeId: number): number {
    return this.getAllEquipData().filter((piece) => piece.id == id && piece.etypeId == etypeId).length;
  },

  // ---------------------------------------------------------------- lists of single screens

  getSmeltEquipData(basiclevel: number, quality: number): EquipsItemData[] {
    return this.getNotUseEquipData()
      .filter((piece) => piece.basiclevel === basiclevel && piece.quality === quality)
      .sort((a, b) => a.lv - b.lv);
  },
  /** Pieces for smelting, without those that are chosen already. */
  getSmeltEquipDataForRemoveChangeEquip(
    basiclevel: number,
    quality: number,
    chosen: Iterable<Pick<EquipsItemData, 'selfID'> | null>,
  ): EquipsItemData[] {
    const chosenIds = new Set([...chosen].map((piece) => piece?.selfID));
    return this.getSmeltEquipData(basiclevel, quality).filter(({ selfID }) => !chosenIds.has(selfID));
  },
  /** Pieces for the page of the bag. 0 as type or quality stands for all. */
  getChangeTypeEquipData(state: number, type: number, quality: number): EquipsItemData[] {
    const pieces: Readonly<Record<number, () => EquipsItemData[]>> = {
      [ALL]: () => this.getAllEquipData(),
      [WORN]: () => this.getUseEquipData(),
      [IN_BAG]: () => this.getNotUseEquipData(),
    };
    return (pieces[state]?.() ?? []).filter(
      (piece) => (!type || piece.etypeId === type) && (!quality || piece.quality === quality),
    );
  },
  /** Tells whether a piece that nobody wears is better than what a hero wears in its slot. */
  isBetter(piece: EquipStats, hero: Clothed): boolean {
    const worn = hero.equips()[piece.etypeId - 1];
    return traitsOf(hero).some((trait) => allowsToWear(trait, piece)) && (!worn || worthOf(worn) < worthOf(piece));
  },
  /** Pieces for one slot of a hero: the one that he wears, then those in the bag that his class may wear. */
  getCanChangeEquipList({ _actorId, _classId }: Wearer, etypeId: number): EquipsItemData[] {
    const traits = traitsOf({ _classId });
    const inSlot = (piece: EquipsItemData) => piece.etypeId === etypeId;
    return [
      ...this.getUseEquipData().filter((piece) => piece.palyerid === _actorId && inSlot(piece)),
      ...this.getNotUseEquipData().flatMap((piece) =>
        inSlot(piece) ? traits.filter((trait) => allowsToWear(trait, piece)).map(() => piece) : [],
      ),
    ];
  },

  /** Updates a copy of a piece, as long as the piece is still in the bag, or on the same hero. */
  getNewEquip(copy: EquipsItemData): EquipsItemData {
    if (copy.palyerid === undefined) return Object.assign(copy, ObjectManager.$gameParty.getEquipBySelfId(copy.selfID));
    const hero = ObjectManager.$gameParty.allMembers().find(({ _actorId }) => _actorId === copy.palyerid);
    // The id isn't enough: a weapon and an armour may have the same one.
    const worn = hero?.equips().find((piece) => piece?.selfID == copy.selfID);
    return worn ? Object.assign(copy, worn, { palyerName: hero!.name, palyerid: hero!._actorId }) : copy;
  },
} satisfies ThisType<BagDataManage>;
