import { expect, it, vi } from 'vitest';
import { MINUTE } from '../../../src/engine/time/units';
import type { Pushes } from '../../../src/net/routes/socketEvents';
import { treeTimes, wildTrees } from '../../../world/offers/lands/trees';
import { plant } from '../../player/lands/trees';
import { nextEvent, type TestPlayer } from '../../testing';
import { FIRST, SECOND, testServer } from '../../testServer';

const { newPlayer, prepare } = testServer();

const KIND = 2;

let clearing = 0;

const team = (first: number, second = 0) => [
  [first, 0, second],
  [0, 0, 0],
  [0, 0, 0],
];
const isBusy = async (player: TestPlayer, id: number) =>
  (await player.ask('game/downloadactors')).data.find(({ actorID }) => actorID === id)!.isFarmer;

/** Plants a tree, and returns the ways to send heroes there. */
async function newTree(player: TestPlayer) {
  clearing += 1;
  let treeID = 0;
  prepare(player, ({ realm }) => {
    treeID = plant(realm, clearing, KIND);
  });
  const { treeData: tree } = (await player.ask('treeactivity/gettreedata', { activityID: 1, treeID })).data;
  const { activityID, mapID } = tree;
  const occupy = (who: TestPlayer, ...ids: [number, number?]) =>
    who.send('treeactivity/dominatetree', { activityID, treeID, formation: team(...ids), formationType: 3 });
  const attack = (who: TestPlayer, id: number) =>
    who.send('game/getenemytroopid', {
      ...{ mapID, battleType: 10, actorIDs: [id], troopID: 0, enemyLevel: 0, eventID: 0, isAuto: false },
      ...{ heroformationtype: 3, heroformation: team(id), activityID, treeID },
    });
  const holder = async () =>
    (await player.ask('treeactivity/gettreedata', { activityID, treeID })).data.treeData.playerData1?.uid;
  return { tree, occupy, attack, holder };
}

function ends(player: TestPlayer, isVictory: boolean) {
  vi.setSystemTime(Date.now() + 2000);
  const actors = [{ actorID: FIRST, lv: 1, exp: 0, hp: 9, mhp: 10, mp: 9, mmp: 10 }];
  const end = { actors, isVictory, isZhanqi: false, enemyLevel: 1, isManZuRuQin: '', tiantiType: 1 };
  return player.ask('game/battleendrewards', end);
}

it('belongs to whoever comes first, until somebody wins it from him', async () => {
  const [ann, ben] = [await newPlayer(), await newPlayer()];
  const { occupy, attack, holder } = await newTree(ann);
  expect(await occupy(ann, 1)).toMatchObject({ state: 1 });
  expect(await attack(ann, FIRST)).toMatchObject({ state: 1 });
  expect(await occupy(ann, FIRST)).toMatchObject({ state: 0 });
  expect([await holder(), await isBusy(ann, FIRST)]).toEqual([ann.uid, wildTrees[KIND]!.treetype]);
  expect(await occupy(ben, FIRST)).toMatchObject({ state: 1 });
  expect(await attack(ann, SECOND)).toMatchObject({ state: 1 });

  const news = ann.listen();
  const raid = () => nextEvent<Pushes['treeActivityFailed']>(news, 'treeActivityFailed');
  await new Promise<void>((connected) => news.on('connect', connected));
  const repelled = raid();
  expect(await attack(ben, FIRST)).toMatchObject({
    state: 0,
    data: { enemyTroopID: -1, enemies: [{ actorID: FIRST }] },
  });
  await ends(ben, false);
  expect((await repelled).data.isSuccess).toBe(false);
  expect([await holder(), await isBusy(ben, FIRST)]).toEqual([ann.uid, 0]);

  const lost = raid();
  await attack(ben, FIRST);
  const { data } = await ends(ben, true);
  expect(data.actors[0]).toMatchObject({ actorID: FIRST, isFarmer: wildTrees[KIND]!.treetype });
  expect((await lost).data).toMatchObject({ isSuccess: true, actorsData: [{ actorID: FIRST, isFarmer: 0 }] });
  expect([await holder(), await isBusy(ann, FIRST)]).toEqual([ben.uid, 0]);
  news.close();
});

it('gives its fruit once to whoever has held it to the end, also when he was away', async () => {
  const player = await newPlayer();
  const { tree, occupy } = await newTree(player);
  const bag = async (id: number) =>
    (await player.ask('game/downloaditems')).data.find(({ itemID }) => itemID === id)?.count ?? 0;
  const [fruit] = wildTrees[KIND]!.reward;
  const before = await bag(fruit!.id);
  await occupy(player, FIRST, SECOND);
  const fetch = async () => (await player.ask('treeactivity/gettreeactivityrewards')).data.addItems;
  expect(await fetch()).toEqual([]);
  vi.setSystemTime(Date.now() + 2 * treeTimes.bears * MINUTE);
  const fallen = await fetch();
  expect(fallen.map(({ itemID, treeData }) => [itemID, treeData.treeID])).toEqual(
    wildTrees[KIND]!.reward.map(({ id }) => [id, tree.treeID]),
  );
  expect(await fetch()).toEqual([]);
  expect(await bag(fruit!.id)).toBe(before + fruit!.count);
  expect(await isBusy(player, SECOND)).toBe(0);
});
