import { expect, it } from 'vitest';
import { items, souls } from '../server/player/goods/goods';
import { heroes } from '../server/player/heroes/heroes';
import { placeIds } from '../world/tables/places';
import { comesWith } from './player/comesWith';
import { fightsByHand } from './player/fights';
import { gameServer } from './player/gameServer';
import { arrivesOn, comesBack } from './player/newPlayer';
import type { Player } from './player/Player';

const server = gameServer();
const LEADER = 1;
const ZHOU_CANG = 17;
const ORDERS = 71;

/** The hero's stars and level, his place in the line-up, and what his fights have brought. */
const standing = (player: Player) =>
  player.page.evaluate((id) => {
    const { $gameActors, $gameParty } = window.services.ObjectManager;
    const { formation } = window.services.FormationsData.getCurrentFormation();
    const { classlevel } = $gameActors.actor(id).getCurrentClass();
    return { classlevel, formation, gold: $gameParty.gold() };
  }, ZHOU_CANG);

const open = (player: Player, controller: 'HeroMainController' | 'FormationController') =>
  player.page.evaluate((name) => {
    const { services } = window;
    if (name === 'HeroMainController') services.HeroMainController.getInstance().show();
    else services.FormationController.getInstance().showFormationLayer();
  }, controller);

/** Taps on the hero in a cell until he leaves it. */
const clearsCell = (player: Player, cell: number) =>
  player.until(async () => {
    const isEmpty = await player.page.evaluate((at) => {
      const field = window.services.FormationController.getInstance()['_formationLayer']!.copyOfGrid();
      return !field.flat()[at];
    }, cell);
    if (!isEmpty) await player.clicks({ name: `image_${294 + cell}` });
    return isEmpty;
  });

/** Walks until enemies attack. */
async function meetsEnemies(player: Player, map: number): Promise<void> {
  await player.page.evaluate((id) => window.services.ObjectManager.$gamePlayer.reserveTransfer(id, 15, 12, 2, 0), map);
  await arrivesOn(player, map);
  await player.until(() =>
    player.page.evaluate(() => {
      window.services.ObjectManager.$gamePlayer._encounterCount = 0;
      return window.services.BattleManager.getIsInBattle();
    }),
  );
  await player.sees({ kind: 'Scene_Battle' });
  // Keep the next enemies away for some steps.
  await player.page.evaluate(() => window.services.ObjectManager.$gamePlayer.makeEncounterCount());
}

it('a hero who has risen by a star fights in the line-up, and all of it is there after a return', async () => {
  const player = await comesWith(server, (owner) => {
    for (const id of [LEADER, ZHOU_CANG]) heroes(owner)[id]!.lv = 12;
    souls(owner)[ZHOU_CANG] = 40;
    items(owner)[ORDERS] = 10;
  });

  await open(player, 'HeroMainController');
  await player.clicks('周仓');
  await player.clicks({ name: 'Button_advance' });
  await player.clicks({ name: 'Button_up' });
  await player.until(async () => (await standing(player)).classlevel === 2);
  await player.keeps('heroes-star');
  for (const name of ['Button_hero_close', 'Button_close']) {
    await player.clicks({ name });
    await player.seesNo({ name });
  }

  await open(player, 'FormationController');
  // Only the leader and this hero stay in the line-up.
  for (const cell of [0, 4, 6]) await clearsCell(player, cell);
  await player.keeps('heroes-formation');
  await player.clicks({ name: 'Button_Accept' });
  await player.seesNo({ kind: 'FormationLayer' });
  const before = await standing(player);
  expect([before.classlevel, before.formation.flat().filter(Boolean)]).toEqual([2, [ZHOU_CANG, LEADER]]);

  await meetsEnemies(player, placeIds.orchard);
  await player.keeps('battle-by-hand');
  await fightsByHand(player);
  await player.sees({ name: 'Panel_win' });
  await player.keeps('battle-won');
  await player.clicks('点击空白处继续');
  await player.sees({ kind: 'Scene_Map' });
  const after = await standing(player);
  expect(after.gold).toBeGreaterThan(before.gold);

  await comesBack(player);
  expect(await standing(player)).toEqual(after);
});

it('whoever loses a battle is told why, and walks on', async () => {
  const player = await comesWith(server);
  await meetsEnemies(player, placeIds.hulaoPass);
  await fightsByHand(player);
  await player.sees({ name: 'Panel_lose' });
  await player.keeps('battle-lost');
  await player.clicks('点击空白处继续');
  await player.sees({ kind: 'Scene_Map' });
});
