import { expect, it, onTestFinished } from 'vitest';
import { items } from '../server/player/goods/goods';
import { heroes } from '../server/player/heroes/heroes';
import { occupy } from '../server/player/lands/farms';
import { beginAttack, takeMine } from '../server/player/lands/mines';
import type { Player as Owner } from '../server/Realm';
import { mapIds } from '../src/state/ids';
import { farmPlans } from '../world/offers/lands/farms';
import { itemIds } from '../world/tables/items/ids';
import { placeIds } from '../world/tables/places';
import { comesWith } from './player/comesWith';
import { fightsByHand } from './player/fights';
import { gameServer } from './player/gameServer';
import { choosesTeam, stands, tapsAhead, workers } from './player/holdings';
import { chooses, comesBack, readsOn, speaksTo } from './player/newPlayer';
import type { Player } from './player/Player';

const server = gameServer();
const ZHOU_CANG = 17;
const SUPER_GOLD_MINE = 115;

const comesStrong = (fruits = 0) =>
  comesWith(server, (owner) => {
    for (const hero of Object.values(heroes(owner)))
      Object.assign(hero, { lv: 60, plusAttribute: Array(8).fill(fruits) });
  });

/** Sends one hero into the fight for a farm, where he stays. Nothing can ripen until the map shows again. */
async function wins(player: Player, hero: string): Promise<void> {
  await choosesTeam(player, hero);
  await player.sees({ kind: 'Scene_Battle' });
  await fightsByHand(player);
  await player.sees('点击空白处继续');
  expect(await workers(player)).toEqual([hero]);
}

async function goesBack(player: Player): Promise<void> {
  await player.clicks('点击空白处继续');
  await player.sees({ kind: 'Scene_Map' });
}

const food = (player: Player) => player.page.evaluate(() => window.GameDataManager.$playerInfo.food);

it('a field is taken, and its harvest comes while the player walks on', async () => {
  const field = farmPlans[1]!;
  const usual = { ...field };
  onTestFinished(() => void Object.assign(field, usual));
  // The field is ripe in a few seconds, and bears as much as others in a day.
  Object.assign(field, { hours: 5 / 3600, perHour: 1_440_000 });
  const player = await comesStrong();
  await stands(player, placeIds.zhuoxian, 10, 30);
  await speaksTo(player, '农田');
  await chooses(player, '派人占下');
  await wins(player, '周仓');
  const before = await food(player);
  await goesBack(player);
  await player.page.keyboard.press('d', { delay: 300 });

  // An old farmer strolls about there and may begin to talk to the player.
  await player.until(async () => {
    await readsOn(player);
    return player.finds({ kind: 'UI_CropHarvestUI' });
  }, 'The harvest never came');
  await player.sees('涿县农田');
  await player.keeps('farms-harvest');
  const after = await food(player);
  expect([after > before, await workers(player)]).toEqual([true, []]);
  await player.clicks('点击空白处继续');
  await player.seesNo({ kind: 'UI_CropHarvestUI' });
  await comesBack(player);
  expect([await food(player), await workers(player)]).toEqual([after, []]);
});

it('one player takes a mine from another, whose heroes come home', async () => {
  const mine = { mapID: mapIds.goldMine, eventID: 8 };
  const holds = (owner: Owner) => {
    beginAttack(owner, mine);
    takeMine(owner, mine);
    occupy(owner, mine, SUPER_GOLD_MINE, [ZHOU_CANG]);
  };
  const [holder, raider] = await Promise.all([comesWith(server, holds), comesStrong(2000)]);
  expect(await workers(holder)).toEqual(['周仓']);
  await stands(raider, mine.mapID, 10, 6);
  await tapsAhead(raider, '抢占');
  await raider.clicks('抢占');
  await wins(raider, '周仓');
  await goesBack(raider);
  await raider.keeps('farms-mine');

  await holder.sees('你失去了超级金矿');
  // The news stays until the player taps it away.
  await holder.until(async () => {
    const news = await holder.finds('你失去了超级金矿');
    if (news) await holder.page.mouse.click(news.x, news.y);
    return holder.finds({ kind: 'UI_CropHarvestUI' });
  });
  await holder.sees('蓬莱金矿');
  expect([await workers(holder), await workers(raider)]).toEqual([[], ['周仓']]);
});

it('a field of the manor is opened and planted, and one press sends heroes to tend it', async () => {
  const player = await comesWith(server, (owner) => {
    items(owner)[itemIds.firstSeedling] = 1;
  });
  await stands(player, mapIds.manor, 16, 13);
  await tapsAhead(player, '土地状态：可开垦');
  await player.clicks('开 垦');
  await player.sees('土地状态：可种植');
  await player.clicks({ name: 'Button_Tree' });
  await player.clicks({ name: 'Button_plant_remove' });
  await player.sees('稻谷幼苗');
  await player.clicks({ name: 'Button_UseItem' });
  await player.sees('移除');
  await player.clicks({ name: 'Button_close1' });

  await stands(player, mapIds.manor, 19, 14);
  await speaksTo(player, '庄头');
  await chooses(player, '一键种植');
  await player.clicks({ name: 'Button_Save' });
  await choosesTeam(player, '周仓');
  await player.sees('当前阵型');
  await player.keeps('manor-planting');
  await player.clicks({ name: 'Button_get_1' });
  await player.seesNo('种植阵容');
  expect(await workers(player)).toEqual(['周仓']);
  await comesBack(player);
  expect(await workers(player)).toEqual(['周仓']);
});
