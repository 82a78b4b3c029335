/** Sets the day on which a journey is played, since some things happen only on some days. */
import { afterAll, vi } from 'vitest';

/** Starts the server's clock at noon of a day. To be called once at the top of a file. */
export function playsOn(day: Date): void {
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(day).setHours(12, 0, 0, 0), shouldAdvanceTime: true });
  afterAll(() => void vi.useRealTimers());
}

/** Plays on a Wednesday: from Friday to Saturday the ladder of legions rests. */
export function playsOnWednesday(): void {
  const now = new Date();
  playsOn(new Date(now.getFullYear(), now.getMonth(), now.getDate() - now.getDay() + 3));
}
