/** Helpers for the commands that control figures in stories: poses, and positions on the stage. */
import { SRPGApp } from '../../../SRPGApp';
import type { HistoryActor } from '../../../unit/HistoryActor';

/** Number of frames before the poses: one for standing and two for walking. */
const FIRST_POSE = 2;

/** Frame of a pose, by the number that scripts use. */
export const poseFrame = (style: number): number => (style > 0 ? style + FIRST_POSE : 0);

export function enterStage(unit: HistoryActor): void {
  const { history } = SRPGApp;
  history.RedeActorNum = Math.max(history.RedeActorNum, 0);
  history.RedeActor[history.RedeActorNum] = unit;
  history.RedeActorNum += 1;
}
