/** What a hero wears and how that changes, the skills of its class, the farm it works on, and its place in the formation. */
import { randomBelow } from '../../engine/random';
import { HttpManager } from '../../net/HttpManager';
import { service } from '../../services';
import { Functions } from '../../state/Functions';
import { currentGrid } from '../../state/functions/HeroFunctions';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import type { ClassRow, EffectRow, EquipStats, FormationRecord, SkillRow } from '../../state/rows';
import { battle } from '../battle';
import { WEAPON_SLOT } from '../battlers/BattlerGrowth';
import type { TraitSource } from '../battlers/BattlerTraits';
import { gearOfEnemy } from '../equipment/gearOfEnemy';
import { suitEffects } from '../equipment/suitEffects';
import { HeroLooks } from './HeroLooks';

const LEADER = 1;
const OWN_SKIN = 1;
/** The leader alone stands in one of these. */
const FIRST_CELLS = 5;
const BARE_HANDS = 1;

const party = () => ObjectManager.$gameParty;
const showBadge = () => service('MainMenuController')?.getInstance().showHeroRedPoint();

export abstract class HeroGear extends HeroLooks {
  /** The kind of farm, 0 for none. */
  _isFarmer = 0;

  // ---------------------------------------------------------------- what it wears

  initEquips(): void {
    this.resetEquips([]);
  }
  /** For a story's battle the hero takes what its enemy's row says. */
  initEnemyEquips(): void {
    const row = GameDataManager.$dataEnemies.find(
      (enemy) => enemy?.actorid === this._actorId && enemy.id === this._actorId,
    );
    if (!row) return;
    const level = battle().getTempLevel() || GameDataManager.mapLevel(ObjectManager.$gameMap.mapId());
    this.emptySlots();
    gearOfEnemy(row).forEach((id, slot) => this._equips[slot]?.setEquip(slot + 1 === WEAPON_SLOT, id, level));
  }

  hasWeapon(weapon?: { id: number } | null): boolean {
    return this.weapons().some(({ id }) => id === weapon?.id);
  }
  hasArmor(armor?: { id: number } | null): boolean {
    return this.armors().some(({ id }) => id === armor?.id);
  }
  isEquipped(item: unknown): boolean {
    return !!item && this.equips().some((piece) => piece === item);
  }
  isWtypeEquipped(wtypeId: number): boolean {
    return this.weapons().some((weapon) => weapon.wtypeId === wtypeId);
  }
  hasNoWeapons(): boolean {
    return this.weapons().length === 0;
  }
  discardEquip(item: EquipStats): void {
    const slot = this.equips().indexOf(item);
    if (slot >= 0) this._equips[slot]!.setObject(null);
  }

  /** Asks the server first; without a piece the slot is emptied. */
  changeEquip(slotId: number, item?: EquipStats | null): void {
    HttpManager.changeEquip(this._actorId, slotId, item?.selfID ?? 0, ({ state }) => {
      if (state === 0) this.wear(slotId, item ?? null);
      service('EquipMenuController')?.getInstance().closeMenuLayer();
    });
  }
  private wear(slotId: number, item: EquipStats | null): void {
    const { mhp, mmp } = this;
    const fits = !item || item.etypeId === this.equipSlots()[slotId];
    if (fits && this.tradeItemWithParty(item, this.equips()[slotId])) {
      this._equips[slotId]!.setObject(item);
      if (this.mhp !== mhp) this._hp *= this.mhp / mhp;
      if (this.mmp !== mmp && mmp) this._mp *= this.mmp / mmp;
      this.refreshEscrowSkillId();
      this.refresh();
      const skills = service('HeroInfoSkillController')?.getInstance();
      if (skills?.isVisible()) skills.showSkill();
      const page = service('HeroInfoController')?.getInstance();
      page?.refreshHeroInfo();
      page?.showPropery(false);
    }
    if (GameDataManager.getIsSRPG()) service('SRPGApp').history.updateActorEquip(this._actorId, slotId);
  }
  /** Between bag and slot; false when the bag no longer holds the new piece. */
  tradeItemWithParty(newItem?: EquipStats | null, oldItem?: EquipStats | null): boolean {
    if (newItem && !party().hasItem(newItem)) return false;
    if (oldItem) party().gainItem(oldItem, 1, oldItem);
    if (newItem) party().loseItem(newItem, 1, newItem);
    return true;
  }
  /** A story names the kind of piece; the hero takes the first one of the bag. */
  changeEquipById(etypeId: number, itemId: number): void {
    const bag = etypeId === WEAPON_SLOT ? party().weapons() : party().armors();
    const piece = bag.find(({ id }) => id === itemId);
    if (piece || !itemId) this.changeEquip(etypeId - 1, piece);
  }

