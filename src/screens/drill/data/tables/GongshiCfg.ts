/**
 * Works out strengths, times and costs of the drill by the formulas of the table, each with the names that it may use.
 */
import { type NamedValues, number } from '../../../../engine/expr/index';
import { formulaIds } from '../../../../state/formulaIds';
import { GameDataManager } from '../../../../state/GameDataManager';
import { TableReader } from '../../../../state/readers/TableReader';
import type { FormulaRow } from '../../../../state/rows';

export type GongshiItemCfg = FormulaRow;

export class GongshiCfg extends TableReader<GongshiItemCfg> {
  constructor() {
    super(() => GameDataManager.$gongshi);
  }

  getGongshiCfg(): GongshiItemCfg[] {
    return this.all();
  }
  getGongshiCfgById(id: number | string): GongshiItemCfg | undefined {
    return this.find('id', id);
  }

  /** Combat power of one soldier. */
  getSingleSoldierFigth(
    force: number,
    morale: number,
    organizing: number,
    discipline: number,
    skillamendment: number,
  ): number {
    return Math.floor(
      this.evaluate(formulaIds.soldierPower, { force, morale, organizing, discipline, skillamendment }),
    );
  }

  /** Amount that a hero adds to a camp's output. */
  getBarracksAddOutputByActor(actor: { ints: number }, buildingnowlevel: number): number {
    return Math.floor(this.evaluate(formulaIds.campOutputByHero, { actor, ints: actor.ints, buildingnowlevel }));
  }
  getBarracksAddLimitByActor(actor: { intsdef: number }, buildingnowlevel: number): number {
    return Math.floor(this.evaluate(formulaIds.campRoomByHero, { actor, intsdef: actor.intsdef, buildingnowlevel }));
  }

  getUpgradeCampCostCount(levelupcost: number, nowlevel: number): number {
    return Math.floor(this.evaluate(formulaIds.campUpgrade, { levelupcost, nowlevel }));
  }
  getUpgradeCampCostCountByItemId97(levelupcost: number, nowlevel: number): number {
    return this.evaluate(formulaIds.campCoins, { levelupcost, nowlevel });
  }
  getUpgradeCampCostCountByItemId109(levelupcost: number, nowlevel: number): number {
    return this.evaluate(formulaIds.campFood, { levelupcost, nowlevel });
  }
  getUpgradeCampCostCountByItemId450(nowlevel: number): number {
    return this.evaluate(formulaIds.campOrders, { nowlevel });
  }

  /** Seconds that training takes. */
  getSoldierTrainTime(
    initialtime: number,
    traintimereduce = 0,
    traintimeaccelerated = 0,
    solidernumber: number,
  ): number {
    return this.evaluate(formulaIds.soldierTrainingTime, {
      initialtime,
      traintimereduce,
      traintimeaccelerated,
      solidernumber,
    });
  }
  getSoldierTrainCost(itemcost: number, traincosrperred = 0, solidernumber: number): number {
    return this.evaluate(formulaIds.soldierTrainingCost, { itemcost, traincosrperred, solidernumber });
  }

  getTechItemCost(initialtechcost: number, techlevel = 0, techcostup = 0, techcosrperred = 0): number {
    return this.evaluate(formulaIds.researchCost, { initialtechcost, techlevel, techcostup, techcosrperred });
  }

  getSoldierMedicalItemCost(healitemcost: number, medicalcosrperred = 0, solidernumber: number): number {
    return this.evaluate(formulaIds.healingCost, { healitemcost, medicalcosrperred, solidernumber });
  }
  /** Seconds that healing takes. */
  getSoldierMedicalTimeCost(
    healtimecost: number,
    medicaltimereduce = 0,
    medicaltimeaccelerated = 0,
    solidernumber: number,
  ): number {
    return this.evaluate(formulaIds.healingTime, {
      healtimecost,
      medicaltimereduce,
      medicaltimeaccelerated,
      solidernumber,
    });
  }

  /** A formula that is missing or can't be read gives 0. */
  private evaluate(id: number, names: NamedValues): number {
    return number(this.getGongshiCfgById(id)?.gongshi, names);
  }
}
