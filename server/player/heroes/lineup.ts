/** The formations of a player, and the heroes who are free to stand in them. */
import { LEADER } from '../../../src/state/ids';
import type { EnemySide, FormationRecord, HeroRecord } from '../../../src/state/rows';
import { offers } from '../../../world/index';
import { type Player, perPlayer } from '../../Realm';
import { demand, refuse } from '../../refuse';
import { profile } from '../profile';
import { heroes, heroOf } from './heroes';
import { trainees } from './training';

/** The formation in use is the first one. */
export const formations = perPlayer('formations', () => ({ kept: [structuredClone(offers.startFormation)] }));

/** The heroes in a grid, row by row. */
export const heroesInGrid = (grid: readonly (readonly number[])[]): number[] => grid.flat().filter((id) => id > 0);

/** The heroes in the formation in use. */
export const teamOf = (player: Player): number[] => heroesInGrid(formations(player).kept[0]!.formation);

/** Each formation has this number of open cells, and no larger team can go anywhere. */
const MOST_TOGETHER = 5;

export const demandTeam = (team: readonly unknown[]): void =>
  demand(team.length <= MOST_TOGETHER, `最多派出${MOST_TOGETHER}名武将`);

const CURRENT = 0;

/** Refuses heroes whom the player doesn't have, and any who are named twice. */
function demandOwn(player: Player, ids: readonly number[]): HeroRecord[] {
  demand(new Set(ids).size === ids.length, '同一武将不能重复上阵');
  return ids.map((id) => heroOf(player, id));
}

/** False for a hero who works on a farm or trains. */
export const isFree = (player: Player, id: number): boolean =>
  !heroOf(player, id).isFarmer && !trainees(player).includes(id);

/** Refuses, in addition, heroes who are busy. */
export function demandFree(player: Player, ids: readonly number[]): HeroRecord[] {
  const heroes = demandOwn(player, ids);
  const busy = ids.find((id) => !isFree(player, id));
  if (busy) refuse(`${player.realm.tables.$dataActors[busy]!.name}正忙，不能上阵`);
  return heroes;
}

/** Refuses heroes on cells that the formation doesn't have. Only in the formation in use must the heroes be free. */
export function demandFormation(player: Player, { formationID, formation, formationType }: FormationRecord): void {
  const { formation: open } = player.realm.tables.$gameFormations[formationType] ?? refuse('没有这种阵型');
  const ids = formation.flat().filter(Boolean);
  demand(
    formation.every((row, y) => row.every((id, x) => !id || open[y]![x])),
    '武将站位有误',
  );
  if (formationID !== CURRENT) demandOwn(player, ids);
  else demand(demandFree(player, ids).length, '请至少安排一名武将上阵');
}

/** Takes heroes who go to work or to train out of the formation. When it is empty then, the leader takes a place. */
export function removeFromFormation(player: Player, ids: readonly number[]): void {
  const [current] = formations(player).kept;
  const { formation, formationType } = current!;
  current!.formation = formation.map((row) => row.map((id) => (ids.includes(id) ? 0 : id)));
  if (heroesInGrid(current!.formation).length) return;
  const { formation: open } = player.realm.tables.$gameFormations[formationType]!;
  const row = open.findIndex((cells) => cells.includes(1));
  current!.formation[row]![open[row]!.indexOf(1)] = LEADER;
}

/** The player as another player's opponent. */
export function sideOf(player: Player, lineup: Pick<FormationRecord, 'formation' | 'formationType'>): EnemySide {
  const { civilianPostId, militaryPostId } = profile(player);
  const ownHeroes = heroes(player);
  return {
    heroformationtype: lineup.formationType,
    heroformation: lineup.formation,
    enemies: heroesInGrid(lineup.formation).flatMap((id) => ownHeroes[id] ?? []),
    civilianPostId,
    militaryPostId,
  };
}
