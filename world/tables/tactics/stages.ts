/** The table of wars in the tactics mode: their battlefields, scripts, levels and rewards. */
import type { StageRow, Table } from '../../../src/state/rows';
import { fieldOf, lessonsOf, warOf } from '../../scripts/battle';
import { greatWars, wars } from '../../scripts/battles/index';
import { table } from '../build';
import { heroNames } from '../heroes/roster';

/** Number of the war that the general of a place fights; 0 if there is none. */
export const warOfGeneral = (place: number): number => {
  const plan = greatWars.find((battle) => battle.place === place && battle.isGenerals);
  return plan ? warOf(plan) : 0;
};

const isHero = (id: number) => id <= heroNames.length;
/**
 * Ways to find the enemies' level: always the stage's own, or
 * that of the player's best heroes within the stage's limits.
 */
const [FIXED, BY_HEROES] = [1, 2] as const;

export const stages: Table<StageRow> = table(
  wars.map((plan) => {
    const { name, victory, defeat, level, grows, heroes, mustCome = [], fighters, reward = [] } = plan;
    const warid = warOf(plan);
    const lessons = lessonsOf(plan);
    // The server pays by this level: at level 0 a victory would teach nothing.
    const lowest = grows ? Math.max(1, level - grows.ahead) : level;
    return {
      warid,
      name,
      scenes: `S_${String(warid).padStart(2, '0')}`,
      map: fieldOf(plan),
      number_limit: heroes,
      gk_lv: grows ? BY_HEROES : FIXED,
      enemy_lv: `${lowest}&${grows?.until ?? level}`,
      star_limit: '',
      weather: '',
      week: '',
      reward: reward.map(({ id, count }) => `${id}&${count}`).join('|'),
      fix_hid: mustCome.join('&'),
      // Heroes who are on the field already can't be chosen.
      avoid_hid: fighters.flatMap(({ id }) => (isHero(id) ? [id] : [])).join('&'),
      wartype: 1,
      is_sweep: 1,
      number_battle: 0,
      war_name: name,
      // Conditions for victory, and below them those for defeat.
      describe: `${victory}\n${defeat}`,
      ...(lessons.length && { lessons }),
    };
  }),
);
