/** Items that are used on enemies are gifts. Only spirits of heroes accept them. */
import { ObjectManager } from '../../state/ObjectManager';
import type { ItemRow } from '../../state/rows';

/** True for an item that increases the affection of a hero. */
export const isGift = ({ likingUp }: ItemRow): boolean => likingUp > 0;

export const spirits = () => ObjectManager.$gameTroop.members().filter((enemy) => enemy.isAlive() && enemy.isSoul());
