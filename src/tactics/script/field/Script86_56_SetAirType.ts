/** Sets the weather profile, which determines later random changes of the weather. */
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
