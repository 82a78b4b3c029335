/** Ends the game. No further command runs. */
import { ruleVariables } from '../../data/ruleVariables';
import { SRPGApp } from '../../SRPGApp';
import type { Scene_Rede } from '../../story/Scene_Rede';
import { codes } from '../codes';
import { Script } from '../Script';

export class Script15_0f_GameEnding extends Script {
  constructor() {
    super(codes.CMD_GAME_ENDING);
  }

  override HandleScript(): number {
    return 1;
  }

  override HandleRScript(scene: Scene_Rede): number {
    const goesOn = SRPGApp.modConst.IS_STORY_CONTINUE && !SRPGApp.history.var2[ruleVariables.endsHere];
    if (this.frame === 0 && !goesOn) scene.gameEnding();
    this.frame = 1;
    return 1;
  }
}
