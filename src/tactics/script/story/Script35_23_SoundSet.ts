/** Would play a sound. It has no effect, because battles play their sounds themselves. */
import { codes } from '../codes';
import { Script } from '../Script';

export class Script35_23_SoundSet extends Script {
  constructor(public sound_id = -1) {
    super(codes.CMD_SOUND_SET);
  }
  override HandleScript(): number {
    return 0;
  }
}
