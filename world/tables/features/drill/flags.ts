/** Flags of the legions, their effects, and the two ways to make one. */
import type { FlagEffectRow, FlagRow, FlagStartRow, Table } from '../../../../src/state/rows';
import { numbered, table } from '../../build';
import { itemIds } from '../../items/ids';

/** Flags from the plainest to those of the three realms, with their quality. */
const FLAGS = [
  ['乡勇旗', 1, '乡亲们凑布缝成。'],
  ['运粮旗', 2, '粮道不绝，军心不乱。'],
  ['巡哨旗', 3, '夜静更深，旗影依依。'],
  ['虎贲旗', 4, '虎贲三千，直抵幽燕。'],
  ['中军旗', 4, '旗在则军在。'],
  ['先锋旗', 5, '遇山开路，逢水搭桥。'],
  ['东吴大旗', 6, '坐断东南战未休。'],
  ['曹魏大旗', 6, '周公吐哺，天下归心。'],
  ['蜀汉大旗', 6, '汉室不可偏安。'],
] as const;

export const flags: Table<FlagRow> = numbered(
  FLAGS.map(([name, quality, description], index) => ({
    name,
    imageid: `flag_${index + 1}`,
    description,
    getway: quality > 5 ? '赛季奖励与旗坊炼制' : '旗坊炼制',
    effects: { qualityrange: String(quality) },
  })),
);

export const flagEffects: Table<FlagEffectRow> = numbered([
  { name: '鼓勇', description: '军团勇武提高' },
  { name: '增兵', description: '可多带士卒' },
  { name: '励士', description: '军团士气提高' },
  { name: '传说', description: '旗上有一段往事' },
]);

/** What each effect raises, in the order of its rows, and how much it grows with each step of the flag's quality. */
export const flagEffectPlans = [
  { code: 1, step: 0.02 },
  { code: 2, step: 2 },
  { code: 3, step: 0.02 },
  { code: 4, step: 0 },
];
/** Number of effects that a flag has, by its quality. */
export const flagEffectCounts = [0, 0, 1, 2, 3, 3, 4];

export const flagStarts: Table<FlagStartRow> = table([
  {
    id: 1,
    name: '铜钱炼制',
    coincost: 5000,
    goldingotcost: 0,
    itemcost: [{ itemid: itemIds.brokenFlag, costnumber: 20 }],
    Initialquality: 2,
    Initialflagnumber: 1,
  },
  {
    id: 2,
    name: '元宝炼制',
    coincost: 0,
    goldingotcost: 100,
    itemcost: [{ itemid: itemIds.brokenFlag, costnumber: 20 }],
    Initialquality: 3,
    Initialflagnumber: 3,
  },
]);
