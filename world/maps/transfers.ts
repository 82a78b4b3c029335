/** Finds the places to which the events of a map send the player. */
import { Code } from '../../src/state/commandCodes';
import type { EventRecord } from '../../src/state/rows';

export interface Target {
  map: number;
  x: number;
  y: number;
  /** The player's direction, as on a number pad. Without one, he looks as before. */
  faces?: number;
}

const transfers = ({ pages }: EventRecord) =>
  pages.flatMap(({ list }) => list).filter(({ code }) => code === Code.TRAVEL);

/** Transfers to fixed places. Those by variables lead back to the player's last place, and are left out. */
export const transfersOf = (event: EventRecord): Target[] =>
  transfers(event).flatMap(({ parameters: [byVariable, map, x, y, faces] }) =>
    byVariable ? [] : [{ map, x, y, faces } as Target],
  );
export const leadsBack = (event: EventRecord) => transfers(event).some(({ parameters: [byVariable] }) => byVariable);
