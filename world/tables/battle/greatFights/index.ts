/** The great fights, by the names of the opponents. */
import { bowang } from './bowang';
import { changban } from './changban';
import { coalition } from './coalition';
import type { Fighter, GreatFight } from './GreatFight';
import { guandu } from './guandu';
import { redCliffs } from './redCliffs';
import { turbans } from './turbans';

export const greatFights = {
  ...turbans,
  ...coalition,
  ...guandu,
  ...bowang,
  ...changban,
  ...redCliffs,
} satisfies Record<string, GreatFight>;

const everybody = Object.values<GreatFight>(greatFights).flatMap(({ front = [], middle = [], back = [] }) => [
  ...front,
  ...[middle].flat(),
  ...back,
]);
/** Fighters who differ from others of their kind, and so have rows of their own. */
export const fighters: readonly Fighter[] = [
  ...new Set(everybody.filter((one): one is Fighter => typeof one !== 'string')),
];
