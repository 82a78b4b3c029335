/** What commands of stories share: poses, and places on the stage. */
import { SRPGApp } from '../../../SRPGApp';
import type { HistoryActor } from '../../../unit/HistoryActor';

/** Behind standing and the two steps of a walk. */
const FIRST_POSE = 2;

/** A pose as scripts count them. */
export const poseOf = (style: number): number => (style > 0 ? style + FIRST_POSE : 0);

export function enterStage(unit: HistoryActor): void {
  const { history } = SRPGApp;
  history.RedeActorNum = Math.max(history.RedeActorNum, 0);
  history.RedeActor[history.RedeActorNum] = unit;
  history.RedeActorNum += 1;
}
