/**
 * Pool of objects that were made from package items. They keep their state: whoever takes one has to set everything
 * that shows.
 */
import type { DisplayNode } from '../display/DisplayNode';
import { createObjectFromUrl, itemOf, urlKey } from './packages';

export class ItemPool {
  private readonly objects = new Map<string, Set<DisplayNode>>();

  /** Number of objects in the pool. */
  get count(): number {
    return [...this.objects.values()].reduce((sum, { size }) => sum + size, 0);
  }

  getObject<T extends DisplayNode = DisplayNode>(url: string): T | null {
    const pooled = this.objects.get(urlKey(url)) ?? new Set();
    for (const object of pooled) {
      pooled.delete(object);
      if (!object.destroyed) return object as T;
    }
    return createObjectFromUrl<T>(url);
  }

  /** Removes the object from its parent, with its data and the listeners that others have registered. */
  returnObject(object: DisplayNode): void {
    const item = itemOf(object);
    if (!item || object.destroyed) return;
    object.removeSelf().onClick(null);
    object.offOthers();
    object.data = null;
    this.objects.set(item, (this.objects.get(item) ?? new Set()).add(object));
  }

  clear(): void {
    for (const pooled of this.objects.values()) for (const object of pooled) object.destroy();
    this.objects.clear();
  }
}
