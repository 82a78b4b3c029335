/** Queries about the player's belongings, for all screens. They change nothing and store nothing. */
import { withParts } from '../../engine/base/withParts';
import { services } from '../../services';
import { perLogin } from '../../state/login';
import { BagEffects } from './queries/BagEffects';
import { BagEquipment } from './queries/BagEquipment';
import { BagGoods } from './queries/BagGoods';
import { BagRefunds } from './queries/BagRefunds';
import { BagSuits } from './queries/BagSuits';

export class BagDataManage extends withParts(class {}, BagEquipment, BagGoods, BagRefunds, BagEffects, BagSuits) {
  static readonly getInstance = perLogin(() => new BagDataManage());
}

declare module '../../services' {
  interface Services {
    BagDataManage: typeof BagDataManage;
  }
}
services.BagDataManage = BagDataManage;
