/** A cache whose entries expire. */
import { host } from '../../engine/host/host';

/** Time after its last use for which an entry stays, in milliseconds. */
const LIFETIME = 60_000;

export class CacheEntry<T> {
  private lastUse = host.now();

  constructor(
    private readonly cache: CacheMap<T>,
    readonly key: string,
    readonly item: T,
  ) {}

  allocate(): this {
    this.cache._inner.set(this.key, this);
    this.lastUse = host.now();
    return this;
  }

  free(_expired = false): void {
    this.cache._inner.delete(this.key);
  }

  isStillAlive(): boolean {
    return host.now() - this.lastUse < LIFETIME;
  }
}

export class CacheMap<T> {
  readonly _inner = new Map<string, CacheEntry<T>>();
  private updateTicks = 0;
  private lastCheckTTL = 0;
  private readonly delayCheckTTL = 100;
  private updateSeconds = host.now();

  constructor(readonly manager: unknown) {}

  update(ticks: number, delta: number): void {
    this.updateTicks += ticks;
    this.updateSeconds += delta;
    if (this.updateSeconds < this.lastCheckTTL + this.delayCheckTTL) return;
    this.lastCheckTTL = this.updateSeconds;
    this.checkTTL();
  }

  checkTTL(): void {
    for (const entry of [...this._inner.values()]) if (!entry.isStillAlive()) entry.free(true);
  }

  getItem(key: string): T | null {
    return this._inner.get(key)?.item ?? null;
  }

  setItem(key: string, item: T): CacheEntry<T> {
    return new CacheEntry(this, key, item).allocate();
  }

  clear(): void {
    for (const entry of [...this._inner.values()]) entry.free();
  }
}
