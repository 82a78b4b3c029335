/** Changes the maximum number of rounds of the battle. */
import { SRPGApp } from '../../SRPGApp';
import { codes } from '../codes';
import { Script } from '../Script';

const [SET, ADD, SUBTRACT] = [0, 1, 2];

export class Script93_5d_SetMaxRound extends Script {
  set_type = 0;
  num = 0;

  constructor() {
    super(codes.CMD_SET_MAX_ROUND);
  }

  override HandleScript(): number {
    const { history } = SRPGApp;
    if (this.set_type === SET) history.SetMaxRound(this.num + history.GetExtraMaxRound());
    if (this.set_type === ADD) history.SetMaxRound(-1, this.num);
    if (this.set_type === SUBTRACT) history.SetMaxRound(-1, -this.num);
    return 0;
  }
}
