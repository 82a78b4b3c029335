/** The routes of the wild trees. */
import type { Answers } from '../../answers';
import { fetchFruit, occupyTree, treeRecord } from '../../player/lands/trees';

export const answers: Answers = {
  'treeactivity/gettreedata': (player, { treeID }) => ({ data: { treeData: treeRecord(player, treeID) } }),
  'treeactivity/dominatetree': (player, { treeID, formation, formationType }) => {
    occupyTree(player, treeID, formation, formationType);
    return { data: {} };
  },
  'treeactivity/gettreeactivityrewards': (player) => ({ data: { addItems: fetchFruit(player) } }),
};
