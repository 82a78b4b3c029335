/** Functions for texts: digits of an input, placeholders, percentages, short numbers. */

/** Units of short numbers, largest first. */
const SHORT_UNITS = [
  { unit: 1_000_000, letter: 'M' },
  { unit: 1000, letter: 'K' },
];

export const StringUtil = {
  stringForamtByNumber(text: string): string {
    return text.replace(/[^0-9]/g, '');
  },

  /** Replaces {1}, {2} ... by the parameters. Placeholders without a parameter stay. */
  formatLocalLanuageValue(text: string, parameters?: readonly unknown[] | null): string {
    return (parameters ?? []).reduce<string>(
      (filled, parameter, index) => filled.split(`{${index + 1}}`).join(String(parameter)),
      text,
    );
  },

  /** Percentage with up to four decimal places: 0.123456789 gives 12.3457%. */
  formatNumberToPercent(ratio: number): string {
    return `${Math.floor(ratio * 1_000_000 + 0.5) / 10_000}%`;
  },

  /**
   * At most three digits, with K for thousands and M for millions: 12345 gives 12.3K. Further digits are cut off, not
   * rounded.
   */
  getNumberFourByWan(amount: number | string): string {
    const value = Number(amount);
    const scale = SHORT_UNITS.find(({ unit }) => value >= unit);
    if (!scale) return String(Math.floor(value + 0.5));
    const whole = Math.floor(value / scale.unit);
    const places = Math.max(0, 3 - String(whole).length);
    const digits = String(Math.floor((value % scale.unit) / (scale.unit / 100)))
      .padStart(2, '0')
      .slice(0, places)
      .replace(/0+$/, '');
    return whole + (digits && `.${digits}`) + scale.letter;
  },
};
