/** Sets a unit's gear in the same way, but plain goods never jump to their highest level. */
import { Script62_3e_GoodSet } from './Script62_3e_GoodSet';

export class Script72_48_SetEnemyGoods extends Script62_3e_GoodSet {
  protected override readonly isCapped = false;

  constructor() {
    super(0x48);
  }
}
