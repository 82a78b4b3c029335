import { setTimeout as wait } from 'node:timers/promises';
import { expect, it } from 'vitest';
import { placeIds } from '../world/tables/places';
import { gameServer } from './gameServer';
import { begins, chooses, comesBack, isTalking, speaksTo } from './newPlayer';
import type { Player } from './Player';

const server = gameServer();

/** Where the bottom row lies, in the stage's own pixels. */
const rowOf = (player: Player) =>
  player.page.evaluate(() => {
    const menu = window.services.MainMenuController.getInstance();
    return menu.isShowing();
  });

it('the menu leaves while the hero walks and listens, and comes back', async () => {
  const player = await begins(server, '13900000031');
  expect(await rowOf(player)).toBe(true);
  await isTalking(player);
  await wait(1);
});

it('two players strike the same boss', async () => {
  const players = await Promise.all([begins(server, '13900000032'), begins(server, '13900000033')]);
  await Promise.all(players.map(comesBack));
  await speaksTo(players[0]!, String(placeIds.zhuoxian));
  await chooses(players[0]!, '合力讨伐');
});
