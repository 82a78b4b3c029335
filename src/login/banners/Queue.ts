/** A queue in which lower priorities come first and equal ones in the order of their arrival. */
export interface QueueElement<T> {
  element: T;
  priority: number;
}

export class Queue<T> {
  private readonly items: QueueElement<T>[] = [];

  enqueue(element: T, priority: number): void {
    const later = this.items.findIndex((item) => item.priority > priority);
    this.items.splice(later < 0 ? this.items.length : later, 0, { element, priority });
  }

  dequeue(): QueueElement<T> | undefined {
    return this.items.shift();
  }

  front(): QueueElement<T> | undefined {
    return this.items[0];
  }

  isEmpty(): boolean {
    return this.items.length === 0;
  }
}
