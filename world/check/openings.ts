/** Holds what the maps open in the main menu against the table of it, step by step of the main story. */
import type { Command, MapRecord } from '../../src/state/rows';
import { PROGRESS } from '../maps/events/mainStory';
import { MOST_IN_A_CHAPTER, openings, townScreens } from '../offers/openings';
import { mainSteps } from '../offers/tasks';
import type { Maps } from './maps';
import type { Problem } from './Problem';

const [SCRIPT, SCRIPT_LINE, WORD, CONDITION] = [355, 655, 356, 111];
const ENDS = /^completeTask main(\d+-\d+)$/;
const SETS = /PlotGuide\.set(\w+)Visible\((true|false)\)/g;
/** Other things that stories switch in the menu and take back again. */
const PASSING = ['TipsButton', 'ExchangeShop'];

const listsOf = ({ events }: MapRecord): Command[][] =>
  events.flatMap((event) => event?.pages.map(({ list }) => list) ?? []);

/** By the step that has just ended in the same story; '' for none. */
function opened(maps: Maps) {
  const found = new Map<string, Set<string>>();
  const locked = new Set<string>();
  for (const list of [...maps.values()].flatMap(listsOf)) {
    let step = '';
    for (const [place, { code, parameters }] of list.entries()) {
      const text = String(parameters[0]);
      if (code === WORD) step = ENDS.exec(text)?.[1] ?? step;
      if (code !== SCRIPT && code !== SCRIPT_LINE) continue;
      for (const [, guide = '', flag] of text.matchAll(SETS)) {
        // What somebody may have missed is opened once more, later.
        const isLate = String(list[place - 1]?.parameters[1]).includes('!PlotGuide.get');
        if (isLate || PASSING.includes(guide)) continue;
        if (flag === 'false') locked.add(guide);
        else found.set(step, (found.get(step) ?? new Set()).add(guide));
      }
    }
  }
  return { found, locked };
}

/** Screens that people open, and how many steps of the main story have to be done before. */
function townScreensIn(maps: Maps) {
  return [...maps.values()].flatMap(listsOf).flatMap((list) =>
    list.flatMap(({ code, indent, parameters }, index) => {
      const screen = townScreens.find((name) => String(parameters[0]).includes(`.${name}(`));
      if (!screen || (code !== SCRIPT && code !== SCRIPT_LINE)) return [];
      const branch = list.slice(0, index).findLast((before) => before.indent < indent);
      const [, variable, , done] = branch?.code === CONDITION ? branch.parameters : [];
      return { screen, done: variable === PROGRESS ? Number(done) : 0 };
    }),
  );
}

export function checkOpenings(maps: Maps, table = openings): Problem[] {
  const problems: Problem[] = [];
  const report = (step: string, text: string) => problems.push({ table: `openings, step ${step || 'none'}`, text });
  const { found, locked } = opened(maps);
  const chapters = new Map<string, string[]>();
  for (const [step, rows] of Object.entries(table)) {
    const [chapter = ''] = step.split('-');
    const news = rows.flatMap(({ isTool, button, people = [] }) => (isTool ? [] : (button ?? people.join())));
    chapters.set(chapter, [...(chapters.get(chapter) ?? []), ...news]);
    for (const guide of rows.flatMap(({ guides = [] }) => guides)) {
      if (!found.get(step)?.delete(guide)) report(step, `no map opens ${guide} there`);
      if (!locked.has(guide)) report(step, `a new player has ${guide} from the beginning`);
    }
  }
  for (const [step, guides] of found)
    for (const guide of guides) report(step, `a map opens ${guide}, which isn't listed`);
  for (const [chapter, news] of chapters) {
    if (news.length > MOST_IN_A_CHAPTER) report(chapter, `brings too much at once: ${news.join(', ')}`);
  }
  const steps = new Map(
    Object.entries(table).flatMap(([step, rows]) =>
      rows.flatMap(({ people = [] }) =>
        people.map((screen) => [screen, mainSteps.indexOf(`main${step}`) + 1] as const),
      ),
    ),
  );
  for (const { screen, done } of townScreensIn(maps)) {
    const listed = steps.get(screen);
    if (listed !== done)
      problems.push({ table: `openings, ${screen}`, text: `people open it after ${done} steps, not ${listed}` });
  }
  return problems;
}
