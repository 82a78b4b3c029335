/** Sheets with eight people each, in this order. */
import type { FolkName } from '../townsfolk';

export const crowds: Readonly<Record<string, readonly FolkName[]>> = {
  townsfolk: ['farmer', 'peddler', 'boy', 'girl', 'innkeeper', 'smith', 'elder', 'maiden'],
  court: ['magistrate', 'scholar', 'captain', 'matron', 'singer', 'healer', 'monk', 'courier'],
  soldiers: ['guard', 'guardWei', 'guardShu', 'guardWu', 'captain', 'turban', 'bandit', 'farmhand'],
};
