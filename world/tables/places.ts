/** The places of the world: towns and battlefields with their enemies and generals, and the ways between them. */
import { mapIds } from '../../src/state/ids';

export interface Place {
  id: number;
  name: string;
  /** Level of its enemies, which is about the player's own when the story leads him there. */
  level: number;
  /** Heroes who hold the place, by name. The first one is its general. */
  generals?: readonly string[];
  /** Common enemies of the place, by name. */
  troops?: readonly string[];
  /** Its tile on the map of the whole country. */
  spot?: readonly [x: number, y: number];
}

export const placeIds = {
  start: 1,
  zhuoxian: 2,
  orchard: 3,
  turbanCamp: 4,
  guangzong: 5,
  hulaoPass: 6,
  xinye: 7,
  bowang: 8,
  changban: 9,
  arena: 10,
  inn: 12,
  errands: 13,
  qinglong: 15,
  penglai: 16,
  redCliffs: 17,
  tavern: 18,
  xiangyang: 21,
  jiangling: 22,
  changsha: 23,
  chaisang: 24,
  xiapi: 25,
  hanzhong: 26,
  ye: 27,
  xuchang: 28,
  chengdu: 29,
  jianye: 30,
  changan: 31,
  luoyang: 32,
  northPalace: 33,
} as const;

const at = placeIds;

/**
 * All places. The spirits of heroes are spread over those with generals, so one more sends most of them to other towns.
 */
export const places: readonly Place[] = [
  { id: at.zhuoxian, name: '涿县', level: 2, troops: ['黄巾力士', '山贼'], spot: [30, 1] },
  { id: at.orchard, name: '桃园郊野', level: 3, troops: ['黄巾力士', '山贼', '野狼'] },
  {
    id: at.turbanCamp,
    name: '黄巾大营',
    level: 7,
    generals: ['张宝', '张梁'],
    troops: ['黄巾力士', '黄巾弓手', '黄巾术士'],
  },
  {
    id: at.guangzong,
    name: '广宗',
    level: 9,
    generals: ['张角', '张宝', '张梁'],
    troops: ['黄巾力士', '黄巾术士'],
    spot: [26, 2],
  },
  { id: at.xinye, name: '新野', level: 10, generals: ['张飞', '关羽'], troops: ['曹军步卒', '山贼'], spot: [23, 14] },
  {
    id: at.bowang,
    name: '博望坡',
    level: 18,
    generals: ['夏侯惇', '李典', '于禁'],
    troops: ['曹军步卒', '曹军弓手', '虎豹骑'],
    spot: [24, 12],
  },
  {
    id: at.changban,
    name: '长坂坡',
    level: 22,
    generals: ['曹仁', '夏侯渊', '张郃'],
    troops: ['虎豹骑', '曹军弓手', '曹军步卒'],
    spot: [17, 18],
  },
  {
    id: at.redCliffs,
    name: '赤壁',
    level: 25,
    generals: ['曹操', '张辽', '许褚'],
    troops: ['水寨兵', '曹军弓手', '方士'],
    spot: [19, 21],
  },
  {
    id: at.hulaoPass,
    name: '虎牢关',
    level: 14,
    generals: ['吕布', '华雄', '张辽'],
    troops: ['西凉铁骑', '飞熊军', '西凉弓手'],
    spot: [20, 9],
  },
  {
    id: at.jiangling,
    name: '江陵',
    level: 26,
    generals: ['曹仁', '徐晃'],
    troops: ['曹军步卒', '曹军弓手'],
    spot: [14, 20],
  },
  {
    id: at.changsha,
    name: '长沙',
    level: 33,
    generals: ['黄忠', '魏延'],
    troops: ['荆州兵', '荆州弓手'],
    spot: [23, 23],
  },
  {
    id: at.xiangyang,
    name: '襄阳',
    level: 36,
    generals: ['庞德', '曹仁'],
    troops: ['荆州兵', '荆州弓手', '虎豹骑'],
    spot: [14, 16],
  },
  {
    id: at.xiapi,
    name: '下邳',
    level: 40,
    generals: ['吕布', '陈宫', '高顺'],
    troops: ['陷阵营', '西凉铁骑'],
    spot: [32, 7],
  },
  {
    id: at.chaisang,
    name: '柴桑',
    level: 43,
    generals: ['周瑜', '甘宁'],
    troops: ['江东水军', '江东弓手'],
    spot: [27, 19],
  },
  {
    id: at.hanzhong,
    name: '汉中',
    level: 46,
    generals: ['马超', '庞德'],
    troops: ['西凉铁骑', '鬼卒'],
    spot: [9, 12],
  },
  {
    id: at.ye,
    name: '邺城',
    level: 49,
    generals: ['袁绍', '颜良', '文丑'],
    troops: ['大戟士', '先登弓手'],
    spot: [22, 4],
  },
  {
    id: at.xuchang,
    name: '许昌',
    level: 52,
    generals: ['荀彧', '许褚', '典韦'],
    troops: ['虎卫军', '虎豹骑', '方士'],
    spot: [24, 10],
  },
  {
    id: at.chengdu,
    name: '成都',
    level: 55,
    generals: ['诸葛亮', '关羽', '张飞'],
    troops: ['白毦兵', '元戎弩手'],
    spot: [4, 17],
  },
  {
    id: at.jianye,
    name: '建业',
    level: 57,
    generals: ['孙权', '陆逊', '太史慈'],
    troops: ['江东水军', '江东弓手', '方士'],
    spot: [33, 16],
  },
  {
    id: at.changan,
    name: '长安',
    level: 59,
    generals: ['董卓', '吕布', '贾诩'],
    troops: ['飞熊军', '西凉铁骑'],
    spot: [6, 7],
  },
  {
    id: at.luoyang,
    name: '洛阳',
    level: 62,
    generals: ['司马懿', '张郃', '曹操'],
    troops: ['虎卫军', '虎豹骑', '方士'],
    spot: [17, 9],
  },
  { id: mapIds.goldMine, name: '蓬莱金矿', level: 20, troops: ['守矿力士'] },
  { id: mapIds.woodMine, name: '蓬莱木矿', level: 20, troops: ['守矿力士'] },
  { id: mapIds.waterMine, name: '蓬莱水矿', level: 20, troops: ['守矿力士'] },
  { id: mapIds.fireMine, name: '蓬莱火矿', level: 20, troops: ['守矿力士'] },
  { id: mapIds.earthMine, name: '蓬莱土矿', level: 20, troops: ['守矿力士'] },
];

