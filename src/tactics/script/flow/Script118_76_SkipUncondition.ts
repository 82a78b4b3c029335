/** Jumps to another command in the same list. */
import { services } from '../../../services';
import type { Scene_Rede } from '../../story/Scene_Rede';
import { codes } from '../codes';
import { Script } from '../Script';

export class Script118_76_SkipUncondition extends Script {
  /** Number of the command to jump to. */
  script_id = 0;

  constructor() {
    super(codes.CMD_SKIP_UNCONDITION);
  }

  override HandleScript(): number {
    services.BattleControler.sBattleCtrl?.script_handler.SkipScript(this.script_id);
    return 0;
  }
  override HandleRScript({ script_handler }: Scene_Rede): number {
    script_handler.SkipScript(this.script_id);
    return 0;
  }
}
