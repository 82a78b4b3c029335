/** Ends the game. No command runs after it. */
import { SRPGApp } from '../../SRPGApp';
import type { Scene_Rede } from '../../story/Scene_Rede';
import { codes } from '../codes';
import { Script } from '../Script';

/** Variable of the campaign: above 0 the story ends, even if the rules let it go on. */
const ENDS_HERE = 5017;

export class Script15_0f_GameEnding extends Script {
  constructor() {
    super(codes.CMD_GAME_ENDING);
  }

  override HandleScript(): number {
    return 1;
  }

  override HandleRScript(scene: Scene_Rede): number {
    const goesOn = SRPGApp.modConst.IS_STORY_CONTINUE && !SRPGApp.history.var2[ENDS_HERE];
    if (this.frame === 0 && !goesOn) scene.gameEnding();
    this.frame = 1;
    return 1;
  }
}
