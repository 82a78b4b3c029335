/** Conditions for the two kinds of realm. Both share their maps, so a story that differs between them asks here. */
import { type Condition, holds } from './commands';
import type { When } from './events';
import { switches } from './variables';

export const IN_TACTICS = 'GameDataManager.getIsSRPG()';

/** Whether this is the tactics mode: great battles are fought on a field, and small fights are only told. */
export const inTactics: Condition = holds(IN_TACTICS);

export const onlyInWars: When = { switch2Valid: true, switch2Id: switches.wars };
