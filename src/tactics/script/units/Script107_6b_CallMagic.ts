/** Moves the view to the tile on which a skill is used, and waits while its magic is shown. */
import { SRPGApp } from '../../SRPGApp';
import { codes } from '../codes';
import { Script } from '../Script';

const FIRST = 100;
const LAST = 150;
const SEEN_FOR = 45;

export class Script107_6b_CallMagic extends Script {
  visible = 1;

  constructor(
    public magic_id = 0,
    public x = 0,
    public y = 0,
  ) {
    super(codes.CMD_CALL_MAGIC);
  }

  override HandleScript(): number {
    const isSeen = SRPGApp.modConst.MCALL_SUPPORT_PNG && this.magic_id >= FIRST && this.magic_id <= LAST;
    if (this.frame === 0 && isSeen) {
      this.need_frame = SEEN_FOR;
      SRPGApp.history.CenterPos(this.x, this.y);
    }
    return this.wait();
  }
}
