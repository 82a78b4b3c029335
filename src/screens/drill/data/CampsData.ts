/** The camps, the heroes who look after them, and what their next level costs. */
import { ItemsCfg } from '../../../app/readers/ItemsCfg';
import type { CampState } from '../../../net/routes/drill';
import { itemIds } from '../../../state/ids';
import { ObjectManager } from '../../../state/ObjectManager';
import type { ManoeuvreDataManage } from './ManoeuvreDataManage';
import type { CampItemData, HeroCampBonus, UpgradeCost } from './records';
import { refill } from './refill';
import { GongshiCfg } from './tables/GongshiCfg';
import { SoldierbuildingCfg } from './tables/SoldierbuildingCfg';

/** The player's own hero looks after no camp. */
export const PROTAGONIST = 1;

const formulas = () => GongshiCfg.getInstance();

const COUNTS: Readonly<Record<number, (base: number, level: number) => number>> = {
  [itemIds.coins]: (base, level) => formulas().getUpgradeCampCostCountByItemId97(base, level),
  [itemIds.food]: (base, level) => formulas().getUpgradeCampCostCountByItemId109(base, level),
  [itemIds.militaryOrder]: (_, level) => formulas().getUpgradeCampCostCountByItemId450(level),
};

export const CampsData = {
  setCampData(camps: readonly CampState[] | null): void {
    refill(this.campDataList, camps, (camp) => ({
      ...camp,
      campAddition: this.getCampAddByActor(camp.actorsid, camp.level),
      levelupcost: this.getCampUpgradeCost(camp.campID, camp.level),
    }));
  },
  getCampData(): CampItemData[] {
    return this.campDataList;
  },
  getCampDataById(campID: number | string): CampItemData | undefined {
    return this.campDataList.find((camp) => camp.campID == campID);
  },

  getCampUpgradeCost(campID: number | string, level: number): UpgradeCost[] {
    const building = SoldierbuildingCfg.getInstance().getSoldierbuildingCfgById(campID);
    return (building?.levelupcost ?? []).map(({ id, count }) => ({
      id,
      count: COUNTS[id]?.(count, level) ?? 0,
      itemData: ItemsCfg.getInstance().getItemById(id),
    }));
  },

  getCampAddByActor(actorId: number, campLv: number): HeroCampBonus | null {
    const actor = actorId > 0 ? ObjectManager.$gameParty.getActorById(actorId) : null;
    if (!actor) return null;
    return {
      actor,
      add: formulas().getBarracksAddOutputByActor(actor, campLv),
      limit: formulas().getBarracksAddLimitByActor(actor, campLv),
    };
  },

  /** Heroes who have no camp yet, the most useful first. */
  getActorsBySoldierBuilding(buildingLv: number): HeroCampBonus[] {
    const busyHeroes = [PROTAGONIST, ...this.campDataList.map(({ actorsid }) => Number(actorsid))];
    const heroes = ObjectManager.$gameParty.allMembers().filter((hero) => !busyHeroes.includes(hero.actorId()));
    refill(this.campAddByactors, heroes, (hero) => this.getCampAddByActor(hero.actorId(), buildingLv));
    return this.campAddByactors.sort((a, b) => b.add - a.add || b.limit - a.limit);
  },
} satisfies ThisType<ManoeuvreDataManage>;
