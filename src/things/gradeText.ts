/** Writes grade and quality in words, as in "三阶上品". Every screen keeps them in a group of texts of its own. */
import { Functions } from '../state/Functions';

const GRADES = ['一', '二', '三', '四', '五', '六', '七', '八', '九', '十', '十一', '十二'].map(
  (digit) => `${digit}阶`,
);
const QUALITIES = ['下品', '中品', '上品', '极品', '圣品', '神品'];

/** The words for both numbers. A number without a name adds nothing. */
export function gradeText(group: number, basiclevel: number, quality: number): string {
  const text = (names: readonly string[], place: number, first: number) => {
    const name = names[place - 1];
    return name ? Functions.getMultilingualString(group, first + place, name) : '';
  };
  return text(GRADES, basiclevel, 0) + text(QUALITIES, quality, GRADES.length);
}
