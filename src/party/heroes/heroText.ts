/** Texts for screens about a hero's growth. */
import { Functions } from '../../state/Functions';
import type { Game_Actor } from './Game_Actor';

const TEXTS = 109;

export const heroText = (index: number, standard: string) => Functions.getMultilingualString(TEXTS, index, standard);

/** A hero's experience within his level, and how much of it he has. Nothing comes after the highest level. */
export function experienceOf(hero: Game_Actor): { words: string; share: number } {
  if (hero.level >= hero.maxLevel()) return { words: '已满级', share: 1 };
  const start = hero.currentLevelExp();
  const [gained, needed] = [hero.currentExp() - start, hero.nextLevelExp() - start];
  return { words: `${gained}/${needed}`, share: gained / needed };
}
