/** The drill: soldiers and their skills, camps, technologies and what they bring, hunts, flags and the ladder. */
import type {
  CampRow,
  FlagEffectRow,
  FlagRow,
  FlagStartRow,
  LadderCostRow,
  LadderGiftRow,
  LadderItemCostRow,
  QuickenRow,
  SoldierRow,
  SoldierSkillRow,
  SoldierTaskRow,
  SundryRow,
  Table,
  TechRow,
} from '../../../src/state/rows';
import { chineseNumber, goods, itemCounts, numbered, series, table } from '../build';
import { itemIds } from '../items/ids';

/**
 * Both aliases follow the row type, so the keys of arms and the ranks below can't drift from what
 * a soldier row accepts.
 */
type Arm = SoldierRow['typeId'];
type Rank = SoldierRow['quality'];

/**
 * Ranks count from 1, hence the rank - 1 in lookups of soldiers. The length of this list is also
 * the distance between two arms in soldierId.
 */
const RANKS: readonly Rank[] = [1, 2, 3, 4];

interface ArmPlan {
  name: string;
  picture: string;
  /** One soldier for each rank, with its skill. */
  soldiers: readonly (readonly [name: string, skill: string, text: string])[];
  /**
   * The four figures from here on are those of rank 1, except discipline, to which each rank adds
   * 0.02.
   */
  force: number;
  morale: number;
  organizing: number;
  discipline: number;
}

const arms: Record<Arm, ArmPlan> = {
  1: {
    name: '弓兵',
    picture: 'ARC',
    soldiers: [
      ['乡勇弓手', '初习', '首轮射击略增准头。'],
      ['角弓手', '抛射', '首轮额外射出一阵箭雨。'],
      ['强弩手', '贯甲', '无视敌军部分士气。'],
      ['元戎弩士', '连弩', '一弩十矢，每轮多射一次。'],
    ],
    force: 12,
    morale: 30,
    organizing: 8,
    discipline: 0.1,
  },
  2: {
    name: '步兵',
    picture: 'INF',
    soldiers: [
      ['乡勇', '同乡', '同袍在侧，不易溃散。'],
      ['刀盾手', '举盾', '所受首轮伤害减半。'],
      ['长枪手', '拒马', '对骑兵伤害提高。'],
      ['陷阵士', '陷阵', '兵力越少，勇武越高。'],
    ],
    force: 9,
    morale: 45,
    organizing: 10,
    discipline: 0.15,
  },
  3: {
    name: '骑兵',
    picture: 'CAV',
    soldiers: [
      ['轻骑', '游击', '可先行一击。'],
      ['突骑', '冲锋', '首轮伤害提高三成。'],
      ['铁骑', '踏阵', '对弓兵伤害提高。'],
      ['虎豹骑', '天下骁锐', '每胜一阵，勇武提高。'],
    ],
    force: 14,
    morale: 36,
    organizing: 6,
    discipline: 0.12,
  },
  4: {
    name: '器械',
    picture: 'APP',
    soldiers: [
      ['冲车', '撞击', '破敌前阵。'],
      ['井阑', '居高', '弓兵同阵时，勇武提高。'],
      ['霹雳车', '飞石', '同时打击两支敌军。'],
      ['木牛流马', '转运', '全军组织力提高。'],
    ],
    force: 18,
    morale: 40,
    organizing: 4,
    discipline: 0.05,
  },
};

const armIds = [1, 2, 3, 4] as const;
/**
 * Arm by arm, with the ranks ascending inside each arm. An entry's position plus one therefore
 * equals its soldierId, and soldiers and soldierSkills both depend on this order to describe the
 * same soldier in the same row.
 */
const ranked = armIds.flatMap((arm) => RANKS.map((rank) => ({ arm, rank, plan: arms[arm] })));

/**
 * Gives 1 to 16 without gaps: arm 3 at rank 2 is (3 - 1) * 4 + 2 = 10. A fifth rank would move the
 * numbers of all arms after the first.
 */
