/**
 * What a team can do. The client alone fights and tells who has won; what a victory is worth ends where no team like this one
 * has ever won, so that nobody gets farther by a claim than by playing. Honest players never notice it.
 */
import { clamp } from '../../../src/engine/base/num';
import type { HeroRecord } from '../../../src/state/rows';
import type { Player } from '../../Realm';
import { heroOf, newcomer } from '../heroes/heroes';
import { combatPower } from '../heroes/strength';

const sum = (player: Player, team: readonly HeroRecord[]) =>
  team.reduce((total, hero) => total + combatPower(player, hero), 0);

export const powerOf = (player: Player, team: readonly number[]): number =>
  sum(
    player,
    team.map((id) => heroOf(player, id)),
  );

/** How strong a team is beside the same heroes at a level, as long as nobody has trained them. */
function besidePlain(player: Player, team: readonly number[], level: number): number {
  const plain = team.map((id) => ({ ...newcomer(player, id), lv: level }));
  return powerOf(player, team) / (sum(player, plain) || 1);
}

/**
 * In trials teams have beaten soldiers up to a level at which they would have been three times as strong themselves, and
 * generals up to one at which they would have been twice as strong.
 */
const FARTHEST = 4;

/** The level of enemies, or the highest one that this team might beat. */
export const beatenLevel = (player: Player, team: readonly number[], level: number): number =>
  Math.max(1, Math.floor(level * Math.min(1, besidePlain(player, team, level) * FARTHEST)));

/** How sure soldiers of a level are beaten while nobody looks: always at the team's own level, never far above. */
export const oddsAgainst = (player: Player, team: readonly number[], level: number): number =>
  clamp((besidePlain(player, team, level) - 0.4) * 2, 0, 1);
