/** Count-downs, rates and dates as texts. */

const two = (value: number) => String(Math.floor(value)).padStart(2, '0');
const DAY = 86400;

export const DateUtil = {
  /** Hours, minutes and seconds: 3725 gives 01:02:05. */
  getFormatBySecond(seconds: number): string {
    const left = Math.max(seconds, 0);
    return [two(left / 3600), two((left % 3600) / 60), two(left % 60)].join(':');
  },

  /** The period behind a produced amount: 5400 gives /2小时. */
  getFormatBySecond2(seconds: number): string {
    const hours = Math.floor(seconds / 3600 + 0.5);
    if (hours === 1) return '/小时';
    return hours > 1 ? `/${hours}小时` : `/${Math.floor(seconds / 60 + 0.5)}分钟`;
  },

  /** The local date of a time in milliseconds. */
  getFormatBySecond3(time: number): string {
    const date = new Date(time);
    return `${date.getFullYear()}年${date.getMonth() + 1}月${date.getDate()}日`;
  },

  /** Whole days, or the hours that are left without a unit. */
  getFormatBySecond4(seconds: number): string {
    const left = Math.max(seconds, 0);
    if (left >= DAY) return `${Math.floor(left / DAY)}天`;
    return left === 0 ? '00' : String(Math.ceil(left / 3600));
  },
};
