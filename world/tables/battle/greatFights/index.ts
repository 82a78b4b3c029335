/** The great fights by the names of those who are fought. */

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
/** Those who are more there than the others of their kind. */
export const fighters: readonly Fighter[] = [
  ...new Set(everybody.filter((one): one is Fighter => typeof one !== 'string')),
];
