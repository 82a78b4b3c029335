/** Advice behind the button 锦囊. The main story shows each piece when players need it. */
import type { Table, TipsButtonRow } from '../../src/state/rows';
import { numbered } from './build';

/**
 * Texts by their titles. Saves hold the numbers of the pieces, so new ones stand at the end. The pictures in
 * `art/scenes/lessons/` have the same order.
 */
const texts = {
  与人交谈: '走近头顶有标记的人物，轻触即可交谈。',
  排兵布阵: '坚韧者居前，弓弩、谋士居后，方能久战。',
  整备军械: '出征之前，莫忘为众将换上趁手兵器。',
  招贤纳士: '广宗、洛阳诸城，都立着英灵碑。\n每日唤名一战，集齐将魂即可招募。',
  经营庄园: '点开「神行」，便到庄园。\n派武将守田，日日收获可养三军。',
  寻路而行: '走远了，点开「任务」。\n轻触「自动寻路」，便回正途。',
  服果进益: '点开「武将」选一人，轻触经验旁的＋。\n背包里的经验果，服下即长经验。',
  夜不虚度: '主线明日再续，今夜不必枯坐。\n点开「任务」，册上有今夜的去处。',
  客栈领赏: '支线写着“办妥了”的，赏钱在客栈。\n去寻信使，一并领取。',
  守土归队: '守田、采矿、修炼的武将不能上阵。\n事毕归来，记得重新排上。',
  演武扬名: '点开「神行」，往演武场夺名次。\n每夜子时，按名次发赏。',
  西园点兵: '到涿县寻募兵校尉，赴西园点兵。\n军团名次，每日有赏。',
  讨伐战魂: '青龙潭的战魂，每个时辰现身一次。\n每将可战一回，讨伐榜前领赏。',
};
export type AdviceTitle = keyof typeof texts;

export const adviceNumber = (title: AdviceTitle): number => Object.keys(texts).indexOf(title) + 1;
export const advice: Table<TipsButtonRow> = numbered(
  Object.entries(texts).map(([title, note]) => ({ img: 'tips', title, note })),
);
