/** One pointer event on its way from the node that took it up to the stage. */
import type { DisplayNode } from '../display/DisplayNode';

export type PressType = 'mousedown' | 'mousemove' | 'mouseup' | 'click' | 'wheel';

export class PressEvent {
  currentTarget: DisplayNode;
  stopped = false;

  constructor(
    readonly type: PressType,
    readonly target: DisplayNode,
    readonly stageX: number,
    readonly stageY: number,
    /** Number of the finger or mouse. */
    readonly pointer = 0,
    /** Turn of the wheel in pixels, down positive. */
    readonly wheel = 0,
  ) {
    this.currentTarget = target;
  }

  stopPropagation(): void {
    this.stopped = true;
  }
}
