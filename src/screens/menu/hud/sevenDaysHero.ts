/** Shows which of the two heroes of the first seven days can be won now, and whether he waits to be fetched. */
import { CLAIMED } from '../../../state/rewardStates';
import type { UI_Shy_MainUI } from './UI_Shy_MainUI';

const PICTURES = ['image_head_2', 'image_head_3'] as const;
const TEXTS = [
  'image_ZhaoYunGettingText',
  'image_ZhaoYunGotText',
  'image_LvBuGettingText',
  'image_LvBuGotText',
] as const;

/** Tasks whose rewards are the two heroes. */
const FIRST_HERO = 11;
const SECOND_HERO = 66;

export interface SevenDays {
  dayIndex: number;
  data: readonly ({ state: number } | undefined)[];
}

export function showSevenDaysHero(menu: UI_Shy_MainUI, { dayIndex, data }: SevenDays): void {
  const isOpen = (task: number) => data[task]?.state !== CLAIMED;
  const first = dayIndex < 1 || (dayIndex < 5 && isOpen(FIRST_HERO));
  const fetched = first ? dayIndex >= 1 : dayIndex === 6;
  const isOver = dayIndex > 6 || (dayIndex === 6 && !isOpen(SECOND_HERO));
  const text = TEXTS[(first ? 0 : 2) + (fetched ? 1 : 0)];
  if (isOver) menu.Button_QiTianLeHero.visible = false;
  for (const name of PICTURES) menu[name].visible = name === PICTURES[first ? 0 : 1];
  for (const name of TEXTS) menu[name].visible = name === text;
}
