/** The player's soldiers: how many of each kind, how good they are, and what training more of them takes. */
import { LanguageManager } from '../../../app/util/LanguageManager';
import type { ArmBonus, SoldierState, SoldierStates } from '../../../net/routes/drill';
import type { ManoeuvreDataManage } from './ManoeuvreDataManage';
import type { OwnedSoldiers, SoldierAttributes, SoldierChange } from './records';
import { merge, refill } from './refill';
import { SoliderTraningItemData } from './SoliderTraningItemData';
import { GongshiCfg } from './tables/GongshiCfg';
import { SoliderCfg } from './tables/SoliderCfg';

type Id = number | string;

const ARM_BONUSES = ['techArcherAdd', 'techInfantryAdd', 'techCavalryAdd', 'techApparatusAdd'] as const;

const kindOf = (soldierId: Id) => SoliderCfg.getInstance().getSoldierCfgById(soldierId);
const choiceText = (key: string) => LanguageManager.getlocal(`ManoeuvreSoldierViewChange${key}`);

export const SoldiersData = {
  formatUnlockSoliderData(rows: readonly unknown[] | null): void {
    refill(this.unlockSoliderData, rows, (row) => row);
  },
  formatSoliderStateData(rows: readonly SoldierStates[] | null): void {
    refill(this._soliderStateData, rows, (row) => ({ ...row }));
  },
  formatSoliderTraningData(rows: readonly SoldierState[] | null): void {
    refill(this._soliderTraningData, rows, (row) => new SoliderTraningItemData(row));
  },
  refreshSoldierTraningSingleData(changes: SoldierChange | null): void {
    merge(this._soliderTraningData, changes, 'soliderID');
  },

  getUnlockSoliderData(): unknown[] {
    return this.unlockSoliderData;
  },
  getSoliderStateData(): SoldierStates[] {
    return this._soliderStateData;
  },
  getSoliderTraningData(): SoliderTraningItemData[] {
    return this._soliderTraningData;
  },
  getSoldierTraningDataById(soldierId: Id): SoliderTraningItemData | undefined {
    return this._soliderTraningData.find(({ soliderID }) => soliderID == soldierId);
  },
  getSoliderTraningDataByType(typeId: Id): SoliderTraningItemData[] {
    return this._soliderTraningData.filter(({ soliderTypeID }) => soliderTypeID == typeId);
  },
  /** Soldiers in training. Each slot of the training ground shows the entry at its own place. */
  getTrainingSoldierData(): SoliderTraningItemData[] {
    return this._soliderTraningData.filter(({ isTraning }) => isTraning);
  },
  /** Counts the training down by so many seconds. */
  trainFor(seconds: number): void {
    for (const recruits of this.getTrainingSoldierData()) {
      if (recruits.remindTime > 0) recruits.remindTime = Math.max(0, recruits.remindTime - seconds);
    }
  },
  getSoldierData(): OwnedSoldiers[] {
    return this._soliderTraningData.flatMap((soldierTrainItemData) => {
      const soldierCfg = kindOf(soldierTrainItemData.soliderID);
      return soldierCfg && soldierTrainItemData.soliderNum > 0 ? [{ soldierTrainItemData, soldierCfg }] : [];
    });
  },

  getTrainlimit(): number {
    return this._soliderStateData[0]?.interiorAddState?.trainlimit || 0;
  },
  isLockClView(): boolean {
    return this.getTrainlimit() > 0;
  },

  // ---------------------------------------------------------------- strength

  getSoldierAddAttribute(typeId: Id): ArmBonus | undefined {
    const bonus = ARM_BONUSES[Number(typeId) - 1];
    return bonus && this._soliderStateData[0]?.[bonus];
  },
  getSingleSoldierAttribute(soldierId: Id): SoldierAttributes {
    const { typeId = 0, force = 0, morale = 0, organizing = 0, discipline = 0 } = kindOf(soldierId) ?? {};
    const { forceup = 0, moraleup = 0, organizingup = 0 } = this.getSoldierAddAttribute(typeId) ?? {};
    return {
      force: force + forceup,
      morale: morale + moraleup,
      organizing: organizing + organizingup,
      discipline,
    };
  },
  getSingleSoldierFight(soldierId: Id): number {
    const { force, morale, organizing, discipline } = this.getSingleSoldierAttribute(soldierId);
    return GongshiCfg.getInstance().getSingleSoldierFigth(force, morale, organizing, discipline, 0);
  },

  // ---------------------------------------------------------------- training

  getSoldierTrainTime(initTimer: number, soldiernumber: number): number {
    const { traintimereduce, traintimeaccelerated } = this._soliderStateData[0]?.interiorAddState ?? {};
    return GongshiCfg.getInstance().getSoldierTrainTime(
      initTimer,
      traintimereduce,
      traintimeaccelerated,
      soldiernumber,
    );
  },
  getSoldierTrainCost(initItemCost: number, soldiernumber: number): number {
    const { traincosrperred } = this._soliderStateData[0]?.interiorAddState ?? {};
    return GongshiCfg.getInstance().getSoldierTrainCost(initItemCost, traincosrperred, soldiernumber);
  },

  /** Arms that the player can choose. The first entry stands for no choice; so it does in the list of kinds below. */
  getSoldierTypeData(): { soldierTypeIds: string[]; soldierTypes: string[] } {
    const arms = new Map([['0', choiceText('SoldierType1')]]);
    for (const { soliderID } of this._soliderTraningData) {
      const kind = kindOf(soliderID);
      if (kind) arms.set(String(kind.typeId), kind.typeIdname);
    }
    return { soldierTypeIds: [...arms.keys()], soldierTypes: [...arms.values()] };
  },
  getSoldierDataByTypeId(typeId: Id): { soldierIds: string[]; soldierNames: string[] } {
    const kinds = this.getSoliderTraningDataByType(typeId)
      .filter(({ soliderNum, trainingNum, soliderMax }) => soliderNum + trainingNum < soliderMax)
      .flatMap(({ soliderID }) => kindOf(soliderID) ?? []);
    return {
      soldierIds: ['0', ...kinds.map(({ id }) => String(id))],
      soldierNames: [choiceText('SpecificSoldierType1'), ...kinds.map(({ name }) => name)],
    };
  },
} satisfies ThisType<ManoeuvreDataManage>;
