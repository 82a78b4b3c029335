/**
 * Objects of package items put aside for later use. They keep their state: set everything that shows on one that is
 * taken.
 */
import type { DisplayNode } from '../display/DisplayNode';
import { createObjectFromUrl, itemOf, urlKey } from './packages';

export class ItemPool {
  private readonly objects = new Map<string, Set<DisplayNode>>();

  /** Number of the objects that lie here. */
  get count(): number {
    return [...this.objects.values()].reduce((sum, { size }) => sum + size, 0);
  }

  getObject<T extends DisplayNode = DisplayNode>(url: string): T | null {
    const waiting = this.objects.get(urlKey(url)) ?? new Set();
    for (const object of waiting) {
      waiting.delete(object);
      if (!object.destroyed) return object as T;
    }
    return createObjectFromUrl<T>(url);
  }

  /** Takes the object off its parent and forgets its data and what others wanted to hear from it. */
  returnObject(object: DisplayNode): void {
    const item = itemOf(object);
    if (!item || object.destroyed) return;
    object.removeSelf().onClick(null);
    object.offOthers();
    object.data = null;
    this.objects.set(item, (this.objects.get(item) ?? new Set()).add(object));
  }

  clear(): void {
    for (const waiting of this.objects.values()) for (const object of waiting) object.destroy();
    this.objects.clear();
  }
}
