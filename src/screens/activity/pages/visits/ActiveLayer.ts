/** Draws the feats of lively days. */
import { type TaskRow, TaskRowsLayer } from './TaskRowsLayer';

const CLAIMED = 2;

export class ActiveLayer extends TaskRowsLayer {
  protected readonly texts = { group: 5, claim: '领取' };

  protected override progressOf({ state }: TaskRow): string {
    return state === CLAIMED ? '1/1' : '0/1';
  }
}
