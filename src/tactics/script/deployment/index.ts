/** Commands that set a battle up: its conditions and who stands where. */
import type { Commands } from '../commands';

export const deployment: Commands = {};
