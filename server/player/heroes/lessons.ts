/** Who learns from stories and notices. */
import { LEADER } from '../../../src/state/ids';
import type { RewardObject } from '../../../src/state/rows';
import { offers } from '../../../world/index';
import type { Player } from '../../Realm';
import { wars } from '../fights/wars';
import { usableExperience } from './heroes';
import { teamOf } from './lineup';

/** The heroes whom the player leads: those in the line-up, or in the last war on realms of wars. */
const ledBy = (player: Player): readonly number[] =>
  offers.modes[player.realm.mode].fightsInLine ? teamOf(player) : (wars(player).team ?? []);

/**
 * A reward as this player gets it: what a companion would learn who stands aside goes to somebody whom the player leads
 * in his place. The leader always learns, because nobody passes his level.
 */
export function teachesTeam<Reward extends RewardObject>(player: Player, reward: Reward): Reward {
  if (!reward.exp) return reward;
  const team = ledBy(player);
  const taught = reward.exp.map(({ id }) => id);
  const others = team.filter((id) => !taught.includes(id));
  const learns = (id: number) => id === LEADER || team.includes(id);
  return {
    ...reward,
    exp: reward.exp.map(({ id, count }) => ({ id: learns(id) ? id : (others.shift() ?? id), count })),
  };
}

/** A reward as the book shows it before it is paid: with the experience that the heroes can really use. */
export function promised<Reward extends RewardObject>(player: Player, reward: Reward): Reward {
  const taught = teachesTeam(player, reward);
  return taught.exp ? { ...taught, exp: usableExperience(player, taught.exp) } : taught;
}
