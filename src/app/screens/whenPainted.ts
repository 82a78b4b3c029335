/** Shows a page when its pictures have come, not as frames with nothing in them. */
import type { DisplayNode } from '../../engine/display/DisplayNode';
import { host } from '../../engine/host/host';
import { pointer } from '../../engine/input/pointer';
import { eachFrame } from '../../engine/time/frames';
import { Image } from '../../engine/widgets/Image';

/** So many milliseconds are waited for pictures; then the page shows without them. */
const PATIENCE = 2500;

/** Pages that nobody has seen yet, and when they were opened. */
const unseen = new Map<DisplayNode, number>();

const isComing = (node: DisplayNode): boolean =>
  node.visible && ((node instanceof Image && node.isComing) || node.children.some(isComing));

/** To be called when a page opens; it is looked at before the next frame is drawn, with all that was put on it by then. */
export function showWhenPainted(page: DisplayNode): void {
  if (unseen.has(page)) return;
  unseen.set(page, host.clock());
  page.alpha = 0;
}

eachFrame('update', () => {
  const waiting = new Set<DisplayNode>();
  for (const [page, opened] of unseen) {
    const waits = page.staged && isComing(page) && host.clock() - opened < PATIENCE;
    page.alpha = waits ? 0 : 1;
    if (waits) waiting.add(page);
    else unseen.delete(page);
  }
  pointer.unseen = waiting;
});
