/** Soldiers of one kind in a legion, as the screens that put legions together work with them. */
import { roundHalfUp } from '../../../../engine/base/num';
import { services } from '../../../../services';
import { flagBonus } from '../../../../state/drill/flagBonus';
import type { SoldierRow } from '../../../../state/rows';
import { openRecord } from '../openRecord';

type FlagId = number | string | null | undefined;

interface Entry {
  id: number;
  name: string;
  faceName: string;
  quality: number;
  count: number;
  /** The flag for which `count` was worked out, and the number of extra soldiers that it allows. */
  flagSelfId: FlagId;
  flagCount: number;
}

export class CustomLegionSoliderData extends openRecord<Entry>() {}

/** The bonus of one of the player's flags, 0 without one. */
export const bonusOfFlag = (selfID: FlagId, arm: number): number =>
  flagBonus(services.ManoeuvreDataBranchManage.getInstance().getFlagDataBySelfId(selfID), arm);

export const soldierEntry = (
  { id, name, faceName }: Pick<SoldierRow, 'id' | 'name' | 'faceName'>,
  quality: number,
  count: number,
  flagSelfId: FlagId,
  bonus: number,
): CustomLegionSoliderData =>
  new CustomLegionSoliderData({
    id,
    name,
    faceName,
    quality,
    count: roundHalfUp(count),
    flagSelfId,
    flagCount: roundHalfUp(bonus),
  });
