/** The five trees of technologies: four arms and the interior. */
import type { Table, TechRow } from '../../../../src/state/rows';
import { chineseNumber, goods, numbered } from '../../build';
import { itemIds } from '../../items/ids';
import { type Arm, armIds, arms, RANKS, soldierId } from './soldiers';

/** What each level of a technology brings, how many there are, and how long the first one takes. */
export interface TechPlan {
  /** The member of the bonus record; "soldier" opens the kind whose number is the value. */
  member: string;
  value: number;
  levels: number;
  seconds: number;
}

type Tech = Omit<TechRow, 'id'> & { plan: TechPlan };

const LEVELS = 5;
const MINUTE = 60;

const GRID = { left: 160, top: 120, width: 240, height: 190 };
const spot = (column: number, row: number) => ({ x: GRID.left + column * GRID.width, y: GRID.top + row * GRID.height });
const percent = (value: number) => `百分之${chineseNumber(Math.round(value * 100))}`;

type AheadKey = keyof NonNullable<TechRow['ahead']>;
const TREE_KEYS: readonly AheadKey[] = [
  'techarcherid',
  'techinfantryid',
  'techcavalryid',
  'techapparatusid',
  'techinteriorid',
];

/** What a level adds to every soldier of the arm, by rank. */
const ARM_GAINS = [
  ['勇武', 'forceup', [1, 1, 2, 2]],
  ['士气', 'moraleup', [2, 3, 4, 5]],
  ['组织', 'organizingup', [1, 1, 2, 2]],
] as const;

/** Each rank of an arm: its soldier first, then three ways to make it stronger. */
function armTree(arm: Arm): Tech[] {
  const { name, soldiers: row, picture } = arms[arm];
  const perRank = 1 + ARM_GAINS.length;
  return RANKS.flatMap((rank, index) => {
    const first = index * perRank + 1;
    const needs = (id: number) => (id > 0 ? { ahead: { [TREE_KEYS[arm - 1]!]: [id] } } : {});
    const common = {
      rank,
      techbackground: `rank_${rank}`,
      hidetype: 0 as const,
      cost: goods([itemIds.coins, 1000 * rank * rank], [itemIds.militaryOrder, 2 * rank]),
      costup: goods([itemIds.coins, 500 * rank * rank], [itemIds.militaryOrder, rank]),
    };
    return [
      {
        ...common,
        ...needs(first - perRank),
        name: row[index]![0],
        explain: `可操练${row[index]![0]}。`,
        pos: spot(0, index),
        techface: `${picture}_${rank}`,
        plan: { member: 'soldier', value: soldierId(arm, rank), levels: 1, seconds: 5 * MINUTE * rank ** 3 },
      },
      ...ARM_GAINS.map(([gain, member, values], place) => ({
        ...common,
        ...needs(first + place),
        name: `${name}${gain}·${chineseNumber(rank)}`,
        explain: `${name}${gain}每级提高${chineseNumber(values[index]!)}点。`,
        pos: spot(place + 1, index),
        techface: member,
        plan: { member, value: values[index]!, levels: LEVELS, seconds: 2 * MINUTE * rank ** 2 },
      })),
    ];
  });
}

interface Opening {
  explain: string;
  member: string;
  value?: number;
  levels: number;
}

/** The interior: some open whole pages of the drill, the others save time and money. */
const OPENINGS: Readonly<Record<number, Opening>> = {
  3: { explain: '开放操练，每级增加一处操练位置。', member: 'trainlimit', levels: 4 },
  18: { explain: '开放围田秋猎，可遣士卒执行任务。', member: 'tasklimit', levels: 1 },
  41: { explain: '开放军团，每级可多立两军。', member: 'legionlimit', value: 2, levels: 5 },
  45: { explain: '每军可多编入一种士卒。', member: 'legionpositionlimit', levels: 3 },
  50: { explain: '开放医馆，每级增加一处病榻。', member: 'medicallimit', levels: 4 },
};

/** What everybody may do without research. */
export const firstInterior: Readonly<Record<string, number>> = { legionpositionlimit: 2 };

const SAVINGS = [
  ['操练花费降低', 'traincosrperred'],
  ['操练时间缩短', 'traintimereduce'],
  ['操练速度加快', 'traintimeaccelerated'],
  ['科研花费降低', 'techcosrperred'],
  ['医治花费降低', 'medicalcosrperred'],
  ['医治时间缩短', 'medicaltimereduce'],
  ['医治速度加快', 'medicaltimeaccelerated'],
] as const;

const INTERIOR_NAMES =
  '屯田 水利 操练场 义仓 铁官 驿站 均输 平准 度田 募民 冶铁 兵甲坊 弓弩坊 车船坊 马政 盐官 军市 围猎令 斥候 烽燧 ' +
  '军法 束伍 旗鼓 阵图 夜战 水战 山战 攻城 守城 游击 太学 察举 征辟 考课 监察 律令 户籍 度量 刻石 修史 ' +
  '立军令 虎符 军资 转运 编伍令 医官 药圃 金疮局 伤兵营 医馆';
const COLUMNS = 5;

const interiorTree: Tech[] = INTERIOR_NAMES.split(' ').map((name, index) => {
  const id = index + 1;
  const rank = Math.ceil(id / 10);
  const opening = OPENINGS[id];
  const [saving, member] = SAVINGS[index % SAVINGS.length]!;
  return {
    name,
    explain: opening?.explain ?? `${saving}，每级${percent(0.01)}。`,
    rank,
    pos: spot(index % COLUMNS, Math.floor(index / COLUMNS)),
    techface: `interior_${id}`,
    techbackground: `rank_${Math.min(rank, 4)}`,
    hidetype: 0,
    // Straight down the column; the first row needs nothing.
    ...(id > COLUMNS ? { ahead: { techinteriorid: [id - COLUMNS] } } : {}),
    cost: goods([itemIds.coins, 800 * rank], [itemIds.militaryOrder, rank]),
    costup: goods([itemIds.coins, 400 * rank], [itemIds.militaryOrder, 1]),
    plan: {
      member: opening?.member ?? member,
      value: opening ? (opening.value ?? 1) : 0.01,
      levels: opening?.levels ?? LEVELS,
      seconds: MINUTE * rank ** 2,
    },
  };
});

const plans = [...armIds.map(armTree), interiorTree];

export const techTrees: readonly Table<TechRow>[] = plans.map((tree) =>
  numbered(tree.map(({ plan: _, ...row }) => row)),
);

/** By tree and id, both from 1. */
export const techPlan = (tree: number, id: number): TechPlan | undefined => plans[tree - 1]?.[id - 1]?.plan;
