/** Things for the other side: any enemy can be hit by a thrown thing, but only the spirits of heroes take gifts. */
import { ObjectManager } from '../../state/ObjectManager';
import type { ItemRow } from '../../state/rows';

/** True for a thing that makes a hero like the giver more. */
export const isGift = ({ likingUp }: ItemRow): boolean => likingUp > 0;

export const reachedByItem = (item: ItemRow) =>
  ObjectManager.$gameTroop.members().filter((enemy) => enemy.isAlive() && (!isGift(item) || enemy.isSoul()));
