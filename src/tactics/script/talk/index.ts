/** Commands that speak: conversations, notices, choices. */
import type { Commands } from '../commands';

export const talk: Commands = {};
