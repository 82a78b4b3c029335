/** Texts about a legion's flag: how long it lasts and what it does. */
import { services } from '../../services';
import { described, effectName, risen, shareChange } from '../readers/effectTexts';
import { DateUtil } from '../util/DateUtil';
import { LanguageManager } from '../util/LanguageManager';

export interface FlagRecord {
  selfID: string | number;
  flagID: number;
  quality: number;
  /** 1 no limit, 2 a number of fights, 3 a time. */
  flagType: number;
  remindFightTimes?: number;
  /** Seconds. */
  remindTimes?: number;
  randomeffect: readonly { id: number; traits: readonly { code: number; value: number }[] }[];
}

/** Tells how long a flag lasts, in the words of the screen that asks. */
export function getFlagType(
  { flagType, remindFightTimes, remindTimes = 0 }: FlagRecord,
  view = 'CommonInfoView',
): string {
  const text = (key: number, value?: unknown) => LanguageManager.getlocal(`${view}FlagType${key}`, [value]);
  if (flagType === 1) return text(1);
  if (flagType === 2) return text(2, remindFightTimes);
  return flagType === 3 ? text(remindTimes > 0 ? 3 : 4, DateUtil.getFormatBySecond(remindTimes)) : '';
}

/** The text of an effect's value, by its code; other codes have none. */
const VALUES: Readonly<Record<number, (value: number) => string>> = {
  1: shareChange,
  2: risen,
  3: shareChange,
  4: () => '',
};

export function getEffectTraits(flag: FlagRecord): string {
  const lines = (flag.randomeffect ?? []).flatMap(({ id, traits }) => {
    const row = services.FlageffectCfg?.getInstance().getItemCfgById(id);
    if (!row) return [];
    return traits
      .filter(({ code }) => VALUES[code])
      .map(({ code, value }) => `${effectName(row.name)}${described(row.description)}${VALUES[code]!(value)}<br>`);
  });
  return lines.join('');
}
