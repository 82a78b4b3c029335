/** Abilities by level, quality and job: what they are made of, and how units rise. */
import type { OccupationType } from '../data/records';
import { unbuilt } from '../unbuilt';

export const UnitGrowth = unbuilt<{
  GetAllBaseAbility(iType: number): number;
  getGrownValue(iAttrType: number): number;
  getPinjieGrowth(): number;
  InitAbility(reSetHpMp?: boolean): void;
  InitBasicAbility(old_level: number): void;
  InitFiveBaseAbility(): void;
  UpdateSkills(): void;
  UpdateOneSkill(addLevel?: number): number;
  levelUp(grade?: number): void;
  occuUp(): void;
  GetActorJobGrade(): number;
  getOccupationType(): OccupationType;
}>();
