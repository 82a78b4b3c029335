/** How effects of equipment and flags are written: name, description, and an arrow with the value. */
import { StringUtil } from '../util/StringUtil';

const FACE = 'SOURCEHANSANSCN-MEDIUM';
const RED = '#aa1d1d';
const GREEN = '#1D882F';
const arrow = (name: string) => `<img src="res/UI/loadimg/common/${name}.png" width="26" height="26"/>`;

/** A run in the face of all descriptions. */
export const described = (text: unknown, color = '') =>
  `<span style="font-family:${FACE}${color && `;color:${color}`}">${text}</span>`;

export const effectName = (name: string) => described(`【${name}】`, RED);

export const risen = (value: unknown) => `&nbsp;${arrow('uparrows')}${described(value, GREEN)}`;

/** A share with its sign: above 0 it has risen, else it has fallen. */
export function shareChange(share: number): string {
  const text = StringUtil.formatNumberToPercent(share);
  return share > 0 ? risen(text) : `&nbsp;${arrow('downarrows')}${described(text, RED)}`;
}
