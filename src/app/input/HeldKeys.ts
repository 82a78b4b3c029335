/**
 * Keys of one purpose. A key counts while it is held, and for one step at least: it may be let go before a step sees it.
 */
export class HeldKeys<Key> {
  /** The latest key, as it counts now. */
  current: Key | undefined;
  /** The keys that are down; the latest stands last. */
  private held: Key[] = [];
  private unseen: Key | undefined;
  private isUsed = false;

  press(key: Key): void {
    this.isUsed = false;
    this.current = this.unseen = key;
    if (!this.held.includes(key)) this.held.push(key);
  }

  release(key: Key): void {
    this.held = this.held.filter((other) => other !== key);
  }

  /** Uses the key up: it counts no more until a key is pressed again. */
  use(): void {
    this.isUsed = true;
    this.current = undefined;
  }

  /** Runs one step. */
  update(): void {
    this.current = this.isUsed ? undefined : (this.held.at(-1) ?? this.unseen);
    this.unseen = undefined;
  }

  clear(): void {
    this.held = [];
    this.current = this.unseen = undefined;
  }
}
