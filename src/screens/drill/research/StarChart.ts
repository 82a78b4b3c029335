/** The sky behind the tree. Its wheel turns while research runs. */
import { DisplayNode, Image, stopTween, type tween as Tween, tween } from '../../../engine/index';
import { SKY } from '../../../plans/drill/sky';

const TURN = 360_000;

export class StarChart extends DisplayNode {
  private readonly wheel = new Image('image/drill/star_wheel.png').at({
    x: SKY.width / 2,
    y: SKY.height / 2,
    anchorX: 0.5,
    anchorY: 0.5,
  });
  private run: ReturnType<typeof Tween> | null = null;

  constructor() {
    super();
    this.setSize(SKY.width, SKY.height);
    this.addChildren(new Image('image/drill/sky.jpg'), this.wheel);
  }

  set turning(turns: boolean) {
    if (turns === !!this.run) return;
    if (turns) this.turn();
    else {
      stopTween(this.run);
      this.run = null;
    }
  }

  private turn(): void {
    const rotation = this.wheel.rotation % 360;
    this.wheel.rotation = rotation;
    this.run = tween(this.wheel, { rotation: rotation + 360 }, TURN, undefined, { onDone: () => this.turn() });
  }
}
