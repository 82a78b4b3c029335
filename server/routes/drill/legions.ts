/** Legions, which are made of a hero, a flag and soldiers. */
import type { Answers } from '../../answers';
import { rankMe } from '../../player/drill/ladder/ladder';
import { freeLegions } from '../../player/drill/ladder/season';
import { changeLegion, createLegion } from '../../player/drill/legions';
import { flagRecords, legionRecords, soldierState } from '../../player/drill/records';
import type { Player } from '../../Realm';

/** The client's records that change with a legion: soldiers, flags, and the player's line on the ladder. */
const changes = (player: Player, kinds: readonly number[]) => ({
  data: { rankMe: rankMe(player) },
  soliderLegionData: legionRecords(player),
  soliderFlag: flagRecords(player),
  soliderDataNew: [...new Set(kinds)].map((kind) => soldierState(player, kind)),
});

export const answers: Answers = {
  'solider/getLegion': (player) => {
    freeLegions(player);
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
