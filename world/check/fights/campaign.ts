/** The fights that the main story asks for, in their order, and how many of a hundred the computer should win. */
import type { troopId } from '../../tables/battle/troops';
import { placeIds as at } from '../../tables/places';

interface Fight {
  name: string;
  place: number;
  /** Nothing where the step has no fight. */
  role?: Parameters<typeof troopId>[1];
  times?: number;
  /** The step of the main story that ends with it, and teaches something. */
  ends?: readonly [chapter: number, step: number];
  aim: readonly [least: number, most: number];
}

/** Most fights are won at the first try; the last one of a chapter at the second or third, or with thought. */
const EASY = [90, 100] as const;
const FAIR = [55, 97] as const;
const HARD = [30, 75] as const;

export const campaign: readonly Fight[] = [
  { name: '榜文', place: at.zhuoxian, ends: [1, 1], aim: EASY },
  { name: '共饮', place: at.zhuoxian, ends: [1, 2], aim: EASY },
  { name: '山贼', place: at.orchard, role: 'wanderers', times: 3, ends: [1, 3], aim: EASY },
  { name: '结义', place: at.orchard, ends: [1, 4], aim: EASY },
  { name: '探营', place: at.turbanCamp, ends: [2, 1], aim: EASY },
  { name: '黄巾力士', place: at.turbanCamp, role: 'wanderers', times: 5, ends: [2, 2], aim: EASY },
  { name: '张梁', place: at.turbanCamp, role: 'deputy', aim: FAIR },
  { name: '张宝', place: at.turbanCamp, role: 'guard', ends: [2, 3], aim: FAIR },
  { name: '张角', place: at.guangzong, role: 'guard', ends: [2, 4], aim: HARD },
  { name: '父老', place: at.xinye, ends: [3, 1], aim: EASY },
  { name: '新兵初阵', place: at.xinye, role: 'patrol', ends: [3, 2], aim: EASY },
  { name: '荐贤', place: at.xinye, ends: [3, 3], aim: EASY },
  { name: '三顾', place: at.xiangyang, ends: [3, 4], aim: EASY },
  { name: '升帐', place: at.xinye, ends: [4, 1], aim: EASY },
  { name: '李典、于禁、先锋', place: at.bowang, role: 'wanderers', times: 3, ends: [4, 2], aim: EASY },
  { name: '夏侯惇', place: at.bowang, role: 'guard', ends: [4, 3], aim: HARD },
  { name: '携民', place: at.changban, ends: [5, 1], aim: EASY },
  { name: '淳于导', place: at.changban, role: 'patrol', aim: EASY },
  { name: '张郃', place: at.changban, role: 'guard', aim: FAIR },
  { name: '夏侯渊', place: at.changban, role: 'deputy', ends: [5, 2], aim: FAIR },
  { name: '当阳桥', place: at.changban, role: 'patrol', ends: [5, 3], aim: EASY },
  { name: '舌战', place: at.chaisang, ends: [6, 1], aim: EASY },
  { name: '借箭', place: at.redCliffs, ends: [6, 2], aim: EASY },
  { name: '刺客', place: at.redCliffs, role: 'patrol', times: 3, ends: [6, 3], aim: EASY },
  { name: '曹操', place: at.redCliffs, role: 'guard', ends: [6, 4], aim: HARD },
];
