/**
 * On the realm of wars nobody fights in line for a story: a battle command there leads to the field of its troop, and needs
 * heroes who have been picked for it. Every other fight of a map stands behind the question which realm this is.
 */
import type { Command } from '../../src/state/rows';
import { inTactics } from '../maps/events/modes';
import type { Maps } from './maps';
import type { Problem } from './Problem';

const [FIGHT, IF, ELSE, SCRIPT] = [301, 111, 411, 355];

/** Troops that are met on that realm without anybody to lead against them. */
function unledFights(list: readonly Command[]): number[] {
  /** By level: whether only other realms come here. */
  const elsewhere: boolean[] = [];
  const asked: boolean[] = [];
  return list.flatMap(({ code, indent, parameters }, index) => {
    elsewhere.length = indent + 1;
    if (code === IF) asked[indent] = parameters[1] === inTactics[1];
    if (code === ELSE) elsewhere[indent + 1] = !!asked[indent];
    if (code !== FIGHT || elsewhere.includes(true)) return [];
    const before = list[index - 1];
    const isLed = before?.code === SCRIPT && before.parameters[0] === `Command.BattleConfig(${parameters[1]})`;
    return isLed ? [] : [Number(parameters[1])];
  });
}

export const checkWars = (maps: Maps): Problem[] =>
  [...maps].flatMap(([id, { displayName, events }]) =>
    events.flatMap((event) =>
      (event?.pages ?? [])
        .flatMap(({ list }) => unledFights(list))
        .map((troop) => ({
          table: `map ${id} ${displayName}`,
          text: `event ${event!.id} "${event!.name}": fights troop ${troop} in line also on the realm of wars`,
        })),
    ),
  );
