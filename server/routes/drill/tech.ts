/** Research of the drill: five trees of technologies. */
import type { Answers } from '../../answers';
import { attrAdd, canLevelUp, techData } from '../../player/drill/research';

export const answers: Answers = {
  'tech/getTechData': (player) => ({
    data: { techData: techData(player), canLevelUPSolider: canLevelUp(player), attrAdd: attrAdd(player) },
  }),
};
