/** A pointer event. It passes from the node that was hit through its parents up to the stage. */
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
    /** Id of the finger or mouse. */
    readonly pointer = 0,
    /** Scrolled distance in pixels, positive downwards. */
    readonly wheel = 0,
  ) {
    this.currentTarget = target;
  }

  stopPropagation(): void {
    this.stopped = true;
  }
}
