/** Removes all figures from the stage. */
import { SRPGApp } from '../../../SRPGApp';
import { codes } from '../../codes';
import { StoryScript } from '../StoryScript';

export class Script47_2f_ClearActor extends StoryScript {
  constructor() {
    super(codes.CMD_CLEAR_ACTOR);
  }
  override HandleRScript(): number {
    SRPGApp.history.RedeActorNum = 0;
    return 0;
  }
}
