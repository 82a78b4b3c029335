/** Numbers out of what the tables write into traits and formulas, so that health and chances are numbers whatever stands there. */
import { calculate, type Scope } from '../../../engine/expr';
import type { Trait } from '../../../state/rows';

const told = new Set<string>();

/** Counts as 0; each such text is told once, though it may be asked for at every blow. */
export function unreadable(text: string): number {
  if (!told.has(text)) console.log(`数值或公式无法读取：${text}`);
  told.add(text);
  return 0;
}

/** What is missing counts as 0, as does a text that can't be read. */
export function amountOf(value: unknown): number {
  const read = Number(value || 0);
  return Number.isFinite(read) ? read : unreadable(String(value));
}

/** The same for a value that may be a formula. */
export function formulaValue(text: number | string, scope: Scope): number {
  try {
    const read = calculate(text || 0, scope, Number.NaN);
    if (Number.isFinite(read)) return read;
  } catch {
    // Told below.
  }
  return unreadable(String(text));
}

/** Whether a trait does anything at all; a formula may. */
export const isActive = ({ value, valuemin }: Partial<Trait>): boolean => Number(value || valuemin || 0) !== 0;
