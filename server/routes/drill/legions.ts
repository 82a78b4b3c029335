/** Legions: a hero, a flag and soldiers. */
import type { Answers } from '../../answers';
import { legionRecords } from '../../player/drill/records';

export const answers: Answers = {
  'solider/getLegion': (player) => ({ soliderLegionData: legionRecords(player) }),
};
