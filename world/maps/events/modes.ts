/** Both kinds of realm share their maps. Whatever happens in one of them only, or in a way of its own, asks here. */
import { type Condition, holds } from './commands';
import type { When } from './events';

export const IN_TACTICS = 'GameDataManager.getIsSRPG()';

/** Whether great battles are fought on a field here, and small fights are told. */
export const inTactics: Condition = holds(IN_TACTICS);

/** Game switch: pages can't ask, so it is turned on for whoever comes into a realm of wars. */
export const WARS = 24;
export const onlyInWars: When = { switch2Valid: true, switch2Id: WARS };
