import { expect, it } from 'vitest';
import { newPiece } from '../server/player/goods/gear';
import { items, purse } from '../server/player/goods/goods';
import { LEADER } from '../src/state/ids';
import { itemIds } from '../world/tables/items/ids';
import { comesWith } from './player/comesWith';
import { gameServer } from './player/gameServer';
import { comesBack } from './player/newPlayer';
import type { Player } from './player/Player';

const server = gameServer();

/** Every piece with its level and its wearer, and the items in the bag. */
const belongings = (player: Player) =>
  player.page.evaluate(() => {
    const bag = window.services.BagDataManage.getInstance();
    return {
      pieces: bag.getAllEquipData().map(({ selfID, lv, atk, palyerid }) => ({ selfID, lv, atk, palyerid })),
      things: bag.getAllPropData().map(({ id, count }) => `${id} ${count}`),
      gold: window.services.ObjectManager.$gameParty.gold(),
    };
  });

it('a piece is worn and strengthened five times, others are taken apart, and a return finds exactly that', async () => {
  let sword = 0;
  const player = await comesWith(server, (owner) => {
    const { $dataWeapons } = owner.realm.tables;
    const [kind] = $dataWeapons.filter((row) => row?.name === '粗制剑').map((row) => row!.wtypeId);
    const row = $dataWeapons.find(
      (candidate) => !!candidate && candidate.wtypeId === kind && candidate.quality * candidate.basiclevel > 5,
    );
    sword = newPiece(owner, 'weapon', row!.id).selfID;
    purse(owner).gold = 100_000;
    items(owner)[itemIds.strengthenStone] = 200;
  });
  const before = await belongings(player);
  const sharp = before.pieces.find(({ selfID }) => selfID === sword)!;

  await player.page.evaluate((hero) => {
    const { HeroInfoController, ObjectManager } = window.services;
    HeroInfoController.getInstance().showActorInfo(ObjectManager.$gameActors.actor(hero)!, false, false, true);
  }, LEADER);
  // The bag opens only after the hero's page has come. Otherwise that page could come last and lie over the bag.
  await player.sees({ name: 'Button_hero_close' });
  await player.page.evaluate(() => window.services.HeroInfoController.getInstance().changeEquip(1));
  await player.clicks({ name: 'changeClothesBtn' });
  await player.seesNo({ name: 'changeClothesBtn' });
  await player.until(() =>
    player.page.evaluate((hero) => !!window.services.ObjectManager.$gameActors.actor(hero)!.equips()[0], LEADER),
  );
  await player.clicks({ name: 'Button_hero_close' });

  await player.page.evaluate(() => window.services.ViewController.getInstance().openView('BagNewView'));
  await player.clicks({ name: 'refineBtn' });
  await player.clicks({ name: 'up5EquipBtn' });
  await player.clicks('确定');
  await player.sees('+5');
  await player.seesNo({ name: 'tipsTxt' });
  await player.keeps('bag-strengthened');
  await player.page.evaluate(() => window.services.ViewController.getInstance().closeView('BagRefinePopupView'));

  await player.clicks({ name: 'BatchBtn' });
  await player.clicks({ name: 'checkAllBtn' });
  await player.clicks({ name: 'resolveBtn' });
  await player.sees('分解装备');
  await player.clicks('确定');
  await player.sees('点击空白处继续');
  await player.keeps('bag-taken-apart');

  const after = await belongings(player);
  // Pieces that other heroes wear are not in the bag.
  const worn = after.pieces.find(({ selfID }) => selfID === sword)!;
  expect(worn).toMatchObject({ lv: 6, palyerid: LEADER });
  expect(worn.atk).toBeGreaterThan(sharp.atk);
  expect(after.pieces.filter(({ palyerid }) => palyerid === undefined)).toEqual([]);
  await comesBack(player);
  expect(await belongings(player)).toEqual(after);
});
