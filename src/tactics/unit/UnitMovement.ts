/** Ways over the battlefield, and who stands beside a unit. */

import { unbuilt } from '../unbuilt';
import type { HistoryActor } from './HistoryActor';

export const UnitMovement = unbuilt<{
  GenerateDefaultMove(dx: number, dy: number, super_move?: number, ssx?: number, ssy?: number): number;
  MapisMoveable(x: number, y: number): number;
  HasEnemyAside(x: number, y: number): boolean;
  SeparateState(): number;
  RangeOfNumbers(): number;
  RangeOfEnemy(actor_id: number): HistoryActor | null;
  bEnableRoundAttack(): boolean;
  getActorLandInfo(landform_id: number): number;
}>();
