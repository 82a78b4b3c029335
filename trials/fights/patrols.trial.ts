/** The small wars that make stronger whoever has lost a great one: he wins nearly all of them, and soon. */
import { it } from 'vitest';
import { judgeCampaign } from './tries';

it('tells how often each patrol is beaten', () => judgeCampaign(({ isOptional = false }) => isOptional));
