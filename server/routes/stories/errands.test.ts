import { expect, it } from 'vitest';
import { setRandom } from '../../../src/engine/base/random';
import { MissionKind } from '../../../src/state/missionCodes';
import { errandStories } from '../../../world/offers/stories/errands';
import { ANY_DONE, doneNumberOf, firstErrandOf, waitingReward } from '../../../world/offers/stories/firstErrands';
import { nights } from '../../../world/offers/stories/missions';
import { FURNACE_SEEN } from '../../../world/offers/stories/openings';
import { heroId } from '../../../world/tables/heroes/roster';
import { placeIds } from '../../../world/tables/places';
import { reportDeed } from '../../player/deeds';
import { addHero } from '../../player/heroes/heroes';
import { formations } from '../../player/heroes/lineup';
import { openAll } from '../../player/openings';
import { later, record, testServer } from '../../testServer';

const { newPlayer, prepare } = testServer();
const [MAPS, WARS] = [1, 2];
const FIRST_NOTICE = 101;
const ROLL_CALL = 104;
const FURNACE = 114;

it('takes the goods of an errand where they are wanted, and hands out the next one', async () => {
  setRandom(() => 0);
  const player = await newPlayer();
  const { data } = await player.ask('activity/getcircleactibitydata', { isFirst: true });
  const [{ itemID, count, mapData }] = data!.data as [NonNullable<typeof data>['data'][number]];
  const stage = [{ type: 2, missionId: errandStories.delivery, stageId: 1 } as const];
  const [told] = (await player.ask('storytask/getstorytasklist', { stage })).data;
  expect(told!.data.stage[0]!.Location![0]).toBe(mapData.id);
  const held = async () => (await player.ask('game/downloaditems')).data.find((item) => item.itemID === itemID)!.count;
  const [before, { food }] = [await held(), await record(player)];
  const elsewhere = { mapID: mapData.id + 1, eventID: 1 };
  expect(await player.send('activity/completecircleactibity', elsewhere)).toMatchObject({ state: 1 });
  const done = (await player.ask('activity/completecircleactibity', { mapID: mapData.id, eventID: 1 })).data;
  expect([await held(), (await record(player)).food]).toEqual([before - count, food + done.addFood]);
  expect(done.runCircleData).toMatchObject({ currentIndex: 2, isOver: false });
  // A player who cancels and starts again goes on with the same chain.
  await player.ask('activity/cancelcircleactibity');
  const { data: next } = await player.ask('activity/getcircleactibitydata', { isFirst: true });
  expect(next!.currentIndex).toBe(2);
});

it('takes a letter that was still on its way at midnight', async () => {
  setRandom(() => 0);
  const player = await newPlayer();
  const { data: errand } = await player.ask('activity/getCircleMission', { isFirst: true });
  later(24);
  const { mapId: mapID } = errand!.data[0]!.mapData;
  const { data } = await player.ask('activity/completeCircleMission', { mapID });
  expect(data.newCircleMission).toMatchObject({ currentIndex: 2 });
});

it.each([MAPS, WARS])('promises what a notice really pays, and the book leads there (realm %i)', async (realm) => {
  const player = await newPlayer(realm);
  const page = async (missionId: number) => {
    const stage = [{ type: 2 as const, missionId, stageId: 1 }];
    return (await player.ask('storytask/getstorytasklist', { stage })).data[0]!.data.stage[0]!;
  };
  expect((await page(FIRST_NOTICE)).Location).toBeUndefined();
  const task = (await player.ask('activity/getCircleMission', { isFirst: true })).data!.data[0]!;
  // Meanwhile, the player lines up a newcomer.
  prepare(player, (owner) => {
    formations(owner).kept[0]!.formation = [[addHero(owner, heroId('关羽')).actorID]];
  });
  const follows = { type: 2, missionId: errandStories.chivalry, stageId: 1 };
  const { Location, taskInfo } = await page(errandStories.chivalry);
  expect(Location).toBeDefined();
  expect(await page(FIRST_NOTICE)).toMatchObject({ Location, follows });

  const { data } = await player.ask('activity/completeCircleMission', { mapID: task.mapData.mapId });
  expect(data.taskInfo!.exp).toEqual(expect.arrayContaining(taskInfo.exp!));
});

it('the courier hears of a first errand that is done, until it is paid', async () => {
  const player = await newPlayer();
  const asks = async () => {
    const answers = [ANY_DONE, doneNumberOf(ROLL_CALL), doneNumberOf(FIRST_NOTICE)].map((resetID) =>
      player.ask('activity/getactivityresetstate', { resetID }),
    );
    return (await Promise.all(answers)).map(({ data }) => data);
  };
  prepare(player, (owner) => {
    openAll(owner);
    reportDeed(owner, 'sign');
    // A delivery for a post station is no notice.
    reportDeed(owner, 'errand');
  });
  expect(await asks()).toEqual([true, true, false]);
  const { chapter, step } = nights[0]!;
  const stage = [
    { type: MissionKind.BRANCH, missionId: ROLL_CALL, stageId: 1 },
    { type: MissionKind.MAIN, missionId: chapter, stageId: step },
  ];
  const [told, night] = (await player.ask('storytask/getstorytasklist', { stage })).data;
  expect(told!.data.stage[0]).toMatchObject(waitingReward);
  expect(night!.data.stage.find(({ id }) => id === step)!.Location).toEqual(waitingReward.Location);
  await player.ask('game/completetask', { taskID: firstErrandOf(ROLL_CALL), mapID: placeIds.inn, eventID: 1 });
  expect(await asks()).toEqual([false, false, false]);
});

it('a look at the furnace is enough for the errand there', async () => {
  const player = await newPlayer();
  prepare(player, openAll);
  const isAllowed = async (resetID: number) => (await player.ask('activity/getactivityresetstate', { resetID })).data;
  expect(await isAllowed(doneNumberOf(FURNACE))).toBe(false);
  expect(await isAllowed(FURNACE_SEEN)).toBe(true);
  expect(await isAllowed(doneNumberOf(FURNACE))).toBe(true);
});
