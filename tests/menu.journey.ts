import { expect, it } from 'vitest';
import { heroes } from '../server/player/heroes/heroes';
import { placeIds } from '../world/tables/places';
import { comesWith } from './player/comesWith';
import { fightsByHand } from './player/fights';
import { gameServer } from './player/gameServer';
import { choosesTeam, stands, tapsAhead } from './player/holdings';
import { chooses, hasMenu, hears, readsOn, speaksTo } from './player/newPlayer';
import type { Player } from './player/Player';

const server = gameServer();

const findsMenu = (player: Player, isThere: boolean) => player.until(() => hasMenu(player, isThere));

/** Walks to and fro until the menu has gone. One way alone could end at a fence before that. */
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

/** Reads on until the menu is back. A child of the town, or whoever stands at the last tap, may begin another talk. */
const readsUntilMenuIsBack = (player: Player) =>
  player.until(async () => {
    await readsOn(player);
    return hasMenu(player);
  });

it('the menu makes way for a talk and a walk, and comes back', async () => {
  const player = await comesWith(server);
  await findsMenu(player, true);
  // The talk comes first: 刘备 speaks to whoever walks past him, and then leaves.
  await speaksTo(player, '刘备');
  await findsMenu(player, false);
  await readsUntilMenuIsBack(player);
  await walksUntilMenuGoes(player);
  await readsUntilMenuIsBack(player);
});

/** Health that the boss has left, as the page knows it. */
const healthOf = (player: Player) =>
  player.page.evaluate(() => window.services.PveController.getInstance().getBossRealTimeHP());

/** Goes to the pool of the boss, and fights with one hero until a blow has cost it health. */
async function strikesTheBoss(player: Player): Promise<number> {
  await stands(player, placeIds.qinglong, 18, 19);
  // The boss's name stands on a panel, too, so the tap goes to the tile before the hero.
  await tapsAhead(player, '水底有人在念咒');
  await hears(player, '水底有人在念咒');
  await chooses(player, '合力讨伐');
  await choosesTeam(player, '周仓');
  await player.sees({ kind: 'Scene_Battle' });
  const before = await healthOf(player);
  await fightsByHand(player, async () => (await healthOf(player)) < before);
  return healthOf(player);
}

it('two players strike the same boss, and whoever has had enough of it hears what he has done', async () => {
  const comesStrong = () =>
    comesWith(server, (owner) => {
      for (const hero of Object.values(heroes(owner))) hero.lv = 10;
    });
  const [first, second] = await Promise.all([comesStrong(), comesStrong()]);
  const left = await strikesTheBoss(first);
  expect(await strikesTheBoss(second)).toBeLessThan(left);
  await second.keeps('menu-boss');
  await second.clicks({ name: 'Button_escape' });
  await second.sees('重创战魂');
});
