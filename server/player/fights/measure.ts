/**
 * Estimates how strong a team is. The client fights alone and only reports who has won. So a victory is paid no better
 * than the strongest enemies that such a team has ever beaten. Honest players never reach this limit.
 */
import { clamp } from '../../../src/engine/base/num';
import type { HeroResult } from '../../../src/net/routes/records';
import { BattlerCodes, EXPERIENCE_OF_ALL, TurnGain } from '../../../src/state/battlerCodes';
import type { HeroRecord } from '../../../src/state/rows';
import { MOST_ROUNDS } from '../../../src/state/sharedRules';
import type { Player } from '../../Realm';
import { heroOf, newHero } from '../heroes/heroes';
import { combatPower, sumOfTraits, traitsOf } from '../heroes/strength';

const sum = (player: Player, team: readonly HeroRecord[]) =>
  team.reduce((total, hero) => total + combatPower(player, hero), 0);

export const teamPower = (player: Player, team: readonly number[]): number =>
  sum(
    player,
    team.map((id) => heroOf(player, id)),
  );

/** The team's strength, compared with the same heroes at this level without training and gear. */
function besidePlain(player: Player, team: readonly number[], level: number): number {
  const plain = team.map((id) => ({ ...newHero(player, id), lv: level }));
  return teamPower(player, team) / (sum(player, plain) || 1);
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

/** Codes and numbers of traits that bring experience: a part of it on top, for the hero or for his team, and points. */
const [PART, PART_FOR_ALL, POINTS_EACH_ROUND] = [
  [BattlerCodes.TRAIT_SPARAM, 9],
  [BattlerCodes.TRAIT_ALL_ADDITION, EXPERIENCE_OF_ALL],
  [BattlerCodes.TRAIT_EVERY_TURN_REC, TurnGain.EXPERIENCE],
] as const;

/**
 * What the traits of a team add to the experience for a victory, by hero: a factor, and points. Only the client knows
 * how many rounds it took, and so how many points a hero has gathered.
 */
export function learningOf(player: Player, team: readonly number[], results: readonly HeroResult[]) {
  const traits = new Map(team.map((id) => [id, traitsOf(player, heroOf(player, id))]));
  const forAll = sumOfTraits([...traits.values()].flat(), ...PART_FOR_ALL);
  const [rates, gathered] = [new Map<number, number>(), new Map<number, number>()];
  for (const [id, own] of traits) {
    const told = results.find(({ actorID }) => actorID === id)?.addedExp ?? 0;
    rates.set(id, 1 + sumOfTraits(own, ...PART) + forAll);
    gathered.set(id, clamp(told, 0, sumOfTraits(own, ...POINTS_EACH_ROUND) * MOST_ROUNDS));
  }
  return { rates, gathered };
}
