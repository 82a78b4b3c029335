/** Writes a remaining time as hours, minutes and seconds: 3725 gives 01:02:05. Whole days are not shown. */
import { DateUtil } from '../../app/util/DateUtil';

const DAY = 86_400;

export const clockText = (seconds: number): string => DateUtil.getFormatBySecond(seconds % DAY);
