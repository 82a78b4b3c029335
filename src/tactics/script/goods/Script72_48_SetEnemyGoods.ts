/** Puts goods on a unit at levels that don't jump to the highest one. */
import { Script62_3e_GoodSet } from './Script62_3e_GoodSet';

export class Script72_48_SetEnemyGoods extends Script62_3e_GoodSet {
  protected override readonly isCapped = false;

  constructor() {
    super(0x48);
  }
}
