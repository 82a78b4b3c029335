/**
 * Plays all stories of the maps: talks to everybody, takes the first answer and wins every battle, until nothing new
 * happens. If a step of a mission is still open then, players couldn't finish it either.
 */
import { Outcome } from '../../src/state/battleTypes';
import { Code, Question } from '../../src/state/commandCodes';
import { MissionKind } from '../../src/state/missionCodes';
import type { EventCommand, EventRecord, MapRecord, Page } from '../../src/state/rows';
import { missions, taskOf } from '../offers/stories/missions';
import { tasks } from '../offers/stories/tasks';
import type { Maps } from './maps';
import type { Problem } from './Problem';

const MOST_ROUNDS = 60;
const COMPLETES = /^completeTask (.+)$/;
/** Codes of the branches for an escape and a defeat. They are never taken, because the check wins every battle. */
const LOSSES: readonly number[] = [Code.ESCAPED, Code.LOST];

class Traveller {
  readonly done = new Set<string>();
  readonly refused = new Set<string>();
  private readonly variables = new Map<number, number>();
  private readonly switches = new Set<string>();
  changed = false;

  private value(id: number): number {
    return this.variables.get(id) ?? 0;
  }
  private turn(name: string, isOn: boolean): void {
    if (this.switches.has(name) === isOn) return;
    this.changed = true;
    if (isOn) this.switches.add(name);
    else this.switches.delete(name);
  }

  private holds({ conditions: c }: Page, eventKey: string): boolean {
    return (
      (!c.switch1Valid || this.switches.has(`${c.switch1Id}`)) &&
      (!c.variableValid || this.value(c.variableId) >= c.variableValue) &&
      (!c.selfSwitchValid || this.switches.has(`${eventKey},${c.selfSwitchCh}`))
    );
  }

  meet(mapId: number, event: EventRecord): void {
    const eventKey = `${mapId},${event.id}`;
    const page = event.pages.findLast((candidate) => this.holds(candidate, eventKey));
    if (page) this.run(page.list, mapId, eventKey);
  }

  private run(list: readonly EventCommand[], mapId: number, eventKey: string): void {
    const results: Record<number, number | boolean> = {};
    let index = 0;
    const skip = (indent: number) => {
      while ((list[index + 1]?.indent ?? -1) > indent) index += 1;
    };
    for (; index < list.length; index++) {
      const { code, indent, parameters } = list[index]!;
      if (code === Code.CHOICES) results[indent] = 0;
      if (code === Code.FIGHT) results[indent] = Outcome.WON;
      if (code === Code.IF) results[indent] = this.answers(parameters);
      const isSkipped =
        (code === Code.CHOSEN && results[indent] !== parameters[0]) ||
        (code === Code.WON && results[indent] !== Outcome.WON) ||
        LOSSES.includes(code) ||
        (code === Code.IF && !results[indent]) ||
        (code === Code.ELSE && results[indent] !== false);
      if (isSkipped) skip(indent);
      else this.act(code, parameters, mapId, eventKey);
    }
  }

  /** Answers a condition. Variables are known here; of the game itself, only that battles are won and days pass. */
  private answers([type, id, , operand, comparison]: readonly unknown[]): boolean {
    if (type === Question.SCRIPT) return /winCount|getCanResetState\(\d+\)/.test(String(id));
    if (type !== Question.VARIABLE) return false;
    const [value, other] = [this.value(id as number), operand as number];
    return [value === other, value >= other, value <= other, value > other, value < other][comparison as number]!;
  }

  private act(code: number, parameters: readonly unknown[], mapId: number, eventKey: string): void {
    const [first, second, operation, , operand] = parameters as [never, never, number, number, number];
    if (code === Code.SET_SWITCH) this.turn(`${first}`, second !== 1);
    if (code === Code.SET_OWN_SWITCH) this.turn(`${eventKey},${first}`, second === 0);
    if (code === Code.SET_VARIABLE && typeof operand === 'number') {
      const value = operation === 1 ? this.value(first) + operand : operand;
      this.changed ||= value !== this.value(first);
      this.variables.set(first, value);
    }
    const task = completedBy(code, parameters);
    if (task) this.complete(task, mapId);
  }

  /** Completes a task by the rules of the server: only on its own map, and only after the task before it. */
  private complete(id: string, mapId: number): void {
    if (this.done.has(id)) return;
    const task = Object.hasOwn(tasks, id) ? tasks[id] : undefined;
    const isOpen =
      task && (task.map ?? mapId) === mapId && (!task.after || task.after.some((earlier) => this.done.has(earlier)));
    if (!isOpen) this.refused.add(id);
    else {
      this.done.add(id);
      this.changed = true;
    }
  }
}

const eventsOf = ({ events }: MapRecord) => events.filter((event) => !!event);

/** Name of the task that a command completes. */
const completedBy = (code: number, parameters: readonly unknown[]) =>
  code === Code.WORD ? COMPLETES.exec(String(parameters[0]))?.[1] : undefined;

/** Tasks that a story completes on another map than theirs, also in a branch that the traveller never takes. */
const completedElsewhere = ([id, map]: [number, MapRecord]): string[] =>
  eventsOf(map)
    .flatMap(({ pages }) =>
      pages.flatMap(({ list }) => list.map(({ code, parameters }) => completedBy(code, parameters))),
    )
    .filter((task) => task !== undefined)
    .filter((task) => (tasks[task]?.map ?? id) !== id);

/** Finds numbers that stand twice: such missions would begin together, and such steps would count together. */
function sharedNumbers(): Problem[] {
  const numbers = missions.flatMap(({ type, data: { missionid, stage } }) => [
    `${type === MissionKind.MAIN ? 'main' : 'side'} mission ${missionid}`,
    ...stage.flatMap(({ NowRate }) => (NowRate ? [`counter ${NowRate}`] : [])),
  ]);
  const shared = numbers.filter((number, index) => numbers.indexOf(number) < index);
  return shared.map((table) => ({ table, text: 'stands twice, take a free number' }));
}

export function checkStories(maps: Maps): Problem[] {
  const traveller = new Traveller();
  for (let round = 0; round < MOST_ROUNDS; round++) {
    traveller.changed = false;
    for (const [id, map] of maps) for (const event of eventsOf(map)) traveller.meet(id, event);
    if (!traveller.changed) break;
  }
  const steps = missions.flatMap(({ type, data }) =>
    data.stage.map(({ id, name }) => [taskOf(type, data.missionid, id), name] as const),
  );
  const refused = new Set([...traveller.refused, ...[...maps].flatMap(completedElsewhere)]);
  return [
    ...sharedNumbers(),
    ...[...refused].map((id) => ({ table: `task ${id}`, text: 'is completed where the server refuses it' })),
    ...steps.flatMap(([id, name]) =>
      traveller.done.has(id) ? [] : [{ table: `mission step ${id} "${name}"`, text: 'can be ended by nobody' }],
    ),
  ];
}
