/** Draws the tasks for active players with their rewards. */
import { CLAIMED } from '../../../../state/rewardStates';
import { type TaskRow, TaskRowsLayer } from './TaskRowsLayer';

export class ActiveLayer extends TaskRowsLayer {
  protected readonly texts = { group: 5, claim: '领取' };

  protected override progressOf({ state }: TaskRow): string {
    return state === CLAIMED ? '1/1' : '0/1';
  }
}
