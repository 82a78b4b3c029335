/** Pauses between two places of a story. */
import { SRPGApp } from '../../SRPGApp';
import { codes } from '../codes';
import { Script } from '../Script';

const REST = 20;

export class Script29_1d_PaletteSet extends Script {
  constructor() {
    super(codes.CMD_1d);
  }
  override HandleScript(): number {
    return 0;
  }
  override HandleRScript(): number {
    if (this.frame === 0 && SRPGApp.modConst.SHOW_BLACK_SCENE_BETWEEN_SCENES === 1) this.need_frame = REST;
    return this.wait();
  }
}
