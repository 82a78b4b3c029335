/** Texts about a legion's flag: duration and effects. */
import { services } from '../../services';
import { FlagType } from '../../state/drill/flagTypes';
import { descriptionRun, effectName, riseText, shareChange } from '../readers/effectTexts';
import { DateUtil } from '../util/DateUtil';
import { LanguageManager } from '../util/LanguageManager';

export interface FlagRecord {
  selfID: string | number;
  flagID: number;
  quality: number;
  /** 1 unlimited, 2 a number of fights, 3 a period of time. */
  flagType: number;
  remindFightTimes?: number;
  /** Remaining seconds. */
  remindTimes?: number;
  randomeffect: readonly { id: number; traits: readonly { code: number; value: number }[] }[];
}

/** Text about a flag's remaining duration. Each view has its own texts. */
export function getFlagType(
  { flagType, remindFightTimes, remindTimes = 0 }: FlagRecord,
  view = 'CommonInfoView',
): string {
  const text = (key: number, value?: unknown) => LanguageManager.getlocal(`${view}FlagType${key}`, [value]);
  if (flagType === FlagType.FOR_EVER) return text(1);
  if (flagType === FlagType.FOR_FIGHTS) return text(2, remindFightTimes);
  return flagType === FlagType.FOR_TIME ? text(remindTimes > 0 ? 3 : 4, DateUtil.getFormatBySecond(remindTimes)) : '';
}

/** Text for the value of an effect, by code. Effects with other codes are left out. */
const VALUES: Readonly<Record<number, (value: number) => string>> = {
  1: shareChange,
  2: riseText,
  3: shareChange,
  4: () => '',
};

export function getEffectTraits(flag: FlagRecord): string {
  const lines = (flag.randomeffect ?? []).flatMap(({ id, traits }) => {
    const row = services.FlageffectCfg?.getInstance().getItemCfgById(id);
    if (!row) return [];
    return traits
      .filter(({ code }) => VALUES[code])
      .map(({ code, value }) => `${effectName(row.name)}${descriptionRun(row.description)}${VALUES[code]!(value)}<br>`);
  });
  return lines.join('');
}
