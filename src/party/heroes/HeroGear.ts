/** Equipment of a hero, and its exchange with the bag. */
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import type { EffectRow, EquipStats, SkinEntry } from '../../state/rows';
import { battle } from '../battle';
import { WEAPON_SLOT } from '../battlers/BattlerGear';
import { gearOfEnemy } from '../equipment/gearOfEnemy';
import { skinEffects, skinOf } from '../equipment/skinEffects';
import type { Game_Actor } from './Game_Actor';

const BARE_HANDS = 1;

export const HeroGear = {
  initEquips(): void {
    this.resetEquips([]);
  },
  /** Gives the hero the equipment of his enemy row, for a battle in a story. */
  initEnemyEquips(): void {
    const row = GameDataManager.$dataEnemies.find(
      (enemy) => enemy?.actorid === this._actorId && enemy.id === this._actorId,
    );
    if (!row) return;
    const level = battle().getTempLevel() || GameDataManager.mapLevel(ObjectManager.$gameMap.mapId());
    this.emptySlots();
    gearOfEnemy(row).forEach((id, slot) => this._equips[slot]?.setEquip(slot + 1 === WEAPON_SLOT, id, level));
  },

  hasWeapon(weapon?: { id: number } | null): boolean {
    return this.weapons().some(({ id }) => id === weapon?.id);
  },
  hasArmor(armor?: { id: number } | null): boolean {
    return this.armors().some(({ id }) => id === armor?.id);
  },
  isEquipped(item: unknown): boolean {
    return !!item && this.equips().some((piece) => piece === item);
  },
  isWtypeEquipped(wtypeId: number): boolean {
    return this.weapons().some((weapon) => weapon.wtypeId === wtypeId);
  },
  hasNoWeapons(): boolean {
    return this.weapons().length === 0;
  },
  discardEquip(item: EquipStats): void {
    const slot = this.equips().indexOf(item);
    if (slot >= 0) this._equips[slot]!.setObject(null);
  },

  /** Changes the piece in a slot after the server has agreed. Without `item` the slot is emptied. */
  changeEquip(slotId: number, item?: EquipStats | null): void {
    services.HttpManager.changeEquip(this._actorId, slotId, item?.selfID ?? 0, ({ state }) => {
      if (state === 0) wear(this, slotId, item ?? null);
      services.EquipMenuController?.getInstance().closeMenuLayer();
    });
  },
  /** Moves pieces between bag and slot. Returns false if the new piece is no longer in the bag. */
  tradeItemWithParty(newItem?: EquipStats | null, oldItem?: EquipStats | null): boolean {
    const party = ObjectManager.$gameParty;
    if (newItem && !party.hasItem(newItem)) return false;
    if (oldItem) party.gainItem(oldItem, 1, oldItem);
    if (newItem) party.loseItem(newItem, 1, newItem);
    return true;
  },
  /** Equips a piece with this id, as requested by a story: the first one in the bag. */
  changeEquipById(etypeId: number, itemId: number): void {
    const bag = etypeId === WEAPON_SLOT ? ObjectManager.$gameParty.weapons() : ObjectManager.$gameParty.armors();
    const piece = bag.find(({ id }) => id === itemId);
    if (piece || !itemId) this.changeEquip(etypeId - 1, piece);
  },

  wornSkin(): SkinEntry | undefined {
    return skinOf(this._actorId, this._dressskin, this._dressSkinType);
  },
  /** Effects of the current skin. */
  skin(): EffectRow[] {
    return skinEffects(this.wornSkin());
  },

  // ---------------------------------------------------------------- animation of an attack

  bareHandsElementId(): number {
    return BARE_HANDS;
  },
  bareHandsAnimationId(): number {
    return BARE_HANDS;
  },
  attackAnimationId1(): number {
    return this.hasNoWeapons() ? BARE_HANDS : this.weapons()[0]!.animationId || 0;
  },
  attackAnimationId2(): number {
    return this.weapons()[1]?.animationId ?? 0;
  },
} satisfies ThisType<Game_Actor>;

/** Puts on a piece from the bag, or takes off the current one. Returns false if it doesn't fit or is not in the bag. */
export function putOn(hero: Game_Actor, slotId: number, item: EquipStats | null): boolean {
  const { mhp, mmp } = hero;
  const fits = !item || item.etypeId === hero.equipSlots()[slotId];
  const isChanged = fits && hero.tradeItemWithParty(item, hero.equips()[slotId]);
  if (isChanged) {
    hero._equips[slotId]!.setObject(item);
    if (hero.mhp !== mhp && mhp) hero._hp *= hero.mhp / mhp;
    if (hero.mmp !== mmp && mmp) hero._mp *= hero.mmp / mmp;
    hero.refreshEscrowSkillId();
    hero.refresh();
  }
  if (GameDataManager.getIsSRPG()) services.SRPGApp.history?.updateActorEquip(hero._actorId, slotId);
  return isChanged;
}

function wear(hero: Game_Actor, slotId: number, item: EquipStats | null): void {
  if (!putOn(hero, slotId, item)) return;
  const skills = services.HeroInfoSkillController?.getInstance();
  if (skills?.isVisible()) skills.showSkill();
  const page = services.HeroInfoController?.getInstance();
  if (!page?.isExistLayer()) return;
  page.refreshHeroInfo();
  page.showPropery(false);
}
