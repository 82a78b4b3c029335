/** The usual order of heroes in lists: the leader, the heroes in the line-up, and the others. */
import { Functions } from '../../state/Functions';
import type { Hero } from './roster/HeroMainData';

export const inListOrder = (heroes: readonly Hero[]): Hero[] =>
  [Functions.getRoduvedActors(heroes), Functions.getFormationActors(heroes), Functions.getNormalActors(heroes)].flatMap(
    (group) => Functions.sortActorData(group) as Hero[],
  );
