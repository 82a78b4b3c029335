/** Names of the eight attributes. Each page has texts of its own for them, which the server's table may replace. */
import { Functions } from './Functions';
import type { Eight } from './rows';
import { STATISTICS } from './statistics';

export type ValueField = keyof Eight;
type Names = Readonly<Record<ValueField, string>>;

const NAMES: Names = {
  hp: '血量',
  mp: '蓝量',
  atk: '物攻',
  def: '物防',
  ints: '法攻',
  intsdef: '法防',
  burst: '速度',
  fortune: '幸运',
};
const IN_TACTICS: Names = { ...NAMES, atk: '攻击', def: '防御', ints: '精神', burst: '爆发', fortune: '士气' };
const IN_DETAILS: Names = { ...NAMES, atk: '攻击', def: '防御' };

/** By page: group of the texts, number of the first attribute's text, usual names, and the words after each name. */
const TEXTS = {
  piece: [56, 1, NAMES, ''],
  pieceGrowth: [56, 9, NAMES, 'up'],
  item: [66, 26, IN_DETAILS, ''],
  weapon: [66, 41, IN_DETAILS, ''],
  armor: [66, 53, IN_DETAILS, ''],
  hero: [66, 66, IN_DETAILS, ''],
  class: [109, 11, { ...NAMES, mp: '法力' }, '成长:'],
  grade: [109, 19, NAMES, '成长:'],
  post: [113, 3, { ...NAMES, hp: '生命' }, '增加'],
} as const satisfies Record<string, readonly [group: number, first: number, names: Names, ending: string]>;

type Page = keyof typeof TEXTS;

/** An attribute's name on a page of the map mode. Pages without names for the tactics mode use it in both. */
export function valueText(page: Page, field: ValueField): string {
  const [group, first, names, ending] = TEXTS[page];
  return Functions.getMultilingualString(group, first + STATISTICS.indexOf(field), names[field] + ending);
}

/** An attribute's name on a page that has fixed names for the tactics mode. */
export const valueName = (page: Page, field: ValueField): string =>
  Functions.isRPG() ? valueText(page, field) : IN_TACTICS[field] + TEXTS[page][3];