export const soldierId = (arm: Arm, rank: Rank) => (arm - 1) * RANKS.length + rank;

/**
 * Strength grows in step with rank, but training time and food with its square, so high ranks cost
 * more for each point. Infantry of rank 3 has force 27, morale 135 and discipline 0.21, and takes
 * time 54, 3 manpower and 360 food; healing it takes 135 food and time 9.
 */
export const soldiers: Table<SoldierRow> = numbered(
  ranked.map(({ arm, rank, plan }) => ({
    typeId: arm,
    typeIdname: plan.name,
    name: plan.soldiers[rank - 1]![0],
    quality: rank,
    faceName: `${plan.picture}_${rank}`,
    force: plan.force * rank,
    morale: plan.morale * rank,
    organizing: plan.organizing * rank,
    discipline: plan.discipline + rank * 0.02,
    timecost: 6 * rank * rank,
    itemcost: itemCounts([itemIds.manpower, rank], [itemIds.food, 40 * rank * rank]),
    healitemcost: itemCounts([itemIds.food, 15 * rank * rank]),
    healtimecost: 3 * rank,
    seid: soldierId(arm, rank),
  })),
);

export const soldierSkills: Table<SoldierSkillRow> = numbered(
  ranked.map(({ arm, rank, plan }) => {
    // The first entry is the soldier's own name, which the soldiers table already uses, so it is
    // skipped here.
    const [, name, description] = plan.soldiers[rank - 1]!;
    return { name, iconIndex: soldierId(arm, rank), description };
  }),
);

/**
 * One figure, the main output, sets the growth and the limits too. With 6, the output grows by 2
 * (6 / 5 rounded up), the limit is 72 and the limit grows by 12. Rounding up keeps the growth at 1
 * or more for any positive output. The secondary resource has fixed figures for all camps.
 */
const camp = (name: string, explain: string, main: number, chest: number, number: number): Omit<CampRow, 'id'> => ({
  name,
  background: name,
  explain,
  Mainresourcesid: main,
  Secondaryresourcesid: chest,
  Mainresourcestime: 3600,
  Secondaryresourcestime: 10_800,
  Mainresourcesnumber: number,
  Mainresourcesnumberup: Math.ceil(number / 5),
  Mainresourcesnumberlimit: number * 12,
  Mainresourcesnumberlimitup: number * 2,
  Secondaryresourcesnumber: 1,
  Secondaryresourcesnumberup: 0,
  Secondaryresourcesnumberlimit: 4,
  Secondaryresourcesnumberlimitup: 1,
  levelupcost: goods([itemIds.coins, 3000], [itemIds.food, 2000], [itemIds.militaryOrder, 10]),
});

export const camps: Table<CampRow> = numbered([
  camp('募兵处', '招募四方乡勇，产出人力。', itemIds.manpower, 45, 20),
  camp('军令台', '传檄四方，产出军令。', itemIds.militaryOrder, 46, 6),
  camp('旗坊', '收拢残旗，修补再用。', itemIds.brokenFlag, 46, 10),
]);

/** What a level of a technology brings: the member of the bonus record, and how much. */
export interface TechGain {
  member: string;
  value: number;
}

/**
 * The id is left out because numbered assigns it from the position. The gain travels with the row
 * only until techTrees strips it off; techGain reads it from the unstripped plans.
 */
type Tech = Omit<TechRow, 'id'> & { gain: TechGain };

const GRID = { left: 160, top: 120, width: 240, height: 190 };
/**
 * Column and row count from 0, so column 2 in row 3 stands at x 160 + 2 * 240 = 640 and y 120 + 3
 * * 190 = 690.
 */
const spot = (column: number, row: number) => ({ x: GRID.left + column * GRID.width, y: GRID.top + row * GRID.height });
/**
 * Rounds first, since a fraction times 100 may miss the whole number by a tiny binary error: 0.07
 * * 100 gives 7.000000000000001.
 */
const percent = (value: number) => `百分之${chineseNumber(Math.round(value * 100))}`;

