/** The barbarian invasions: choosing the team, and what the events on the map do to it. */
import { MOST_IN_INVASION } from '../../../src/state/sharedRules';
import type { Answers } from '../../answers';
import { toNumber } from '../../fields';
import { CHANGEABLE, changeHealth, muster, rosterOf, rosters } from '../../player/fights/invasion';
import { demandFree } from '../../player/heroes/lineup';
import { demand } from '../../refuse';

/** Reads a number that the script of a map has sent; `true` counts as 1. */
function readNumber(value: unknown): number {
  const read = typeof value === 'boolean' ? Number(value) : toNumber(value ?? 0);
  demand(Number.isFinite(read), '请求有误');
  return read;
}

export const answers: Answers = {
  // The client would empty the player's formation for a list without a team, so none is sent.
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
    changeHealth(roster, player, readNumber(HPNum), readNumber(MpNum), readNumber(AddType) === 1, !!canDeath);
    return { data: roster };
  },
  'game/manzuruqinActorsAttrChange': (player, { typeName, AddType, AttrType, ChangeNum }) => {
    const roster = rosterOf(player, typeName);
    const statistic = readNumber(AttrType);
    demand(Number.isInteger(statistic) && statistic >= 0 && statistic < CHANGEABLE, '请求有误');
    // The list holds two numbers for each statistic: points, and a rate.
    roster.attrChangeList[statistic * 2 + (readNumber(AddType) === 1 ? 1 : 0)]! += readNumber(ChangeNum);
    roster.attrChangeAll = 1;
    return { data: roster };
  },
};
