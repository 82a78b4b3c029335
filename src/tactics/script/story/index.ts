/** Commands of story scenes and of duels. */
import type { Commands } from '../commands';

export const story: Commands = {};
