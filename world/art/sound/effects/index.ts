/** All effects by name. */
import type { Effect } from './Effect';
import { fight } from './fight';
import { hands } from './hands';
import { powers } from './powers';
import { surroundings } from './surroundings';

export const effects = { ...hands, ...fight, ...powers, ...surroundings } satisfies Record<string, Effect>;

export type EffectName = keyof typeof effects;
