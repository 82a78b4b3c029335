/** Everything that screens ask about what the player owns. It changes nothing and remembers nothing. */
import { withParts } from '../../engine/base/withParts';
import { services } from '../../services';
import { BagEffects } from './queries/BagEffects';
import { BagEquipment } from './queries/BagEquipment';
import { BagGoods } from './queries/BagGoods';
import { BagRefunds } from './queries/BagRefunds';
import { BagSuits } from './queries/BagSuits';

export class BagDataManage extends withParts(class {}, BagEquipment, BagGoods, BagRefunds, BagEffects, BagSuits) {
  private static instance: BagDataManage | null = null;

  static getInstance(): BagDataManage {
    BagDataManage.instance ??= new BagDataManage();
    return BagDataManage.instance;
  }
}

declare module '../../services' {
  interface Services {
    BagDataManage: typeof BagDataManage;
  }
}
services.BagDataManage = BagDataManage;
