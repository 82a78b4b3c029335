/** Which commands of a list run: branches, loops, calls and jumps. */
import { GameDataManager } from '../../../state/GameDataManager';
import type { Commands } from './command';
import { holds } from './conditions';

const LABEL = 118;
const LOOP_END = 413;

export const flowCommands: Commands = {
  111: (run, parameters) => {
    const result = holds(run, parameters);
    run.setBranch(result);
    if (!result) run.skipBranch();
  },
  411: (run) => {
    if (run._branch[run._indent] !== false) run.skipBranch();
  },
  [LOOP_END]: (run) => {
    do run._index -= 1;
    while (run.currentCommand()!.indent !== run._indent);
  },
  113: (run) => {
    const list = run._list!;
    while (run._index < list.length - 1) {
      run._index += 1;
      const { code, indent } = run.currentCommand()!;
      if (code === LOOP_END && indent < run._indent) return;
    }
  },
  115: (run) => {
    run._index = run._list!.length;
  },
  117: (run, [commonEventId]) => {
    const commonEvent = GameDataManager.$dataCommonEvents?.[commonEventId];
    if (commonEvent) run.setupChild(commonEvent.list, run.isOnCurrentMap() ? run.eventId() : 0);
  },
  119: (run, [label]) => {
    const place = run._list!.findIndex(({ code, parameters }) => code === LABEL && parameters[0] === label);
    if (place < 0) return;
    run.jumpTo(place);
    return false;
  },
};
