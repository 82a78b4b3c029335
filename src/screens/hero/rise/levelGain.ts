/** Compares all values of a hero before and after a new level. */
import { label } from '../../../engine/index';
import type { Game_Actor } from '../../../party/heroes/Game_Actor';
import { Functions } from '../../../state/Functions';
import { type ValueField, valueName } from '../../../state/valueNames';
import type { Gained } from './RisePanel';

/** Values with their usual names, in the order of their texts. Life and mana have no text in that group. */
const VALUES: readonly (readonly [field: ValueField, usual?: string])[] = [
  ['hp'],
  ['mp'],
  ['atk', '物攻'],
  ['ints', '法攻'],
  ['burst', '速度'],
  ['def', '物防'],
  ['intsdef', '法防'],
  ['fortune', '幸运'],
];

export type LevelValues = Record<'level' | ValueField, number>;

/** The hero's values now. The caller keeps them until the new level has come. */
export function levelValues(hero: Game_Actor): LevelValues {
  const { level, mhp: hp, mmp: mp, atk, ints, burst, def, intsdef, fortune } = hero;
  return { level, hp, mp, atk, ints, burst, def, intsdef, fortune };
}

export function levelGain(before: LevelValues, now: LevelValues): Gained {
  const values = VALUES.flatMap(([field, usual], index) => {
    // The tactics mode has no separate defence against spells.
    if (field === 'intsdef' && !Functions.isRPG()) return [];
    const name = usual ? Functions.getMultilingualString(84, index, usual) : valueName('hero', field);
    return [[name, Math.floor(before[field]), Math.floor(now[field])] as const];
  });
  return {
    from: label(`${before.level}级`, { size: 56, color: 'inkSoft' }),
    to: label(`${now.level}级`, { size: 96, color: 'seal' }),
    values,
  };
}
