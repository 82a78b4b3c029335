/** Shows a page when its pictures have come, not as frames with nothing in them. */
import type { DisplayNode } from '../../engine/display/DisplayNode';
import { host } from '../../engine/host/host';
import { pointer } from '../../engine/input/pointer';
import { eachFrame } from '../../engine/time/frames';
import { Image } from '../../engine/widgets/Image';

/** Longest wait for a page's pictures, in milliseconds; then it shows without them. */
const PATIENCE = 2500;

/** Pages that are not visible yet, with the time when they were opened. */
const unseen = new Map<DisplayNode, number>();

/** Pages that have only just become visible, with that time. */
const fresh = new Map<DisplayNode, number>();
/** Longest time between the two halves of a double tap, in milliseconds. */
const DOUBLE_TAP = 300;
pointer.fresh = fresh;

const isComing = (node: DisplayNode): boolean =>
  node.visible && ((node instanceof Image && node.isComing) || node.children.some(isComing));

/** Hides a page that has just opened until its pictures are there. They are counted before the next frame is drawn. */
export function showWhenPainted(page: DisplayNode): void {
  if (unseen.has(page)) return;
  unseen.set(page, host.clock());
  guardFromDoubleTap(page);
  page.alpha = 0;
}

/** Protects a question that shows at once: the tap that has led to it may be the first half of a double tap. */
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
