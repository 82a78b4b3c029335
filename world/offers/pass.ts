/** The season pass: its seasons, and the daily tasks that give experience. */
import type { SeasonName } from '../../src/plans/pass';
import type { DailyDeed } from './days';

/** Days of a season. The next one begins right after it. */
export const SEASON_DAYS = 28;

export const seasons: readonly SeasonName[] = ['赤壁东风', '桃园春秋', '官渡烽烟', '雪夜访贤'];

export interface SeasonTask {
  /** Deed that counts. `online` is time spent in the game. */
  deed: DailyDeed | 'online';
  message: string;
  /** How often the task gives experience in a day, and how much each time. */
  times: number;
  exp: number;
}

/** Daily tasks. Half an hour a day is enough for most levels of a season, one or two hours for all of them. */
export const seasonTasks: readonly SeasonTask[] = [
  { deed: 'login', message: '每日登录', times: 1, exp: 150 },
  { deed: 'online', message: '在线游历(每五分钟)', times: 12, exp: 25 },
  { deed: 'battle', message: '征战得胜', times: 10, exp: 20 },
  { deed: 'boss', message: '挑战首领', times: 2, exp: 40 },
  { deed: 'arena', message: '演武切磋', times: 3, exp: 30 },
  { deed: 'errand', message: '行侠仗义', times: 5, exp: 12 },
  { deed: 'harvest', message: '收获庄园', times: 2, exp: 30 },
  { deed: 'strengthen', message: '强化装备', times: 5, exp: 10 },
];
