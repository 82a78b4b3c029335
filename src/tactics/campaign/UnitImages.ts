/** The pictures of units: three strips for battles, two figures for stories, and a face in two sizes. */
import { SRPGApp } from '../SRPGApp';
import { OWN_PICTURES } from '../unit/codes';
import type { HistoryActor } from '../unit/HistoryActor';
import type { SRPGHistory } from './SRPGHistory';

const SIDES = [1, 2, 3];
/** Number of entries per set of pictures, and the distance between the sets for the ranks of a job. */
const PLACES = 8;
const STEP = 2000;

/** Number of the picture for a face. The faces of heroes follow those of ordinary soldiers. */
export function pictureOfFace(face: number): number {
  if (face < 0) return face + 5;
  return face ? face + 8 : 1;
}

const faceOf = ({ face_id }: HistoryActor): number =>
  SRPGApp.modConst.IS_TELMARIS ? face_id + 1 : pictureOfFace(face_id);

/** Sets an address unless it is already set. */
function fill(list: string[], index: number, path: string): void {
  list[index] ||= SRPGApp.getGameAssetsPath(path);
}

export const UnitImages = {
  LoadBattleActorImage(actorId: number): void {
    const unit = this.actors[actorId];
    if (!unit) return;
    this.LoadBattleActorImageEx(this.imgMov, actorId, 'mov');
    this.LoadBattleActorImageEx(this.imgAtc, actorId, 'atk');
    this.LoadBattleActorImageEx(this.imgSpc, actorId, 'spc');
    const figure = unit.image_id;
    fill(this.imgRede1, figure, `img/Pmapobj/${2 * figure + 1}.png`);
    fill(this.imgRede2, figure, `img/Pmapobj/${2 * figure + 2}.png`);
    const face = faceOf(unit);
    if (face > 0 || !SRPGApp.modConst.IS_TELMARIS) fill(this.imgHead, face, `img/faces/${face}.png`);
  },
  LoadBattleActorImageEx(list: string[], actorId: number, strip: string): void {
    const { history_image_fight_id: set, image_change_occu_id: colour } = this.actors[actorId]!;
    const index = this.getBattleActorImageId(actorId);
    for (const side of set < OWN_PICTURES ? [...SIDES, Math.max(colour, 1)] : [1])
      fill(list, index + side - 1, `img/UnitS/${set}_${side}_${strip}.png`);
  },
  /** Index of a unit's strips in the lists of pictures. */
  getBattleActorImageId(actorId: number): number {
    const unit = this.actors[actorId]!;
    const set = unit.history_image_fight_id;
    if (set < OWN_PICTURES) return set * PLACES - (PLACES - 1);
    return set + STEP * (unit.occupation_id - unit.history_occupation_id + 1);
  },
  GetFaceImage(actorId: number, bSmall = false): string | null {
    const unit = this.actors[actorId];
    if (!unit) return null;
    const face = faceOf(unit);
    const { IS_TELMARIS } = SRPGApp.modConst;
    if (!this.imgHead[face] && !(IS_TELMARIS && bSmall)) this.LoadBattleActorImage(actorId);
    if (!bSmall) return this.imgHead[face] ?? null;
    fill(this.imgSmallFace, face, `img/${IS_TELMARIS ? 'Face_s' : 'faces'}/${face}.png`);
    return this.imgSmallFace[face]!;
  },
  GetGoodImage(index: number): string | null {
    return this.imgItems[index] ?? null;
  },
} satisfies ThisType<SRPGHistory>;
