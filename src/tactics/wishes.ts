/** The player's wishes for the display of battlefields. His device keeps them. */
import { getItem, setItem } from '../engine/host/storage';

const OFF = '0';

class Wish {
  constructor(private readonly key: string) {}

  get isOn(): boolean {
    return getItem(this.key) !== OFF;
  }
  set isOn(isOn: boolean) {
    setItem(this.key, isOn ? '1' : OFF);
  }
}

export const wishes = { healthBars: new Wish('warHealthBars'), smallMap: new Wish('warSmallMap') };
