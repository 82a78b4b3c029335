/** What a new level has made of a hero: all his values before and after it. */
import { label } from '../../../engine/index';
import type { Game_Actor } from '../../../party/heroes/Game_Actor';
import { Functions } from '../../../state/Functions';
import { type ValueField, valueName } from '../../../state/valueNames';
import type { Gained } from './RisePanel';

/** In the order of their texts; life and mana have none of their own. */
const VALUES = ['hp', 'mp', 'atk', 'ints', 'burst', 'def', 'intsdef', 'fortune'] as const;
const FIRST_TEXT = 2;

export type LevelValues = Record<'level' | ValueField, number>;

/** To be kept before the new level comes. */
export function levelValues(hero: Game_Actor): LevelValues {
  const { level, mhp: hp, mmp: mp, atk, ints, burst, def, intsdef, fortune } = hero;
  return { level, hp, mp, atk, ints, burst, def, intsdef, fortune };
}

export function levelGain(before: LevelValues, now: LevelValues): Gained {
  const values = VALUES.map((field, place) => {
    const name = valueName(field);
    const words = place < FIRST_TEXT ? name : Functions.getMultilingualString(84, place, name);
    return [words, Math.floor(before[field]), Math.floor(now[field])] as const;
  });
  return {
    from: label(`${before.level}级`, { size: 56, color: 'inkSoft' }),
    to: label(`${now.level}级`, { size: 96, color: 'seal' }),
    // Tactics knows no guard against spells of its own.
    values: values.filter((_, place) => VALUES[place] !== 'intsdef' || Functions.isRPG()),
  };
}
