/** All items, each with its own id. */
import { manorThings } from './crops';
import { keepsakes } from './keepsakes';
import { materials } from './materials';
import { medicines } from './medicines';
import { ruses } from './ruses';
import type { Thing } from './Thing';

export const things: readonly Thing[] = [...medicines, ...materials, ...keepsakes, ...manorThings, ...ruses];
