/**
 * Represents a change of a unit's state on the field. It draws nothing, because the unit itself shows its new state.
 */
import { DisplayNode } from '../../engine/display/DisplayNode';
import type { StateChange } from '../unit/codes';
import type { HistoryActor } from '../unit/HistoryActor';

export class BuffEffect extends DisplayNode {
  constructor(_change: StateChange, _unit: HistoryActor) {
    super();
  }
}
