/** The camp's buildings. */
import type { Answers } from '../../answers';
import { campData } from '../../player/drill/camps';

export const answers: Answers = {
  'camp/campOpen': (player) => ({ data: { campData: campData(player) } }),
};
