/** Keeps a page invisible until its pictures have loaded. */
import type { DisplayNode } from '../../engine/display/DisplayNode';
import { host } from '../../engine/host/host';
import { pointer } from '../../engine/input/pointer';
import { eachFrame } from '../../engine/time/frames';
import { Image } from '../../engine/widgets/Image';
import { services } from '../../services';

/** Longest time for which a page stays invisible, in milliseconds. */
const PATIENCE = 2500;

/** Milliseconds after which a player who still sees nothing of a page is shown that it is coming. */
const LATE = 600;
let isLate = false;

/** Invisible pages, with the time at which they were opened. */
const hiddenPages = new Map<DisplayNode, number>();

/** Pages that have just become visible, with that time. */
const newPages = new Map<DisplayNode, number>();
/** Longest time between the two taps of a double tap, in milliseconds. */
const DOUBLE_TAP = 300;
pointer.fresh = newPages;

const isLoading = (node: DisplayNode): boolean =>
  node.visible && ((node instanceof Image && node.isComing) || node.children.some(isLoading));

/** Hides a page until its pictures have loaded. If none is loading, the page is visible from the next frame on. */
export function showWhenPainted(page: DisplayNode): void {
  if (hiddenPages.has(page)) return;
  hiddenPages.set(page, host.clock());
  guardFromDoubleTap(page);
  page.alpha = 0;
}

/** Ignores the second half of a double tap on a page that has just appeared. */
export function guardFromDoubleTap(page: DisplayNode): void {
  newPages.set(page, host.clock());
}

eachFrame('update', () => {
  for (const [page, shownAt] of newPages) {
    if (!page.staged || host.clock() - shownAt >= DOUBLE_TAP) newPages.delete(page);
  }
  const stillLoading = new Set<DisplayNode>();
  for (const [page, openedAt] of hiddenPages) {
    const isWaiting = page.staged && isLoading(page) && host.clock() - openedAt < PATIENCE;
    page.alpha = isWaiting ? 0 : 1;
    if (isWaiting) stillLoading.add(page);
    else {
      hiddenPages.delete(page);
      guardFromDoubleTap(page);
    }
  }
  pointer.unseen = stillLoading;
  const wasLate = isLate;
  isLate = [...stillLoading].some((page) => host.clock() - hiddenPages.get(page)! > LATE);
  if (isLate && !wasLate) services.WaittingLayer?.getInstance().ShowWaitting(0);
  if (!isLate && wasLate) services.WaittingLayer?.getInstance().HideWaitting();
});
