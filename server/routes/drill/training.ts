/** Training of soldiers. */
import type { Answers } from '../../answers';
import { reportDeed } from '../../player/deeds';
import { soldierState, soldierStatesOf } from '../../player/drill/records';
import { soldierStates } from '../../player/drill/research';
import { enlist, quickenTraining, train } from '../../player/drill/soldiers/training';

export const answers: Answers = {
  'solider/getSoliderTrainingData': (player) => ({
    soliderStateData: soldierStates(player),
    soliderTraningData: soldierStatesOf(player),
  }),
  'solider/soliderTraining': (player, { soliderID, solidernumber }) => {
    const ledger = train(player, soliderID, solidernumber);
    reportDeed(player, 'enlist');
    return { ...ledger.moneyTotals, changeItems: ledger.allTotals, soliderDataNew: soldierState(player, soliderID) };
  },
  'solider/soliderAdd': (player, { soliderID }) => {
    enlist(player, soliderID);
    return { soliderDataNew: soldierState(player, soliderID) };
  },
  'solider/soliderTrainingSpeedUp': (player, { soliderID, itemID, count }) => {
    const ledger = quickenTraining(player, soliderID, itemID, count);
    return { data: soldierStatesOf(player), changeItems: ledger.itemTotals };
  },
};
