/** How the steps of missions follow each other: one game variable counts those that are done. */
import { missions } from '../../offers/stories/missions';
import { add, atLeast, completes, mission, type Story, set, story, tells, turnOn, when } from './commands';
import { switches, variables } from './variables';

/** How many steps of the main story are done. */
export const PROGRESS = variables.progress;

type Kind = 1 | 2;

interface Step {
  kind: Kind;
  mission: number;
  id: number;
  /** The variable that counts towards the end of the step, and how far. */
  counter: number;
  needed: number;
  /** What is counted, in a few words. */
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

/** As pages name it. */
export const stepName = (kind: Kind, mission: number, id: number): string => `${kind}-${mission}-${id}`;

/** Writes a step into the player's book. */
export const shows = ({ kind, mission: number, id }: Step): Story => mission(kind, number, id);

/**
 * Pays for the step at a place of the row and leads on to the next one. What it `opens` is saved with it, and may not wait:
 * pages that run beside the game end with the step, and the server has to be asked before.
 */
export function endsAt(steps: readonly Step[], index: number, progress: number, opens: Story = []): Story {
  const { kind, mission: number, id } = steps[index]!;
  const next = steps[index + 1];
  return story(
    set(progress, index + 1),
    next ? shows(next) : mission(kind, number, id, true),
    opens,
    turnOn(switches.stepEnded),
    completes(`${kind === 1 ? 'main' : 'side'}${number}-${id}`),
  );
}

/** A second to look at it, and nothing to tap. */
const CLOSES_ITSELF = '\\|\\^';

/** Counts one or more and tells how many there are; the last one tells the `ending`, which has to end the step, too. */
export function countsAt(steps: readonly Step[], index: number, ending: Story, amount = 1): Story {
  const { counter, needed, counts } = steps[index]!;
  return story(
    add(counter, amount),
    when(atLeast(counter, needed), ending, tells(`${counts}：\\V[${counter}]/${needed}${CLOSES_ITSELF}`)),
  );
}
