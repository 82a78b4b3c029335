/** Sets a unit's gear like the base class, but plain goods don't get their maximum level. */
import { codes } from '../codes';
import { Script62_3e_GoodSet } from './Script62_3e_GoodSet';

export class Script72_48_SetEnemyGoods extends Script62_3e_GoodSet {
  protected override readonly isCapped = false;

  constructor() {
    super(codes.CMD_SET_ENEMY_GOODS);
  }
}
