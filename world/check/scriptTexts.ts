/** Finds the scripts in lists of commands. */
import { Code, Question } from '../../src/state/commandCodes';
import type { EventCommand } from '../../src/state/rows';

/** Values by which a variable is set to a script's result, and by which a route runs one. */
const SET_BY_SCRIPT = 4;
const ROUTE_SCRIPT = 45;

export interface ScriptText {
  text: string;
  sees: 'lines' | 'conditions' | 'everywhere';
}

/** Scripts in a list of commands. `sees` tells which names each of them can use. */
export function textsIn(list: readonly EventCommand[]): ScriptText[] {
  return list.flatMap(({ code, parameters }, index): ScriptText[] => {
    const [first, second] = parameters;
    if (code === Code.SCRIPT) {
      const lines = [String(first)];
      for (let next = index + 1; list[next]?.code === Code.SCRIPT_LINE; next++)
        lines.push(String(list[next]!.parameters[0]));
      return [{ text: lines.join('\n'), sees: 'lines' }];
    }
    if (code === Code.IF && first === Question.SCRIPT) return [{ text: String(second), sees: 'conditions' }];
    if (code === Code.SET_VARIABLE && parameters[3] === SET_BY_SCRIPT)
      return [{ text: String(parameters[4]), sees: 'everywhere' }];
    if (code !== Code.ROUTE) return [];
    const steps = (second as { list: readonly EventCommand[] }).list;
    return steps
      .filter((step) => step.code === ROUTE_SCRIPT)
      .map((step) => ({ text: String(step.parameters[0]), sees: 'everywhere' }));
  });
}
