/** Shows frame rate, longest frame and number of nodes in a corner of the screen, for developers. */
import type { DisplayNode } from '../display/DisplayNode';
import { stage } from '../display/stage';
import { host } from '../host/host';
import { Text } from '../text/Text';

const PERIOD = 500;
/** In front of everything, the open list of a combo box included. */
const ABOVE_ALL = 2_000_000;

export class DebugPanel extends Text {
  private periodStart = host.clock();
  private lastFrame = this.periodStart;
  private frames = 0;
  private longest = 0;

  constructor() {
    super({ fontSize: 22, color: '#ffffff', stroke: 4, strokeColor: '#000000' });
    this.at({ right: 12, top: 12, zOrder: ABOVE_ALL });
  }

  override onUpdate(): void {
    const now = host.clock();
    this.frames += 1;
    this.longest = Math.max(this.longest, now - this.lastFrame);
    this.lastFrame = now;
    if (now - this.periodStart < PERIOD) return;
    const rate = (this.frames * 1000) / (now - this.periodStart);
    this.text = `${Math.round(rate)} fps, longest ${Math.round(this.longest)} ms, ${countNodes(stage)} nodes`;
    this.periodStart = now;
    this.frames = 0;
    this.longest = 0;
  }
}

/** Counts the visible nodes. */
function countNodes(node: DisplayNode): number {
  return node.children.reduce((sum, child) => sum + (child.visible ? countNodes(child) : 0), 1);
}