/** Homes of the tower's guardians, in the order of their events there. The guardian is the general of that place. */
export const towerGuardians = [at.hulaoPass, at.hanzhong, at.jianye, at.xinye, at.changsha] as const;

/** Tiles on which the player leaves a map, by side. Maps of places are 50 tiles wide and 40 high. */
export const gates = { north: [25, 1], south: [25, 38], west: [1, 20], east: [48, 20] } as const;
export type Side = keyof typeof gates;

/** Neighbours, each with the gate that leads to the other one. */
export const neighbours: readonly (readonly [number, Side, number, Side])[] = [
  [at.zhuoxian, 'east', at.orchard, 'west'],
  [at.orchard, 'north', at.turbanCamp, 'south'],
  [at.turbanCamp, 'east', at.guangzong, 'west'],
  [at.xinye, 'north', at.bowang, 'south'],
  [at.xinye, 'west', at.xiangyang, 'east'],
  [at.xiangyang, 'north', at.changban, 'south'],
  [at.changban, 'west', at.jiangling, 'north'],
  [at.jiangling, 'east', at.redCliffs, 'west'],
  [at.redCliffs, 'north', at.chaisang, 'west'],
  [at.hulaoPass, 'west', at.luoyang, 'east'],
];

/** The side on which a place opens to the map of the country: the southern one, unless a neighbour lies there. */
export function countryGate(place: number): Side {
  const taken = neighbours.flatMap(([from, exit, to, back]) => (from === place ? [exit] : to === place ? [back] : []));
  return (['south', 'east', 'west', 'north'] as const).find((side) => !taken.includes(side))!;
}
