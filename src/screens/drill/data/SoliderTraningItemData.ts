/** One kind of the player's soldiers: how many there are, and where. The server sends the wounded in the same form. */
import type { SoldierState } from '../../../net/routes/drill';
import { openRecord } from './openRecord';

type Counts = Required<SoldierState>;

export class SoliderTraningItemData extends openRecord<Omit<Counts, 'soliderInHurt'>>() {
  private hurt?: number;

  constructor(row: Partial<SoldierState>) {
    super({ soliderTaskNum: 0, soliderFightExtraNum: 0, ...row } as Counts);
  }

  get soliderInHurt(): number {
    return this.hurt ?? 0;
  }
  /** The number of wounded, never below 0. */
  set soliderInHurt(count: number) {
    this.hurt = Math.max(Number(count) || 0, 0);
  }
}
