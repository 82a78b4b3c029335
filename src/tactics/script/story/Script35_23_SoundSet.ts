/** Stands for a sound; battles play theirs themselves. */
import { Script } from '../Script';

export class Script35_23_SoundSet extends Script {
  constructor(public sound_id = -1) {
    super(0x23);
  }
  override HandleScript(): number {
    return 0;
  }
}
