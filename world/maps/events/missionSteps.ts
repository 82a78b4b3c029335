/** Leads from one step of a mission to the next. A game variable keeps how many steps are done. */
import { missions, taskOf } from '../../offers/stories/missions';
import { add, atLeast, completes, mission, type Story, set, story, tells, turnOn, when } from './commands';
import { switches, variables } from './variables';

/** Game variable with the number of steps done in the main story. */
export const PROGRESS = variables.progress;

type Kind = 1 | 2;

interface Step {
  kind: Kind;
  mission: number;
  id: number;
  /** The variable that counts towards the end of the step, and the number that it has to reach. */
  counter: number;
  needed: number;
  /** Name of the things that are counted. */
  counts: string;
}

export const stepsOf = (kind: Kind): readonly Step[] =>
  missions
    .filter(({ type }) => type === kind)
    .flatMap(({ data }) =>
      data.stage.map(({ id, NowRate, AllRate = 1, Explain }) => ({
        kind,
        mission: data.missionid,
        id,
        counter: NowRate,
        needed: AllRate,
        counts: Explain,
      })),
    );

/** Name of a step in the notes of pages. */
export const stepName = (kind: Kind, mission: number, id: number): string => `${kind}-${mission}-${id}`;

/** Writes a step into the player's book. */
export const writesStep = ({ kind, mission: number, id }: Step): Story => mission(kind, number, id);

/**
 * Ends the step at this index: pays for it and leads on to the next one. The commands in `opens` run before the server
 * is asked: they are saved together with the step, and a page that runs beside the game may end when the step does.
 */
export function endsAt(steps: readonly Step[], index: number, progress: number, opens: Story = []): Story {
  const { kind, mission: number, id } = steps[index]!;
  const next = steps[index + 1];
  return story(
    set(progress, index + 1),
    next ? writesStep(next) : mission(kind, number, id, true),
    opens,
    turnOn(switches.stepEnded),
    completes(taskOf(kind, number, id)),
  );
}

/** Codes that keep a text for a second and then close it, without a tap. */
const CLOSES_ITSELF = '\\|\\^';

/**
 * Counts one or more and tells how many there are. The last one
 * tells the `ending` instead, which also has to end the step.
 */
export function countsAt(steps: readonly Step[], index: number, ending: Story, amount = 1): Story {
  const { counter, needed, counts } = steps[index]!;
  return story(
    add(counter, amount),
    when(atLeast(counter, needed), ending, tells(`${counts}：\\V[${counter}]/${needed}${CLOSES_ITSELF}`)),
  );
}
