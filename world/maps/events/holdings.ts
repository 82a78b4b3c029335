/** Fields, fruit trees and small mines that heroes can hold, once whoever sits there has been driven away. */
import type { ThingName } from '../../art/places/tiles/things';
import { farmPlans } from '../../offers/farms';
import type { Spot } from '../land/Land';
import { tells } from './commands';
import { type EventPlan, event, page } from './events';

/** By the numbers that the game knows for kinds of farms. */
const FIELD = 1;
const FIRST_MINE = 10;
const looks = (kind: number): ThingName => (kind === FIELD ? 'haystack' : kind < FIRST_MINE ? 'berryBush' : 'rock');

export function holding(_place: number, at: Spot, kind: number): EventPlan {
  const { name } = farmPlans[kind]!;
  return event(
    name,
    at,
    page({ thing: looks(kind), does: tells(`${name}，长势正好。\n几个泼皮守着，说是等东家来收。`) }),
  );
}
