/** Pictures of the figures and faces of stories. */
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

/** Only rules that are switched off ask for small faces. */
export function faceOf({ actor_id }: HistoryActor): string {
  const { BACKGROUND_INTRODUCTION_IS_BIG_HEAD_IMAGE, IS_TELMARIS } = SRPGApp.modConst;
  const isSmall = !!BACKGROUND_INTRODUCTION_IS_BIG_HEAD_IMAGE && !IS_TELMARIS;
  return SRPGApp.history.GetFaceImage(actor_id, isSmall) ?? '';
}

/** Those that the campaign knows already, so that nobody appears late. */
export function loadFigures(loaded: () => void): void {
  const { imgRede1, imgRede2 } = SRPGApp.history;
  const pictures = [...imgRede1, ...imgRede2].filter(Boolean);
  if (pictures.length) loader.load(pictures, loaded);
  else loaded();
}
