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

/** Pages that have just come, and since when they show. */
const fresh = new Map<DisplayNode, number>();
/** Of the two halves of a double tap the second one comes so soon. */
const DOUBLE_TAP = 300;
pointer.fresh = fresh;

const isComing = (node: DisplayNode): boolean =>
  node.visible && ((node instanceof Image && node.isComing) || node.children.some(isComing));

/** To be called when a page opens; it is looked at before the next frame is drawn, with all that was put on it by then. */
export function showWhenPainted(page: DisplayNode): void {
  if (unseen.has(page)) return;
  unseen.set(page, host.clock());
  guardFromDoubleTap(page);
  page.alpha = 0;
}

/** For a question that is put at once: the tap that has led to it may be the first half of a double tap. */
export function guardFromDoubleTap(page: DisplayNode): void {
  fresh.set(page, host.clock());
}

eachFrame('update', () => {
  for (const [page, since] of fresh) {
    if (!page.staged || host.clock() - since >= DOUBLE_TAP) fresh.delete(page);
  }
  const waiting = new Set<DisplayNode>();
  for (const [page, opened] of unseen) {
    const waits = page.staged && isComing(page) && host.clock() - opened < PATIENCE;
    page.alpha = waits ? 0 : 1;
    if (waits) waiting.add(page);
    else {
      unseen.delete(page);
      guardFromDoubleTap(page);
    }
  }
  pointer.unseen = waiting;
});
