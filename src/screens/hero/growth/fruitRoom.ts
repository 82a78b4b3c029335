/** Counts the fruits that a hero can still take. Some kinds share their limit. */
import { Functions } from '../../../state/Functions';
import type { Hero } from '../roster/HeroMainData';
import type { Fruit } from './readers';

/** True for fruit that raises the shown value. All such fruits share one limit, which grows with the hero's level. */
export const isShown = ({ attribute }: Fruit) => attribute === 'show';

export function roomFor(hero: Hero, fruit: Fruit, fruits: readonly Fruit[]): { used: number; cap: number } {
  if (isShown(fruit))
    return { used: hero.getAttributeFruitNumber(), cap: Number(Functions.getAtrributeLevelLimit()) * hero._level };
  const eaten = ({ id }: Fruit) => hero.fruitObj?.[id]?.count ?? 0;
  const sharing = fruit.limittype ? fruits.filter(({ limittype }) => limittype === fruit.limittype) : [fruit];
  return { used: sharing.reduce((sum, other) => sum + eaten(other), 0), cap: fruit.limit };
}
