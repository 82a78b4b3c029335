/** Changes the campaign's money, stage or extent. Scripts wait while the extent changes on screen. */
import { SRPGApp } from '../../SRPGApp';
import { codes } from '../codes';
import { Script } from '../Script';
import { EXTENT, fundOf, MONEY, STAGE } from './funds';

const [SET, ADD] = [0, 1];
const MOST_EXTENT = 100;
const STEPS_FOR_EACH = 3;
const NO_BACKGROUND = -1;

export class Script58_3a_MoneyChange extends Script {
  field = 0;
  set_type = 0;
  num = 0;

  constructor() {
    super(codes.CMD_MONEY_CHANGE);
  }

  override HandleScript(): number {
    if (this.frame === 0) {
      this.change();
      if (SRPGApp.history.BG_index === NO_BACKGROUND) this.need_frame = 1;
    }
    return this.wait();
  }

  private change(): void {
    const { history } = SRPGApp;
    const { field, set_type, num } = this;
    const value = fundOf(field);
    if (value === undefined) return;
    const changed = [num, value + num, Math.max(value - num, 0)][set_type];
    if (changed === undefined) return;
    if (field === STAGE) history.game_scene = changed;
    else if (field === EXTENT) {
      this.need_frame = STEPS_FOR_EACH * Math.abs(set_type === SET ? num - value : num);
      history.extend_value = set_type === ADD ? Math.min(changed, MOST_EXTENT) : changed;
    } else if (field === MONEY && (set_type !== SET || num >= 0)) history.SetMoney(-1, changed - value);
  }
}
