/** The pieces of equipment in the bag, and look-ups in everything that the party owns. */
import { GameDataManager } from '../../state/GameDataManager';
import { itemIds } from '../../state/ids';
import { ObjectManager } from '../../state/ObjectManager';
import type { ActorRow, BagEquipEntry, EquipInstance, EquipRow, EquipStats, ItemRow } from '../../state/rows';
import { statsOf } from '../actions/Game_Item';
import { battle } from '../battle';
import { readEffects } from '../equipment/readEffects';
import type { Game_Party } from './Game_Party';

type Kind = EquipInstance['type'];
/** A piece as sent by the server, or as returned by a hero. */
type Piece = EquipInstance | EquipStats;

type Thing = EquipRow | EquipStats | ItemRow | ActorRow;

const tableOf = (kind: Kind) => (kind === 'weapon' ? GameDataManager.$dataWeapons : GameDataManager.$dataArmors);

export const PartyGear = {
  initAllItems(): void {
    this._items = [];
    this._itemsList = new Map();
    emptyBag(this);
  },

  /** The list in which items of this type are stored; null for types that the party does not store. */
  itemContainer(item?: unknown): unknown[] | null {
    const kind = (item as { itemtype?: string } | null)?.itemtype;
    if (kind !== undefined) return kind === 'weapon' ? this._weapons : kind === 'armor' ? this._armors : null;
    if (GameDataManager.isItem(item)) return item.id === itemIds.houseDeed ? this._houseItems : this._items;
    if (GameDataManager.isWeapon(item)) return this._weapons;
    if (GameDataManager.isArmor(item)) return this._armors;
    return GameDataManager.isSoul(item) ? this._actors : null;
  },

  // ---------------------------------------------------------------- numbers

  numItems(item?: unknown): number {
    const kind = kindOf(this, item);
    if (kind) {
      const { id, itemtype } = item as EquipStats;
      const { entries } = bag(this, kind);
      if (itemtype) return entries.filter(({ itemid }) => itemid === id).length;
      return entries.length ? this.getEquipNumber(id, kind) : 0;
    }
    if (GameDataManager.isItem(item)) return item.id === itemIds.houseDeed ? 0 : this.GetItemNumberById(item.id);
    return GameDataManager.isSoul(item) ? this.soulCount(item.id) : 0;
  },
  numItemsUseType(id: number, type: string): number | undefined {
    if (type === 'item') return this.numItems(GameDataManager.$dataItems[id]);
    return type === 'weapon' || type === 'armor' ? this.numItems(tableOf(type)[id]) : undefined;
  },
  /** Number of pieces with this id, both in the bag and equipped. */
  getEquipNumber(id: number, kind: Kind): number {
    const equippedPieces = this.allMembers().flatMap((hero) => hero.equips());
    return (
      bag(this, kind).entries.filter(({ itemid }) => itemid == id).length +
      equippedPieces.filter((piece) => piece?.id == id && piece.itemtype === kind).length
    );
  },
  hasItem(item?: unknown, includeEquip = false): boolean | undefined {
    if (!item) return undefined;
    if (this.numItems(item) > 0) return true;
    if (this.inBattle() && battle().inputtingAction()?.item() === item) return true;
    return includeEquip && this.isAnyMemberEquipped(item);
  },
  isAnyMemberEquipped(item: unknown): boolean {
    return this.members().some((hero) => hero.isEquipped(item));
  },

  // ---------------------------------------------------------------- adding and removing pieces

  /**
   * Adds an item. Equipment is added one piece at a time, whatever `amount`. If that is negative, the piece with this
   * number is removed.
   */
  gainItem(item: Thing | null | undefined, amount: number, piece?: Piece | null): void {
    const kind = kindOf(this, item);
    if (kind && piece && amount > 0) addPiece(this, kind, item!.id, piece);
    if (kind && piece && amount < 0) removePiece(this, kind, (entry) => entry.selfID === piece.selfID);
    ObjectManager.$gameMap?.requestRefresh();
  },
  loseItem(item: Thing | null | undefined, amount: number, piece?: Piece | null): void {
    this.gainItem(item, -amount, piece);
  },

  restoreEquipsFormServer(pieces: readonly (EquipInstance | null)[]): void {
    emptyBag(this);
    this.addEquipsFromServer(pieces);
  },
  addEquipsFromServer(pieces: readonly (EquipInstance | null)[]): void {
    for (const piece of pieces) this.addSingleEquipsFromServer(piece);
  },
  addSingleEquipsFromServer(piece?: EquipInstance | null): void {
    if (piece?.type === 'weapon' || piece?.type === 'armor') this.gainItem(tableOf(piece.type)[piece.itemID], 1, piece);
  },
  deleteItemByItemId(kind: Kind, id: number): void {
    const first = bag(this, kind).entries.find(({ itemid }) => itemid == id);
    if (first) removePiece(this, kind, (entry) => entry === first);
  },
  deleteItemBySelfId(selfID: number): BagEquipEntry | undefined {
    let last: BagEquipEntry | undefined;
    for (const kind of ['weapon', 'armor'] as const) {
      for (const piece of bag(this, kind).entries.filter((entry) => entry.selfID === selfID)) {
        last = removePiece(this, kind, (entry) => entry === piece);
      }
    }
    return last;
  },

  // ---------------------------------------------------------------- contents of the bag

  getEquipBySelfId(selfID: number): EquipStats | undefined {
    return this.equipItems().find((piece) => piece.selfID === selfID);
  },
  getEquipData(selfID: number, kind: string): EquipStats | undefined {
    return [...bag(this, kind).stats.values()].findLast((piece) => piece.selfID === selfID);
  },
  weapons(): EquipStats[] {
    return [...this._weaponsList.values()];
  },
  armors(): EquipStats[] {
    return [...this._armorsList.values()];
  },
  equipItems(): EquipStats[] {
    return [...this.weapons(), ...this.armors()];
  },
  allItems(): (ItemRow | EquipStats)[] {
    return [...this.items(), ...this.equipItems()];
  },
} satisfies ThisType<Game_Party>;

