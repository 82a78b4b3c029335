/** Nothing is handed over any more. */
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
