/** The tiles that a unit can attack, see, and use goods on. */
import type { ActionGain } from '../combat/ActionGain';
import type { Point } from '../data/records';
import { unbuilt } from '../unbuilt';

export const UnitAreas = unbuilt<{
  getAttackAreaId(): number;
  inAttackArea(x: number, y: number): number;
  inAttackArea_PK(x: number, y: number): number;
  getGoodHitArea(): number;
  getViewAreaId(): number;
  inRangeUPDownArea(x: number, y: number): number;
  getAttackAreaPoint(): Point[];
  isAttackArea(x: number, y: number, back: boolean, gain?: ActionGain | null): boolean;
}>();
