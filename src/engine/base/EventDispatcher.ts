/** Named events with handlers bound to a receiver: the base of the message bus, the stage and every node. */
import { reportError } from '../host/report';

// biome-ignore lint/suspicious/noExplicitAny: the sender and the handler of a name agree on its arguments
export type Handler = (...args: any[]) => unknown;

interface Registration {
  owner: unknown;
  handler: Handler;
  args: unknown[];
  once: boolean;
  live: boolean;
}

export class EventDispatcher {
  private registrations: Map<string, Registration[]> | null = null;

  /** The same name, owner and handler again replaces the earlier registration. `args` come before the payload. */
  on(name: string, owner: unknown, handler: Handler, ...args: unknown[]): this {
    return this.register(name, owner, handler, args, false);
  }

  once(name: string, owner: unknown, handler: Handler, ...args: unknown[]): this {
    return this.register(name, owner, handler, args, true);
  }

  off(name: string, owner: unknown, handler: Handler): this {
    this.drop(name, (entry) => entry.owner === owner && entry.handler === handler);
    return this;
  }

  /** Ends every registration of `owner`; without an owner, all of them. */
  offAll(owner?: unknown): this {
    for (const name of [...(this.registrations?.keys() ?? [])]) {
      this.drop(name, (entry) => owner === undefined || entry.owner === owner);
    }
    return this;
  }

  /** Ends every registration but those that the sender made for itself. */
  offOthers(): this {
    for (const name of [...(this.registrations?.keys() ?? [])]) this.drop(name, (entry) => entry.owner !== this);
    return this;
  }

  has(name: string): boolean {
    return this.registrations?.has(name) ?? false;
  }

  /** Calls the handlers registered at this moment, in order. One that fails is reported and the rest still run. */
  event(name: string, ...payload: unknown[]): boolean {
    const entries = this.registrations?.get(name);
    if (!entries) return false;
    for (const entry of [...entries]) {
      if (!entry.live) continue;
      if (entry.once) this.drop(name, (other) => other === entry);
      try {
        entry.handler.call(entry.owner, ...entry.args, ...payload);
      } catch (error) {
        reportError(error);
      }
    }
    return true;
  }

  private register(name: string, owner: unknown, handler: Handler, args: unknown[], once: boolean): this {
    this.registrations ??= new Map();
    const entries = this.registrations.get(name) ?? [];
    const known = entries.find((entry) => entry.owner === owner && entry.handler === handler);
    if (known) Object.assign(known, { args, once });
    else entries.push({ owner, handler, args, once, live: true });
    this.registrations.set(name, entries);
    return this;
  }

  private drop(name: string, matches: (entry: Registration) => boolean): void {
    const entries = this.registrations?.get(name);
    if (!entries) return;
    const kept = entries.filter((entry) => {
      if (!matches(entry)) return true;
      entry.live = false;
      return false;
    });
    if (kept.length) this.registrations!.set(name, kept);
    else this.registrations!.delete(name);
  }
}
