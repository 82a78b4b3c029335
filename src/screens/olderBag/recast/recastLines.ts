/** The effects of a piece that can be recast, and what each can become. */
import { random, randomBelow } from '../../../engine/base/random';
import type { EffectRow, EquipStats } from '../../../state/rows';
import { BagDataManage } from '../../bag/BagDataManage';
import type { OwnEffect } from '../../bag/queries/types';
import { valueText } from '../../things/EquipKit';

const WORDS_ONLY = 0;
const PLAIN = 3;

export interface Candidate {
  row: EffectRow;
  value: number;
}

const rangeOf = ({ traits }: EffectRow): readonly [number, number] => {
  const { valuemin = 0, valuemax = 0 } = traits[0] ?? {};
  return [valuemin, valuemax];
};

const named = ({ sename, Info }: EffectRow, value: string) => `【${sename}】${Info}${value}`;

export const valueLine = (row: EffectRow, value: number): string => named(row, valueText(row, value));
export const rangeLine = (row: EffectRow): string => named(row, valueText(row, ...rangeOf(row)));

export const linesOf = (piece: EquipStats): OwnEffect[] => BagDataManage.getInstance().getEquipSelfEffect(piece);

/** A fixed effect that has one value stays what it is. */
export function canRecast({ data, isFix }: OwnEffect): boolean {
  const [least, most] = rangeOf(data);
  return !isFix || least !== most;
}

/** A random effect may come again, but none that the piece has on another line. */
export function poolOf(piece: EquipStats, line: OwnEffect): EffectRow[] {
  if (line.isFix) return [line.data];
  const others = linesOf(piece).filter(({ data, isFix }) => !isFix && data !== line.data);
  return BagDataManage.getInstance()
    .getgetEquipRandomEffect(piece)
    .filter((row) => !others.some(({ data }) => data === row));
}

/** Different ones, each with a value of its own: rates in hundredths, plain numbers whole. */
export function drawCandidates(pool: readonly EffectRow[], count: number): Candidate[] {
  const left = [...pool];
  return Array.from({ length: Math.min(count, left.length) }, () => {
    const [row] = left.splice(randomBelow(left.length), 1) as [EffectRow];
    return { row, value: drawValue(row) };
  });
}

function drawValue(row: EffectRow): number {
  if (row.effectType === WORDS_ONLY) return 0;
  const [least, most] = rangeOf(row);
  const unit = row.effectType === PLAIN ? 1 : 100;
  return Math.round((least + random() * (most - least)) * unit) / unit;
}
