/** Ids of an enemy's equipment, slot by slot. */
import type { EnemyRow } from '../../state/rows';

export const gearOfEnemy = ({ weapon, armor, horse, book, accessory, assistant }: EnemyRow): number[] => [
  weapon,
  armor,
  horse,
  book,
  accessory,
  assistant,
];
