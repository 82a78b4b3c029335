/** Making of flags. */
import type { Answers } from '../../answers';
import { batchOf } from '../../player/drill/flagMaking';
import { flagRecords } from '../../player/drill/records';

export const answers: Answers = {
  'solider/getFlagState': (player) => ({ flagState: batchOf(player), soliderFlag: flagRecords(player) }),
};
