import { expect, it } from 'vitest';
import { reportDeed } from '../server/player/deeds';
import { items } from '../server/player/goods/goods';
import { itemIds } from '../world/tables/items/ids';
import { playsOn } from './player/calendar';
import { comesWith } from './player/comesWith';
import { gameServer } from './player/gameServer';
import type { Player } from './player/Player';

const server = gameServer();
// The third day of the first carnival. In the last days of a carnival nobody can vote any more.
playsOn(new Date(2024, 0, 3));
const YUAN = 60;

const tickets = (player: Player) =>
  player.page.evaluate(() =>
    window.services.CarnivalDataManage.getInstance()
      .getVoteListByPositionId(0)
      .map(({ ticketNum }) => ticketNum),
  );

it('a tier of the carnival is claimed, and its votes count for the realm', async () => {
  const player = await comesWith(server, (owner) => {
    reportDeed(owner, 'recharge', YUAN);
    items(owner)[itemIds.ballot] = 10;
  });
  await player.page.evaluate(() => window.services.GameManagerController.getInstance().showCarnivalView());
  await player.clicks({ name: 'srItem0' });
  await player.clicks('点击空白处继续');
  await player.sees(String(YUAN));
  await player.keeps('carnival');

  const [before] = await tickets(player);
  await player.clicks({ name: 'ggItem0' });
  await player.clicks({ name: 'joinBtn0' });
  await player.clicks({ name: 'maxBtn' });
  await player.clicks('确定');
  await player.until(async () => (await tickets(player))[0]! >= before! + 10);
  await player.seesNo({ name: 'maxBtn' });
  await player.keeps('carnival-vote');
  expect(
    await player.page.evaluate((id) => window.services.ObjectManager.$gameParty.GetItemNumberById(id), itemIds.ballot),
  ).toBe(0);
});
