/** Legions: a hero, a flag and soldiers. */
import type { Answers } from '../../answers';
import { rankMe } from '../../player/drill/ladder/ladder';
import { keepSeason } from '../../player/drill/ladder/season';
import { changeLegion, createLegion } from '../../player/drill/legions';
import { flagRecords, legionRecords, soldierState } from '../../player/drill/records';
import type { Player } from '../../Realm';

/** Soldiers who have joined or left a legion count elsewhere too, its flag is taken or free, and the ladder shows its power. */
const changes = (player: Player, kinds: readonly number[]) => ({
  data: { rankMe: rankMe(player) },
  soliderLegionData: legionRecords(player),
  soliderFlag: flagRecords(player),
  soliderDataNew: [...new Set(kinds)].map((kind) => soldierState(player, kind)),
});

export const answers: Answers = {
  'solider/getLegion': (player) => {
    // The end of a season frees those who defended in it.
    keepSeason(player.realm);
    return { soliderLegionData: legionRecords(player) };
  },
  'solider/createLegion': (player, { legionName, ...members }) => {
    createLegion(player, legionName, members);
    return changes(player, members.soliderID);
  },
  'solider/updateLegion': (player, { legionID, ...members }) => {
    const before = changeLegion(player, legionID, members);
    return changes(player, [...before, ...members.soliderID]);
  },
};
