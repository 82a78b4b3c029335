/** Everything that a player can own, one thing for each id. */
import { manorThings } from './crops';
import { keepsakes } from './keepsakes';
import { materials } from './materials';
import { medicines } from './medicines';
import { ruses } from './ruses';
import type { Thing } from './Thing';

export const things: readonly Thing[] = [...medicines, ...materials, ...keepsakes, ...manorThings, ...ruses];
