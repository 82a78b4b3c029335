/** Tasks for soldiers: their demands on the troop, and their rewards. */
import { ItemsCfg } from '../../../../app/readers/ItemsCfg';
import { LanguageManager } from '../../../../app/util/LanguageManager';
import { demandsOf, meetsDemands } from '../../../../state/drill/taskDemands';
import { GameDataManager } from '../../../../state/GameDataManager';
import { TableReader } from '../../../../state/readers/TableReader';
import type { ItemRow, SoldierTaskRow } from '../../../../state/rows';
import { openRecord } from '../openRecord';
import { armNames, SoliderCfg } from './SoliderCfg';

const local = (key: string, value?: unknown) =>
  LanguageManager.getlocal(`ManoeuvreAcceptTaskViewTaskRequireSoldier${key}`, [value]);

export class Mission03SoldierItemCfg extends openRecord<SoldierTaskRow>() {
  getTaskLimit(): string {
    const { solidertypeid, soliderquality, solidernumber, soliderstrength } = this.limit;
    const { count, strength } = demandsOf(this.limit);
    const quality = LanguageManager.getlocal(`common-Soldier-Quality-${soliderquality}`);
    const lines = [
      local('Class', armNames(SoliderCfg.getInstance().getSoliderClassCfgByStringId(String(solidertypeid)))),
      local('Quality', quality + LanguageManager.getlocal('ManoeuvreViewdTaskQualityAbove')),
      ...(count ? [local(`${count}Count`, solidernumber)] : []),
      ...(strength ? [local(`${strength}Strength`, soliderstrength)] : []),
    ];
    return lines.map((line) => `${line}<br>`).join('');
  }

  /** Tests the troop's number and strength. `maySend` tests which kinds of soldiers may go. */
  isAcceptTask(soldierCount: number, soldierFight: number): boolean {
    return meetsDemands(this.limit, soldierCount, soldierFight);
  }
}

export interface TaskReward {
  itemCfg: ItemRow;
  itemCount: number;
}

export class Mission03SoldierCfg extends TableReader<SoldierTaskRow, Mission03SoldierItemCfg> {
  constructor() {
    super(() => GameDataManager.$mission03Soldier);
  }

  protected override read(row: SoldierTaskRow): Mission03SoldierItemCfg {
    return new Mission03SoldierItemCfg(row);
  }

  getMission03SoldierCfg(): Mission03SoldierItemCfg[] {
    return this.all();
  }
  getTaskCfgById(id: number | string): Mission03SoldierItemCfg | undefined {
    return this.find('missionid', id);
  }
  getTaskCfgByTaskType(type: number | string): Mission03SoldierItemCfg[] {
    return this.all().filter((row) => row.type == type);
  }
  getTaskRewardCfgById(id: number | string): TaskReward[] {
    return (this.getTaskCfgById(id)?.itemtask ?? []).flatMap((reward) => {
      const itemCfg = ItemsCfg.getInstance().getItemById(reward.id);
      return itemCfg ? [{ itemCfg, itemCount: reward.count }] : [];
    });
  }
}
