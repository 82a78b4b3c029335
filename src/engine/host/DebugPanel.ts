/** Figures for developers in a corner of the screen: how often it is drawn, and how much there is on it. */
import type { DisplayNode } from '../display/DisplayNode';
import { stage } from '../display/stage';
import { Text } from '../text/Text';
import { host } from './host';

const PERIOD = 500;
/** Above everything, the open list of a combo box included. */
const ABOVE_ALL = 2_000_000;

export class DebugPanel extends Text {
  private since = host.clock();
  private last = this.since;
  private frames = 0;
  private longest = 0;

  constructor() {
    super({ fontSize: 22, color: '#ffffff', stroke: 4, strokeColor: '#000000' });
    this.at({ right: 12, top: 12, zOrder: ABOVE_ALL });
  }

  override onUpdate(): void {
    const now = host.clock();
    this.frames += 1;
    this.longest = Math.max(this.longest, now - this.last);
    this.last = now;
    if (now - this.since < PERIOD) return;
    const rate = (this.frames * 1000) / (now - this.since);
    this.text = `${Math.round(rate)} fps, longest ${Math.round(this.longest)} ms, ${countNodes(stage)} nodes`;
    this.since = now;
    this.frames = 0;
    this.longest = 0;
  }
}

/** Hidden ones and what lies in them left out. */
function countNodes(node: DisplayNode): number {
  return node.children.reduce((sum, child) => sum + (child.visible ? countNodes(child) : 0), 1);
}
