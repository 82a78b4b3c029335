/** Commands in script files that have no effect. */
import { Script } from '../Script';

const idleCommand = (code: number) =>
  class extends Script {
    constructor() {
      super(code);
    }
    override HandleScript(): number {
      return 0;
    }
  };

export const Script60_3c_TestArmyCome = idleCommand(0x3c);
export const Script84_54_BattleLeaveComform = idleCommand(0x54);
export const Script113_71_AskEffects = idleCommand(0x71);
export const Script115_73_ActorProperty = idleCommand(0x73);
export const ScriptHideBattleActor = idleCommand(0x7b);
