/** Things for the other side: anything can be thrown at them, but only the spirits of heroes take gifts. */
import { ObjectManager } from '../../state/ObjectManager';
import type { ItemRow } from '../../state/rows';

/** Brings a hero closer to whoever gives it. */
export const isGift = ({ likingUp }: ItemRow): boolean => likingUp > 0;

export const reachedByItem = (item: ItemRow) =>
  ObjectManager.$gameTroop.members().filter((enemy) => enemy.isAlive() && (!isGift(item) || enemy.isSoul()));
