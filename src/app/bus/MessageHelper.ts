/**
 * The message bus: events between screens, and the server's replies, whose names are their routes.
 *
 *     MessageHelper.on('grail/grailSet', this, (reply) => ...);   // a ReplyOf<'grail/grailSet'>
 */
import { EventDispatcher, type Handler } from '../../engine/base/EventDispatcher';
import type { Pushes, ReplyOf, Route } from '../../net/routes';

/** Arguments that the event of a name carries: a reply, an event of the server, or whatever its sender passes. */
type Payload<Name extends string> = Name extends Route
  ? [reply: ReplyOf<Name>]
  : Name extends keyof Pushes
    ? [push: Pushes[Name]]
    : Parameters<Handler>;

type Listener<Name extends string, Bound extends unknown[]> = (...args: [...Bound, ...Payload<Name>]) => unknown;

export class MessageHelper {
  static readonly eventDisptcher = new EventDispatcher();

  /** Adds a handler. `boundArgs` are passed to it before the payload of the event. */
  static on<Name extends string, Bound extends unknown[]>(
    name: Name,
    caller: unknown,
    handler: Listener<Name, Bound>,
    ...boundArgs: Bound
  ): void {
    MessageHelper.eventDisptcher.on(name, caller, handler, ...boundArgs);
  }

  static once<Name extends string, Bound extends unknown[]>(
    name: Name,
    caller: unknown,
    handler: Listener<Name, Bound>,
    ...boundArgs: Bound
  ): void {
    MessageHelper.eventDisptcher.once(name, caller, handler, ...boundArgs);
  }

  static off(name: string, caller: unknown, handler: Handler): void {
    MessageHelper.eventDisptcher.off(name, caller, handler);
  }

  static offAllCaller(caller: unknown): void {
    MessageHelper.eventDisptcher.offAll(caller);
  }

  /** Runs all handlers before it returns. */
  static event<Name extends string>(name: Name, ...payload: [] | Payload<Name>): void {
    MessageHelper.eventDisptcher.event(name, ...payload);
  }

  static hasEventListener(name: string): boolean {
    return MessageHelper.eventDisptcher.has(name);
  }
}

/** The given name of the bus is `App.MessageHelper`. Nothing here uses it in this form. */
export const App = { MessageHelper };
