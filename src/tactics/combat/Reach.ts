/** The tiles that a unit can reach in its turn. */

import { unbuilt } from '../unbuilt';
import type { HistoryActor } from '../unit/HistoryActor';

export const Reach = unbuilt<{
  GenerateMoveList(unit: HistoryActor): void;
  GetMoveAttr(x: number, y: number, occupation_id: number): number;
  GetShockMoveAttr(x: number, y: number, relation: number, occupation_id: number): number;
}>();