type AheadKey = keyof NonNullable<TechRow['ahead']>;
/**
 * In the order of the trees, so that armTree finds the key of an arm at arm - 1.
 */
const TREE_KEYS: readonly AheadKey[] = [
  'techarcherid',
  'techinfantryid',
  'techcavalryid',
  'techapparatusid',
  'techinteriorid',
];

/**
 * The order matters: it decides the column of each gain, its id within the rank and which gain
 * must come before it. The second word is both the bonus member and the picture.
 */
const ARM_GAINS = [
  ['勇武', 'forceup'],
  ['士气', 'moraleup'],
  ['组织', 'organizingup'],
] as const;

/** Each rank of an arm: its soldier first, then three ways to make it stronger. */
function armTree(arm: Arm): Tech[] {
  const { name, soldiers: row, picture } = arms[arm];
  // Distance between the ids of the same technology in neighbouring ranks. Here it is 4, so
  // another entry in ARM_GAINS would shift the ids of all ranks after the first.
  const perRank = 1 + ARM_GAINS.length;
  return RANKS.flatMap((rank, index) => {
    // Id of the rank's soldier, which holds only while the rows below stay in this order: 1, 5, 9
    // and 13.
    const first = index * perRank + 1;
    // Ids below 1 mean that nothing comes before. The soldier of rank 1 asks for 1 - 4 = -3 and so
    // gets no ahead at all. From rank 2 on, a soldier needs the previous soldier, and the gains
    // form a chain behind their own: 6 needs 5, 7 needs 6 and 8 needs 7.
    const needs = (id: number) => (id > 0 ? { ahead: { [TREE_KEYS[arm - 1]!]: [id] } } : {});
    // Shared by the soldier and the gains of a rank. At rank 3 the cost is 9000 coins and 6
    // military orders, with a costup of 4500 and 3.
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
        gain: { member: 'soldier', value: soldierId(arm, rank) },
      },
      ...ARM_GAINS.map(([gain, member], place) => ({
        ...common,
        ...needs(first + place),
        name: `${name}${gain}·${chineseNumber(rank)}`,
        explain: `${name}${gain}每级提高${percent(0.02 * rank)}。`,
        pos: spot(place + 1, index),
        techface: member,
        gain: { member, value: 0.02 * rank },
      })),
    ];
  });
}

/** The interior: some open whole pages of the drill, the others save time and money. */
const OPENINGS: Readonly<Record<number, readonly [name: string, text: string, member: string]>> = {
  3: ['操练场', '每级增加一处操练位置。', 'trainlimit'],
  18: ['围猎令', '开放围田秋猎，可遣士卒执行任务。', 'tasks'],
  41: ['立军令', '开放军团，每级可多立一军。', 'legionlimit'],
  45: ['编伍令', '每军可多编入一种士卒。', 'legionpositionlimit'],
  50: ['医馆', '开放医馆，每级增加一处病榻。', 'medicallimit'],
};

/**
 * Handed out in turn by position, starting over after the seventh. A technology that opens a page
 * still uses up its turn, so the savings of the others don't depend on OPENINGS.
 */
const SAVINGS = [
  ['操练花费降低', 'traincosrperred'],
  ['操练时间缩短', 'traintimereduce'],
  ['操练速度加快', 'traintimeaccelerated'],
  ['科研花费降低', 'techcosrperred'],
  ['医治花费降低', 'medicalcosrperred'],
  ['医治时间缩短', 'medicaltimereduce'],
  ['医治速度加快', 'medicaltimeaccelerated'],
] as const;

/**
 * The position of a name is its id, and OPENINGS refers to these ids, so inserting or moving a
 * name changes what the later ones bring. The space that ends each piece but the last is needed:
 * without it two names would join and all ids behind them would drop by one.
 */
