/** The barbarian invasions: the team, and what the events of the map do to it. */
import { MOST_IN_INVASION } from '../../../src/state/sharedRules';
import type { Answers } from '../../answers';
import { numberIn } from '../../fields';
import { heal, muster, rosterOf, rosters } from '../../player/fights/invasion';
import { demandFree } from '../../player/heroes/lineup';
import { demand } from '../../refuse';

const STATISTICS = 6;

/** Numbers as the scripts of maps give them. */
function given(value: unknown): number {
  const read = typeof value === 'boolean' ? Number(value) : numberIn(value ?? 0);
  demand(Number.isFinite(read), '请求有误');
  return read;
}

export const answers: Answers = {
  // A list without a team would empty the player's formation, so it is left out.
  'game/getmanzuruqinActors': (player, { typeName }) => {
    const { kept } = rosters(player);
    return { data: kept.some((roster) => roster.typeName === typeName) ? { actors: kept } : {} };
  },
  'game/addmanzuruqinActors': (player, { actorIds, typeName }) => {
    demand(actorIds.length <= MOST_IN_INVASION, `最多选择${MOST_IN_INVASION}名武将`);
    demandFree(player, actorIds);
    muster(player, typeName, actorIds);
    return { data: {} };
  },
  'game/clearmanzuruqinActors': (player, { typeName }) => {
    muster(player, typeName, []);
    return { data: {} };
  },
  'game/manzuruqinActorsStateChange': (player, { typeName, AddType, HPNum, MpNum, canDeath }) => {
    const roster = rosterOf(player, typeName);
    heal(roster, player, given(HPNum), given(MpNum), given(AddType) === 1, !!canDeath);
    return { data: roster };
  },
  'game/manzuruqinActorsAttrChange': (player, { typeName, AddType, AttrType, ChangeNum }) => {
    const roster = rosterOf(player, typeName);
    const statistic = given(AttrType);
    demand(Number.isInteger(statistic) && statistic >= 0 && statistic < STATISTICS, '请求有误');
    // Additions and rates stand in pairs.
    roster.attrChangeList[statistic * 2 + (given(AddType) === 1 ? 1 : 0)]! += given(ChangeNum);
    roster.attrChangeAll = 1;
    return { data: roster };
  },
};
