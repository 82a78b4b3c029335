/**
 * Pictures by key, limited by their total number of pixels. The ones unused for the longest time are dropped first;
 * reserved ones stay.
 */
import { host } from '../../engine/host/host';

/** A cached picture. It may still be loading, or may only have been requested in advance. */
export interface CachedImage {
  width: number;
  height: number;
  isRequestOnly(): boolean;
  isReady(): boolean;
  isError(): boolean;
  isRequestReady(): boolean;
  startRequest(): void;
}

interface Entry {
  bitmap: CachedImage;
  touch: number;
  key: string;
  reservationId?: number;
}

export class ImageCache {
  /** Total number of pixels. */
  static readonly limit = 100_000_000;
  private entries = new Map<string, Entry>();

  add(key: string, bitmap: CachedImage): void {
    this.entries.set(key, { bitmap, touch: host.now(), key });
    this._truncateCache();
  }

  get(key: string): CachedImage | null {
    const entry = this.entries.get(key);
    if (!entry) return null;
    entry.touch = host.now();
    return entry.bitmap;
  }

  reserve(key: string, bitmap: CachedImage, reservationId: number): void {
    const entry = this.entries.get(key) ?? { bitmap, touch: host.now(), key };
    entry.reservationId = reservationId;
    this.entries.set(key, entry);
  }

  releaseReservation(reservationId: number): void {
    for (const entry of this.entries.values()) if (entry.reservationId === reservationId) delete entry.reservationId;
  }

  isReady(): boolean {
    return [...this.entries.values()].every(({ bitmap }) => bitmap.isRequestOnly() || bitmap.isReady());
  }

  getErrorBitmap(): CachedImage | null {
    return [...this.entries.values()].find(({ bitmap }) => bitmap.isError())?.bitmap ?? null;
  }

  private _truncateCache(): void {
    let budget = ImageCache.limit;
    for (const entry of [...this.entries.values()].reverse().sort((a, b) => b.touch - a.touch)) {
      if (budget > 0 || this._mustBeHeld(entry)) budget -= entry.bitmap.width * entry.bitmap.height;
      else this.entries.delete(entry.key);
    }
  }

  private _mustBeHeld({ bitmap, reservationId }: Entry): boolean {
    return !bitmap.isRequestOnly() && (reservationId !== undefined || !bitmap.isReady());
  }
}
