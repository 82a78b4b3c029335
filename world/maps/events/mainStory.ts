/** The main story as the maps tell it: one variable counts its steps, and each step belongs to people somewhere. */
import { missions } from '../../offers/missions';
import { add, atLeast, completes, mission, type Story, script, set, story, when } from './commands';
import { from } from './events';

/** How many steps of the main story are done; shops open some of their goods by it, too. */
export const PROGRESS = 1969;

const steps = missions
  .filter(({ type }) => type === 1)
  .flatMap(({ data }) =>
    data.stage.map(({ id, NowRate, AllRate = 0 }) => ({ chapter: data.missionid, id, NowRate, AllRate })),
  );

function indexOf(chapter: number, step: number): number {
  const index = steps.findIndex((known) => known.chapter === chapter && known.id === step);
  if (index < 0) throw new Error(`The main story has no step ${chapter}-${step}`);
  return index;
}

/** The page of somebody whom this step leads to. */
export const during = (chapter: number, step: number) => from(PROGRESS, indexOf(chapter, step));
/** The page that follows it. */
export const since = (chapter: number, step: number) => from(PROGRESS, indexOf(chapter, step) + 1);

/** Writes the first step into the player's book. */
export const begins = (): Story => mission(1, steps[0]!.chapter, steps[0]!.id);

/** Pays for the step and leads on to the next one. */
export function endsStep(chapter: number, step: number): Story {
  const index = indexOf(chapter, step);
  const next = steps[index + 1];
  return story(
    completes(`main${chapter}-${step}`),
    set(PROGRESS, index + 1),
    next ? mission(1, next.chapter, next.id) : script(`Command.setMissionStage(1, ${chapter}, ${step}, 200)`),
  );
}

/** Counts one more; the last one ends the step after `ending`. */
export function countsFor(chapter: number, step: number, ending: Story = []): Story {
  const { NowRate, AllRate } = steps[indexOf(chapter, step)]!;
  return story(add(NowRate), when(atLeast(NowRate, AllRate), story(ending, endsStep(chapter, step))));
}
