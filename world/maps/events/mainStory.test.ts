import { expect, it } from 'vitest';
import { enterMap, openMap, steps } from '../../../src/map/testing';
import { Code } from '../../../src/state/commandCodes';
import { GameDataManager } from '../../../src/state/GameDataManager';
import type { EventRecord } from '../../../src/state/rows';
import { firstErrands } from '../../offers/stories/firstErrands';
import { missions } from '../../offers/stories/missions';
import { mainSteps } from '../../offers/stories/tasks';
import { advice } from '../../tables/advice';
import { rowsOf } from '../../tables/build';
import { placeIds } from '../../tables/places';
import { maps } from '../index';
import { carts } from '../places/grounds/mineMountain/ground';
import { commonEvents } from './commonEvents';
import { countsWins, forgetsWins, goesOnWithOldStory } from './mainStory';
import { PROGRESS } from './missionSteps';
import { switches, variables } from './variables';

/**
 * The number of steps after the conversion. Each question about an
 * old number is followed by the command that sets the new one.
 */
const converted = (before: number) =>
  goesOnWithOldStory.reduce((progress, { code, parameters: [kind, id, , asked] }, index) => {
    const isMeant = code === Code.IF && kind === 1 && id === PROGRESS && asked === progress;
    const next = goesOnWithOldStory[index + 1];
    return isMeant && next?.code === Code.SET_VARIABLE ? Number(next.parameters.at(-1)) : progress;
  }, before);

it.each([
  [0, 'main1-1'],
  [7, 'main2-4'],
  [8, 'main3-1'],
  [12, 'main4-1'],
  [15, 'main5-1'],
  [21, 'main6-4'],
  [22, undefined],
])('whoever had done %i steps of the old story goes on with %s', (before, step) => {
  expect(mainSteps[converted(before)]).toBe(step);
});

it('no two stories keep what they know in the same variable or switch', () => {
  const twice = (ids: number[]) => ids.filter((id, index) => ids.indexOf(id) !== index);
  const stories = [...missions, ...firstErrands].map(({ data }) => data);
  const { sideStories, ...own } = variables;
  const used = [
    ...Object.values(own),
    ...missions.flatMap(({ type, data }) => (type === 2 ? [sideStories + data.missionid] : [])),
    ...stories.flatMap(({ stage }) => stage.flatMap(({ NowRate }) => NowRate || [])),
    ...carts.map(([, works]) => works),
  ];
  expect([twice(used), twice(Object.values(switches))]).toEqual([[], []]);
});

/** Apart from the famous generals, who are the first event of their maps and always there. */
it.each(['刘备', '关羽', '诸葛亮', '曹操', '鲁肃', '庞统', '黄盖'])('%s is in one place at a time', (name) => {
  const isThere = (progress: number) => (event: EventRecord | null) =>
    event?.name === name &&
    event.id !== 1 &&
    event.pages.findLast(
      ({ conditions: { variableValid, variableId, variableValue, selfSwitchValid, switch1Valid } }) =>
        !selfSwitchValid && !switch1Valid && (!variableValid || (variableId === PROGRESS && progress >= variableValue)),
    )?.image.characterName;
  const twice = mainSteps.filter(
    (_, progress) => [...maps.values()].flatMap(({ events }) => events.filter(isThere(progress))).length > 1,
  );
  expect(twice).toEqual([]);
});

it('a step that counts victories counts each one on its map, and none from elsewhere', () => {
  openMap(['..']);
  const [system, values] = [GameDataManager.gameSystem, GameDataManager.gameVariables];
  values.setValue(PROGRESS, mainSteps.indexOf('main2-2'));
  system.onBattleWin();
  const events = [countsWins(2, 2, []), forgetsWins].map((plan, index) => ({ ...plan, id: index + 1 }));
  enterMap(placeIds.turbanCamp, ['..'], { events });
  const counted = () => {
    for (let count = 0; count < 3; count++) {
      steps(3);
      GameDataManager.gameMessage.clear();
    }
    return values.value(missions.find(({ data }) => data.missionid === 2)!.data.stage[1]!.NowRate);
  };
  expect(counted()).toBe(0);
  system.onBattleWin();
  system.onBattleWin();
  expect(counted()).toBe(2);
});

it('every piece of advice comes at some time', () => {
  const told = JSON.stringify([...maps.values(), ...commonEvents]);
  const missing = rowsOf(advice).filter(({ id }) => !told.includes(`setTipsButtonVisible(${id})`));
  expect(missing).toEqual([]);
});
