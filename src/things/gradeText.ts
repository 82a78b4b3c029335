/** Writes grade and quality as words, as in "三阶上品". Each screen has its own group of texts for them. */
import { Functions } from '../state/Functions';

const GRADES = ['一', '二', '三', '四', '五', '六', '七', '八', '九', '十', '十一', '十二'].map(
  (digit) => `${digit}阶`,
);
const QUALITIES = ['下品', '中品', '上品', '极品', '圣品', '神品'];

/** The words for both numbers. Numbers without a name are left out. */
export function gradeText(group: number, basiclevel: number, quality: number): string {
  const text = (names: readonly string[], position: number, offset: number) => {
    const name = names[position - 1];
    return name ? Functions.getMultilingualString(group, offset + position, name) : '';
  };
  return text(GRADES, basiclevel, 0) + text(QUALITIES, quality, GRADES.length);
}
