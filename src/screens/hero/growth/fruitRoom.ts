/** How many fruits a hero can still take: some share their room with others. */
import { Functions } from '../../../state/Functions';
import type { Hero } from '../roster/HeroMainData';
import type { Fruit } from './readers';

/** Raises the shown value; all of its kind share one room, which grows with the hero's level. */
export const isShown = ({ attribute }: Fruit) => attribute === 'show';

export function roomFor(hero: Hero, fruit: Fruit, all: readonly Fruit[]): { used: number; cap: number } {
  if (isShown(fruit))
    return { used: hero.getAttributeFruitNumber(), cap: Number(Functions.getAtrributeLevelLimit()) * hero._level };
  const eaten = ({ id }: Fruit) => hero.fruitObj?.[id]?.count ?? 0;
  const sharing = fruit.limittype ? all.filter(({ limittype }) => limittype === fruit.limittype) : [fruit];
  return { used: sharing.reduce((sum, other) => sum + eaten(other), 0), cap: fruit.limit };
}
