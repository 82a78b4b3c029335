/** The seal beside the answer that the next tap gives. */

import { label } from '../../../engine/controls/texts';
import type { Image } from '../../../engine/widgets/Image';
import { part } from '../../../engine/widgets/pictures';

const SIZE = 56;

export function answerMark(): Image {
  const mark = part('disc').setSize(SIZE, SIZE);
  mark.addChild(label('答', { size: 32, color: 'goldLight' }).at({ centerX: 0, centerY: -1 }));
  return mark;
}
