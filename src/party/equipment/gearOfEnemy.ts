/** Ids of an enemy's equipment by slot. */
import type { EnemyRow } from '../../state/rows';

export const gearOfEnemy = ({ weapon, armor, horse, book, accessory, assistant }: EnemyRow): number[] => [
  weapon,
  armor,
  horse,
  book,
  accessory,
  assistant,
];
