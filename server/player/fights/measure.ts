/**
 * Estimates how strong a team is. The client fights alone and only reports who has won. So a victory is paid no better
 * than the strongest enemies that such a team has ever beaten. Honest players never reach this limit.
 */
import { clamp } from '../../../src/engine/base/num';
import type { HeroRecord } from '../../../src/state/rows';
import type { Player } from '../../Realm';
import { heroOf, newHero } from '../heroes/heroes';
import { combatPower } from '../heroes/strength';

const sum = (player: Player, team: readonly HeroRecord[]) =>
  team.reduce((total, hero) => total + combatPower(player, hero), 0);

export const powerOf = (player: Player, team: readonly number[]): number =>
  sum(
    player,
    team.map((id) => heroOf(player, id)),
  );

/** The team's strength, compared with the same heroes at this level without training and gear. */
function besidePlain(player: Player, team: readonly number[], level: number): number {
  const plain = team.map((id) => ({ ...newHero(player, id), lv: level }));
  return powerOf(player, team) / (sum(player, plain) || 1);
}

/**
 * A victory is paid in full if plain heroes of the enemies' level would be at most this many times as strong as the
 * team. In trials, teams have won up to a factor of three against soldiers, and of two against generals.
 */
const FARTHEST = 4;

/** The enemies' level, but no higher than this team could beat. */
export const beatenLevel = (player: Player, team: readonly number[], level: number): number =>
  Math.max(1, Math.floor(level * Math.min(1, besidePlain(player, team, level) * FARTHEST)));

/** The chance to beat soldiers while the player is away: certain at the team's own level, 0 far above it. */
export const oddsAgainst = (player: Player, team: readonly number[], level: number): number =>
  clamp((besidePlain(player, team, level) - 0.4) * 2, 0, 1);
