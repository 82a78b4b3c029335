/**
 * Checks the fights of the maps for the realm of wars. There, a fight of a story takes place on the field of its troop,
 * and the player must have chosen heroes before it. All other fights must stand in a branch for the other kind of
 * realm.
 */
import { Code } from '../../src/state/commandCodes';
import type { EventCommand } from '../../src/state/rows';
import { inTactics } from '../maps/events/modes';
import type { Maps } from './maps';
import type { Problem } from './Problem';

/** Troops that a player on the realm of wars would meet without having chosen heroes. */
function unledFights(list: readonly EventCommand[]): number[] {
  /** By level of the branches: true inside a branch for the other kind of realm. */
  const elsewhere: boolean[] = [];
  const asked: boolean[] = [];
  return list.flatMap(({ code, indent, parameters }, index) => {
    elsewhere.length = indent + 1;
    if (code === Code.IF) asked[indent] = parameters[1] === inTactics[1];
    if (code === Code.ELSE) elsewhere[indent + 1] = !!asked[indent];
    if (code !== Code.FIGHT || elsewhere.includes(true)) return [];
    const before = list[index - 1];
    const isLed =
      before?.code === Code.SCRIPT && before.parameters[0] === `Command.BattleConfig(${parameters[1]}, true)`;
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
