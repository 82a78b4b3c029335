/** The stars of a class: as many as its level, in the metal of its grade. */
import { Image, row } from '../../../engine/index';
import type { Flow } from '../../../engine/layout/flow';
import { GameDataManager } from '../../../state/GameDataManager';

const METALS: Readonly<Record<number, string>> = { 1: 'copper', 2: 'silver', 3: 'golden' };

const starOf = (grade: number) => {
  const metal = METALS[grade];
  return `image/NewUI_WuJiang_GQ_PList.Dir/${metal ? `icon_star12_${metal}` : 'WJ_star_gq'}.png`;
};

/** Puts the stars of a class into a row. */
export function showStars(stars: Flow, classId: number, size: number): void {
  const { classlevel = 0, grade = 0 } = GameDataManager.getClassesData(classId) ?? {};
  stars.destroyChildren();
  for (let star = 0; star < Number(classlevel); star++)
    stars.addChild(new Image(starOf(Number(grade))).at({ width: size, height: size }));
}

export const starRow = () => row({ gap: 2 });
