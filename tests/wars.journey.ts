import { expect, it } from 'vitest';
import { heroes } from '../server/player/heroes/heroes';
import { PROGRESS } from '../world/maps/events/missionSteps';
import { placeIds } from '../world/tables/places';
import { comesWith, realmIds } from './player/comesWith';
import { gameServer } from './player/gameServer';
import { arrivesOn, readsOn } from './player/newPlayer';
import type { Player } from './player/Player';
import { fightsWar, goesAhead, hearsTheOpening, readsUntil, watches } from './player/wars';

const server = gameServer();
/** Step of the story that the first war decides. */
const BANDITS = 2;

const standing = (player: Player) =>
  player.page.evaluate((progress) => {
    const { $gameParty } = window.services.ObjectManager;
    return { story: window.GameDataManager.gameVariables.value(progress), gold: $gameParty.gold() };
  }, PROGRESS);

/** Takes heroes whom no bad luck can beat to the bandits in the orchard, and opens the battle against them. */
async function meetsTheGang(): Promise<Player> {
  const train = (owner: Parameters<typeof heroes>[0]) => {
    for (const hero of Object.values(heroes(owner))) hero.lv = 30;
  };
  const player = await comesWith(server, train, realmIds.tactics);
  await player.page.evaluate(
    ([progress, step, map]) => {
      window.GameDataManager.gameVariables.setValue(progress, step);
      window.services.ObjectManager.$gamePlayer.reserveTransfer(map, 22, 17, 8, 0);
    },
    [PROGRESS, BANDITS, placeIds.orchard] as const,
  );
  await arrivesOn(player, placeIds.orchard);
  // Bandits walk about and attack a player whom they meet. Here one of them does so at once.
  await player.page.evaluate(() => {
    const people = window.services.ObjectManager.$gameMap.events();
    people.find((event) => event.event()?.name === '山贼')!.start();
  });
  await readsUntil(player, '战前准备');
  await player.clicks('出 战');
  await player.sees({ kind: 'Scene_SBattle' });
  await hearsTheOpening(player);
  return player;
}

/** Closes the result of the battle, and reads how the story goes on. */
async function comesHome(player: Player): Promise<void> {
  await player.clicks('点击空白处继续');
  await player.sees({ kind: 'Scene_Map' });
  await readsOn(player);
}

it('the first war is won by hand and paid, and the story goes on', async () => {
  const player = await meetsTheGang();
  const before = await standing(player);
  await goesAhead(player, 2);
  await player.clicks({ name: 'Button_RoundEnd' });
  await fightsWar(player);
  await player.sees({ name: 'Panel_win' });
  await player.keeps('wars-won');
  await comesHome(player);
  const after = await standing(player);
  expect(after.story).toBe(before.story + 1);
  expect(after.gold).toBeGreaterThan(before.gold);
});

/** Saves the running war, and begins it anew from that save. */
async function readsTheWarAgain(player: Player): Promise<void> {
  const running = await player.page.evaluateHandle(() => window.services.BattleControler.sBattleCtrl);
  await player.page.evaluate(async () => {
    const saves = window.services.CunDangController.getInstance();
    saves.showCunDangLayer();
    saves.upload(0);
  });
  await player.until(() =>
    player.page.evaluate(() => window.services.CunDangController.getInstance()['_cunDangLayer']!['_data']?.[0]?.time),
  );
  await player.page.evaluate(() => window.services.CunDangController.getInstance().download(0));
  await player.until(() =>
    player.page.evaluate((old) => ![null, old].includes(window.services.BattleControler.sBattleCtrl), running),
  );
  await hearsTheOpening(player);
}

it('a war plays itself to its end, and counts for the story also when it was read again from a save', async () => {
  const player = await meetsTheGang();
  const before = await standing(player);
  await readsTheWarAgain(player);
  await player.clicks({ name: 'Button_autoBattle' });
  await watches(player);
  await comesHome(player);
  const after = await standing(player);
  expect(after.story).toBe(before.story + 1);
  expect(after.gold).toBeGreaterThan(before.gold);
});
