/** Refers to a skill, an item, the shards of a hero, or a piece of equipment with its own attributes. */
import { JsonEx } from '../../engine/base/JsonEx';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import type { ActorRow, EquipInstance, EquipRow, EquipStats, ItemRow, SkillRow } from '../../state/rows';
import { STATISTICS } from '../../state/statistics';
import { readEffects } from '../equipment/readEffects';

type Kind = '' | 'skill' | 'item' | 'weapon' | 'armor' | 'soul';
type Gear = EquipInstance['type'];

/** A piece from the bag, or a table row. */
export type Nameable = EquipStats | SkillRow | ItemRow | ActorRow;

/** A copy of the table row, which can be changed. */
function copyOfRow(kind: Gear, id: number): EquipStats | null {
  const row: EquipRow | undefined =
    kind === 'weapon' ? GameDataManager.$dataWeapons[id] : GameDataManager.$dataArmors[id];
  return row ? JsonEx.makeDeepCopy(row) : null;
}

/** Attributes of a piece, calculated from a copy of its table row. */
export function statsOf(kind: Gear, id: number, piece: Parameters<typeof Functions.changeDataAttribute>[1]) {
  const data = copyOfRow(kind, id);
  if (!data) return null;
  if (data.newequip) Functions.changeDataAttr2(data, piece);
  else Functions.changeDataAttribute(data, piece);
  if (piece.suitEffect) data.suitEffect = piece.suitEffect;
  return data;
}

export class Game_Item {
  _dataClass: Kind = '';
  _itemId = 0;
  _data: EquipStats | null = null;

  /** True for a plain attack, too. */
  isSkill(): boolean {
    return this._dataClass === 'skill';
  }
  isItem(): boolean {
    return this._dataClass === 'item';
  }
  isWeapon(): boolean {
    return this._dataClass === 'weapon';
  }
  isArmor(): boolean {
    return this._dataClass === 'armor';
  }
  isSoul(): boolean {
    return this._dataClass === 'soul';
  }
  isUsableItem(): boolean {
    return this.isSkill() || this.isItem();
  }
  isEquipItem(): boolean {
    return this.isWeapon() || this.isArmor();
  }
  isNull(): boolean {
    return this._dataClass === '';
  }
  itemId(): number {
    return this._itemId;
  }
  ClassType(): Kind {
    return this._dataClass;
  }

  object(): Nameable | null {
    const { $dataSkills, $dataItems, $dataActors } = GameDataManager;
    if (this.isSkill()) return $dataSkills[this._itemId] ?? null;
    if (this.isItem()) return $dataItems[this._itemId] ?? null;
    return this.isSoul() ? ($dataActors[this._itemId] ?? null) : this._data;
  }

  /** Sets the object. A piece of equipment has an `itemtype`; everything else must be the table row itself. */
  setObject(item?: Nameable | null): void {
    this._itemId = item?.id ?? 0;
    this._data = null;
    this._dataClass = '';
    if (item && 'itemtype' in item) {
      if (item.itemtype !== 'weapon' && item.itemtype !== 'armor') return;
      this._dataClass = item.itemtype;
      this._data = statsOf(item.itemtype, item.id, item);
    } else if (GameDataManager.isSkill(item)) this._dataClass = 'skill';
    else if (GameDataManager.isItem(item)) this._dataClass = 'item';
    else if (GameDataManager.isSoul(item)) this._dataClass = 'soul';
  }

  /**
   * Fills an equipment slot: for an enemy with a level, by a strengthened table row; else by a piece as described by
   * the server. An id alone leaves the slot empty.
   */
  setEquip(isWeapon: boolean, equip?: number | EquipInstance | null, enemyLevel = 0, qianghuaLevel = 0): void {
    const kind = isWeapon ? 'weapon' : 'armor';
    this._dataClass = kind;
    this._data = null;
    this._itemId = typeof equip === 'number' ? equip : (equip?.itemID ?? 0);
    if (typeof equip === 'object' && equip?.itemID) this._data = this.completed(kind, equip);
    else if (enemyLevel) this._data = this.strengthened(kind, Math.max(qianghuaLevel || 0, 0) + 1);
  }

  private completed(kind: Gear, equip: EquipInstance): EquipStats | null {
    const data = statsOf(kind, equip.itemID, { ...equip, itemtype: kind });
    readEffects(data?.fixEffect, GameDataManager.$dataFixEffectMap);
    readEffects(data?.randomEffects, GameDataManager.$dataRandomEffectMap);
    return data;
  }

  private strengthened(kind: Gear, level: number): EquipStats | null {
    const data = copyOfRow(kind, this._itemId);
    if (!data) return null;
    STATISTICS.forEach((name, index) => {
      const grown = level * (data[`${name}up`] || 0);
      data[name] += grown;
      data.params[index]! += grown;
    });
    data.lv = level;
    return data;
  }
}
