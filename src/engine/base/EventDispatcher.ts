/** Named events whose handlers belong to an owner: base class of the message bus, the stage and every node. */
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

  /**
   * Registering the same name, owner and handler again replaces the earlier registration. `args` are passed before the
   * payload.
   */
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

  /** Removes every registration of `owner`; without an owner, all of them. */
  offAll(owner?: unknown): this {
    for (const name of [...(this.registrations?.keys() ?? [])]) {
      this.drop(name, (entry) => owner === undefined || entry.owner === owner);
    }
    return this;
  }

  /** Removes every registration except those that this object made for itself. */
  offOthers(): this {
    for (const name of [...(this.registrations?.keys() ?? [])]) this.drop(name, (entry) => entry.owner !== this);
    return this;
  }

  has(name: string): boolean {
    return this.registrations?.has(name) ?? false;
  }

  /**
   * Calls the handlers that are registered at this moment, in order. An error in one is reported; the others still run.
   */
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
    const existing = entries.find((entry) => entry.owner === owner && entry.handler === handler);
    if (existing) Object.assign(existing, { args, once });
    else entries.push({ owner, handler, args, once, live: true });
    this.registrations.set(name, entries);
    return this;
  }

  private drop(name: string, matches: (entry: Registration) => boolean): void {
    const entries = this.registrations?.get(name);
    if (!entries) return;
    const remaining = entries.filter((entry) => {
      if (!matches(entry)) return true;
      entry.live = false;
      return false;
    });
    if (remaining.length) this.registrations!.set(name, remaining);
    else this.registrations!.delete(name);
  }
}
