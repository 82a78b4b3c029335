/** Follows the pointer that has taken hold of a widget, wherever on the stage it goes, until it lets go. */
import { stage } from '../display/stage';
import type { PressEvent } from '../input/PressEvent';

export class Hold {
  private held: number | null = null;

  constructor(
    private readonly moved: (event: PressEvent) => void,
    private readonly ended: () => void = () => {},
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
    this.ended();
  }

  private move(event: PressEvent): void {
    if (event.pointer === this.held) this.moved(event);
  }
  private release(event: PressEvent): void {
    if (event.pointer === this.held) this.end();
  }
}
