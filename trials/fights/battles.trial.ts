/**
 * Every war of the story fought by the computer on both sides, with the heroes, levels and gear that a player has when he
 * comes to it, and once more by somebody who thinks. Tells the share of victories. `ONLY=赤壁 TRIALS=100` looks at one more
 * closely.
 */
import { it } from 'vitest';
import { throughMapStory } from './player';
import { enter, judge, judgeCampaign, tries } from './tries';
import { onMaps } from './warStory';

it('tells how often each war of the campaign is won', () => judgeCampaign(({ isOptional }) => !isOptional));

it('tells how often those of the map realms are won', () => {
  enter('map');
  const rows: ReturnType<typeof tries>[] = [];
  for (const [{ name }, player] of throughMapStory())
    for (const trial of onMaps) if (trial.at === name) rows.push(tries(trial, player));
  judge(rows);
});
