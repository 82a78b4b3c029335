/** Formations: who stands where, and who is away. */
import { LEADER } from '../../../src/state/ids';
import type { EnemySide, FormationRecord, HeroRecord } from '../../../src/state/rows';
import { offers } from '../../../world/index';
import { owned, type Player } from '../../Realm';
import { demand, refuse } from '../../refuse';
import { profile } from '../profile';
import { heroes, heroOf } from './heroes';
import { trainees } from './training';

/** The one in use stands first. */
export const formations = owned('formations', () => ({ kept: [structuredClone(offers.startFormation)] }));

/** The ids in a grid, row by row. */
export const standing = (grid: readonly (readonly number[])[]): number[] => grid.flat().filter((id) => id > 0);

/** Who stands in the formation in use. */
export const teamOf = (player: Player): number[] => standing(formations(player).kept[0]!.formation);

/** Open cells of every formation: so many go anywhere together. */
const MOST_TOGETHER = 5;

/** Refuses a team that no formation has room for. */
export const demandTeam = (team: readonly unknown[]): void =>
  demand(team.length <= MOST_TOGETHER, `最多派出${MOST_TOGETHER}名武将`);

const CURRENT = 0;

/** Heroes of the player, each of them once. */
function demandOwn(player: Player, ids: readonly number[]): HeroRecord[] {
  demand(new Set(ids).size === ids.length, '同一武将不能重复上阵');
  return ids.map((id) => heroOf(player, id));
}

/** Whether a hero neither works on a farm nor trains. */
export const isFree = (player: Player, id: number): boolean =>
  !heroOf(player, id).isFarmer && !trainees(player).includes(id);

/** Heroes of the player, each of them once, who have nothing else to do. */
export function demandFree(player: Player, ids: readonly number[]): HeroRecord[] {
  const own = demandOwn(player, ids);
  const busy = ids.find((id) => !isFree(player, id));
  if (busy) refuse(`${player.realm.tables.$dataActors[busy]!.name}正忙，不能上阵`);
  return own;
}

/** Checks a line-up against the open cells of its formation. Only the one in use needs heroes who are there now. */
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

/** Heroes who go to work or to train leave the formation; when nobody is left, the leader takes a place. */
export function withdraw(player: Player, ids: readonly number[]): void {
  const [current] = formations(player).kept;
  const { formation, formationType } = current!;
  current!.formation = formation.map((row) => row.map((id) => (ids.includes(id) ? 0 : id)));
  if (standing(current!.formation).length) return;
  const { formation: open } = player.realm.tables.$gameFormations[formationType]!;
  const row = open.findIndex((cells) => cells.includes(1));
  current!.formation[row]![open[row]!.indexOf(1)] = LEADER;
}

/** The player as somebody's opponent, with the formation in use or with another one. */
export function sideOf(player: Player, lineup: Pick<FormationRecord, 'formation' | 'formationType'>): EnemySide {
  const { nickname, civilianPostId, militaryPostId } = profile(player);
  const own = heroes(player);
  return {
    nickname,
    heroformationtype: lineup.formationType,
    heroformation: lineup.formation,
    enemies: standing(lineup.formation).flatMap((id) => own[id] ?? []),
    civilianPostId,
    militaryPostId,
  };
}
