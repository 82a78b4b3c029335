/** Compares what the maps and common events open with the table of openings, step by step of the main story. */
import { Code } from '../../src/state/commandCodes';
import type { EventCommand, MapRecord } from '../../src/state/rows';
import { commonEvents } from '../maps/events/commonEvents';
import { PROGRESS } from '../maps/events/missionSteps';
import { NEWS, switchOf } from '../maps/events/news';
import { features, tools, townScreens } from '../offers/stories/openings';
import { mainSteps } from '../offers/stories/tasks';
import { rowsOf } from '../tables/build';
import type { Maps } from './maps';
import type { Problem } from './Problem';

const SETS = /PlotGuide\.set(\w+)Visible\((true|false)\)/g;
/** Parts of the menu that stories show only for a while. They are not in the table. */
const PASSING = ['TipsButton', 'ExchangeShop'];

const listsOf = ({ events }: MapRecord): EventCommand[][] =>
  events.flatMap((event) => event?.pages.map(({ list }) => list) ?? []);
const isScript = ({ code }: EventCommand) => code === Code.SCRIPT || code === Code.SCRIPT_LINE;

/** Step of the main story that has just ended, like "1-2". */
const stepBefore = (progress: number) => mainSteps[progress - 1]?.replace('main', '') ?? '';

/**
 * Finds what lists of commands open, lock and announce. `found` has entries like "1-2/Equip": the step that has just
 * ended (empty if there is none), and the part that opens. `told` has the steps after which people tell what is new.
 */
function opened(lists: readonly EventCommand[][]) {
  const found = new Set<string>();
  const locked = new Set<string>();
  const told = new Set<string>();
  for (const list of lists) {
    let step = '';
    for (const command of list) {
      const [first] = command.parameters;
      if (command.code === Code.SET_VARIABLE && first === PROGRESS)
        step = stepBefore(command.parameters.at(-1) as number);
      if (command.code === Code.SET_SWITCH && first === NEWS) told.add(step);
      if (!isScript(command)) continue;
      for (const [, guide = '', flag] of String(first).matchAll(SETS)) {
        if (flag === 'false') locked.add(guide);
        else if (!PASSING.includes(guide)) found.add(`${step}/${guide}`);
      }
    }
  }
  return { found, locked, told };
}

/** Finds screens that people open without asking whether they are unlocked. */
const openedTooEarly = (lists: readonly EventCommand[][]) =>
  lists.flatMap((list) =>
    list.flatMap((command, index) => {
      const screen =
        isScript(command) && townScreens.find((name) => String(command.parameters[0]).includes(`.${name}(`));
      if (!screen) return [];
      const branch = list.slice(0, index).findLast(({ indent }) => indent < command.indent);
      const [kind, id] = branch?.code === Code.IF ? branch.parameters : [];
      return kind === 0 && id === switchOf(screen) ? [] : screen;
    }),
  );

export function checkOpenings(maps: Maps): Problem[] {
  const problems: Problem[] = [];
  const report = (name: string, text: string) => problems.push({ table: `openings, ${name}`, text });
  const lists = [...maps.values()].flatMap(listsOf);
  const { found, locked, told } = opened(lists);
  const common = opened(rowsOf(commonEvents).map(({ list }) => list)).found;
  for (const { after, guides = [] } of tools)
    for (const guide of guides) if (!found.delete(`${after}/${guide}`)) report(guide, `no map opens it after ${after}`);
  for (const { id, after, guides = [] } of features) {
    if (!told.has(after)) report(`${id}`, `no map tells of it after ${after}`);
    for (const guide of guides) if (!common.delete(`/${guide}`)) report(guide, 'no common event opens it');
  }
  for (const name of [...found, ...common]) report(name, 'opens, but is not in the table');
  for (const guide of [...tools, ...features].flatMap(({ guides = [] }) => guides))
    if (!locked.has(guide)) report(guide, 'a new player has it from the beginning');
  for (const screen of openedTooEarly(lists)) report(screen, 'people open it before it is time');
  return problems;
}
