/** Commands that steer a script: blocks, tests of flags, waits, jumps. */
import type { Commands } from '../commands';

export const flow: Commands = {};
