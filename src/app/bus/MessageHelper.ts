/** The one message bus: named events between screens, and the server's replies under their routes. */
import { EventDispatcher, type Handler } from '../../engine/base/EventDispatcher';

export class MessageHelper {
  static readonly eventDisptcher = new EventDispatcher();

  static on(name: string, caller: unknown, handler: Handler, ...args: unknown[]): void {
    MessageHelper.eventDisptcher.on(name, caller, handler, ...args);
  }

  static once(name: string, caller: unknown, handler: Handler, ...args: unknown[]): void {
    MessageHelper.eventDisptcher.once(name, caller, handler, ...args);
  }

  static off(name: string, caller: unknown, handler: Handler): void {
    MessageHelper.eventDisptcher.off(name, caller, handler);
  }

  static offAllCaller(caller: unknown): void {
    MessageHelper.eventDisptcher.offAll(caller);
  }

  /** Every handler has run when this returns. Without a payload they get no argument. */
  static event(name: string, ...payload: [] | [unknown]): void {
    MessageHelper.eventDisptcher.event(name, ...payload);
  }

  static hasEventListener(name: string): boolean {
    return MessageHelper.eventDisptcher.has(name);
  }
}

export const App = { MessageHelper };
