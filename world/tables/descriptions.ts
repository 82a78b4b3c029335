/** Texts of the interface. */
import type { DescRow, Table, UiTextGroup } from '../../src/state/rows';
import { numbered, placed } from './build';
import { places, towerGuardians } from './places';

const RANKINGS = 62;
/** The names of the tower's rankings among the texts of the rankings. */
const TOWER = [23, 24, 25, 28];
const guardian = (floor: number) => places.find(({ id }) => id === towerGuardians[floor])!.generals![0]!;

/** Where this world calls something otherwise than the game does. */
export const interfaceTexts: Table<UiTextGroup> = placed(
  [{ id: RANKINGS, array: TOWER.map((index, floor) => ({ index, content: `镇念塔-${guardian(floor)}` })) }],
  (id) => ({ id, array: [] }),
);

export const descriptions: Table<DescRow> = numbered([
  { content: '' },
  {
    content:
      '招募武将的途径：\n一、随主线剧情入队；\n二、击败各地名将之灵，集齐将魂后招募；\n三、以珍宝结交，好感足够时自愿来投；\n四、名将招募与各类活动。',
  },
  {
    content:
      '胜败乃兵家常事。不妨：\n一、提升武将等级，或为其升职；\n二、强化兵器衣甲；\n三、坚韧者在前，文弱者在后；\n四、服用果子，或启用羁绊。',
  },
  {
    content:
      'Lumerak\n\n谨以此作献给所有在灯下读过三国的人。\n\n文字、画面、音乐皆为原创。\n字体与图标依其开放许可使用。\n\n感谢每一位与我们同行的主公。',
  },
  { content: '三十日内，每日可领元宝、铜钱与天机签。首次购买另得武将貂蝉。' },
  { content: '三十日内，每日可领元宝、铜钱、军令与天机签，附赠同期粮票。首次购买另得孙策。' },
  { content: '九十日内，每日可领元宝、铜钱、经验果与天机签。首次购买另得武将蔡文姬。' },
]);
