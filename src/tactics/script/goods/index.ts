/** Commands that give, take and put on goods. */
import type { Commands } from '../commands';

export const goods: Commands = {};
