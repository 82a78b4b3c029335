import { expect, it, vi } from 'vitest';
import { HOUR } from '../../../src/engine/time/units';
import { mapIds } from '../../../src/state/ids';
import { itemIds } from '../../../world/tables/items/ids';
import { findPiece } from '../../player/goods/gear';
import { training } from '../../player/heroes/training';
import { openAll } from '../../player/openings';
import { FIRST, hero, LEADER, later, SECOND, testServer } from '../../testServer';

const { newPlayer, prepare } = testServer();

it('makes heroes stronger for fruit and stones, and says when something is missing', async () => {
  const player = await newPlayer();
  const fed = await player.ask('game/actoruseitem', { actorID: LEADER, itemID: itemIds.expFruit, count: 5 });
  expect(fed.data.realCount).toBe(5);
  expect((await hero(player, LEADER)).lv).toBeGreaterThan(1);
  expect(await player.send('game/actorstarup', { actorID: LEADER })).toEqual({ state: 1, data: '武将需达到10级' });
  // A piece of the first grade and quality has ten levels.
  const sword = (await player.ask('game/downloadequips')).data.findLast(({ type }) => type === 'weapon');
  prepare(player, (owner) => Object.assign(findPiece(owner, sword!.selfID), { lv: 10 }));
  const { data } = await player.ask('game/equiplevelup', { selfIDs: [sword!.selfID] });
  expect(data.equip.lv).toBe(11);
  expect(await player.send('game/equiplevelup', { selfIDs: [sword!.selfID] })).toEqual({
    state: 1,
    data: '装备已强化至最高级',
  });
});

it('gives a new place for a team to the heroes who are on the field', async () => {
  const player = await newPlayer();
  const [current] = (await player.ask('userformations/getuserformationsdata')).data;
  const { data } = await player.ask('userformations/buyformation', { formationID: 1 });
  expect(data.formationData).toEqual({ ...current, formationID: 1, formationName: '阵容1' });
});

it('trains heroes for as long as a day allows, away from the formation', async () => {
  const player = await newPlayer();
  const mat = { mapID: mapIds.quietRoom, eventID: 1 };
  const trainee = { ...mat, actorID: FIRST };
  expect(await player.send('exercise/startexercisenew', { data: [trainee] })).toMatchObject({ state: 1 });
  await player.ask('exercise/unlockposition', mat);
  await player.ask('exercise/startexercisenew', { data: [trainee] });
  const [formation] = (await player.ask('userformations/getuserformationsdata')).data;
  expect(formation!.formation.flat()).not.toContain(FIRST);
  later(3);
  const { data } = await player.ask('exercise/stopexercisenew');
  expect(data.exerciseState).toEqual({ time: 2 * HOUR, state: false });
  expect(data.actorsData).toMatchObject([{ actorID: FIRST }]);
  expect(data.actorsData[0]!.exp).toBeGreaterThan(0);
  expect(await player.send('exercise/startexercisenew', { data: [trainee] })).toEqual({
    state: 1,
    data: '今日修炼时间已用完',
  });
});

it('counts heroes who join a running training for the tasks, too', async () => {
  const player = await newPlayer();
  const mat = (eventID: number, actorID = 0) => ({ mapID: mapIds.quietRoom, eventID, actorID, beginTime: 0 });
  prepare(player, (owner) => {
    openAll(owner);
    training(owner).slots.push(mat(1), mat(2));
  });
  await player.ask('exercise/startexercisenew', { data: [mat(1, FIRST)] });
  await player.ask('exercise/actorexercise', mat(2, SECOND));
  const { dailyData } = (await player.ask('activity/getdailyactivitydata')).data;
  expect(dailyData.find(({ name }) => name === '勤学苦练')).toMatchObject({ currentCount: 2 });
});

it('tells whoever was away at midnight that the training is over', async () => {
  const player = await newPlayer();
  const mat = { mapID: mapIds.quietRoom, eventID: 1 };
  await player.ask('exercise/unlockposition', mat);
  vi.setSystemTime(new Date().setHours(23, 50));
  await player.ask('exercise/startexercisenew', { data: [{ ...mat, actorID: FIRST }] });
  const time = async () => (await player.ask('exercise/getunlockpositiondata')).data.exerciseState.time;
  expect(await time()).toBe(0);
  later(0.5);
  expect(await time()).toBeGreaterThan(2 * HOUR);
});
