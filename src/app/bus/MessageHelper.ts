/**
 * The one message bus: named events between screens, and the server's replies under their routes.
 *
 *     MessageHelper.on('grail/grailSet', this, (reply) => ...);   // a ReplyOf<'grail/grailSet'>
 */
import { EventDispatcher, type Handler } from '../../engine/base/EventDispatcher';
import type { Pushes, ReplyOf, Route } from '../../net/routes';

/** The payload of a name: the reply of a route, an event of the server, or whatever its sender gives. */
type Payload<Name extends string> = Name extends Route
  ? [reply: ReplyOf<Name>]
  : Name extends keyof Pushes
    ? [push: Pushes[Name]]
    : Parameters<Handler>;

type Listener<Name extends string, Given extends unknown[]> = (...heard: [...Given, ...Payload<Name>]) => unknown;

export class MessageHelper {
  static readonly eventDisptcher = new EventDispatcher();

  /** Adds a handler. It gets the values of `given` first, then the payload. */
  static on<Name extends string, Given extends unknown[]>(
    name: Name,
    caller: unknown,
    handler: Listener<Name, Given>,
    ...given: Given
  ): void {
    MessageHelper.eventDisptcher.on(name, caller, handler, ...given);
  }

  static once<Name extends string, Given extends unknown[]>(
    name: Name,
    caller: unknown,
    handler: Listener<Name, Given>,
    ...given: Given
  ): void {
    MessageHelper.eventDisptcher.once(name, caller, handler, ...given);
  }

  static off(name: string, caller: unknown, handler: Handler): void {
    MessageHelper.eventDisptcher.off(name, caller, handler);
  }

  static offAllCaller(caller: unknown): void {
    MessageHelper.eventDisptcher.offAll(caller);
  }

  /** Every handler has run when this returns. Without a payload they get no argument. */
  static event<Name extends string>(name: Name, ...payload: [] | Payload<Name>): void {
    MessageHelper.eventDisptcher.event(name, ...payload);
  }

  static hasEventListener(name: string): boolean {
    return MessageHelper.eventDisptcher.has(name);
  }
}

export const App = { MessageHelper };
