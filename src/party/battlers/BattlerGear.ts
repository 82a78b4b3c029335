/** Equipment of a battler, one piece per slot, and its skins. */
import { GameDataManager } from '../../state/GameDataManager';
import type { EquipInstance, EquipRow, EquipStats, HeroRecord } from '../../state/rows';
import { Game_Item } from '../actions/Game_Item';
import type { Game_Battler } from './Game_Battler';

type Kind = { itemtype?: string };

export const WEAPON_SLOT = 1;

export const BattlerGear = {
  /** Type of each slot; 1 is the weapon. */
  equipSlots(): number[] {
    return GameDataManager.$dataSystem.equipTypes.slice(1).map((_, index) => index + 1);
  },
  emptySlots(): void {
    this._equips = this.equipSlots().map(() => new Game_Item());
  },
  resetEquips(equips: readonly (EquipInstance | null)[]): void {
    this.emptySlots();
    this.equipSlots().forEach((type, slot) => this._equips[slot]!.setEquip(type === WEAPON_SLOT, equips[slot]));
    this.refresh();
  },

  /** The equipped pieces by slot. */
  equips(): (EquipStats | null)[] {
    return this._equips.map((holder) => holder.object() as EquipStats | null);
  },
  weapons(): EquipStats[] {
    return wornIn(this, (type) => type === WEAPON_SLOT);
  },
  armors(): EquipStats[] {
    return wornIn(this, (type) => type !== WEAPON_SLOT);
  },

  canEquip(item?: (EquipRow & Kind) | null): boolean {
    if (!item) return false;
    if (item.itemtype ? item.itemtype === 'weapon' : GameDataManager.isWeapon(item)) return this.canEquipWeapon(item);
    if (item.itemtype ? item.itemtype === 'armor' : GameDataManager.isArmor(item)) return this.canEquipArmor(item);
    return false;
  },
  canEquipWeapon({ wtypeId, etypeId }: EquipRow): boolean {
    return this.isEquipWtypeOk(wtypeId ?? 0) && !this.isEquipTypeSealed(etypeId);
  },
  canEquipArmor({ atypeId, etypeId }: EquipRow): boolean {
    return this.isEquipAtypeOk(atypeId ?? 0) && !this.isEquipTypeSealed(etypeId);
  },

  // ---------------------------------------------------------------- skins

  setActorSkin(owned: HeroRecord['actorSkin']): void {
    this._actorskin = owned;
  },
  getActorSkin(): HeroRecord['actorSkin'] | null {
    return this._actorskin;
  },
  setDressSkin(skinId: number): void {
    this._dressskin = skinId;
  },
  getDressSkin(): number | null {
    return this._dressskin;
  },
  setDressSkinType(type: number): void {
    this._dressSkinType = type;
  },
  getDressSkinType(): number | null {
    return this._dressSkinType;
  },
} satisfies ThisType<Game_Battler>;

function wornIn(battler: Game_Battler, slot: (type: number) => boolean): EquipStats[] {
  const slots = battler.equipSlots();
  return battler.equips().filter((piece, index): piece is EquipStats => !!piece && slot(slots[index]!));
}
