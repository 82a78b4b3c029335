import { setTimeout as wait } from 'node:timers/promises';
import { expect, it } from 'vitest';
import { saves } from '../server/routes/download';
import { PROGRESS } from '../world/maps/events/missionSteps';
import { comesWith } from './player/comesWith';
import { gameServer } from './player/gameServer';
import { goesToTheGate, walksThroughGate } from './player/gate';
import { chooses, comesBack, hears, newPlayer, opensTheBook } from './player/newPlayer';
import type { Player } from './player/Player';

const server = gameServer();

/** Step of the story in the player's save on the server. */
async function savedStory(player: Player): Promise<unknown> {
  let story: unknown;
  await server.prepare(player, (owner) => {
    story = saves(owner).kept[0]?.variables._data[PROGRESS];
  });
  return story;
}

/** Listens until the list with the player's reward lies open. */
const readsUntilPaid = (player: Player) =>
  player.until(async () => {
    const { isAsked, isTold, isPaid } = await player.page.evaluate(() => {
      const message = window.GameDataManager.gameMessage;
      const isPaid = window.services.RewardsListLayer.getInstance().isBusy();
      return { isAsked: message.isChoice(), isTold: message.isBusy(), isPaid };
    });
    if (isAsked) await chooses(player, '拔剑');
    else if (isTold) await player.page.mouse.click(640, 660);
    return isPaid;
  });

const standing = (player: Player) =>
  player.page.evaluate((progress) => {
    const { $gameMap, $gamePlayer, $gameParty } = window.services.ObjectManager;
    return {
      place: [$gameMap.mapId(), $gamePlayer.x, $gamePlayer.y],
      story: window.GameDataManager.gameVariables.value(progress),
      gold: $gameParty.gold(),
    };
  }, PROGRESS);

it('leads a new player to a first reward, and keeps it through a lost connection and a return', async () => {
  const player = await newPlayer(server, '13900000001');
  const before = await standing(player);
  // The book leads to the person who waits, and there the player ends the step.
  await opensTheBook(player);
  await player.clicks({ name: 'Button_1' });
  await hears(player, '幽州太守刘焉招募义兵');

  // The server stops while the step is being paid, and comes back ten seconds later.
  await server.stop();
  const back = wait(10_000).then(server.restart);
  await readsUntilPaid(player);
  await back;
  const after = await standing(player);
  expect(after).toMatchObject({ story: 1 });
  expect(after.gold).toBeGreaterThan(before.gold);
  await player.keeps('story-rewarded');

  // The player leaves while the list with his reward is still open.
  await player.until(async () => (await savedStory(player)) === 1);
  await comesBack(player);
  await player.sees('守门军士');
  expect(await standing(player)).toMatchObject({ story: 1, gold: after.gold });
});

it('shows who else comes and goes', async () => {
  const [player, friend] = await Promise.all([comesWith(server), comesWith(server)]);
  await goesToTheGate(player);
  await goesToTheGate(friend);
  const nickname = await friend.page.evaluate(() => window.GameDataManager.$playerInfo.nickname);
  await player.sees(nickname);
  await walksThroughGate(friend, 's');
  await player.seesNo(nickname);
  await walksThroughGate(friend, 'w');
  await player.sees(nickname);
  await player.keeps('story-company');
});
