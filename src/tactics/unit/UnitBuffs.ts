/** Buffs that sit on a unit: how they come, last and go. */
import type { SkillAttr } from '../data/SkillAttr';
import { unbuilt } from '../unbuilt';
import type { ActBuff } from './ActBuff';

export const UnitBuffs = unbuilt<{
  updateActorBuff(buffList: ReadonlyMap<number, unknown>, ptrSkill?: SkillAttr | null): void;
  RoundStartUpdataBuff(): void;
  CancleActorDebuff(TypeList: ReadonlyMap<number, unknown>): void;
  clearActorBuff(): void;
  clearActorDeBuff(): void;
  getRangeAddBuffIdList(dst_x: number, dst_y: number): [add: Map<number, 1>, recover: Map<number, 1>];
  getAllEffectiveBuff(bIsBuff?: boolean): ActBuff[];
  GetRunActionBuffList(): ActBuff[];
  addBuffList(buffid: number): void;
  updateBuffList(arr: readonly { buffid: number }[]): void;
  getBuffRound(buffid: number): number;
  getBuffIndex(buffid: number): number;
  clearBuffList(buffid: number): void;
}>();
