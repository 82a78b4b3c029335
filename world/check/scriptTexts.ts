/** Finds the texts in lists of commands that call the game. */
import type { Command } from '../../src/state/rows';

const [IF, SET, ROUTE, SCRIPT, MORE_SCRIPT] = [111, 122, 205, 355, 655];
const [IF_SCRIPT, SET_BY_SCRIPT, ROUTE_SCRIPT] = [12, 4, 45];

export interface ScriptText {
  text: string;
  sees: 'lines' | 'conditions' | 'everywhere';
}

/** The texts of a list of commands that are run as scripts, each with the names that it sees. */
export function textsIn(list: readonly Command[]): ScriptText[] {
  return list.flatMap(({ code, parameters }, index): ScriptText[] => {
    const [first, second] = parameters;
    if (code === SCRIPT) {
      const lines = [String(first)];
      for (let next = index + 1; list[next]?.code === MORE_SCRIPT; next++)
        lines.push(String(list[next]!.parameters[0]));
      return [{ text: lines.join('\n'), sees: 'lines' }];
    }
    if (code === IF && first === IF_SCRIPT) return [{ text: String(second), sees: 'conditions' }];
    if (code === SET && parameters[3] === SET_BY_SCRIPT) return [{ text: String(parameters[4]), sees: 'everywhere' }];
    if (code !== ROUTE) return [];
    const steps = (second as { list: readonly Command[] }).list;
    return steps
      .filter((step) => step.code === ROUTE_SCRIPT)
      .map((step) => ({ text: String(step.parameters[0]), sees: 'everywhere' }));
  });
}