const INTERIOR_NAMES =
  '屯田 水利 操练场 义仓 铁官 驿站 均输 平准 度田 募民 冶铁 兵甲坊 弓弩坊 车船坊 马政 盐官 军市 围猎令 斥候 烽燧 ' +
  '军法 束伍 旗鼓 阵图 夜战 水战 山战 攻城 守城 游击 太学 察举 征辟 考课 监察 律令 户籍 度量 刻石 修史 ' +
  '立军令 虎符 军资 转运 编伍令 医官 药圃 金疮局 伤兵营 医馆';
/**
 * Used both for the layout and for the conditions: the technology straight above has an id lower
 * by exactly this much.
 */
const COLUMNS = 5;

/**
 * For example, id 23 has index 22: rank 3, column 2, row 4, needs 18 and brings the second saving,
 * 22 % 7 being 1. It costs 2400 coins and 3 military orders.
 */
const interiorTree: Tech[] = INTERIOR_NAMES.split(' ').map((name, index) => {
  const id = index + 1;
  // Ten ids to a rank, so 41 to 50 have rank 5. The background stops at rank_4, the highest that
  // the arms use as well.
  const rank = Math.ceil(id / 10);
  // Undefined for ids that open no page; these fall back on the saving below.
  const opening = OPENINGS[id];
  const [saving, member] = SAVINGS[index % SAVINGS.length]!;
  return {
    name,
    explain: opening ? opening[1] : `${saving}，每级${percent(0.01)}。`,
    rank,
    pos: spot(index % COLUMNS, Math.floor(index / COLUMNS)),
    techface: `interior_${id}`,
    techbackground: `rank_${Math.min(rank, 4)}`,
    hidetype: 0,
    // Straight down the column; the first row needs nothing.
    ...(id > COLUMNS ? { ahead: { techinteriorid: [id - COLUMNS] } } : {}),
    cost: goods([itemIds.coins, 800 * rank], [itemIds.militaryOrder, rank]),
    costup: goods([itemIds.coins, 400 * rank], [itemIds.militaryOrder, 1]),
    gain: { member: opening ? opening[2] : member, value: opening ? 1 : 0.01 },
  };
});

/**
 * The position plus one is the number of the tree: the arms under their own ids, then the interior
 * as 5.
 */
const plans = [...armIds.map(armTree), interiorTree];

/**
 * Takes the gain off each row, as it is no part of TechRow, and numbers each tree separately, so
 * an id means something only together with its tree.
 */
export const techTrees: readonly Table<TechRow>[] = plans.map((tree) =>
  numbered(tree.map(({ gain: _, ...row }) => row)),
);

/** What each level of a technology brings, by tree and id from 1. */
export const techGain = (tree: number, id: number): TechGain => plans[tree - 1]![id - 1]!.gain;

/** Levels of every technology that does not open a soldier or a page. */
export const TECH_LEVELS = 5;

const HUNTS = {
  1: ['猎狐', '猎鹿', '猎狼', '巡边', '护粮'],
  2: ['猎熊', '剿匪', '护商', '修渠'],
  3: ['猎虎', '平叛', '远征'],
} as const;

/**
 * Hardness is the square of the type times the place within the type, and the demands and rewards
 * are multiples of it. The third hunt of type 3 has 9 * 3 = 27: 270 soldiers, strength 16,200 and
 * 54 military orders. The list is flattened before the second map so that missionid and the cycle
 * of misstype run on through all types.
 */
export const hunts: Table<SoldierTaskRow> = table(
  ([1, 2, 3] as const)
    .flatMap((type) => HUNTS[type].map((name, index) => ({ type, name, hard: type * type * (index + 1) })))
    .map(({ type, name, hard }, index) => ({
      missionid: index + 1,
      name,
      type,
      limit: {
        solidertypeid: type === 3 ? '2&3' : '1&2&3&4',
        soliderquality: String(type),
        misstype: (['1', '4', '5'] as const)[index % 3]!,
        solidernumber: 10 * hard,
        soliderstrength: 600 * hard,
      },
      itemtask: goods([itemIds.militaryOrder, 2 * hard], [itemIds.brokenFlag, hard], [itemIds.manpower, 5 * hard]),
    })),
);

