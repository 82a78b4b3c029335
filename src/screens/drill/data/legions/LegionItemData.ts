/** A legion of the player: a hero, a flag and several kinds of soldiers. */
import type { Legion } from '../../../../net/routes/drill';
import { services } from '../../../../services';
import { LEADER } from '../../../../state/ids';
import { openRecord } from '../openRecord';
import { SoliderCfg } from '../tables/SoliderCfg';
import { bonusOfFlag, type CustomLegionSoliderData, soldierEntry } from './CustomLegionSoliderData';

const NOBODY = 'none_1';

/** Tells whether a legion's hero is a general. The player's own hero leads no legion, and 0 is nobody. */
export const isGeneral = (actorID: number): boolean => actorID > LEADER;

type Soldiers = Partial<Pick<Legion, 'soliderID' | 'soliderNumber'>>;

/**
 * Face of the kind of soldiers that a legion has most of; the first of several equal ones. Serves others' legions, too.
 */
export function mainSoldierFace({ soliderID = [], soliderNumber = [] }: Soldiers): string {
  const most = Math.max(0, ...soliderNumber);
  const kind = soliderID[soliderNumber.indexOf(most)];
  const row = most > 0 && kind !== undefined && SoliderCfg.getInstance().getSoldierCfgById(kind);
  return row ? row.faceName : NOBODY;
}

export class LegionItemData extends openRecord<Legion>() {
  getSoliderIcon(): string {
    return mainSoldierFace(this);
  }

  getSoliderData(): CustomLegionSoliderData[] {
    return (this.soliderID ?? []).flatMap((id, index) => {
      const row = SoliderCfg.getInstance().getSoldierCfgById(id);
      if (!row) return [];
      const quality = services.ManoeuvreDataManage.getInstance().getSoldierTraningDataById(id)?.quality ?? row.quality;
      const bonus = bonusOfFlag(this.flagID, row.typeId);
      return [soldierEntry(row, quality, this.soliderNumber[index] ?? 0, this.flagID, bonus)];
    });
  }
}
