/** Sets the weather's profile, from which later changes of the weather are drawn. */
import { SRPGApp } from '../../SRPGApp';
import { codes } from '../codes';
import { Script } from '../Script';

export class Script86_56_SetAirType extends Script {
  air_id = 0;

  constructor() {
    super(codes.CMD_SET_AIR_TYPE);
  }

  override HandleScript(): number {
    SRPGApp.history.air_type = this.air_id;
    return 0;
  }
  override HandleRScript(_scene: unknown): number {
    return 0;
  }
}
