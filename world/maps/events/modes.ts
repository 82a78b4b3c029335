/** Both kinds of realm share their maps. Whatever happens in one of them only, or in a way of its own, asks here. */
import { type Condition, holds } from './commands';
import type { When } from './events';
import { switches } from './variables';

export const IN_TACTICS = 'GameDataManager.getIsSRPG()';

/** Whether great battles are fought on a field here, and small fights are told. */
export const inTactics: Condition = holds(IN_TACTICS);

export const onlyInWars: When = { switch2Valid: true, switch2Id: switches.wars };
