/** Commands that calculate, compare and move values. */
import type { Commands } from '../commands';

export const values: Commands = {};
