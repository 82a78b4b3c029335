/** Loads pictures one after another. */
import type { CachedImage } from './ImageCache';

export class RequestQueue {
  private queue: { key: string; value: CachedImage }[] = [];

  enqueue(key: string, value: CachedImage): void {
    this.queue.push({ key, value });
  }

  update(): void {
    if (this.queue[0]?.value.isRequestReady()) this.queue.shift();
    this.queue[0]?.value.startRequest();
  }

  raisePriority(key: string): void {
    const index = this.queue.findIndex((entry) => entry.key === key);
    if (index > 0) this.queue.unshift(...this.queue.splice(index, 1));
  }

  clear(): void {
    this.queue = [];
  }
}
