/** What lies in a script's file behind the codes of these commands. */
import type { Layouts } from '../record';

export const story: Layouts = {};
