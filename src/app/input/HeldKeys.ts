/**
 * Keys that serve one purpose. A key counts while it is held, and for at least one step, even if it is released before
 * that step.
 */
export class HeldKeys<Key> {
  /** The key that counts at the moment: the latest one. */
  current: Key | undefined;
  /** Keys that are down, the latest one last. */
  private held: Key[] = [];
  private pressedSinceStep: Key | undefined;
  private isUsed = false;

  press(key: Key): void {
    this.isUsed = false;
    this.current = this.pressedSinceStep = key;
    if (!this.held.includes(key)) this.held.push(key);
  }

  release(key: Key): void {
    this.held = this.held.filter((other) => other !== key);
  }

  /** Ignores the held keys until one is pressed again. */
  use(): void {
    this.isUsed = true;
    this.current = undefined;
  }

  /** Runs one step. */
  update(): void {
    this.current = this.isUsed ? undefined : (this.held.at(-1) ?? this.pressedSinceStep);
    this.pressedSinceStep = undefined;
  }

  clear(): void {
    this.held = [];
    this.current = this.pressedSinceStep = undefined;
  }
}
