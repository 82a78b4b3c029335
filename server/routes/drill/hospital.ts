/** The hospital for wounded soldiers. */
import type { Answers } from '../../answers';
import { hospital, soldierState } from '../../player/drill/records';
import { fetchHealed, giveUp, heal, quickenHealing } from '../../player/drill/soldiers/healing';
import type { Player } from '../../Realm';

/** The client's records that change with every request here. */
const changes = (player: Player, kind: number) => ({
  ...hospital(player),
  soliderChangeData: [soldierState(player, kind)],
});

export const answers: Answers = {
  'soliderFight/getSoliderMedicalData': (player) => ({ data: hospital(player) }),
  'soliderFight/dealSoliderMedical': (player, { soliderID, soliderNum, positionID }) => {
    const ledger = heal(player, soliderID, soliderNum, positionID);
    return { data: { changeItems: ledger.allTotals, ...changes(player, soliderID) } };
  },
  'soliderFight/giveUpSoliderMedical': (player, { soliderID, soliderNum }) => {
    giveUp(player, soliderID, soliderNum);
    return { data: changes(player, soliderID) };
  },
  'soliderFight/completeSoliderMedical': (player, { positionID }) => ({
    data: changes(player, fetchHealed(player, positionID)),
  }),
  'soliderFight/soliderMedicalSpeedUp': (player, { positionID, itemID, count }) => {
    const ledger = quickenHealing(player, positionID, itemID, count);
    return { data: { changeItems: ledger.itemTotals, ...hospital(player) } };
  },
};
