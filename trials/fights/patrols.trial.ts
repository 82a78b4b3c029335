/** Fights the small wars in which a player grows stronger after a defeat. He should win nearly all of them quickly. */
import { it } from 'vitest';
import { judgeCampaign } from './tries';

it('tells how often each patrol is beaten', () => judgeCampaign(({ isOptional = false }) => isOptional));
