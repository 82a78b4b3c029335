/** The player's display settings for battlefields. They are stored on his device. */
import { getItem, setItem } from '../engine/host/storage';

const OFF = '0';

class Preference {
  constructor(private readonly key: string) {}

  get isOn(): boolean {
    return getItem(this.key) !== OFF;
  }
  set isOn(isOn: boolean) {
    setItem(this.key, isOn ? '1' : OFF);
  }
}

export const preferences = { healthBars: new Preference('warHealthBars'), smallMap: new Preference('warSmallMap') };
