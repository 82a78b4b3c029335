/** Short effect from a package, played once and then disposed of: a clash of swords, a burst of light. */
import { FrameAnimation } from '../clips/FrameAnimation';

export class Clip extends FrameAnimation {
  private onEnd: (() => void) | null = null;

  playOnce(onEnd: (() => void) | null = null): void {
    this.onEnd = onEnd;
    this.on('complete', this, this.ended);
    this.play(0, false);
  }

  dispose(): void {
    this.destroy();
  }

  private ended(): void {
    const { onEnd } = this;
    this.onEnd = null;
    onEnd?.();
  }
}
