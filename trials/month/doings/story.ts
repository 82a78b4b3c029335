/** Fights against the computer: the main story, soldiers and spirits on the maps, and the famous generals. */
import { generalAt } from '../../../server/player/fights/generals';
import { souls } from '../../../server/player/goods/goods';
import { heroes } from '../../../server/player/heroes/heroes';
import { dayOfLife } from '../../../server/player/profile';
import { randomBelow } from '../../../src/engine/base/random';
import { BattleType } from '../../../src/state/battleTypes';
import { mapIds } from '../../../src/state/ids';
import { offers } from '../../../world/index';
import { troopId } from '../../../world/tables/battle/troops';
import { places, towerGuardians } from '../../../world/tables/places';
import { levelIn, mapStory, troopIn } from '../../fights/mapStory';
import { passMinutes } from '../clock';
import { chanceToWin, type Visitor } from '../Visitor';

const TALK = 5;
/** Chance of a victory below which the visitor first looks for easier fights. */
const DARES = 0.6;
const SWEEPS = 20;
const SWEEP = 0.1;
const SPIRITS = ['spirit1', 'spirit2', 'spirit3'] as const;

export const placeLevel = (place: number) => places.find(({ id }) => id === place)?.level ?? 1;
const towns = places.filter(({ troops, spot }) => troops && spot).toSorted((a, b) => a.level - b.level);

/** The place with the strongest enemies that the visitor can beat well. */
export function placeToFight(visitor: Visitor) {
  const { level } = visitor;
  return towns.findLast((town) => town.level <= level + 1) ?? towns[0]!;
}

/**
 * The nearest spirits with shards that a hero of the line-up needs for his next star, or else with
 * shards of a new hero.
 */
function seeks(visitor: Visitor) {
  const [level, team, held, own] = [visitor.level, visitor.team, visitor.look(souls), visitor.look(heroes)];
  const { $dataTroops, $dataEnemies, $dataClasses } = visitor.player.realm.tables;
  const lacks = (id: number) => {
    const { nextClass, advance } = $dataClasses[own[id]!.classID]!;
    return nextClass > 0 && (held[id] ?? 0) < advance[0]!.count;
  };
  const met = towns
    .filter((town) => town.level <= level + 1)
    .reverse()
    .flatMap((town) =>
      SPIRITS.flatMap((role) => {
        const troop = troopId(town.id, role);
        if (!troop) return [];
        const { enemyId1, enemyId2 } = $dataTroops[troop]!;
        return { ...town, troop, shown: [enemyId1, enemyId2].flatMap((id) => $dataEnemies[id]!.soul || []) };
      }),
    );
  return (
    met.find(({ shown }) => shown.some((id) => team.includes(id) && lacks(id))) ??
    met.find(({ shown }) => shown.some((id) => !own[id]))
  );
}

/** Fights once: half of the time with soldiers, half with spirits whose shards are needed. */
export async function roams(visitor: Visitor): Promise<void> {
  const { id, level } = placeToFight(visitor);
  const spirits = randomBelow(2) ? seeks(visitor) : null;
  if (spirits)
    await visitor.fights(BattleType.STORY, chanceToWin(visitor.level - spirits.level), {
      mapID: spirits.id,
      troopID: spirits.troop,
    });
  else await visitor.fights(BattleType.ENCOUNTER, chanceToWin(visitor.level - level), { mapID: id });
}

/** Continues the main story until the given number of minutes is left. */
export async function goesOn(visitor: Visitor, until: number): Promise<void> {
  while (visitor.left > until + TALK && visitor.step < mapStory.length) {
    const next = mapStory[visitor.step]!;
    const { place, times = 1, ends } = next;
    const troopID = troopIn(next);
    const enemyLevel = levelIn(next, visitor.level);
    const chance = chanceToWin(visitor.level - enemyLevel);
    if (troopID && chance < DARES) {
      await roams(visitor);
      continue;
    }
    let won = 0;
    const { left } = visitor;
    while (
      troopID &&
      won < times &&
      (await visitor.fights(BattleType.STORY, chance, { mapID: place, troopID, enemyLevel }))
    )
      won += 1;
    if (troopID && won < times) {
      // A fight that the server refuses takes no time, so the visitor would ask for it for ever.
      if (visitor.left === left) throw new Error(`${next.name}: map ${place} has no such opponent`);
      continue;
    }
    if (ends) {
      await passMinutes(TALK);
      const taskID = `main${ends.join('-')}`;
      const { map: mapID = place, day = 1 } = offers.tasks[taskID]!;
      // The next chapter opens on a later day.
      if (visitor.look(dayOfLife) < day) return;
      visitor.ask('game/completetask', { taskID, mapID });
    }
    visitor.step += 1;
  }
}

/** Fights the general who defends the town. */
export async function meetsGenerals(visitor: Visitor): Promise<void> {
  const { id, level } = placeToFight(visitor);
  const troopID = troopId(id, 'general');
  for (let time = 0; troopID && time < 3 && visitor.left > 0; time++)
    if (!(await visitor.fights(BattleType.CITY, chanceToWin(visitor.level - level), { mapID: id, troopID }))) return;
}

/**
 * Climbs the tower: fights the same guardian, who grows with each defeat, until the visitor loses. Then takes the day's
 * sweeps, which beat the guardian without a fight.
 */
export async function climbsTower(visitor: Visitor): Promise<void> {
  const place = { mapID: mapIds.tower, eventID: 1 };
  const troopID = troopId(towerGuardians[0], 'guard');
  for (let time = 0; time < visitor.habits.minutes / 10 && visitor.left > 0; time++) {
    const { count = 0 } = visitor.look((player) => generalAt(player, place) ?? null) ?? {};
    if (!(await visitor.fights(BattleType.GENERAL, chanceToWin(visitor.level - count - 1), { ...place, troopID })))
      break;
  }
  let swept = 0;
  while (swept < SWEEPS && visitor.ask('tianti/sweepnpc', { ...place, troopID })) swept += 1;
  await passMinutes(swept * SWEEP);
}
