/** Removes all figures from the stage. */
import { SRPGApp } from '../../../SRPGApp';
import { StoryScript } from '../StoryScript';

export class Script47_2f_ClearActor extends StoryScript {
  constructor() {
    super(0x2f);
  }
  override HandleRScript(): number {
    SRPGApp.history.RedeActorNum = 0;
    return 0;
  }
}
