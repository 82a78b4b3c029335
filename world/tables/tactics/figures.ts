/** Numbers of the figures on the stage of stories. Every person has figure 1 until the story gives him his own. */
import { type FolkName, folkNames } from '../../art/people/townsfolk';

export const ANYBODY = 1;
const FIRST_HERO = 2;
const FIRST_FOLK = 500;
/** First number of the soldiers' figures, which are those of their sheets. */
const FIRST_SOLDIER = 2001;

export const figureOfHero = (id: number): number => FIRST_HERO + id - 1;
export const figureOfFolk = (name: FolkName): number => FIRST_FOLK + folkNames.indexOf(name);

/** Finds the person whom a figure shows. */
export function figure(number: number): { hero: number } | { folk: FolkName } | { soldier: number } {
  if (number >= FIRST_SOLDIER) return { soldier: number };
  const folk = folkNames[number - FIRST_FOLK];
  if (folk) return { folk };
  return number > ANYBODY ? { hero: number - FIRST_HERO + 1 } : { folk: 'magistrate' };
}
