/** Compares all values of a hero before and after a new level. */
import { label } from '../../../engine/index';
import type { Game_Actor } from '../../../party/heroes/Game_Actor';
import { Functions } from '../../../state/Functions';
import { type ValueField, valueName } from '../../../state/valueNames';
import type { Gained } from './RisePanel';

/** Values in the order of their texts. Life and mana have no text in that group. */
const VALUES = ['hp', 'mp', 'atk', 'ints', 'burst', 'def', 'intsdef', 'fortune'] as const;
const FIRST_TEXT = 2;

export type LevelValues = Record<'level' | ValueField, number>;

/** The hero's values now. The caller keeps them until the new level has come. */
export function levelValues(hero: Game_Actor): LevelValues {
  const { level, mhp: hp, mmp: mp, atk, ints, burst, def, intsdef, fortune } = hero;
  return { level, hp, mp, atk, ints, burst, def, intsdef, fortune };
}

export function levelGain(before: LevelValues, now: LevelValues): Gained {
  const values = VALUES.map((field, index) => {
    const name = valueName(field);
    const words = index < FIRST_TEXT ? name : Functions.getMultilingualString(84, index, name);
    return [words, Math.floor(before[field]), Math.floor(now[field])] as const;
  });
  return {
    from: label(`${before.level}级`, { size: 56, color: 'inkSoft' }),
    to: label(`${now.level}级`, { size: 96, color: 'seal' }),
    // The tactics mode has no separate defence against spells.
    values: values.filter((_, index) => VALUES[index] !== 'intsdef' || Functions.isRPG()),
  };
}
