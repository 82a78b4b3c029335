/** Texts of the effects of equipment and flags: name, description, and an arrow with the value. */
import type { EffectRow, SpecialEffectRow } from '../../state/rows';
import { StringUtil } from '../util/StringUtil';

const FACE = 'SOURCEHANSANSCN-MEDIUM';
const RED = '#aa1d1d';
const GREEN = '#1D882F';
const arrow = (name: string) => `<img src="res/UI/loadimg/common/${name}.png" width="26" height="26"/>`;

/** Markup for a text in the font of descriptions. */
export const descriptionRun = (text: unknown, color = '') =>
  `<span style="font-family:${FACE}${color && `;color:${color}`}">${text ?? ''}</span>`;

export const effectName = (name: string) => descriptionRun(`【${name}】`, RED);

export const riseText = (value: unknown) => `&nbsp;${arrow('uparrows')}${descriptionRun(value, GREEN)}`;
export const fallText = (value: unknown) => `&nbsp;${arrow('downarrows')}${descriptionRun(value, RED)}`;

/** Percentage with an arrow: upwards for positive values, else downwards. `shownShare` is the number in the text. */
export const shareChange = (share: number, shownShare = share): string =>
  (share > 0 ? riseText : fallText)(StringUtil.formatNumberToPercent(shownShare));

/** Name and description of an effect. In the table, "&" stands for "and". */
export const effectNameAndInfo = ({ sename, Info }: EffectRow | SpecialEffectRow): string =>
  effectName(sename) + descriptionRun(String(Info ?? '').replace('&', '和'));

/** Line for each type of effect. Other types give an empty line, so that the number of lines stays the same. */
const LINES: Readonly<Record<number, (effect: EffectRow, value: number, shownValue: number) => string>> = {
  0: effectNameAndInfo,
  2: (effect, value, shownValue) => `${effectNameAndInfo(effect)}&nbsp;${shareChange(value, shownValue)}`,
  3: (effect, value) => `${effectNameAndInfo(effect)}&nbsp;${riseText(Math.floor(value + 0.5))}`,
};

/**
 * Text of an effect with its value. A negative percentage is shown without its sign; texts about the table's values
 * pass `shownValue` to keep the sign.
 */
export const effectLine = (effect: EffectRow, value: number, shownValue = Math.abs(value)): string =>
  LINES[effect.effectType]?.(effect, value, shownValue) ?? '';
