/** Durations, production rates and dates as texts. */

const two = (value: number) => String(Math.floor(value)).padStart(2, '0');
const DAY = 86400;

export const DateUtil = {
  /** Hours, minutes and seconds: 3725 gives 01:02:05. */
  getFormatBySecond(seconds: number): string {
    const remaining = Math.max(seconds, 0);
    return [two(remaining / 3600), two((remaining % 3600) / 60), two(remaining % 60)].join(':');
  },

  /** Unit of time of a production rate: 5400 gives /2小时. */
  getFormatBySecond2(seconds: number): string {
    const hours = Math.floor(seconds / 3600 + 0.5);
    if (hours === 1) return '/小时';
    return hours > 1 ? `/${hours}小时` : `/${Math.floor(seconds / 60 + 0.5)}分钟`;
  },

  /** Local date. `time` is in milliseconds. */
  getFormatBySecond3(time: number): string {
    const date = new Date(time);
    return `${date.getFullYear()}年${date.getMonth() + 1}月${date.getDate()}日`;
  },

  /** Remaining time in days with their unit or, below one day, in hours without one. */
  getFormatBySecond4(seconds: number): string {
    const remaining = Math.max(seconds, 0);
    if (remaining >= DAY) return `${Math.floor(remaining / DAY)}天`;
    return remaining === 0 ? '00' : String(Math.ceil(remaining / 3600));
  },
};
