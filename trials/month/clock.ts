/** A clock for several players at the same time. It only moves when all of them wait, so a month passes in seconds. */
const RealDate = Date;
let now = RealDate.now();

class TrialDate extends RealDate {
  constructor(...moment: [] | ConstructorParameters<typeof Date>) {
    if (moment.length) super(...moment);
    else super(now);
  }
  static override now(): number {
    return now;
  }
}

export function startClock(at: Date): void {
  now = at.getTime();
  globalThis.Date = TrialDate as DateConstructor;
}

export function stopClock(): void {
  globalThis.Date = RealDate;
}

interface Sleeper {
  until: number;
  wake: () => void;
}

const sleepers: Sleeper[] = [];
let awake = 0;

/** Puts one player to sleep. If all are asleep, the clock moves to the time at which the next one wakes up. */
function rest(): void {
  awake -= 1;
  if (awake || !sleepers.length) return;
  const next = sleepers.reduce((first, sleeper) => (sleeper.until < first.until ? sleeper : first));
  sleepers.splice(sleepers.indexOf(next), 1);
  now = Math.max(now, next.until);
  awake = 1;
  next.wake();
}

export const waitUntil = (time: number): Promise<void> =>
  new Promise((wake) => {
    sleepers.push({ until: time, wake });
    rest();
  });

export const passMinutes = (minutes: number): Promise<void> => waitUntil(now + minutes * 60_000);

/** Runs the lives of several players side by side. Everything in them that takes time must wait for this clock. */
export async function together(lives: readonly (() => Promise<void>)[]): Promise<void> {
  awake = lives.length;
  await Promise.all(lives.map((live) => live().finally(rest)));
}
