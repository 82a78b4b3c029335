/** Questions about the age, with their answers. Stories can ask them. */
import type { Table } from '../../src/state/rows';
import { numbered } from './build';

interface Question {
  id: number;
  question: string;
  answers: string[];
  /** Index of the right answer. */
  right: number;
}

const quiz: readonly (readonly [question: string, right: number, ...answers: string[]])[] = [
  ['桃园结义中排行第二的是谁？', 0, '关羽', '张飞', '刘备'],
  ['赤壁之战时，孙刘联军借的是什么风？', 1, '西北风', '东南风', '龙卷风'],
  ['诸葛亮号什么？', 2, '凤雏', '冢虎', '卧龙'],
  ['官渡之战，曹操烧了袁绍何处粮草？', 0, '乌巢', '白马', '延津'],
  ['“人中吕布”的下一句是什么？', 1, '马中的卢', '马中赤兔', '马中绝影'],
  ['赵云在何处七进七出？', 0, '长坂坡', '博望坡', '落凤坡'],
  ['铜雀台为谁所建？', 2, '孙权', '刘备', '曹操'],
  ['火烧连营的东吴大将是谁？', 1, '周瑜', '陆逊', '吕蒙'],
  ['“鞠躬尽瘁，死而后已”出自何人？', 0, '诸葛亮', '姜维', '庞统'],
  ['刮骨疗毒的神医是谁？', 2, '张仲景', '扁鹊', '华佗'],
  ['威震逍遥津的是谁？', 0, '张辽', '张郃', '徐晃'],
  ['周瑜字什么？', 1, '伯言', '公瑾', '子明'],
];

export const questions: Table<Question> = numbered(
  quiz.map(([question, right, ...answers]) => ({ question, answers, right })),
);