function emptyBag(party: Game_Party): void {
  party._weapons = [];
  party._armors = [];
  party._weaponsList = new Map();
  party._armorsList = new Map();
}

function bag(party: Game_Party, kind: string): { entries: BagEquipEntry[]; stats: Map<BagEquipEntry, EquipStats> } {
  return kind === 'weapon'
    ? { entries: party._weapons, stats: party._weaponsList }
    : { entries: party._armors, stats: party._armorsList };
}

function kindOf(party: Game_Party, item: unknown): Kind | null {
  const container = party.itemContainer(item);
  if (container === party._weapons) return 'weapon';
  return container === party._armors ? 'armor' : null;
}

function addPiece(party: Game_Party, kind: Kind, itemid: number, piece: Piece): void {
  const { selfID = 0, lv = 1, baseAttribute = [], specialEffectID = 0, fixEffect = [], randomEffects = [] } = piece;
  readEffects(fixEffect, GameDataManager.$dataFixEffectMap);
  readEffects(randomEffects, GameDataManager.$dataRandomEffectMap);
  const pieceData = { selfID, lv, baseAttribute, specialEffectID, fixEffect, randomEffects };
  const entry: BagEquipEntry = { ...pieceData, itemid, itemtype: kind };
  const data = statsOf(kind, itemid, { ...entry, suitEffect: piece.suitEffect });
  if (!data) return;
  const { entries, stats } = bag(party, kind);
  entries.push(entry);
  stats.set(entry, data);
}

function removePiece(
  party: Game_Party,
  kind: Kind,
  matches: (entry: BagEquipEntry) => boolean,
): BagEquipEntry | undefined {
  const { entries, stats } = bag(party, kind);
  const index = entries.findLastIndex(matches);
  if (index < 0) return undefined;
  const [entry] = entries.splice(index, 1);
  stats.delete(entry!);
  return entry;
}
