/** Research for the army, in five trees of technologies. */
import type { Answers } from '../../answers';
import { rankMe } from '../../player/drill/ladder/ladder';
import { legionRecords } from '../../player/drill/records';
import {
  attrAdd,
  canLevelUp,
  quickenResearch,
  soldierStates,
  startResearch,
  TREES,
  type Tree,
  techData,
} from '../../player/drill/research';
import { refuse } from '../../refuse';

const treeOf = (id: number): Tree => TREES.find((tree) => tree === id) ?? refuse('没有这类科技');

export const answers: Answers = {
  'tech/getTechData': (player) => {
    const ownEntry = rankMe(player);
    return {
      data: {
        techData: techData(player),
        canLevelUPSolider: canLevelUp(player),
        attrAdd: attrAdd(player),
        ...(ownEntry && { rankMe: ownEntry }),
      },
      // Finished research makes soldiers stronger, and with them the legions and the player's line on the ladder.
      soliderStateData: soldierStates(player),
      soliderLegionData: legionRecords(player),
    };
  },
  'tech/techLevelUp': (player, { techTypeID, techID }) => {
    const ledger = startResearch(player, treeOf(techTypeID), techID);
    return { data: { techData: techData(player), itemData: ledger.allTotals, ...ledger.moneyTotals } };
  },
  'tech/techSpeedUp': (player, { techTypeID, techID, itemID, count }) => {
    const ledger = quickenResearch(player, treeOf(techTypeID), techID, itemID, count);
    return { data: { techData: techData(player) }, changeItems: ledger.itemTotals };
  },
};
