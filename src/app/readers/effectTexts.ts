/** Texts of the effects of equipment and flags: name, description, and an arrow with the value. */
import type { EffectRow, SpecialEffectRow } from '../../state/rows';
import { StringUtil } from '../util/StringUtil';

const FACE = 'SOURCEHANSANSCN-MEDIUM';
const RED = '#aa1d1d';
const GREEN = '#1D882F';
const arrow = (name: string) => `<img src="res/UI/loadimg/common/${name}.png" width="26" height="26"/>`;

/** A run in the face of all descriptions. */
export const described = (text: unknown, color = '') =>
  `<span style="font-family:${FACE}${color && `;color:${color}`}">${text ?? ''}</span>`;

export const effectName = (name: string) => described(`【${name}】`, RED);

export const risen = (value: unknown) => `&nbsp;${arrow('uparrows')}${described(value, GREEN)}`;
export const fallen = (value: unknown) => `&nbsp;${arrow('downarrows')}${described(value, RED)}`;

/** A share with its sign: above 0 it has risen, else it has fallen. */
export const shareChange = (share: number, written = share): string =>
  (share > 0 ? risen : fallen)(StringUtil.formatNumberToPercent(written));

/** Name and description; the first "&" joins two halves of a sentence. */
export const namedEffect = ({ sename, Info }: EffectRow | SpecialEffectRow): string =>
  effectName(sename) + described(String(Info ?? '').replace('&', '和'));

/** Lines by kind of effect. Any other kind gives an empty line, which keeps its place. */
const LINES: Readonly<Record<number, (effect: EffectRow, value: number, written: number) => string>> = {
  0: namedEffect,
  2: (effect, value, written) => `${namedEffect(effect)}&nbsp;${shareChange(value, written)}`,
  3: (effect, value) => `${namedEffect(effect)}&nbsp;${risen(Math.floor(value + 0.5))}`,
};

/** A share that falls is written without its sign on a piece that somebody owns, and with it in the table's texts. */
export const effectLine = (effect: EffectRow, value: number, written = Math.abs(value)): string =>
  LINES[effect.effectType]?.(effect, value, written) ?? '';
