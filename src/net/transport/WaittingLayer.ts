/** Blocks all presses while requests are running, and shows a rotating picture if one takes long. */
import { TipsLayer } from '../../app/popups/TipsLayer';
import { loadSystem } from '../../app/resources/addresses';
import { BaseLayer } from '../../app/screens/BaseLayer';
import { stage } from '../../engine/display/stage';
import { stageSize } from '../../engine/display/stageSize';
import type { PressEvent } from '../../engine/input/PressEvent';
import { timer } from '../../engine/time/frames';
import type { TimerHandle } from '../../engine/time/TimerQueue';
import { Image } from '../../engine/widgets/Image';
import { services } from '../../services';
import { Functions } from '../../state/Functions';
import { lasting } from '../../state/login';

const SIGN_SIZE = 200;
const PATIENCE = 1000;

export class WaittingLayer extends BaseLayer {
  static readonly getInstance = lasting(() =>
    stage.addChild(new WaittingLayer().at({ visible: false, zOrder: 1000, solid: true })),
  );

  /** Number of running requests. */
  count = 0;
  private timerHander: TimerHandle | null = null;
  private readonly rotatingImg = new Image('').at({ visible: false });

  override onAwake(): void {
    this.setSize(stageSize.width, stageSize.height);
    this.rotatingImg.skin = loadSystem('timg');
    this.rotatingImg.setSize(SIGN_SIZE, SIGN_SIZE).at({
      anchorX: 0.5,
      anchorY: 0.5,
      x: stageSize.width / 2,
      y: stageSize.height / 2,
    });
    this.addChild(this.rotatingImg);
    this.onClick(this, (event: PressEvent) => {
      // Otherwise the tap would end the lesson that points beneath the sign.
      event.stopPropagation();
      if (!this.rotatingImg.visible) return;
      TipsLayer.getInstance().displayTips(Functions.getMultilingualString(106, 1, '......再戳屏幕就碎啦......'));
    });
  }

  /** Blocks presses at once. The picture appears after the delay. */
  ShowWaitting(delay = PATIENCE): void {
    this.count += 1;
    this.visible = true;
    this.timerHander ??= timer.after(delay, () => {
      if (this.count <= 0) return;
      this.rotatingImg.visible = true;
      timer.frameLoop(1, this, this.turn);
    });
  }

  HideWaitting(): void {
    this.count = Math.max(0, this.count - 1);
    if (this.count > 0) return;
    timer.cancel(this.timerHander);
    this.timerHander = null;
    timer.clear(this, this.turn);
    this.rotatingImg.visible = false;
    this.visible = false;
  }

  private turn(): void {
    this.rotatingImg.rotation += 1;
  }
}

declare module '../../services' {
  interface Services {
    WaittingLayer: typeof WaittingLayer;
  }
}
services.WaittingLayer = WaittingLayer;