  // ---------------------------------------------------------------- what it can do with it

  override traitObjects(): (TraitSource | null | undefined)[] {
    const worn = this.equips();
    const skin = this._dressskin && Functions.getConfigValue('skinkaiqi') ? this.skin() : [];
    return [...super.traitObjects(), this.actor(), this.currentClass(), ...worn, ...skin, ...suitEffects(worn)];
  }
  /** Effects of the skin that it wears. */
  skin(): EffectRow[] {
    if (!this._dressskin || !this._dressSkinType) return [];
    const row = GameDataManager.$pifu?.find((skins) => skins?.actorId === this._actorId);
    const skins = this._dressSkinType === OWN_SKIN ? row?.personelSkin : row?.careerSkin;
    const dressed = skins?.findLast(({ id }) => id === this._dressskin);
    return (dressed?.skinSeid ?? []).flatMap((id) => GameDataManager.$dataFixEffectMap.get(Number(id)) ?? []);
  }
  override attackElements(): number[] {
    const elements = super.attackElements();
    return this.hasNoWeapons() && !elements.includes(BARE_HANDS) ? [...elements, BARE_HANDS] : elements;
  }

  override paramBase(paramId: number): number {
    return this.currentClass()?.params[paramId]?.[this._level] ?? 0;
  }
  override paramPlus(paramId: number): number {
    return this.equips().reduce((sum, piece) => sum + (piece?.params[paramId] ?? 0), super.paramPlus(paramId));
  }
  maxLevel(): number {
    return this.actor().maxLevel;
  }
  override refresh(): void {
    super.refresh();
    if (party()?.inBattle()) this.requestStatusRefresh();
  }
  /** Levels come from the server alone. */
  changeLevel(level: number, _show?: boolean): void {
    console.log(`------${level}`);
  }

  initSkills(): void {
    this._skills = [];
    for (const { level, skillId } of this.currentClass()?.learnings ?? []) {
      if (level <= this._level) this.learnSkill(skillId);
    }
  }
  forgetSkill(skillId: number): void {
    this._skills = this._skills.filter((id) => id !== skillId);
  }
  hasSkill(skillId: number): boolean {
    return this.skills().some(({ id }) => id === skillId);
  }
  isClass(gameClass?: ClassRow | null): boolean {
    return gameClass?.id === this._classId;
  }
  override isSkillWtypeOk({ requiredWtypeId1, requiredWtypeId2 }: SkillRow): boolean {
    const types = [requiredWtypeId1, requiredWtypeId2].filter((type) => type > 0);
    return types.length === 0 || types.some((type) => this.isWtypeEquipped(type));
  }

  // ---------------------------------------------------------------- farm and formation

  isFarmer(): boolean {
    return this._isFarmer !== 0;
  }
  setFarmer(value?: number): void {
    this._isFarmer = value || 0;
    if (value) this.removeFromFormation();
    showBadge();
  }
  revokeFarmer(): void {
    this._isFarmer = 0;
    showBadge();
  }
  removeFromFormation(): void {
    for (const line of currentGrid()) {
      line.forEach((id, cell) => {
        if (id === this._actorId) line[cell] = 0;
      });
    }
    const current = service('FormationsData')?.getCurrentFormation();
    if (current) this.resetFormation(current);
  }
  /** The leader steps in where nobody is left. */
  resetFormation({ formation, formationType }: FormationRecord): void {
    if (formation.flat().some(Boolean)) return;
    const mask = GameDataManager.$gameFormations[formationType]?.formation ?? [];
    const open = mask.flatMap((line, i) => line.flatMap((cell, j) => (cell ? [[i, j] as const] : [])));
    const cell = open[randomBelow(Math.min(open.length, FIRST_CELLS))];
    if (cell) formation[cell[0]]![cell[1]] = LEADER;
  }
}
