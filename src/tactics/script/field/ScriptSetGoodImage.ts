/** Removes the picture of the goods that a unit is handing over. */
import { Sprite_SBattlerMove } from '../../unit/Sprite_SBattlerMove';
import { codes } from '../codes';
import { Script } from '../Script';

export class ScriptSetGoodImage extends Script {
  constructor() {
    super(codes.CMD_SET_GOOD_IMAGE);
  }

  override HandleScript(): number {
    Sprite_SBattlerMove.SetGoodImage(-1);
    return 0;
  }
}
