/** Records of camps, soldiers and tasks that hold more than the server sends. */
import type { CampState, SoldierState, TaskPlace } from '../../../net/routes/drill';
import type { Game_Actor } from '../../../party/heroes/Game_Actor';
import type { ItemRow, SoldierRow } from '../../../state/rows';
import type { SoliderTraningItemData } from './SoliderTraningItemData';
import type { Mission03SoldierItemCfg } from './tables/Mission03SoldierCfg';

/** Bonuses that a hero brings to a camp: `add` for its output, `limit` for its storage. */
export interface HeroCampBonus {
  actor: Game_Actor;
  add: number;
  limit: number;
}

export interface UpgradeCost {
  id: number;
  count: number;
  itemData: ItemRow | undefined;
}

export interface CampItemData extends CampState {
  campAddition: HeroCampBonus | null;
  levelupcost: UpgradeCost[];
}

export interface TaskPositionGroup {
  taskTypeId: number;
  taskData: TaskPlace[];
}

/** Levels at which further places of a kind of tasks open. */
export interface UnlockGroup {
  taskTypeId: number;
  unlockPos: number[];
}

/** Soldiers of one kind in the barracks. */
export interface OwnedSoldiers {
  soldierTrainItemData: SoliderTraningItemData;
  soldierCfg: SoldierRow;
}

/** Soldiers of one kind who are free for a task, or who have been chosen for it. */
export interface CustomTaskSoldierData extends OwnedSoldiers {
  count: number;
  /** True: the picked number joins the soldiers who are chosen already. False: it replaces their number. */
  isAdd: boolean;
  taskCfg: Mission03SoldierItemCfg;
  /** Only for free soldiers: how many are not chosen yet, and all soldiers who have been chosen so far. */
  useCount?: number;
  selectsoldierData?: readonly CustomTaskSoldierData[];
}

export type SoldierAttributes = Pick<SoldierRow, 'force' | 'morale' | 'organizing' | 'discipline'>;

export type SoldierChange = Partial<SoldierState> | readonly Partial<SoldierState>[];
