/** Texts of the interface that replace the usual ones. */
import type { DescRow, Table, UiTextGroup } from '../../src/state/rows';
import { farmPlans } from '../offers/lands/farms';
import { numbered, placed } from './build';
import { PASSING_LEVEL } from './features/manor';
import { places, towerGuardians } from './places';

const RANKINGS = 62;
/** Places of the tower's rankings among the texts of the rankings. */
const TOWER = [23, 24, 25, 28];
const guardian = (floor: number) => places.find(({ id }) => id === towerGuardians[floor])!.generals![0]!;

const [FIELD, TREE, CART] = [1, 3, 120].map((kind) => farmPlans[kind]!.hours);
const ON_FIELDS = `\n农田${FIELD}小时，其余${TREE}小时`;
const ON_CARTS = `\n每次${CART}小时`;

/**
 * Texts with facts of this world: lengths of time, levels at which something opens, whose strength is meant, and how
 * people call the player.
 */
const CHANGED: readonly (readonly [group: number, index: number, content: string])[] = [
  [44, 2, `1耕作令增加时间${ON_CARTS}`],
  [44, 3, ` 元宝增加时间${ON_CARTS}`],
  [51, 2, `庄园传道未开启，庄园须升至${PASSING_LEVEL}级`],
  [70, 56, `1耕作令增加时间${ON_FIELDS}`],
  [70, 57, ` 元宝增加时间${ON_FIELDS}`],
  [74, 2, '上阵战力：'],
  [74, 10, 'V'],
  [74, 11, '解锁'],
  [75, 1, '恭喜少侠获得武将：'],
  [85, 23, `1耕作令增加时间${ON_FIELDS}`],
  [85, 24, ` 元宝增加时间${ON_FIELDS}`],
];

/** The table of these texts. All others stay as the screens have them. */
export const interfaceTexts: Table<UiTextGroup> = placed(
  [
    { id: RANKINGS, array: TOWER.map((index, floor) => ({ index, content: `镇念塔-${guardian(floor)}` })) },
    ...[...new Set(CHANGED.map(([group]) => group))].map((id) => ({
      id,
      array: CHANGED.flatMap(([group, index, content]) => (group === id ? [{ index, content }] : [])),
    })),
  ],
  (id) => ({ id, array: [] }),
);

export const descriptions: Table<DescRow> = numbered([
  { content: '' },
  {
    content:
      '招募武将的途径：\n一、随主线剧情入队；\n二、击败各地名将之灵，集齐将魂后招募；\n三、以珍宝结交，好感足够时自愿来投；\n四、名将招募与各类活动。',
  },
  { content: '胜败乃兵家常事。盖了“可”字的，回去就能办。' },
  {
    content:
      'Lumerak\n\n谨以此作献给所有在灯下读过三国的人。\n\n文字、画面、音乐皆为原创。\n字体与图标依其开放许可使用。\n\n感谢每一位与我们同行的少侠。',
  },
  { content: '三十日内，每日可领元宝、铜钱与天机签。首次购买另得武将貂蝉。' },
  { content: '三十日内，每日可领元宝、铜钱、军令与天机签，附赠同期粮票。首次购买另得孙策。' },
  { content: '九十日内，每日可领元宝、铜钱、经验果与天机签。首次购买另得武将蔡文姬。' },
]);
