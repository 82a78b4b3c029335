/** Makes legions and changes their members. The army itself checks the soldiers. */
import type { Player } from '../../Realm';
import { demand, refuse } from '../../refuse';
import { heroOf } from '../heroes/heroes';
import { demandDecent } from '../profile';
import { researchBonus } from './research';
import { army, demandLeader, demandLegionSoldiers, flagOf, newId, type OwnLegion, troopsOf } from './soldiers/army';

const LONGEST_NAME = 5;

/** The members of a legion in a request. Hero and flag may be missing. */
export interface Members {
  actorID: number;
  flagID?: number | null;
  soliderID: readonly number[];
  soliderNum: readonly number[];
}

/**
 * Checks the members in a request, and returns them as the legion keeps them. `changed` is the legion that gets them in
 * place of its old ones.
 */
function membersOf(
  player: Player,
  { actorID, flagID, soliderID, soliderNum }: Members,
  changed?: OwnLegion,
): Pick<OwnLegion, 'hero' | 'flag' | 'soldiers'> {
  const soldiers = troopsOf(soliderID, soliderNum);
  demand(soldiers.length <= researchBonus(player, 'legionpositionlimit'), '军团的兵种数量已达上限');
  const flag = flagID ?? 0;
  if (actorID) {
    heroOf(player, actorID);
    demandLeader(player, actorID, changed);
  }
  if (flag) {
    demand(flagOf(player, flag), '你还没有这面旗帜');
    demand(!army(player).legions.some((legion) => legion !== changed && legion.flag === flag), '该旗帜已归其他军团');
  }
  demandLegionSoldiers(player, soldiers, flag, changed);
  return { hero: actorID, flag, soldiers };
}

export function createLegion(player: Player, name: string, members: Members): void {
  const { legions } = army(player);
  demand(legions.length < researchBonus(player, 'legionlimit'), '军团数量已达上限');
  demand(name.length > 0 && name.length <= LONGEST_NAME, '军团名称应为一至五个字');
  demandDecent(name);
  demand(!legions.some((legion) => legion.name === name), '已有同名的军团');
  legions.push({ ...membersOf(player, members), id: newId(player), name, defends: false });
}

/** Returns the kinds of soldiers that the legion had before. */
export function changeLegion(player: Player, id: number, members: Members): number[] {
  const legion = army(player).legions.find((candidate) => candidate.id === id) ?? refuse('军团不存在');
  demand(!legion.defends, '防守中的军团不能调整');
  const oldKinds = legion.soldiers.map(({ kind }) => kind);
  Object.assign(legion, membersOf(player, members, legion));
  return oldKinds;
}
