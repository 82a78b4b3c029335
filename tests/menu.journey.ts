import { setTimeout as wait } from 'node:timers/promises';
import { expect, it } from 'vitest';
import { heroes } from '../server/player/heroes';
import type { DisplayNode } from '../src/engine/DisplayNode';
import { placeIds } from '../world/tables/places';
import { fightsByHand } from './fights';
import { gameServer } from './gameServer';
import { begins, chooses, comesBack, hears, isOn, learnsOfTheBook, readsOn, speaksTo } from './newPlayer';
import type { Player } from './Player';

const server = gameServer();

/** The menu's bottom row is on the screen, or has left it. */
const hasMenu = (player: Player, isThere: boolean) =>
  player.page.evaluate((wanted) => {
    const { stage, services } = window as typeof window & { stage: DisplayNode };
    const row = services.MainMenuController.getInstance()._mainMenuLayer?.MainMenu.Bottom_box;
    return !!row && row.localToStage(0, row.height / 2).y < stage.height === wanted;
  }, isThere);
const findsMenu = (player: Player, isThere: boolean) => player.until(() => hasMenu(player, isThere));

/** To and fro, so that no fence ends the walk before the menu has gone. */
async function walksUntilMenuGoes(player: Player): Promise<void> {
  const { keyboard } = player.page;
  let [ahead, back] = ['s', 'w'] as [string, string];
  await player.until(async () => {
    await keyboard.up(back);
    await keyboard.down(ahead);
    [ahead, back] = [back, ahead];
    return hasMenu(player, false);
  });
  await keyboard.up(back);
}

it('the menu makes way for a walk and a talk, and comes back', async () => {
  const player = await begins(server, '13900000031');
  await findsMenu(player, true);
  await walksUntilMenuGoes(player);
  await findsMenu(player, true);
  await speaksTo(player, '刘备');
  await findsMenu(player, false);
  await readsOn(player);
  await findsMenu(player, true);
});

const LINE_UP = [
  ['明月', 'image_298'],
  ['周仓', 'image_296'],
  ['廖化', 'image_302'],
  ['蒋琬', 'image_294'],
  ['韩当', 'image_300'],
] as const;

/** What is left of it, as the player knows it. */
const healthOf = (player: Player) =>
  player.page.evaluate(() => window.services.PveController.getInstance().getBossRealTimeHP());

/** Goes to the pool where it stands, and fights with everybody until a blow has told. */
async function strikesTheBoss(player: Player): Promise<number> {
  await player.page.evaluate((map) => {
    window.services.ObjectManager.$gamePlayer.reserveTransfer(map, 20, 19, 8, 0);
  }, placeIds.qinglong);
  await isOn(player, placeIds.qinglong);
  // His name stands on a panel, too, so the tap is aimed at the tile before the hero.
  const feet = await player.page.evaluate(() => {
    const { $gamePlayer, $gameMap } = window.services.ObjectManager;
    return [$gamePlayer.screenX(), $gamePlayer.screenY() - 1.5 * $gameMap.tileHeight()];
  });
  while (!(await player.page.evaluate(() => window.GameDataManager.getGameMessage().isBusy()))) {
    await player.page.mouse.click(feet[0]! / 1.5, feet[1]! / 1.5, { delay: 90 });
    await wait(1000);
  }
  await hears(player, '水底有人在念咒');
  await chooses(player, '合力讨伐');
  for (const [hero, cell] of LINE_UP) {
    await player.clicks(hero);
    await player.clicks({ name: cell });
  }
  await player.clicks({ name: 'Button_Accept' });
  await player.sees({ kind: 'Scene_Battle' });
  const before = await healthOf(player);
  await fightsByHand(player, async () => (await healthOf(player)) < before);
  return healthOf(player);
}

it('two players strike the same boss', async () => {
  const players = await Promise.all([begins(server, '13900000032'), begins(server, '13900000033')]);
  const comesStronger = async (player: Player) => {
    await server.prepare(player, (owner) => {
      for (const hero of Object.values(heroes(owner))) hero.lv = 10;
    });
    await comesBack(player);
    await learnsOfTheBook(player);
  };
  await Promise.all(players.map(comesStronger));
  const [first, second] = players as [Player, Player];
  const left = await strikesTheBoss(first);
  expect(await strikesTheBoss(second)).toBeLessThan(left);
  await second.keeps('menu-boss');
});
