/** Commands that decide which command follows: branches, loops, calls and jumps. */
import { Code } from '../../../state/commandCodes';
import { GameDataManager } from '../../../state/GameDataManager';
import type { Commands } from './command';
import { isConditionTrue } from './conditions';

const LOOP_END = 413;

export const flowCommands: Commands = {
  command111: (interpreter, parameters) => {
    const result = isConditionTrue(interpreter, parameters);
    interpreter.setBranch(result);
    if (!result) interpreter.skipBranch();
  },
  command411: (interpreter) => {
    if (interpreter._branch[interpreter._indent] !== false) interpreter.skipBranch();
  },
  command413: (interpreter) => {
    do interpreter._index -= 1;
    while (interpreter.currentCommand()!.indent !== interpreter._indent);
  },
  command113: (interpreter) => {
    const list = interpreter._list!;
    while (interpreter._index < list.length - 1) {
      interpreter._index += 1;
      const { code, indent } = interpreter.currentCommand()!;
      if (code === LOOP_END && indent < interpreter._indent) return;
    }
  },
  command115: (interpreter) => {
    interpreter._index = interpreter._list!.length;
  },
  command117: (interpreter, [commonEventId]) => {
    const commonEvent = GameDataManager.$dataCommonEvents?.[commonEventId];
    if (commonEvent) interpreter.setupChild(commonEvent.list, interpreter.isOnCurrentMap() ? interpreter.eventId() : 0);
  },
  command119: (interpreter, [label]) => {
    const index = interpreter._list!.findIndex(
      ({ code, parameters }) => code === Code.LABEL && parameters[0] === label,
    );
    if (index < 0) return;
    interpreter.jumpTo(index);
    return false;
  },
};
