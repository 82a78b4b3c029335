/** Commands in script files that have no effect. */
import { Script } from '../Script';

const idle = (code: number) =>
  class extends Script {
    constructor() {
      super(code);
    }
    override HandleScript(): number {
      return 0;
    }
  };

export const Script60_3c_TestArmyCome = idle(0x3c);
export const Script84_54_BattleLeaveComform = idle(0x54);
export const Script113_71_AskEffects = idle(0x71);
export const Script115_73_ActorProperty = idle(0x73);
export const ScriptHideBattleActor = idle(0x7b);
