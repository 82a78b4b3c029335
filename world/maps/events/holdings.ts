/** Fields, fruit trees and small mines that heroes can hold, once whoever sits there has been driven away. */
import type { ThingName } from '../../art/places/tiles/things';
import { farmPlans } from '../../offers/farms';
import { troopId } from '../../tables/battle/troops';
import type { Spot } from '../land/Land';
import { asks, battle, holds, script, story, tells, when } from './commands';
import { type EventPlan, event, page } from './events';

/** By the numbers that the game knows for kinds of farms. */
const FIELD = 1;
const FIRST_MINE = 10;
const looks = (kind: number): ThingName => (kind === FIELD ? 'haystack' : kind < FIRST_MINE ? 'berryBush' : 'rock');

export function holding(place: number, at: Spot, kind: number): EventPlan {
  const { name, hours } = farmPlans[kind]!;
  const take = asks(tells(`${name}，派武将驻守${hours}个时辰便有收成。\n只是眼下，被几个泼皮占着。`), {
    派人占领: story(
      script(`ScreenManager.getScreen('FarmFormationLayer').setIsInFarm(${kind})`),
      battle(troopId(place, 'wanderers'), {}),
    ),
    再说罢: [],
  });
  const does = when(
    holds('$gameFarms.isFarmming()'),
    script(`ScreenManager.getScreen('FarmInfoLayer').displayScreen(${kind})`),
    take,
  );
  return event(name, at, page({ thing: looks(kind), does }));
}
