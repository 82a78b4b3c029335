/**
 * Reads numbers from traits and formulas. Invalid values in the tables count as 0, so that health and chances stay
 * numbers.
 */
import { calculate, type NamedValues } from '../../../engine/expr';
import type { Trait } from '../../../state/rows';

const reportedTexts = new Set<string>();

/** Logs an invalid text, once, and returns 0. */
export function reportUnreadable(text: string): number {
  if (!reportedTexts.has(text)) console.log(`数值或公式无法读取：${text}`);
  reportedTexts.add(text);
  return 0;
}

/** Converts a value to a number. Missing and invalid ones count as 0. */
export function amountOf(value: unknown): number {
  const result = Number(value || 0);
  return Number.isFinite(result) ? result : reportUnreadable(String(value));
}

/** Evaluates a formula, which can also be a number. */
export function formulaValue(text: number | string, scope: NamedValues): number {
  try {
    const result = calculate(text || 0, scope, Number.NaN);
    if (Number.isFinite(result)) return result;
  } catch {
    // Logged below.
  }
  return reportUnreadable(String(text));
}

/** True if a trait can have an effect. Formulas always count. */
export const isActive = ({ value, valuemin }: Partial<Trait>): boolean => Number(value || valuemin || 0) !== 0;
