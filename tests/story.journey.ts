import { setTimeout as wait } from 'node:timers/promises';
import { expect, it } from 'vitest';
import { saves } from '../server/routes/download';
import { PROGRESS } from '../world/maps/events/missionSteps';
import { entrances } from '../world/maps/land/sides';
import { comesWith } from './player/comesWith';
import { gameServer } from './player/gameServer';
import { begins, chooses, comesBack, hears, opensTheBook } from './player/newPlayer';
import type { Player } from './player/Player';

// Most players have a graphics card: one journey sees that all of it is drawn there, too.
const server = gameServer({ hasCard: true });

/** How far the server knows him to be. */
async function savedStory(player: Player): Promise<unknown> {
  let story: unknown;
  await server.prepare(player, (owner) => {
    story = saves(owner).kept[0]?.variables._data[PROGRESS];
  });
  return story;
}

/** Listens until the scroll with his reward lies open. */
const readsUntilPaid = (player: Player) =>
  player.until(async () => {
    const { isAsked, isTold, isPaid } = await player.page.evaluate(() => {
      const message = window.GameDataManager.getGameMessage();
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
      story: window.GameDataManager.getGameVariables().value(progress),
      gold: $gameParty.gold(),
    };
  }, PROGRESS);

it('leads a new player to a first reward, and keeps it through a lost connection and a return', async () => {
  const player = await begins(server, '13900000001');
  const before = await standing(player);
  // The book knows the way to whoever waits, and he hands in there.
  await opensTheBook(player);
  await player.keeps('story-book');
  await player.clicks({ name: 'Button_1' });
  await hears(player, '幽州太守刘焉招募义兵');
  await player.keeps('story-talk');

  // The server goes in the middle of the task, and comes back ten seconds later.
  await server.stop();
  const back = wait(10_000).then(server.restart);
  await readsUntilPaid(player);
  await back;
  const after = await standing(player);
  expect(after).toMatchObject({ story: 1 });
  expect(after.gold).toBeGreaterThan(before.gold);
  await player.keeps('story-rewarded');

  // He leaves over the scroll with his reward.
  await player.until(async () => (await savedStory(player)) === 1);
  await comesBack(player);
  await player.sees('守门军士');
  expect(await standing(player)).toMatchObject({ story: 1, gold: after.gold });
});

/** To the southern gate, straight down the road. */
async function goesToTheGate(player: Player): Promise<void> {
  await player.page.evaluate(([x, y]) => {
    const { $gamePlayer, $gameMap } = window.services.ObjectManager;
    $gamePlayer.reserveTransfer($gameMap.mapId(), x, y, 2, 0);
  }, entrances.south.at);
  await player.sees('守门军士');
}

/** Holds a key until the hero has come through the gate, out of the town or into it. */
async function walksThroughGate(player: Player, key: string): Promise<void> {
  const place = async () => (await standing(player)).place[0];
  const before = await place();
  await player.page.keyboard.down(key);
  while ((await place()) === before) await wait(100);
  await player.page.keyboard.up(key);
}

it('leads out of the town into the realm and back', async () => {
  const player = await comesWith(server);
  await goesToTheGate(player);
  await walksThroughGate(player, 's');
  await player.sees('涿县');
  await player.keeps('story-realm');
  await walksThroughGate(player, 'w');
  await player.sees('守门军士');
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
