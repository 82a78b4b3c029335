/** A queue: lower priorities first, equal ones in the order of their arrival. */
export interface QueueElement<T> {
  element: T;
  priority: number;
}

export class Queue<T> {
  private readonly items: QueueElement<T>[] = [];

  enqueue(element: T, priority: number): void {
    const index = this.items.findIndex((item) => item.priority > priority);
    this.items.splice(index < 0 ? this.items.length : index, 0, { element, priority });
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
