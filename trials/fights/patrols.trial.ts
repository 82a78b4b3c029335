/** Fights the small wars in which a player grows stronger after a defeat. He should win nearly all of them quickly. */
import { it } from 'vitest';
import { isChosen } from './only';
import { judgeCampaign } from './tries';
import { warStory } from './warStory';

const patrols = warStory.filter((trial) => trial.isOptional && isChosen(trial));
it.runIf(patrols.length)('tells how often each patrol is beaten', () => judgeCampaign(patrols));
