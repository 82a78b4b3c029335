/** Tables about the maps: ways between them, places that the menu leads to, tips, bosses, and questions. */
import { mapIds } from '../../src/state/ids';
import type {
  BossControlRow,
  HideEventRow,
  MapLinkRow,
  SpineRow,
  Table,
  TeleportRow,
  TipsButtonRow,
} from '../../src/state/rows';
import { troopId } from './battle/troops';
import { numbered, table } from './build';
import { gates, placeIds, places, realmGate, ways } from './places';

const link = (from: number, to: number, [x0, y0]: readonly [number, number]): MapLinkRow => ({
  key: `${from}_${to}`,
  value: { x0, y0 },
});

/**
 * Doors of towns, the rooms behind them, and the tiles on which one
 * leaves those. All towns share the rooms of the first town.
 */
const rooms = [
  [placeIds.zhuoxian, [20, 12], placeIds.tavern, [9, 11]],
  [placeIds.zhuoxian, [20, 31], placeIds.inn, [9, 11]],
  [placeIds.luoyang, gates.north, placeIds.northPalace, [12, 17]],
] as const;

/** Ways out of places that the menu leads to, and out of the maps behind them. */
const exits = [
  [mapIds.manor, mapIds.realm, [18, 26]],
  [mapIds.mineMountain, mapIds.manor, [0, 9]],
  [mapIds.quietRoom, mapIds.manor, [9, 11]],
  [mapIds.houses, mapIds.manor, [29, 10]],
  [mapIds.tower, mapIds.realm, [10, 27]],
  [placeIds.errands, mapIds.realm, [16, 22]],
  [placeIds.arena, mapIds.realm, [15, 21]],
  [placeIds.qinglong, mapIds.realm, [16, 22]],
  [placeIds.penglai, mapIds.realm, [10, 13]],
  [mapIds.goldMine, placeIds.penglai, [10, 15]],
  [mapIds.woodMine, placeIds.penglai, [10, 15]],
  [mapIds.waterMine, placeIds.penglai, [10, 15]],
  [mapIds.fireMine, placeIds.penglai, [10, 15]],
  [mapIds.earthMine, placeIds.penglai, [10, 15]],
] as const;

export const mapLinks: Table<MapLinkRow> = table([
  ...exits.map(([from, to, tile]) => link(from, to, tile)),
  ...rooms.flatMap(([town, door, id, threshold]) => [link(town, id, door), link(id, town, threshold)]),
  ...ways.flatMap(([from, exit, to, back]) => [link(from, to, gates[exit]), link(to, from, gates[back])]),
  ...places.flatMap(({ id, spot }) =>
    spot ? [link(mapIds.realm, id, spot), link(id, mapIds.realm, gates[realmGate(id)])] : [],
  ),
]);

/** Places to which the menu takes the player at once: manor, errands, tower, arena, 青龙潭, 蓬莱. */
const jumps = [
  [mapIds.manor, 18, 11],
  [placeIds.errands, 16, 19],
  [mapIds.tower, 10, 25],
  [placeIds.arena, 15, 18],
  [placeIds.qinglong, 15, 19],
  [placeIds.penglai, 10, 12],
] as const;
export const teleports: Table<TeleportRow> = table(jumps.map(([mapId, x, y]) => ({ mapId, x, y, d: 8, fadetype: 0 })));

export const tips: Table<TipsButtonRow> = numbered(
  [
    ['与人交谈', '走近头顶有标记的人物，轻触即可交谈。'],
    ['排兵布阵', '坚韧者居前，弓弩、谋士居后，方能久战。'],
    ['整备军械', '出征之前，莫忘为众将换上趁手兵器。'],
    ['招贤纳士', '击败名将之灵，集齐将魂，即可招募。'],
    ['经营庄园', '春种秋收，庄园所产可养三军。'],
  ].map(([title, note]) => ({ img: 'tips', title: title!, note: note! })),
);

/** First of the game variables that are 1 while a boss lives. */
const FIRST_BOSS_VARIABLE = 1901;
export const bosses: Table<BossControlRow> = numbered(
  (
    [
      [placeIds.qinglong, placeIds.guangzong],
      [placeIds.hulaoPass, placeIds.hulaoPass],
      [placeIds.northPalace, placeIds.changan],
    ] as const
  ).map(([mapId, home], index) => ({
    mapId,
    troopId: troopId(home, 'guard'),
    controlVarible: FIRST_BOSS_VARIABLE + index,
  })),
);

export const hiddenEvents: Table<HideEventRow> = table([]);

/** Empty, because no figure on the maps has a skeleton: all are drawn from sheets. */
export const skeletons: Table<SpineRow> = table([]);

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

/** People who give out errands, and what they say. */
export const errandGivers = numbered([
  { name: '驿丞', mapId: placeIds.errands, text: '驿路迢迢，可否劳驾送一封信？' },
  { name: '货郎', mapId: placeIds.errands, text: '货担在半路翻了，帮我寻些回来吧。' },
  { name: '老妇', mapId: placeIds.errands, text: '小儿进山未归，求将军搭救！' },
]);
