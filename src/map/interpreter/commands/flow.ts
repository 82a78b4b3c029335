/** Commands that decide where a list goes on: branches, loops, calls and jumps. */
import { Code } from '../../../state/commandCodes';
import { GameDataManager } from '../../../state/GameDataManager';
import type { Commands } from './command';
import { holds } from './conditions';

const LOOP_END = 413;

export const flowCommands: Commands = {
  command111: (run, parameters) => {
    const result = holds(run, parameters);
    run.setBranch(result);
    if (!result) run.skipBranch();
  },
  command411: (run) => {
    if (run._branch[run._indent] !== false) run.skipBranch();
  },
  command413: (run) => {
    do run._index -= 1;
    while (run.currentCommand()!.indent !== run._indent);
  },
  command113: (run) => {
    const list = run._list!;
    while (run._index < list.length - 1) {
      run._index += 1;
      const { code, indent } = run.currentCommand()!;
      if (code === LOOP_END && indent < run._indent) return;
    }
  },
  command115: (run) => {
    run._index = run._list!.length;
  },
  command117: (run, [commonEventId]) => {
    const commonEvent = GameDataManager.$dataCommonEvents?.[commonEventId];
    if (commonEvent) run.setupChild(commonEvent.list, run.isOnCurrentMap() ? run.eventId() : 0);
  },
  command119: (run, [label]) => {
    const index = run._list!.findIndex(({ code, parameters }) => code === Code.LABEL && parameters[0] === label);
    if (index < 0) return;
    run.jumpTo(index);
    return false;
  },
};
