/** The trees of technologies: the known ones, the ones that can be researched now, and the bonuses of all. */
import type { TechBonus, TechState } from '../../../net/routes/drill';
import { APPARATUS, INTERIOR } from '../../../state/drill/techTrees';
import type { TechRow } from '../../../state/rows';
import type { ManoeuvreDataManage } from './ManoeuvreDataManage';
import { refill } from './refill';
import { type TechCost, techTree } from './tables/TechCfg';

type Id = number | string;
type KnownTech = TechState['techState'][number];
export type CanLevelUp = { canLevelUpArray: number[] };

export const TechsData = {
  formatAttrAddData(rows: readonly TechBonus[] | null): void {
    refill(this.soldierAttrAddData, rows, (row) => ({ ...row }));
  },
  formatTechData(rows: readonly TechState[] | null): void {
    refill(this.soldierTechData, rows, (row) => ({ ...row }));
  },
  formatCanLevelUPSoliderData(rows: readonly CanLevelUp[] | null): void {
    refill(this.canLevelUPSoliderData, rows, (row) => ({ ...row }));
  },

  getSoldierTechItemDataByType(techType: Id): TechState | undefined {
    return this.soldierTechData.find((tree) => tree.techTypeID == techType);
  },
  getTechStateByTypeAndId(techType: Id, techId: Id): KnownTech | undefined {
    return this.getSoldierTechItemDataByType(techType)?.techState?.find(({ id }) => id == techId);
  },

  /** The technologies of a tree that can be researched now. These entries stand in the order of the trees. */
  getCanLevelUPSoliderDataByTechType(techType: Id): CanLevelUp | undefined {
    return this.canLevelUPSoliderData[Number(techType) - 1];
  },
  getCanLevelUPSoliderTeachId(techType: Id): number | undefined {
    return this.getCanLevelUPSoliderDataByTechType(techType)?.canLevelUpArray.at(-1);
  },
  isUpgradeTech(techType: Id, techID: number): boolean {
    return !!this.getCanLevelUPSoliderDataByTechType(techType)?.canLevelUpArray.includes(techID);
  },
  isTachLock(techType: Id, techID: number): boolean {
    return !this.isUpgradeTech(techType, techID) && !((this.getTechStateByTypeAndId(techType, techID)?.level ?? 0) > 0);
  },
  /** Tells whether the siege engines are open. A known technology is enough: perhaps nothing is left to research. */
  isUnlockApparatus(): boolean {
    const isKnown = this.getSoldierTechItemDataByType(APPARATUS)?.techState?.some(({ level }) => level > 0);
    return !!isKnown || !!this.getCanLevelUPSoliderDataByTechType(APPARATUS)?.canLevelUpArray.length;
  },

  /** The research that runs, if any. */
  getTechSoldier(): TechState | undefined {
    return this.soldierTechData.find(({ remindTime }) => remindTime >= 0);
  },

  getTechItemCfgByTechTypeAndId(techType: Id, techId: Id): TechRow | undefined {
    return techTree(techType)?.getItemCfgById(techId);
  },
  getAheadItemCfgByTechTypeAndId(techType: Id, techId: Id): TechRow[] | undefined {
    return techTree(techType)?.getAheadItemCfgById(techId);
  },
  getUpgradeTechCostItemCfgByTypeAndid(techType: Id, techId: Id): TechCost[] | undefined {
    return techTree(techType)?.getCostItemCfgById(techId);
  },

  /** Limits and savings that research of the interior brings. */
  getInteriorAddAttr(): TechBonus | undefined {
    return this.soldierAttrAddData.find(({ techID }) => techID == INTERIOR);
  },
} satisfies ThisType<ManoeuvreDataManage>;
