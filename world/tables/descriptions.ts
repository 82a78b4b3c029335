/** Texts of the interface that replace the usual ones. */
import { MINE_CART } from '../../src/state/farmTypes';
import type { DescRow, Table, UiTextGroup } from '../../src/state/rows';
import { farmPlans } from '../offers/lands/farms';
import { foodTicket } from '../offers/purchases';
import { chineseNumber, numbered, placedById } from './build';
import { PASSING_LEVEL } from './features/manor';
import { itemIds } from './items/ids';
import { items } from './items/items';
import { places, towerGuardians } from './places';

const RANKINGS = 62;
/** Places of the tower's rankings among the texts of the rankings. */
const TOWER = [23, 24, 25, 28];
const guardian = (floor: number) => places.find(({ id }) => id === towerGuardians[floor])!.generals![0]!;

const [FIELD, TREE, CART] = [1, 3, MINE_CART].map((kind) => farmPlans[kind]!.hours);
/** The countdowns leave out whole days. After a purchase, less time would seem to be left than before. */
const PAST_A_DAY = '\n满24小时的部分，倒计时不显示';
const ON_FIELDS = `\n农田${FIELD}小时，其余${TREE}小时${PAST_A_DAY}`;
const ON_CARTS = `\n每次${CART}小时${PAST_A_DAY}`;
const FROM_VIP_1 = 'VIP1起可增加时间';

const nameOf = (item: number) => items[item]!.name;

const DETAILS = 66;
/** Numbers of the texts for the life of items, weapons, armour and heroes. Mana, attack and defence follow each. */
const FIRST_NAMES = [26, 41, 53, 66];
const NAMES = ['生命', '法力', '物攻', '物防'];

/**
 * Texts with facts of this world: lengths of time, levels at which something opens, names of things, whose strength is
 * meant, and how people call the player. Others give each value of a hero one name on all pages.
 */
const CHANGED: readonly (readonly [group: number, index: number, content: string])[] = [
  [35, 2, '可以使用，庄园里能种'],
  [44, 2, `1耕作令增加时间${ON_CARTS}`],
  [44, 3, ` 元宝增加时间${ON_CARTS}`],
  [44, 4, FROM_VIP_1],
  [51, 2, `庄园传道未开启，庄园须升至${PASSING_LEVEL}级`],
  [56, 1, '生命'],
  [56, 2, '法力'],
  // Refining looks for the two names above in these.
  [56, 9, '生命up'],
  [56, 10, '法力up'],
  // Each of these two is followed by the word for a ranking.
  [RANKINGS, 6, '演武场'],
  [RANKINGS, 22, '讨伐战魂'],
  [RANKINGS, 13, '生命'],
  [RANKINGS, 14, '法力'],
  ...TOWER.map((index, floor) => [RANKINGS, index, `镇念塔-${guardian(floor)}`] as const),
  ...FIRST_NAMES.flatMap((first) => NAMES.map((name, index) => [DETAILS, first + index, name] as const)),
  [70, 52, `1 ${nameOf(itemIds.seizeToken)}抢夺`],
  [70, 56, `1耕作令增加时间${ON_FIELDS}`],
  [70, 57, ` 元宝增加时间${ON_FIELDS}`],
  [70, 58, FROM_VIP_1],
  [74, 2, '上阵战力：'],
  [74, 10, 'V'],
  [74, 11, '解锁'],
  [75, 1, '恭喜少侠获得武将：'],
  [77, 31, '明月不能重置职业'],
  [77, 34, nameOf(itemIds.resetToken)],
  [81, 2, nameOf(itemIds.resetToken)],
  [85, 23, `1耕作令增加时间${ON_FIELDS}`],
  [85, 24, ` 元宝增加时间${ON_FIELDS}`],
  [85, 25, FROM_VIP_1],
  [104, 9, '数量至少为1'],
  [109, 11, '生命成长:'],
  [109, 19, '生命成长:'],
  [109, 20, '法力成长:'],
  [113, 4, '法力增加'],
];

/** Names of values as the tactics mode has them: group, number of the first text, and the texts from there on. */
const IN_TACTICS: readonly (readonly [group: number, first: number, names: string])[] = [
  [RANKINGS, 7, '攻击 防御 精神 法防 爆发 士气 血量 蓝量'],
  [84, 2, '攻击 精神 爆发 防御 法防 士气'],
  [113, 3, '血量增加 蓝量增加 攻击增加 防御增加 精神增加 法防增加 爆发增加 士气增加'],
];
/** Names of a hero's gifts. The page counts them among his growth, but a level brings a tenth of them. */
const ON_MAPS: typeof CHANGED = [
  [80, 15, '资质：'],
  [80, 17, '资质：'],
];
const tacticsNames = IN_TACTICS.flatMap(([group, first, names]) =>
  names.split(' ').map((name, index) => [group, first + index, name] as const),
);

/** Where the leader's own shards come from. All other heroes have a stele. */
const leaderFrom = (daily: string) => [59, 3, `主线、${daily}`] as const;

/** Makes a table of texts. If two have the same number, the first one counts. */
const textTable = (texts: typeof CHANGED): Table<UiTextGroup> =>
  placedById(
    [...new Set(texts.map(([group]) => group))].map((id) => ({
      id,
      array: texts.flatMap(([group, index, content]) => (group === id ? [{ index, content }] : [])),
    })),
    (id) => ({ id, array: [] }),
  );

/** The tables of these texts. All others stay as the screens have them. */
export const interfaceTexts = textTable([...CHANGED, ...ON_MAPS, leaderFrom('每日任务')]);
export const tacticsTexts = textTable([...tacticsNames, ...CHANGED, leaderFrom('签到')]);

const waysToHeroes = (...ways: readonly string[]) =>
  `招募武将的途径：\n${ways.map((way, index) => `${chineseNumber(index + 1)}、${way}`).join('；\n')}。`;
const WAYS = ['随主线剧情入队', '在各地英灵碑前击败名将之灵，集齐将魂', '酒肆的招贤使与各类活动'];
const BY_PRESENTS = '以珍宝结交，好感足够时自愿来投';

export const descriptions: Table<DescRow> = numbered([
  { content: '' },
  { content: waysToHeroes(...WAYS, BY_PRESENTS) },
  { content: '胜败乃兵家常事。盖了“可”字的，回去就能办。' },
  {
    content:
      'Lumerak\n\n谨以此作献给所有在灯下读过三国的人。\n\n文字、画面、音乐皆为原创。\n字体与图标依其开放许可使用。\n\n感谢每一位与我们同行的少侠。',
  },
  { content: '三十日内，每日可领元宝、铜钱与天机签。首次购买另得武将貂蝉。' },
  { content: `三十日内，每日登录得粮草${foodTicket.food}，并可领下列各礼。首次购买另得武将孙策。` },
  { content: '九十日内，每日可领元宝、铜钱、经验果与天机签。首次购买另得武将蔡文姬。' },
]);

/** On realms of wars nobody can be given presents. */
export const tacticsDescriptions = descriptions.with(2, {
  id: 2,
  content: waysToHeroes(...WAYS),
}) as typeof descriptions;
