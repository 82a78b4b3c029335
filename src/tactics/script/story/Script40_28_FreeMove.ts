/** Lets the player walk freely among the figures, or ends that. */
import { SRPGApp } from '../../SRPGApp';
import { codes } from '../codes';
import { StoryScript } from './StoryScript';

export class Script40_28_FreeMove extends StoryScript {
  /** 0 ends the free walk. */
  actorid = 0;

  constructor() {
    super(codes.CMD_28);
  }
  override HandleRScript(): number {
    SRPGApp.history.isFreeMove = this.actorid;
    return 0;
  }
}
