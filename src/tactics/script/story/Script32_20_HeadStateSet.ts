/** Changes the face of one of a few important heroes. */
import { pictureOfFace } from '../../campaign/UnitImages';
import { SRPGApp } from '../../SRPGApp';
import { codes } from '../codes';
import { Script } from '../Script';

const FACES: Readonly<Record<number, readonly [actor: number, face_id: number]>> = {
  0: [0, 0],
  1: [0, -3],
  2: [0, -2],
  3: [0, -1],
  4: [1, 217],
  16: [35, 207],
  32: [8, 219],
  128: [1, 1],
  255: [35, 35],
};

export class Script32_20_HeadStateSet extends Script {
  id = 0;

  constructor() {
    super(codes.CMD_HEAD_STATE_SET);
  }
  override HandleScript(): number {
    const { actors, imgHead } = SRPGApp.history;
    const [actor, face] = FACES[this.id] ?? [0];
    const unit = actors[actor];
    if (!unit) return 0;
    unit.face_id = face ?? unit.face_id;
    const picture = pictureOfFace(unit.face_id);
    imgHead[picture] = SRPGApp.getGameAssetsPath(`img/faces/${picture}.png`);
    return 0;
  }
}
