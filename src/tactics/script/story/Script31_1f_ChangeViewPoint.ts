/** Moves the view so that a tile of the battlefield is in its middle. */
import { SRPGApp } from '../../SRPGApp';
import { codes } from '../codes';
import { Script } from '../Script';

export class Script31_1f_ChangeViewPoint extends Script {
  x = 0;
  y = 0;

  constructor() {
    super(codes.CMD_CHANGE_VIEWPOINT);
  }
  override HandleScript(): number {
    SRPGApp.history.CenterPos(this.x, this.y);
    return 0;
  }
}
