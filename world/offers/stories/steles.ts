/**
 * Shards that the steles of the towns give on realms of wars. Such fights are only told there, so the server pays for
 * each of them once a day. On other realms, the shards come from the fight itself.
 */
import { enemies } from '../../tables/battle/enemies';
import { troopId, troops } from '../../tables/battle/troops';
import { places } from '../../tables/places';

const ROLES = ['spirit1', 'spirit2', 'spirit3'] as const;

/** The spirits of a town who can be called together, by the names of their tasks. */
export const spiritsOf = (place: number) =>
  ROLES.flatMap((role) => {
    const troop = troops[troopId(place, role)];
    const heroes = troop ? [troop.enemyId1, troop.enemyId2].flatMap((id) => enemies[id] ?? []) : [];
    const spirits = heroes.filter(({ soul }) => soul);
    return spirits.length ? [{ role, task: `stele${place}-${role}`, spirits }] : [];
  });

/** As many as five to ten fights bring on maps. */
const SHARDS = 3;

export const steles = Object.fromEntries(
  places.flatMap(({ id, name }) =>
    spiritsOf(id).map(({ task, spirits }) => [
      task,
      {
        name: `${name}英灵碑`,
        map: id,
        daily: true,
        reward: { souls: spirits.map(({ soul }) => ({ id: soul, count: SHARDS })) },
      },
    ]),
  ),
);
