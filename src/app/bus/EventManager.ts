/** Named events on the stage. The game's code uses them to open overlays. */
import { stage } from '../../engine/display/stage';
import { services } from '../../services';

type Listener = (...values: never[]) => void;

export const EventManager = {
  regEvent(type: string, caller: unknown, listener: Listener, args: readonly unknown[] = []): void {
    stage.on(type, caller, listener as (...values: unknown[]) => void, ...args);
  },
  rmEvent(type: string, caller: unknown, listener: Listener): void {
    stage.off(type, caller, listener as (...values: unknown[]) => void);
  },
  event(type: string, data?: unknown): void {
    stage.event(type, data);
  },
};

declare module '../../services' {
  interface Services {
    EventManager: typeof EventManager;
  }
}
services.EventManager = EventManager;
