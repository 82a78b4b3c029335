/**
 * What was answered to requests that changed something. The client sends a request again when no answer came, and each
 * time with the same id: it gets the same answer then, and nothing is spent twice, not even when the server was away in
 * between.
 */
import type { Store } from './Store';

const KEPT_FOR = 600_000;
const START = 'answer/';

export class Repeats {
  /** Names of the answers with the time of each, the oldest first. Those of an earlier run count from now on. */
  private readonly known: Map<string, number>;

  constructor(private readonly store: Store) {
    this.known = new Map(store.keys(START).map((key) => [key, Date.now()]));
  }

  /** The earlier answer to the same request. */
  find(uid: number, id: string): string | undefined {
    const key = `${START}${uid}/${id}`;
    return (this.known.has(key) && this.store.value(key, () => ({ text: '' })).text) || undefined;
  }

  /** Belongs into the same piece of work as the changes. */
  keep(uid: number, id: string, text: string): void {
    const key = `${START}${uid}/${id}`;
    this.store.value(key, () => ({ text })).text = text;
    this.known.set(key, Date.now());
  }

  forgetOld(): void {
    const old: string[] = [];
    for (const [key, since] of this.known) {
      if (since > Date.now() - KEPT_FOR) break;
      old.push(key);
      this.known.delete(key);
    }
    this.store.remove(old);
  }
}
