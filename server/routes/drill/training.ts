/** Training of soldiers. */
import type { Answers } from '../../answers';
import { soldierStatesOf } from '../../player/drill/records';
import { soldierStates } from '../../player/drill/research';

export const answers: Answers = {
  'solider/getSoliderTrainingData': (player) => ({
    soliderStateData: soldierStates(player),
    soliderTraningData: soldierStatesOf(player),
  }),
};
