/** Works out a piece's gains by strengthening, so far and by the next time, line by line as the page shows them. */
import { Common } from '../../app/util/Common';
import { roundToHundredths } from '../../engine/base/num';
import type { EquipStats } from '../../state/rows';

/** A value without its gain, and the gain, which stands behind an arrow. Null for a value that doesn't grow. */
export interface ValueLine {
  text: string;
  gain: string | null;
}

export interface StrengthenGain {
  name: string;
  /** Gain by all strengthenings so far. */
  total: number;
  /** Gain by a single strengthening. */
  step: number;
}

export function strengthenGains(piece: EquipStats): { values: ValueLine[]; gains: StrengthenGain[] } {
  const times = (piece.lv ?? 1) - 1;
  const [first, second, third] = Common.getAttributeData(piece);
  if (!first) return { values: [], gains: [] };
  const growths = Common.getAttributeUpData(piece);
  // Older pieces grow by their whole base, newer ones only by the amounts in their row.
  const bases = piece.newequip ? [] : (piece.baseAttribute ?? []).filter((value) => value > 0);

  const gain = (name: string, step: number): StrengthenGain => ({ name, total: roundToHundredths(step * times), step });
  const grown = ({ name, value }: typeof first, step: number): ValueLine => ({
    text: `${name}:${roundToHundredths(value - step * times)}`,
    gain: String(roundToHundredths(step * times)),
  });
  const plain = ({ name, value }: typeof first): ValueLine => ({ text: `${name}:${value}`, gain: null });

  const [growth, nextGrowth] = growths;
  const values: ValueLine[] = [];
  const gains: StrengthenGain[] = [];
  if (!growth || growth.name.includes(first.name)) {
    const step = growth?.value ?? bases[0] ?? 0;
    values.push(grown(first, step));
    gains.push(gain(first.name, step));
    if (second) values.push(plain(second));
  } else if (second) {
    values.push(plain(first), grown(second, growth.value));
    gains.push(gain(second.name, growth.value));
  } else {
    // The next level adds a value that the piece has not had so far.
    const name = growth.name.slice(0, 2);
    values.push(plain(first), { text: `${name}:0`, gain: '' });
    gains.push(gain(name, growth.value));
  }
  // One of the first two values may not grow.
  if (third && nextGrowth?.name.includes(third.name)) gains.push(gain(third.name, nextGrowth.value));
  else if (second && (nextGrowth || bases.length > 1)) {
    const step = nextGrowth?.value ?? bases[1] ?? 0;
    values[1] = grown(second, step);
    gains[1] = gain(second.name, step);
  }
  return { values, gains };
}
