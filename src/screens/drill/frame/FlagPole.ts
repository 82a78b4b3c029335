/** A pole that stands where the node is, with a flag that waves on it. */
import { FrameClip } from '../../../engine/clips/FrameClip';
import { DisplayNode, Image } from '../../../engine/index';
import { CLOTH, clothAddress, POLE } from '../../../plans/drill/legion';

/** Point where the cloth is tied, measured from the pole's foot. */
const TIED = { x: 4, y: 492 };
const WAVE = 110;

export class FlagPole extends DisplayNode {
  private readonly cloth = new FrameClip('', CLOTH.frames);

  constructor() {
    super();
    this.mouseEnabled = false;
    this.addChildren(
      new Image('image/drill/pole.png').at({ x: -POLE.width / 2, y: POLE.ground - POLE.height }),
      this.cloth.at({ x: TIED.x - CLOTH.left, y: -TIED.y - CLOTH.top }),
    );
    this.cloth.play(0, CLOTH.frames - 1, WAVE);
  }

  /** Name of the flag's picture; "" for a bare pole. */
  set flag(picture: string) {
    this.cloth.visible = picture !== '';
    if (picture) this.cloth.address = clothAddress(picture);
  }
}
