/**
 * Fights every war of the story many times, with the heroes, levels and gear that a player has by then. The computer
 * leads both sides, and then a player who thinks leads the own one. Prints the share of victories. `ONLY=赤壁 TRIALS=100`
 * tries one war more often.
 */
import { it } from 'vitest';
import { isChosen } from './only';
import { throughMapStory } from './player';
import { enterRealm, judge, judgeCampaign, tries } from './tries';
import { onMaps, warStory } from './warStory';

const campaign = warStory.filter((trial) => !trial.isOptional && isChosen(trial));
it.runIf(campaign.length)('tells how often each war of the campaign is won', () => judgeCampaign(campaign));

const others = onMaps.filter(isChosen);
it.runIf(others.length)('tells how often those of the map realms are won', () => {
  enterRealm('map');
  const rows: ReturnType<typeof tries>[] = [];
  for (const [{ name }, player] of throughMapStory())
    for (const trial of others) if (trial.at === name) rows.push(tries(trial, player));
  judge(rows);
});
