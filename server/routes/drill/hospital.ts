/** The hospital: wounded soldiers, beds, and the time they need. */
import type { Answers } from '../../answers';
import { hospital } from '../../player/drill/records';

export const answers: Answers = {
  'soliderFight/getSoliderMedicalData': (player) => ({ data: hospital(player) }),
};
