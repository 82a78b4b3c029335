/** Pictures of the figures and faces in stories. */
import { loader } from '../../engine/loader/loader';
import { SRPGApp } from '../SRPGApp';
import { DIRECTION_NORTH, DIRECTION_WEST } from '../unit/codes';
import type { HistoryActor } from '../unit/HistoryActor';

const AWAY: readonly number[] = [DIRECTION_NORTH, DIRECTION_WEST];

export function figureOf({ actor_id, image_id, direction }: HistoryActor): string {
  const { history } = SRPGApp;
  const list = AWAY.includes(direction) ? history.imgRede2 : history.imgRede1;
  if (!list[image_id]) history.LoadBattleActorImage(actor_id);
  return list[image_id] ?? '';
}

/** Address of a face. It is large unless the rules require small ones. */
export function faceOf({ actor_id }: HistoryActor): string {
  const { BACKGROUND_INTRODUCTION_IS_BIG_HEAD_IMAGE, IS_TELMARIS } = SRPGApp.modConst;
  const isSmall = !!BACKGROUND_INTRODUCTION_IS_BIG_HEAD_IMAGE && !IS_TELMARIS;
  return SRPGApp.history.GetFaceImage(actor_id, isSmall) ?? '';
}

/** Loads the pictures of all known figures in advance, so that none of them appears late. */
export function loadFigures(loaded: () => void): void {
  const { imgRede1, imgRede2 } = SRPGApp.history;
  const pictures = [...imgRede1, ...imgRede2].filter(Boolean);
  if (pictures.length) loader.load(pictures, loaded);
  else loaded();
}
