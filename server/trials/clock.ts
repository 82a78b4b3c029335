/** A clock that only moves when a trial moves it: a month goes by in seconds. */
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

export function setClock(time: number): void {
  now = time;
}

export function passMinutes(minutes: number): void {
  now += minutes * 60_000;
}
