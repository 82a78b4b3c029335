/** The battles of the tactics mode in the order of the story, and how many of a hundred the computer should win. */
import type { FieldName } from '../../world/art/places/battlefields/plans';
import type { Step } from './player';

export interface Trial {
  name: FieldName;
  /** Steps of the main story that end between the battle before and this one. */
  lessons: readonly Step[];
  aim: readonly [least: number, most: number];
}

const steps = (chapter: number, from: number, to: number): Step[] =>
  Array.from({ length: to - from + 1 }, (_, index): Step => [chapter, from + index]);

/** A player who thinks wins more often than the computer does; the last battle of a chapter asks him to. */
const EASY = [85, 100] as const;
const FAIR = [60, 85] as const;
const HARD = [35, 70] as const;

export const course: readonly Trial[] = [
  { name: '桃园剿匪', lessons: steps(1, 1, 2), aim: EASY },
  { name: '阵前单挑', lessons: [...steps(1, 3, 4), ...steps(2, 1, 2)], aim: FAIR },
  { name: '决战广宗', lessons: steps(2, 3, 3), aim: HARD },
  { name: '虎牢关前', lessons: [...steps(2, 4, 4), ...steps(7, 1, 4), ...steps(8, 1, 2)], aim: FAIR },
  // The army is lent: neither gear nor levels help whoever loses.
  { name: '乌巢劫粮', lessons: [...steps(8, 3, 4), ...steps(9, 1, 2)], aim: FAIR },
  { name: '新野守粮', lessons: [...steps(9, 3, 4), ...steps(3, 1, 1)], aim: EASY },
  { name: '火烧博望', lessons: [...steps(3, 2, 5), ...steps(4, 1, 2)], aim: HARD },
  { name: '长坂救主', lessons: [...steps(4, 3, 4), ...steps(5, 1, 1)], aim: FAIR },
  { name: '断喝当阳', lessons: steps(5, 2, 2), aim: HARD },
  { name: '火烧赤壁', lessons: [...steps(5, 3, 4), ...steps(6, 1, 3)], aim: HARD },
];

/** Those that the story of the map realms asks for, with the level that its own trial tells for that moment. */
export const onMaps: readonly (Omit<Trial, 'lessons'> & { level: number })[] = [
  { name: '八门金锁', level: 12, aim: EASY },
];
