/** The buildings of the camp. They produce goods until their stores are full. */
import type { CampState } from '../../../src/net/routes/drill';
import { formulaIds } from '../../../src/state/formulaIds';
import type { CampRow } from '../../../src/state/rows';
import { begunAt, midnight, timeNow } from '../../clock';
import { type Player, perPlayer } from '../../Realm';
import { refuse } from '../../refuse';
import { heroes } from '../heroes/heroes';
import { formations } from '../heroes/lineup';
import { statistics } from '../heroes/strength';
import { openedAt } from '../openings';
import { formula } from '../tables';

/** Each building has two stores: one for its main goods and one for chests. */
export const SLOTS = [0, 1] as const;

interface Camp {
  level: number;
  /** The hero who works there; 0 for none. */
  hero: number;
  /** By store: the goods in it, and the time in milliseconds at which the next portion was begun. */
  stored: [number, number];
  since: [number, number];
}

/**
 * The buildings have worked since the morning of the day on which the drill was opened, so the first visit finds goods.
 */
const storedCamps = perPlayer(
  'camps',
  (player) => {
    const opened = openedAt(player, 'showManoeuvre');
    const first = opened === undefined ? timeNow() : midnight(opened);
    return {
      camps: Object.fromEntries(
        rowsOf(player.realm.tables.$soldierbuilding).map(({ id }): [number, Camp] => {
          return [id, { level: 1, hero: 0, stored: [0, 0], since: [first, first] }];
        }),
      ) as Record<number, Camp>,
    };
  },
  ({ camps }) => {
    for (const camp of Object.values(camps)) camp.since = [begunAt(camp.since[0]), begunAt(camp.since[1])];
  },
);

const rowsOf = (table: readonly (CampRow | null)[]) => table.filter((row) => row !== null);

/** The buildings with their stores as they were at the last visit. `campOf` brings them up to date. */
export const campsOf = (player: Player): Camp[] => Object.values(storedCamps(player).camps);

/**
 * For each store: the amount of a portion, the most that it holds, and the seconds for a portion. The hero's help is
 * included.
 */
export function yieldsOf(player: Player, row: CampRow, { level, hero }: Camp) {
  const record = hero ? heroes(player)[hero] : undefined;
  const { ints = 0, intsdef = 0 } = record ? statistics(player, record, formations(player).kept[0]) : {};
  const bonus = (id: number, names: object) =>
    record ? Math.floor(formula(player.realm, id, { ...names, buildingnowlevel: level })) : 0;
  const grown = (first: number, perLevel: number) => first + perLevel * (level - 1);
  return [
    {
      add: grown(row.Mainresourcesnumber, row.Mainresourcesnumberup) + bonus(formulaIds.campOutputByHero, { ints }),
      limit:
        grown(row.Mainresourcesnumberlimit, row.Mainresourcesnumberlimitup) +
        bonus(formulaIds.campRoomByHero, { intsdef }),
      seconds: row.Mainresourcestime,
    },
    {
      add: grown(row.Secondaryresourcesnumber, row.Secondaryresourcesnumberup),
      limit: grown(row.Secondaryresourcesnumberlimit, row.Secondaryresourcesnumberlimitup),
      seconds: row.Secondaryresourcestime,
    },
  ] as const;
}

/** A building with everything that it has produced by now. */
export function campOf(player: Player, id: number): Camp {
  const row = player.realm.tables.$soldierbuilding[id] ?? refuse('没有这座建筑');
  const camp = storedCamps(player).camps[id] ?? refuse('没有这座建筑');
  const yields = yieldsOf(player, row, camp);
  for (const slot of SLOTS) {
    const { add, limit, seconds } = yields[slot];
    const portions = Math.floor((timeNow() - camp.since[slot]) / (seconds * 1000));
    camp.stored[slot] = Math.max(camp.stored[slot], Math.min(limit, camp.stored[slot] + portions * add));
    camp.since[slot] += portions * seconds * 1000;
  }
  return camp;
}

/** The client expects the buildings in the order of the table. */
export const campData = (player: Player): CampState[] =>
  rowsOf(player.realm.tables.$soldierbuilding).map((row) => {
    const camp = campOf(player, row.id);
    const yields = yieldsOf(player, row, camp);
    const perSlot = (amountOf: (slot: 0 | 1) => number): [number, number] => [amountOf(0), amountOf(1)];
    return {
      campID: row.id,
      level: camp.level,
      // The client shows no portrait for this number.
      actorsid: camp.hero || -1,
      campAdd: perSlot((slot) => yields[slot].add),
      campItem: perSlot((slot) => camp.stored[slot]),
      campItemMax: perSlot((slot) => yields[slot].limit),
      remindTime: perSlot((slot) => {
        const { add, limit, seconds } = yields[slot];
        const portions = Math.max(0, Math.ceil((limit - camp.stored[slot]) / add));
        return portions && Math.ceil(portions * seconds - (timeNow() - camp.since[slot]) / 1000);
      }),
    };
  });
