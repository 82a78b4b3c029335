import { expect, it } from 'vitest';
import { missions } from './missions';
import { withPastime } from './nights';

/** Room for a step's text on its page in the mission book, above the rewards. */
const [CHARACTERS, LINES] = [21, 5];

const linesOf = (text: string) =>
  text
    .split('<br/>')
    .map((part) => part.replace(/<[^>]*>/g, ''))
    .reduce((lines, part) => lines + Math.ceil(part.length / CHARACTERS), 0);

it('shows the whole text of a night, whichever side story is under way', () => {
  const underWay = missions.flatMap(({ type, data: { missionid, stage } }) =>
    type === 2 ? stage.map(({ id }) => ({ type, missionId: missionid, stageId: id })) : [],
  );
  const cut = missions.flatMap((mission) =>
    underWay.flatMap((step) => {
      const isDone = (task: string) => !task.startsWith(`side${step.missionId}-`);
      return withPastime(mission, isDone, [step]).data.stage.flatMap(({ info }) => (linesOf(info) > LINES ? info : []));
    }),
  );
  expect(cut).toEqual([]);
});
