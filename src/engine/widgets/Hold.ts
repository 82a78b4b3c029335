/** Follows the pointer that has pressed a widget, anywhere on the stage, until it is released. */
import { stage } from '../display/stage';
import type { PressEvent } from '../input/PressEvent';

export class Hold {
  private held: number | null = null;

  constructor(
    private readonly onMove: (event: PressEvent) => void,
    private readonly onEnd: () => void = () => {},
  ) {}

  get isHeld(): boolean {
    return this.held !== null;
  }

  begin(event: PressEvent): void {
    this.held = event.pointer;
    stage.on('mousemove', this, this.move);
    stage.on('mouseup', this, this.release);
  }

  end(): void {
    this.held = null;
    stage.off('mousemove', this, this.move);
    stage.off('mouseup', this, this.release);
    this.onEnd();
  }

  private move(event: PressEvent): void {
    if (event.pointer === this.held) this.onMove(event);
  }
  private release(event: PressEvent): void {
    if (event.pointer === this.held) this.end();
  }
}
