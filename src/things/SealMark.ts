/** A small seal with one character on the corner of a picture: "装" for an equipped item, "锁" for a locked one. */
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

  /** Shows a character; "" hides the seal. */
  show(character: string): void {
    this.word.text = character;
    this.visible = character !== '';
  }
}
