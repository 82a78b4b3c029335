/**
 * People and places that every great city has: guards and gates,
 * shops and beds, a courier, a general on his drill ground.
 */
import type { MapRecord } from '../../../src/state/rows';
import { shopIds } from '../../tables/features/shops';
import { places } from '../../tables/places';
import { type City, DRILL_REGION } from '../land/city';
import type { Spot } from '../land/Land';
import { asks, says } from './commands';
import { actor, appears, type EventPlan, folk, type Person, person, soldier, type When } from './events';
import { type Challenge, fights, general, roaming, stele } from './fights';
import { holding } from './holdings';
import { entrance } from './interiors';
import { passages } from './passages';
import { courierAt, forges, guards, innkeeper, keeper, musters } from './services';

interface Voices {
  smith: string;
  apothecary: string;
  guard: Person;
  /** Words of the guards, in turn from gate to gate. */
  guards: readonly string[];
  general: Challenge;
  /** The officer who drills the soldiers, and the words with which he offers a fight: always, or until a moment. */
  captain: readonly [who: Person, greeting: string, later?: readonly [since: When, greeting: string]];
  /** Kinds of the two farms that heroes can hold there. */
  holdings: readonly [number, number];
  /** Words of the soldiers on the drill ground. */
  recruits: readonly [string, string];
}

const smith = folk('smith', '铁匠');

export function cityLife(
  place: number,
  { open, stands: at, guards: watches, doors }: City,
  voices: Voices,
): EventPlan[] {
  const [captain, call, later] = voices.captain;
  const offers = (words: string) =>
    asks(says(captain, words), {
      切磋: fights(place, 'patrol', { lost: says(captain, '承让，承让。') }),
      西园点兵: musters,
      告辞: [],
    });
  const [kind = '山贼'] = places.find(({ id }) => id === place)!.troops ?? [];
  const [first, second] = voices.holdings;
  const [whisper, murmur] = voices.recruits;
  const recruit = (spot: Spot, words: string) => person(soldier(kind), spot, { faces: 8, habit: 'waits' }, words);
  return [
    ...passages(place),
    ...doors.flatMap(({ house, at: [x, foot] }) => entrance(place, house, x, foot)),
    ...guards(
      open.flatMap((side) => watches[side] ?? []),
      voices.guard,
      ...voices.guards,
    ),
    courierAt(place, at.courier),
    actor(smith, at.smith, {}, forges(smith, voices.smith)),
    keeper(folk('doctor', '药铺掌柜'), at.apothecary, shopIds.apothecary, voices.apothecary),
    innkeeper(folk('innkeeper', '客栈掌柜'), at.innkeeper),
    general(place, at.general, voices.general),
    stele(place, at.stele),
    actor(captain, at.captain, {}, offers(call), ...(later ? [appears(captain, {}, offers(later[1]), later[0])] : [])),
    holding(place, at.holding1, first),
    holding(place, at.holding2, second),
    recruit(at.recruit1, whisper),
    recruit(at.recruit2, murmur),
  ];
}

/** Chance fights of a city. They happen on the drill ground only; the streets are safe. */
export const sparring = (place: number): MapRecord['encounterList'] =>
  roaming(place).map((entry) => ({ ...entry, regionSet: [DRILL_REGION] }));
