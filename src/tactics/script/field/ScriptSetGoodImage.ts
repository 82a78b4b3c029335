/** Clears the picture of the goods that a unit hands over. */
import { Sprite_SBattlerMove } from '../../unit/Sprite_SBattlerMove';
import { Script } from '../Script';

export class ScriptSetGoodImage extends Script {
  constructor() {
    super(0x7c);
  }

  override HandleScript(): number {
    Sprite_SBattlerMove.SetGoodImage(-1);
    return 0;
  }
}
