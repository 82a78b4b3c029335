/** Starts the block of a story that runs when its battle begins. */
import type { Scene_Rede } from '../../story/Scene_Rede';
import { REDE_STATE_START_BATTLE } from '../../story/states';
import { codes } from '../codes';
import { Script } from '../Script';

export class Script07_07_TestStartBattle extends Script {
  constructor() {
    super(codes.CMD_TEST_START_BATTLE);
  }

  override HandleRScript({ rede_state }: Scene_Rede): number {
    if (rede_state === REDE_STATE_START_BATTLE) return 0;
    Script.leaveBlock();
    return -1;
  }
}
