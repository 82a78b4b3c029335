/** Short texts for the effects of a flag on a legion: "增兵+8", "鼓勇+10%". */
import { StringUtil } from '../../../app/util/StringUtil';
import { flagTraits } from '../../../state/drill/flagBonus';
import type { FlagItemData } from '../data/legions/FlagItemData';
import { FlageffectCfg } from '../data/tables/DrillTable';

const SHARES: readonly number[] = [flagTraits.force, flagTraits.morale];

export function flagGains({ randomeffect }: Pick<FlagItemData, 'randomeffect'>): string[] {
  return randomeffect.flatMap(({ id, traits }) => {
    const name = FlageffectCfg.getInstance().getItemCfgById(id)?.name ?? '';
    return traits.flatMap(({ code, value }) => {
      if (code === flagTraits.soldiers) return [`${name}+${value}`];
      return SHARES.includes(code) ? [`${name}+${StringUtil.formatNumberToPercent(value)}`] : [];
    });
  });
}
