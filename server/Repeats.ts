/**
 * Remembers the answers to requests that changed something. A client without an answer sends its request again, for
 * days if need be, and always with the same id. It then gets the first answer, and the player pays only once.
 */
import type { Store } from './Store';

/** Answers kept for each player. A client never has more requests under way. */
const MOST = 64;

const nameOf = (uid: number, id: string) => `answer/${uid}/${id}`;

export class Repeats {
  constructor(private readonly store: Store) {}

  find(uid: number, id: string): string | undefined {
    return this.known(uid).includes(id) ? this.store.value(nameOf(uid, id), () => ({ text: '' })).text : undefined;
  }

  /** Call this in the same transaction as the changes, so that both are saved or neither. */
  keep(uid: number, id: string, text: string): void {
    const ids = this.known(uid);
    this.store.value(nameOf(uid, id), () => ({ text })).text = text;
    ids.push(id);
    this.store.remove(ids.splice(0, ids.length - MOST).map((old) => nameOf(uid, old)));
  }

  /** Ids of the kept answers, oldest first. */
  private known(uid: number): string[] {
    return this.store.value(`answers/${uid}`, () => ({ ids: [] as string[] })).ids;
  }
}
