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

export const levelOf = (place: number) => places.find(({ id }) => id === place)?.level ?? 1;
const towns = places.filter(({ troops, spot }) => troops && spot).toSorted((a, b) => a.level - b.level);

/** The place with the strongest enemies that the visitor can beat well. */
export function hunts(one: Visitor) {
  const { level } = one;
  return towns.findLast((town) => town.level <= level + 1) ?? towns[0]!;
}

/**
 * The nearest spirits with shards that a hero of the line-up needs for his next star, or else with shards of a new hero.
 */
function seeks(one: Visitor) {
  const [level, team, held, own] = [one.level, one.team, one.look(souls), one.look(heroes)];
  const { $dataTroops, $dataEnemies, $dataClasses } = one.player.realm.tables;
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
export async function roams(one: Visitor): Promise<void> {
  const { id, level } = hunts(one);
  const spirits = randomBelow(2) ? seeks(one) : null;
  if (spirits)
    await one.fights(BattleType.STORY, chanceToWin(one.level - spirits.level), {
      mapID: spirits.id,
      troopID: spirits.troop,
    });
  else await one.fights(BattleType.ENCOUNTER, chanceToWin(one.level - level), { mapID: id });
}

/** Continues the main story until the given number of minutes is left. */
export async function goesOn(one: Visitor, until: number): Promise<void> {
  while (one.left > until + TALK && one.step < mapStory.length) {
    const next = mapStory[one.step]!;
    const { place, times = 1, ends } = next;
    const troopID = troopIn(next);
    const enemyLevel = levelIn(next, one.level);
    const chance = chanceToWin(one.level - enemyLevel);
    if (troopID && chance < DARES) {
      await roams(one);
      continue;
    }
    let won = 0;
    while (
      troopID &&
      won < times &&
      (await one.fights(BattleType.STORY, chance, { mapID: place, troopID, enemyLevel }))
    )
      won += 1;
    if (troopID && won < times) continue;
    if (ends) {
      await passMinutes(TALK);
      const taskID = `main${ends.join('-')}`;
      const { map: mapID = place, day = 1 } = offers.tasks[taskID]!;
      // The next chapter opens on a later day.
      if (one.look(dayOfLife) < day) return;
      one.ask('game/completetask', { taskID, mapID });
    }
    one.step += 1;
  }
}

/** Fights the general who defends the town. */
export async function meetsGenerals(one: Visitor): Promise<void> {
  const { id, level } = hunts(one);
  const troopID = troopId(id, 'general');
  for (let time = 0; troopID && time < 3 && one.left > 0; time++)
    if (!(await one.fights(BattleType.CITY, chanceToWin(one.level - level), { mapID: id, troopID }))) return;
}

/**
 * Climbs the tower: fights the same guardian, who grows with each defeat, until the visitor loses. Then takes the day's
 * sweeps, which beat the guardian without a fight.
 */
export async function climbsTower(one: Visitor): Promise<void> {
  const place = { mapID: mapIds.tower, eventID: 1 };
  const troopID = troopId(towerGuardians[0], 'guard');
  for (let time = 0; time < one.habits.minutes / 10 && one.left > 0; time++) {
    const { count = 0 } = one.look((player) => generalAt(player, place) ?? null) ?? {};
    if (!(await one.fights(BattleType.GENERAL, chanceToWin(one.level - count - 1), { ...place, troopID }))) break;
  }
  let swept = 0;
  while (swept < SWEEPS && one.ask('tianti/sweepnpc', { ...place, troopID })) swept += 1;
  await passMinutes(swept * SWEEP);
}
