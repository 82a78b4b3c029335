/**
 * What was answered to requests that changed something. The client sends a request again when no answer came, for days
 * if need be, and each time with the same id: it gets the same answer then, and nothing is spent twice.
 */
import type { Store } from './Store';

/** Answers kept for each player; nobody has more requests on their way. */
const MOST = 64;

const nameOf = (uid: number, id: string) => `answer/${uid}/${id}`;

export class Repeats {
  constructor(private readonly store: Store) {}

  /** The earlier answer to the same request. */
  find(uid: number, id: string): string | undefined {
    return this.known(uid).includes(id) ? this.store.value(nameOf(uid, id), () => ({ text: '' })).text : undefined;
  }

  /** Belongs into the same piece of work as the changes. */
  keep(uid: number, id: string, text: string): void {
    const ids = this.known(uid);
    this.store.value(nameOf(uid, id), () => ({ text })).text = text;
    ids.push(id);
    this.store.remove(ids.splice(0, ids.length - MOST).map((old) => nameOf(uid, old)));
  }

  /** The ids of the answers, the oldest first. */
  private known(uid: number): string[] {
    return this.store.value(`answers/${uid}`, () => ({ ids: [] as string[] })).ids;
  }
}
