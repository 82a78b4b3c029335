/** Numbers of the figures on the stage of stories. Everybody bears the first one until a story gives him his own. */
import { type FolkName, folkNames } from '../../art/people/townsfolk';

export const ANYBODY = 1;
const FIRST_HERO = 2;
const FIRST_FOLK = 500;
/** Soldiers go by the numbers of their sheets. */
const FIRST_SOLDIER = 2001;

export const figureOfHero = (id: number): number => FIRST_HERO + id - 1;
export const figureOfFolk = (name: FolkName): number => FIRST_FOLK + folkNames.indexOf(name);

/** Whom a number shows. */
export function figure(number: number): { hero: number } | { folk: FolkName } | { soldier: number } {
  if (number >= FIRST_SOLDIER) return { soldier: number };
  const folk = folkNames[number - FIRST_FOLK];
  if (folk) return { folk };
  return number > ANYBODY ? { hero: number - FIRST_HERO + 1 } : { folk: 'magistrate' };
}
