/** Things for the other side are gifts: only the spirits of heroes take them. */
import { ObjectManager } from '../../state/ObjectManager';
import type { ItemRow } from '../../state/rows';

/** True for a thing that makes a hero like the giver more. */
export const isGift = ({ likingUp }: ItemRow): boolean => likingUp > 0;

export const spirits = () => ObjectManager.$gameTroop.members().filter((enemy) => enemy.isAlive() && enemy.isSoul());
