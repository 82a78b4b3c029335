/**
 * A small seal with one sign, over the corner of a picture: "装" for a thing that is worn, "锁" for one that is locked.
 */
import { label, part } from '../engine/index';
import { Image } from '../engine/widgets/Image';

const SIZE = 56;

export class SealMark extends Image {
  private readonly word = label({ size: 32, color: 'goldLight' }).at({ centerX: 0, centerY: -1 });

  constructor(size: number) {
    super();
    this.setSize(SIZE, SIZE);
    this.addChildren(part('disc').at({ left: 0, top: 0 }), this.word);
    this.scale(size / SIZE).visible = false;
  }

  /** Shows a sign; "" hides the seal. */
  show(sign: string): void {
    this.word.text = sign;
    this.visible = sign !== '';
  }
}
