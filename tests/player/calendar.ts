/** The day on which a journey is played: some things happen only on some days. */
import { afterAll, vi } from 'vitest';

/** The server's clock begins at noon of that day. To be called once at the top of a file. */
export function playsOn(day: Date): void {
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(day).setHours(12, 0, 0, 0), shouldAdvanceTime: true });
  afterAll(() => void vi.useRealTimers());
}

/** From Friday to Saturday the ladder of legions rests. */
export function playsOnWednesday(): void {
  const now = new Date();
  playsOn(new Date(now.getFullYear(), now.getMonth(), now.getDate() - now.getDay() + 3));
}
