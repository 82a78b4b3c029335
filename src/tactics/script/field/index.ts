/** Commands for the field itself: its opening, weather, barriers, marks, pictures of units. */
import type { Commands } from '../commands';

export const field: Commands = {};