/** Up to these ranks; the last one is everybody. */
const LADDER = [1, 2, 3, 10, 50, 200, 1000, 5000, 99_999];

/**
 * Each range starts one past the end of the previous group, so the ranges neither overlap nor
 * leave a gap: the fourth is 4 to 10. Flags go to the first three groups of type 1 only, one flag
 * each, with ids 1 to 3.
 */
const ladderGifts = (gifttype: 1 | 2): Omit<LadderGiftRow, 'id'>[] =>
  LADDER.map((to, index) => {
    // Falls evenly from group to group: 54 down to 6 for type 1, and 9 down to 1 for type 2.
    const size = (LADDER.length - index) * (gifttype === 1 ? 6 : 1);
    return {
      gifttype,
      range: [index ? LADDER[index - 1]! + 1 : 1, to],
      yuanbao: size * 10,
      gold: size * 2000,
      food: size * 1000,
      items: goods([itemIds.militaryOrder, size * 2], [itemIds.brokenFlag, size]),
      armors: [],
      weapons: [],
      flag: gifttype === 1 && index < 3 ? goods([index + 1, 1]) : [],
      souls: [],
    };
  });

export const matchGifts: Table<LadderGiftRow> = numbered([...ladderGifts(1), ...ladderGifts(2)]);

export const matchCosts: Table<LadderCostRow> = numbered([
  { yuanbaocost: 0, goldcost: 2000, foodcost: 1000, itemscost: [] },
]);

const BUYS = 5;
/**
 * The price rises with each purchase: the number of items asked equals the count of the purchase,
 * and likewise for a refresh.
 */
export const matchItemCosts: Table<LadderItemCostRow> = numbered(
  series(BUYS, (time) => ({
    buytime: time,
    buycost: [{ itemid: itemIds.challenge, costnumber: time }],
    refreshtime: time,
    refreshcost: [{ itemid: itemIds.shopRefresh, costnumber: time }],
  })),
);

const FREE_FIGHTS = 5;
/**
 * A row holds nothing but its value, so only its position tells what it is for. Keep the order,
 * and add new values at the end.
 */
export const sundries: Table<SundryRow> = numbered(
  [10, 20, 3600, 50, FREE_FIGHTS].map((value) => ({ sundry: [{ value }] })),
);

const QUICK_SECONDS = [900, 7200, 28_800];
/**
 * The three lists run in parallel, and the items must have consecutive ids: first goes with 900,
 * first + 1 with 7200 and first + 2 with 28,800.
 */
const quicken = (first: number): QuickenRow['itemcost'] => ({
  itemid: QUICK_SECONDS.map((_, index) => first + index),
  count: QUICK_SECONDS.map(() => 1),
  timequicken: QUICK_SECONDS,
});

export const quickening: Table<QuickenRow> = table([
  { id: 1, itemcost: quicken(itemIds.quickResearch) },
  { id: 2, itemcost: quicken(itemIds.quickTraining) },
  { id: 3, itemcost: quicken(itemIds.quickHealing) },
]);

/**
 * The order fixes ids and pictures, and ladderGifts hands out ids 1 to 3, so the flags meant for
 * the top of the ladder must stay in front.
 */
const FLAGS = [
  ['蜀汉大旗', 6, '汉室不可偏安。'],
  ['曹魏大旗', 6, '周公吐哺，天下归心。'],
  ['东吴大旗', 6, '坐断东南战未休。'],
  ['先锋旗', 5, '遇山开路，逢水搭桥。'],
  ['中军旗', 4, '旗在则军在。'],
  ['虎贲旗', 4, '虎贲三千，直抵幽燕。'],
  ['巡哨旗', 3, '夜静更深，旗影依依。'],
  ['运粮旗', 2, '粮道不绝，军心不乱。'],
  ['乡勇旗', 1, '乡亲们凑布缝成。'],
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

/**
 * Both ways use up 20 broken flags. They differ in the currency, and the second starts from a
 * higher quality and flag number.
 */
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
