/** Reads numbers from traits and formulas. Health and chances stay numbers, also when the tables hold nonsense. */
import { calculate, type Scope } from '../../../engine/expr';
import type { Trait } from '../../../state/rows';

const told = new Set<string>();

/** Logs a text that can't be read, once, and counts it as 0. */
export function unreadable(text: string): number {
  if (!told.has(text)) console.log(`数值或公式无法读取：${text}`);
  told.add(text);
  return 0;
}

/** Reads a number. A missing value and a text that can't be read count as 0. */
export function amountOf(value: unknown): number {
  const read = Number(value || 0);
  return Number.isFinite(read) ? read : unreadable(String(value));
}

/** Reads a number or works a formula out. */
export function formulaValue(text: number | string, scope: Scope): number {
  try {
    const read = calculate(text || 0, scope, Number.NaN);
    if (Number.isFinite(read)) return read;
  } catch {
    // The error is logged below.
  }
  return unreadable(String(text));
}

/** Tells whether a trait can have an effect. A formula may. */
export const isActive = ({ value, valuemin }: Partial<Trait>): boolean => Number(value || valuemin || 0) !== 0;
