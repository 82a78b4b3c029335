/** Texts for the effects of equipment in reports. */
import { GameDataManager } from '../../state/GameDataManager';
import type { InstEffect } from '../../state/rows';

const FIXED = 0;

/** Percentage, rounded. */
const percent = (share: number) => `${Math.round(Math.abs(share) * 100)}%`;

const VALUES: Readonly<Record<number, (value: number) => string>> = {
  1: (factor) => percent(factor - 1),
  2: (rate) => percent(rate),
  3: (value) => String(value),
};

/** Text of an effect. `type` is 0 for a fixed effect, 1 for a random one. */
export function getRecastText(info: InstEffect, type = FIXED): string {
  const table = type === FIXED ? GameDataManager.$fixeffect : GameDataManager.$randomeffect;
  const row = info.seid ? table?.find((effect) => effect?.seid === info.seid) : undefined;
  if (!row) return '';
  const name = `【${row.sename}】`;
  if (row.effectType === 0) return type === FIXED ? name : name + row.Info;
  const value = VALUES[row.effectType]?.(Number(info.traits[0]?.value));
  return value === undefined ? '' : name + row.Info + value;
}

export const dealEffect = (list: readonly InstEffect[], type = FIXED) => list.map((info) => getRecastText(info, type));
