/** Commands that look at the course of a battle, and those that end it. */
import type { Commands } from '../commands';

export const conditions: Commands = {};
