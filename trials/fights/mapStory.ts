/** Fights of the main story on the maps in their order, and how often each should be won. */
import { storyLevel } from '../../world/offers/stories/levels';
import { type Challenger, challengerTroopId, troopId } from '../../world/tables/battle/troops';
import { placeIds as at, places } from '../../world/tables/places';

export interface Fight {
  name: string;
  place: number;
  /** Role of the enemies on the map; undefined for a step without a fight. */
  role?: Parameters<typeof troopId>[1];
  /** Opponent who only appears in the story. He replaces the map's own enemies. */
  challenger?: Challenger;
  /** Lowest level of enemies that grow with the player. Without it they have the level of the place. */
  least?: number;
  times?: number;
  /** Step of the main story that ends after this fight and gives experience. */
  ends?: readonly [chapter: number, step: number];
  aim: Aim;
}

/** Victories in a hundred fights. */
interface Aim {
  onAutomatic: readonly [least: number, most: number];
  /** Least number for a player who thinks and follows the advice. */
  byThought: number;
}

/** The enemies' troop; 0 for a step without a fight. */
export const troopIn = ({ place, role, challenger }: Fight): number =>
  challenger ? challengerTroopId(challenger) : role ? troopId(place, role) : 0;

export const levelIn = ({ place, least }: Fight, leader: number): number =>
  least ? storyLevel(least, leader) : (places.find(({ id }) => id === place)?.level ?? 1);

/**
 * Aims: everybody beats plain soldiers. On automatic, a general wins now and then, and a great one most of the time.
 */
const EASY: Aim = { onAutomatic: [90, 100], byThought: 100 };
const FAIR: Aim = { onAutomatic: [55, 80], byThought: 90 };
const HARD: Aim = { onAutomatic: [30, 50], byThought: 75 };
/** On the first evening nearly everybody loses one of these two fights, and learns that people know what helps. */
const TAUGHT: Aim = { onAutomatic: [15, 45], byThought: 90 };

export const mapStory: readonly Fight[] = [
  { name: '榜文', place: at.zhuoxian, ends: [1, 1], aim: EASY },
  { name: '共饮', place: at.zhuoxian, ends: [1, 2], aim: EASY },
  { name: '山贼', place: at.orchard, role: 'wanderers', aim: EASY },
  { name: '山贼的狼', place: at.orchard, role: 'wolves', aim: EASY },
  { name: '山贼头目', place: at.orchard, role: 'patrol', ends: [1, 3], aim: EASY },
  { name: '结义', place: at.orchard, ends: [1, 4], aim: EASY },
  { name: '探营', place: at.turbanCamp, ends: [2, 1], aim: EASY },
  { name: '黄巾力士', place: at.turbanCamp, role: 'wanderers', times: 3, ends: [2, 2], aim: EASY },
  { name: '张梁', place: at.turbanCamp, challenger: '张梁', least: 10, aim: FAIR },
  { name: '张宝', place: at.turbanCamp, challenger: '张宝', least: 10, ends: [2, 3], aim: TAUGHT },
  { name: '张角', place: at.guangzong, challenger: '张角', least: 10, ends: [2, 4], aim: TAUGHT },
  { name: '北宫', place: at.northPalace, ends: [7, 1], aim: EASY },
  { name: '萤火', place: at.northPalace, ends: [7, 2], aim: EASY },
  { name: '西凉先锋', place: at.northPalace, challenger: '西凉先锋', least: 13, ends: [7, 3], aim: FAIR },
  { name: '借刀', place: at.northPalace, ends: [7, 4], aim: EASY },
  { name: '华雄', place: at.hulaoPass, challenger: '华雄', least: 12, ends: [8, 1], aim: FAIR },
  { name: '军粮', place: at.hulaoPass, ends: [8, 2], aim: EASY },
  { name: '吕布', place: at.hulaoPass, challenger: '吕布', least: 13, ends: [8, 3], aim: HARD },
  { name: '洛阳大火', place: at.hulaoPass, ends: [8, 4], aim: EASY },
  { name: '青梅', place: at.xuchang, ends: [9, 1], aim: EASY },
  { name: '颜良', place: at.xuchang, challenger: '颜良', least: 16, ends: [9, 2], aim: HARD },
  { name: '乌巢', place: at.xuchang, ends: [9, 3], aim: EASY },
  { name: '来信', place: at.xuchang, ends: [9, 4], aim: EASY },
  { name: '父老', place: at.xinye, ends: [3, 1], aim: EASY },
  { name: '新兵初阵', place: at.xinye, role: 'patrol', least: 15, ends: [3, 2], aim: EASY },
  { name: '荐贤', place: at.xinye, ends: [3, 3], aim: EASY },
  { name: '三顾', place: at.xiangyang, ends: [3, 4], aim: EASY },
  { name: '晒被子', place: at.xinye, ends: [3, 5], aim: EASY },
  { name: '升帐', place: at.xinye, ends: [4, 1], aim: EASY },
  { name: '李典', place: at.bowang, challenger: '李典', least: 16, aim: EASY },
  { name: '于禁', place: at.bowang, challenger: '于禁', least: 16, aim: EASY },
  { name: '曹军先锋', place: at.bowang, role: 'wanderers', least: 16, ends: [4, 2], aim: EASY },
  { name: '夏侯惇', place: at.bowang, challenger: '夏侯惇', least: 17, ends: [4, 3], aim: HARD },
  { name: '收拾锅碗', place: at.xinye, ends: [4, 4], aim: EASY },
  { name: '携民', place: at.changban, ends: [5, 1], aim: EASY },
  { name: '乐进', place: at.changban, challenger: '乐进', least: 22, aim: EASY },
  { name: '张郃', place: at.changban, challenger: '张郃', least: 24, aim: FAIR },
  { name: '夏侯渊', place: at.changban, challenger: '夏侯渊', least: 26, ends: [5, 2], aim: FAIR },
  { name: '当阳桥', place: at.changban, role: 'patrol', least: 22, ends: [5, 3], aim: EASY },
  { name: '江东来船', place: at.changban, ends: [5, 4], aim: EASY },
  { name: '舌战', place: at.chaisang, ends: [6, 1], aim: EASY },
  { name: '借箭', place: at.redCliffs, ends: [6, 2], aim: EASY },
  { name: '刺客', place: at.redCliffs, role: 'patrol', times: 3, ends: [6, 3], aim: EASY },
  { name: '曹操', place: at.redCliffs, challenger: '曹操', least: 24, ends: [6, 4], aim: HARD },
];
